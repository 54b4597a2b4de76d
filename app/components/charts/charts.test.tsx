/*
 * Checks what the charts render and how the server's data is converted for them. The rendering
 * tests share one list of bars that mixes numbers with null and words, and look at the accessible
 * name, the computed heights and the text of the axis. The last test needs no screen: it calls the
 * converters directly and compares their results.
 */
import { openScreen } from '@/components/openScreen';
import * as data from '@/core/utils/charts';
import { BarChart } from './BarChart';
import { HorizontalBars } from './HorizontalBars';
import { LineChart } from './LineChart';

// Servers omit values or send words instead.
const bars = [
  { label: '11AM', value: 40, text: '40K', color: 'blue' },
  { value: 80, text: '80K', color: 'orange' },
  { label: '12PM', value: null, color: '' },
  { value: 'NaN', text: 'N/A', color: 'orange' },
] as unknown as { label?: string; value: number; color: string }[];

// All three must read the same: a missing label leaves just "80K", a null value leaves just
// "12PM", and a text such as "N/A" takes the place of its value.
test.each([
  ['upright bars', <BarChart key="" title="Sales" bars={bars} sections={3} />],
  ['lying bars', <HorizontalBars key="" title="Sales" bars={bars} />],
  ['a line', <LineChart key="" title="Sales" points={bars} />],
])('%s say what they show', async (_, chart) => {
  await openScreen(() => chart);
  // Takes the last picture, so that one still in the document from before is not read instead.
  const pictures = document.querySelectorAll('[role=img]');
  const name = pictures[pictures.length - 1].getAttribute('aria-label');
  expect(name).toBe('Sales: 11AM 40K, 80K, 12PM, N/A');
});

test('a bar is as high as its value, also above the full height', async () => {
  const { find } = await openScreen(() => (
    <BarChart title="Sales" bars={bars} full={50} height={100} labelTestID="hour" />
  ));
  // The element before a label holds the bars of its group, and the last child of each is the part
  // whose height counts. The second bar has no label and so belongs to hour0.
  const heights = ['hour0', 'hour1'].flatMap((label) =>
    [...(find(label)?.previousElementSibling?.children ?? [])].map(
      (bar) => getComputedStyle(bar.lastElementChild as Element).height,
    ),
  );
  // With 100 pixels for 50, a unit is 2 pixels: 40 gives 80px and 80 gives 160px. Null and "NaN"
  // count as 0.
  expect(heights).toEqual(['80px', '160px', '0px', '0px']);
  expect(find('hour1')?.textContent).toBe('12PM');
});

test('the numbers of an axis are round and end above the largest value', async () => {
  const { text } = await openScreen(() => <HorizontalBars title="Sales" bars={bars} unit="K" />);
  // The steps are 20, but only every other number has room in the test's window.
  expect(text()).toMatch(/0K40K80K120K$/);
});

test("the server's values are converted to bars and slices", () => {
  // One item has a single colour and a numeric label, the other two colours and a word, which must
  // not get the unit.
  const items = [
    { value: 2, xlabel: '2', label: 'Own', frontColor: 'red' },
    { value: 5, xlabel: 'N/A', bottomColor: 'blue', topColor: 'navy' },
  ];
  expect(data.convertedDeliveryData(items, '%', 'red')).toMatchObject([
    { label: 'Own', text: '2%' },
    { label: undefined, text: 'N/A' },
  ]);
  expect(data.convertedBarChartData(items, 'red')).toMatchObject([
    { value: 2, color: 'red', textColor: 'red' },
    { value: 5, color: 'blue', endColor: 'navy' },
  ]);
  expect(data.getMaxValueForXaxisBound(items)).toBe(5);
  expect(data.convertedPieChartData([{ id: 1 }, { id: 2 }, { id: 3 }])).toHaveLength(2);
  expect(data.convertedPieChartData(undefined)).toEqual([]);
});

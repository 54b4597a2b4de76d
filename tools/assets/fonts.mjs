// Reduces the fonts to Latin characters.
import fs from 'node:fs';
import { createRequire } from 'node:module';
import subset from 'subset-font';

const require = createRequire(import.meta.url);
const folder = new URL('../../app/assets/fonts/', import.meta.url).pathname;

const FAMILIES = ['Montserrat', 'Inter'];
const STYLES = ['400Regular', '500Medium', '600SemiBold', '700Bold'];

const between = (first, last) =>
  Array.from({ length: last - first + 1 }, (_, at) => String.fromCodePoint(first + at)).join('');
const western = `${between(0x20, 0x7e)}${between(0xa0, 0xff)}Œœ${between(0x2010, 0x203a)}€₹™←↑→↓−×÷≤≥`;
/** What browsers apply by themselves: the app asks for no others, such as fractions. */
const keepFeatures = 'calt ccmp clig kern liga locl mark mkmk rclt rlig'.split(' ');
// Browsers have to fetch the fonts first, and have others for rare letters.
const FORMATS = [
  { ending: 'ttf', targetFormat: 'truetype', letters: western + between(0x100, 0x17f) },
  { ending: 'woff2', targetFormat: 'woff2', letters: western, keepFeatures },
];

// Keeps the licence texts in the files.
const options = { noLayoutClosure: true, preserveNameIds: [0, 13, 14] };

for (const family of FAMILIES) {
  for (const style of STYLES) {
    const name = `@expo-google-fonts/${family.toLowerCase()}/${style}/${family}_${style}.ttf`;
    const font = fs.readFileSync(require.resolve(name));
    const target = `${folder}${family}-${style.slice(3)}`;
    for (const { ending, letters, ...format } of FORMATS) {
      fs.writeFileSync(
        `${target}.${ending}`,
        await subset(font, letters, { ...options, ...format }),
      );
    }
  }
}

/*
 * Draws a line with a dot for each point, the value above the dot and the label below the chart.
 * The width is known only after the layout: the first render works with 0, onLayout stores the
 * real width, and the next render spreads the points over it. The drawing and the values laid over
 * it use the same places, so they stay together.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Polyline } from 'react-native-svg';
import { CText } from '@/components/CText';
import { colors } from '@/core/theme';
import type { ChartValue } from '@/core/utils/charts';
import { inWords, LINE, largestOf, lengthOf, textOf } from './values';

interface Props {
  /** Read by screen readers before the values. */
  title: string;
  points: readonly ChartValue[];
}

/** A line over a few points, such as days, which starts at 0. */
export const LineChart = ({ title, points }: Props) => {
  const [width, setWidth] = useState(0);
  // Without points this is no finite number, but then there is also nothing that uses it.
  const column = width / points.length;
  // Pixels for one unit of value. If all values are 0, the 1 prevents a division by 0 and the line
  // lies on the base.
  const unit = HEIGHT / (largestOf(points) || 1);
  // Half a column puts each point over the middle of its label: a width of 300 with 3 points gives
  // x = 50, 150 and 250. y grows downwards: with the values 40 and 80 a unit is 2 pixels, so they
  // lie at TOP + 80 and TOP.
  const places = points.map((point, index) => ({
    x: (index + 0.5) * column,
    y: TOP + HEIGHT - lengthOf(point) * unit,
  }));
  return (
    <View
      role="img"
      accessible
      aria-label={inWords(title, points)}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
    >
      <Svg width={width} height={TOP + HEIGHT + DOT}>
        <Polyline
          points={places.map(({ x, y }) => `${x},${y}`).join(' ')}
          stroke={colors.themeColor}
          strokeWidth={2.5}
          fill="none"
        />
        {places.map(({ x, y }, index) => (
          <Circle key={index} cx={x} cy={y} r={DOT} fill={colors.themeColor} />
        ))}
      </Svg>
      {points.map((point, index) => (
        <View
          key={index}
          style={[
            styles.place,
            { width: column, left: index * column, top: places[index].y - TOP },
          ]}
        >
          <CText
            look="caption"
            color={point.textColor}
            textMessage={textOf(point)}
            numberOfLines={1}
            style={styles.value}
          />
        </View>
      ))}
      <View style={styles.labels}>
        {points.map(({ label }, index) => (
          <CText
            key={index}
            look="caption"
            textMessage={label}
            style={[styles.label, { width: column }]}
          />
        ))}
      </View>
    </View>
  );
};

/**
 * The distance between value 0 and the largest value.
 */
const HEIGHT = 160;
/**
 * Radius of a dot. The drawing is this much higher than the base line needs, or dots at 0 would be
 * cut off.
 */
const DOT = 4;
/** Space for the value above the highest point. */
const TOP = LINE + DOT;

const styles = StyleSheet.create({
  place: { position: 'absolute', alignItems: 'center' },
  // Keeps the value readable where a steep line crosses it.
  value: { paddingHorizontal: 2, backgroundColor: colors.white },
  labels: { flexDirection: 'row', marginTop: 6 },
  label: { textAlign: 'center' },
});

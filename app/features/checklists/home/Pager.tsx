import { type ReactElement, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { colors } from '@/core/theme';

/** Pages to swipe, with dots below. */
export const Pager = ({ pages }: { pages: readonly ReactElement[] }) => {
  const [width, setWidth] = useState(0);
  const [position, setPosition] = useState(0);
  return (
    <View style={styles.pager} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <ScrollView
        horizontal
        pagingEnabled
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={50}
        onScroll={({ nativeEvent }) =>
          setPosition(Math.round(nativeEvent.contentOffset.x / Math.max(width, 1)))
        }
      >
        {pages.map((page) => (
          <View key={page.key} style={{ width }}>
            {page}
          </View>
        ))}
      </ScrollView>
      <View aria-hidden style={styles.dots}>
        {pages.map(({ key }, index) => (
          <View key={key} style={[styles.dot, index === position && styles.current]} />
        ))}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  pager: { gap: 10 },
  dots: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 3 },
  dot: { width: 6, height: 6, borderRadius: 3, backgroundColor: '#979797' },
  current: { backgroundColor: colors.themeColor },
});

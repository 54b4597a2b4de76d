import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { TabItem } from '@/components/lists/TabItem';
import { getTabWidth } from '@/components/lists/tabs';
import { isAndroid } from '@/core/constants/shared';
import { metrics } from '@/core/theme';
import { fontScaling } from '@/core/utils';
import { useDispatch } from '@/state/hooks';
import { setConsolidatedScreenTab, setYourStoreTab } from '../state';

const GAP = fontScaling(10);
const INSET = fontScaling(20);

interface Props {
  tabs: string[];
  selected: string;
}

/** The tabs of the consolidated screen. Scrolls to the selected one. */
export const TabStrip = ({ tabs, selected }: Props) => {
  const dispatch = useDispatch();
  const strip = useRef<ScrollView>(null);
  const width = getTabWidth(metrics.window.width, tabs.length);
  const index = tabs.indexOf(selected);
  const left = INSET + index * (width + GAP);
  // Centres the selected tab, so that its neighbours are visible.
  const x = Math.max(0, left - (metrics.window.width - width) / 2);
  useEffect(() => {
    if (index >= 0) strip.current?.scrollTo({ x });
  }, [index, x]);

  const select = (title: string) => () => {
    dispatch(setYourStoreTab(null));
    dispatch(setConsolidatedScreenTab(title));
  };

  return (
    <ScrollView
      ref={strip}
      horizontal
      role="tablist"
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.row}
    >
      {tabs.map((title) => (
        <TabItem
          key={title}
          testID={`tab${title}`}
          title={title}
          fromOlo
          selected={title === selected}
          onPress={select(title)}
          customTabStyle={[styles.tab, { width }]}
        />
      ))}
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  strip: { flexGrow: 0 },
  row: { gap: GAP, paddingHorizontal: INSET, paddingVertical: 10 },
  tab: { minHeight: 40, fontSize: fontScaling(isAndroid ? 14 : 12) },
});

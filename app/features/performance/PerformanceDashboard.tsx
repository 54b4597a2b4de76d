import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BackTitle } from '@/components/headers/BackTitle';
import { AppConstants } from '@/core/constants';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { useAppState } from '@/state/hooks';
import { AllStores } from './AllStores';
import { OneStore } from './OneStore';
import { getPerformanceStore } from './state';

export const PerformanceDashboard = () => {
  const store = useAppState(getPerformanceStore);
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.screen, { paddingTop: top }]}>
      <BackTitle
        testID="backBtn"
        titleID="performanceDashboard"
        title={getText('performanceDashboard')}
        look="title"
        style={styles.title}
      />
      {store === AppConstants.ALLSTORES ? <AllStores /> : <OneStore key={store} store={store} />}
    </View>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.lightWhite },
  title: { minHeight: 52, paddingHorizontal: 16 },
});

import { StyleSheet } from 'react-native';
import { BackTitle } from '@/components/headers/BackTitle';
import { Screen } from '@/components/Screen';
import { AppConstants } from '@/core/constants';
import { getText } from '@/core/texts';
import { useAppState } from '@/state/hooks';
import { AllStores } from './AllStores';
import { OneStore } from './OneStore';
import { getPerformanceStore } from './state';

export const PerformanceDashboard = () => {
  const store = useAppState(getPerformanceStore);
  return (
    <Screen>
      <BackTitle
        testID="backBtn"
        titleID="performanceDashboard"
        title={getText('performanceDashboard')}
        look="title"
        style={styles.title}
      />
      {store === AppConstants.ALLSTORES ? <AllStores /> : <OneStore key={store} store={store} />}
    </Screen>
  );
};

const styles = StyleSheet.create({
  title: { minHeight: 52, paddingHorizontal: 16 },
});

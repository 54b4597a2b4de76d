import { StyleSheet, View } from 'react-native';
import { OloHWButton } from '@/components/buttons/OloHWButton';
import { WidgetHeader } from '@/components/headers/WidgetHeader';
import type { HomeRequestsProps } from '@/core/homeParts';
import { getText } from '@/core/texts';
import { startRequest } from '../doors';
import { RainModeDashboardWidget } from './RainModeDashboardWidget';

/** The section of the home screen for delivery restrictions. */
export const RainModeSection = ({ isAllStores }: HomeRequestsProps) => (
  <View style={styles.section}>
    {isAllStores ? null : (
      <WidgetHeader title={getText('rainMode')}>
        <OloHWButton
          testID="newRainModeRequest"
          label={`+${getText('newReq')}`}
          onPress={startRequest}
        />
      </WidgetHeader>
    )}
    <RainModeDashboardWidget />
  </View>
);

const styles = StyleSheet.create({ section: { gap: 10, paddingHorizontal: 16 } });

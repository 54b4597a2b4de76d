import { StyleSheet, View } from 'react-native';
import { OloHWButton } from '@/components/buttons/OloHWButton';
import { CText } from '@/components/CText';
import { IconLine } from '@/components/requests/IconLine';
import type { HomeRequestsProps } from '@/core/homeParts';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { recordHomeClick } from '../doors';
import { HomeCountCards } from './HomeCountCards';
import { InventoryOnOffToggle } from './InventoryOnOffToggle';

const openInsights = () => {
  recordHomeClick('viewInventoryInsights');
  navigate(NAVIGATION.INVENTORY_INSIGHTS_NEW);
};

/** The inventory section of the home screen. */
export const InventoryRequests = ({ isAllStores }: HomeRequestsProps) => (
  <View testID="inventoryRequests" style={styles.section}>
    {isAllStores ? (
      <HomeCountCards />
    ) : (
      <>
        <CText
          look="strong"
          role="heading"
          textMessage={getText('inventory')}
          style={styles.title}
        />
        <InventoryOnOffToggle />
      </>
    )}
    <OloHWButton
      testID="inventoryInsights"
      label={getText('viewInventoryInsights')}
      displayIcon
      onPress={openInsights}
      style={styles.link}
    />
    {isAllStores ? null : (
      <IconLine icon={Images.olo_revamp.infoIcon} text={getText('inventoryWarningText')} />
    )}
  </View>
);

const styles = StyleSheet.create({
  section: { gap: 10, paddingHorizontal: 16 },
  title: { textTransform: 'uppercase', letterSpacing: 1 },
  link: { alignSelf: 'flex-end' },
});

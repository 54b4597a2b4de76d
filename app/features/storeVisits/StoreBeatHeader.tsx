import { StyleSheet, View } from 'react-native';
import { IconButton } from '@/components/buttons/IconButton';
import { CText } from '@/components/CText';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { fontScaling } from '@/core/utils';
import { formatStamp } from '@/core/utils/dates';
import type { Visit } from './records';
import { getStoreWithAddress } from './texts';

interface Props {
  /** The visit. Only its store is needed while it is running. */
  reportData: Visit;
  isOngoing: boolean;
}

/** The visited store with a menu for further information. */
export const StoreBeatHeader = ({ reportData, isOngoing }: Props) => {
  const { storeId = '', storeAddress, address, endTime } = reportData;
  const store = getStoreWithAddress(reportData);
  const visited =
    `${getText('visited')} ${endTime ? formatStamp(endTime, 'D MMMM YYYY') : ''}`.trim();
  const [title, hint] = isOngoing ? [getText('visitOngoing'), store] : [store, visited];
  return (
    <View style={styles.header}>
      <View style={styles.texts}>
        <CText look="title" role="heading" textMessage={title} />
        <CText look="hint" textMessage={hint} />
      </View>
      <IconButton
        testID="visitMenu"
        name={getText('more')}
        icon={Images.images.salesDetails.threedots}
        size={fontScaling(24)}
        onPress={() =>
          navigate(NAVIGATION.VISIT_KEBAB_MENU, { storeId, address: storeAddress ?? address })
        }
      />
    </View>
  );
};

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 12,
    paddingLeft: 20,
    paddingRight: 8,
  },
  texts: { flex: 1, gap: 2 },
});

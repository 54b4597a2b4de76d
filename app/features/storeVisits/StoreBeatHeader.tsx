import { Image, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { Touchable } from '@/components/Touchable';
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
  const visited = `Visited ${endTime ? formatStamp(endTime, 'D MMMM YYYY') : ''}`.trim();
  const [title, hint] = isOngoing ? [getText('visitOngoing'), store] : [store, visited];
  return (
    <View style={styles.header}>
      <View style={styles.texts}>
        <CText look="title" role="heading" textMessage={title} />
        <CText look="hint" textMessage={hint} />
      </View>
      <Touchable
        testID="visitMenu"
        aria-label="More"
        style={styles.more}
        onPress={() =>
          navigate(NAVIGATION.VISIT_KEBAB_MENU, { storeId, address: storeAddress ?? address })
        }
      >
        <Image source={Images.images.salesDetails.threedots} style={styles.dots} />
      </Touchable>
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
  more: { alignItems: 'center', justifyContent: 'center', width: 44, height: 44 },
  dots: { width: fontScaling(24), height: fontScaling(24), resizeMode: 'contain' },
});

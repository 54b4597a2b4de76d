import { Image, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { Touchable } from '@/components/Touchable';
import { navigateBack } from '@/core/navigation';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { fontScaling } from '@/core/utils';

interface Props {
  title?: string;
  locationCode?: string | number | null;
}

/** The large title of the checklist screens. All of it goes back. */
export const Header = ({ title = '', locationCode }: Props) => {
  const isAllStores = locationCode === getText('allStore');

  return (
    <Touchable testID="outerHeader" style={styles.row} onPress={() => navigateBack()}>
      <Image testID="goToHome" source={Images.images.back_arrow} style={styles.arrow} />
      <View style={styles.titles} testID="validateHeaderDetails">
        <CText look="heading" textMessage={title} numberOfLines={2} />
        {locationCode ? (
          <CText
            look="label"
            textMessage={`${isAllStores ? '' : getText('Store_ID')}${locationCode}`}
            numberOfLines={2}
            style={styles.store}
          />
        ) : null}
      </View>
    </Touchable>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 44,
    paddingVertical: 10,
    paddingHorizontal: 15,
  },
  arrow: { width: fontScaling(24), height: fontScaling(24) },
  titles: { flexShrink: 1 },
  store: { marginTop: 2 },
});

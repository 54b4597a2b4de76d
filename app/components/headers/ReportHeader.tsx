import { useEffect } from 'react';
import { Image, StyleSheet } from 'react-native';
import { CText } from '@/components/CText';
import { Touchable } from '@/components/Touchable';
import {
  feature,
  handleRecordUserInteractionForButtonClick,
  handleRecordUserInteractionForImageClick,
} from '@/core/analytics';
import { tellFeatures } from '@/core/feature';
import { navigateBack } from '@/core/navigation';
import { isSignedIn } from '@/core/session';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import { fontScaling } from '@/core/utils';
import { TitleRow } from './TitleRow';

interface Props {
  title: string;
  /** The store that an inventory report is about. */
  locationCode?: string;
  /** Opens the filters. */
  onFilter?: () => void;
  isInventory?: boolean;
}

/** The title of a list of requests. Going back resets the list's filters. */
export const ReportHeader = ({ title, locationCode, onFilter, isInventory = false }: Props) => {
  const owner = isInventory ? feature.inventory : feature.olo;
  const isNarrowed = onFilter !== undefined;
  // Also resets the filters if people leave the list in another way.
  useEffect(() => {
    if (isNarrowed) return () => tellFeatures('whenReportCloses', isSignedIn());
  }, [isNarrowed]);

  const back = () => {
    handleRecordUserInteractionForButtonClick(title, getText('Back'), owner);
    tellFeatures('whenSheetCloses', true);
    navigateBack();
  };
  const filter = () => {
    handleRecordUserInteractionForImageClick(title, getText('Filter'), owner);
    onFilter?.();
  };

  return (
    <TitleRow
      testID="backArrowID"
      title={title}
      look="title"
      subtitle={locationCode && `${getText('storeId')}${locationCode}`}
      subtitleID="storeTestID"
      onPress={back}
      style={styles.row}
    >
      {onFilter ? (
        <Touchable testID="filterButton" onPress={filter} style={styles.filter}>
          <Image source={Images.images.filter_icon} style={styles.icon} />
          <CText look="strong" textMessage={getText('Filter')} numberOfLines={1} />
        </Touchable>
      ) : null}
    </TitleRow>
  );
};

const styles = StyleSheet.create({
  row: { paddingTop: 6, paddingHorizontal: 20 },
  filter: { flexDirection: 'row', alignItems: 'center', gap: 6, minHeight: 44 },
  icon: { width: fontScaling(18), height: fontScaling(18) },
});

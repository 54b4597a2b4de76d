import { ScrollView, StyleSheet } from 'react-native';
import { CText } from '@/components/CText';
import { Nothing } from '@/components/lists/Answer';
import { ScreenContainerHOC } from '@/components/sheets/ScreenContainerHOC';
import { Touchable } from '@/components/Touchable';
import { feature, handleRecordUserInteractionForListItem } from '@/core/analytics';
import { AppConstants } from '@/core/constants';
import { backFromHere, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { showAlert } from '@/platform/alert';
import { useChoices } from '@/state/useChoices';
import { chooseDuration, readDuration } from '../entries';
import { InventorySheetHeader } from '../InventorySheetHeader';
import type { DurationEntry } from '../records';
import { useRequestEntry } from '../requestForm';
import { fetchInvDurationsAction } from '../state';

const record = (screen: 'selectDuration' | 'selectOTRDuration', duration: string) =>
  handleRecordUserInteractionForListItem(getText(screen), duration, feature.inventory);

/** Selects how long an item is off, or by how much that is extended. */
export const InventoryDurationSelection = () => {
  const { form = '', id = '', storeId } = useParams('InventoryDurationSelection');
  const [entry, change] = useRequestEntry(form, id);
  const durations = useChoices('inventoryOffState', 'durationList', fetchInvDurationsAction);

  const press = ({ id: durationId, duration }: DurationEntry) => {
    const goBack = backFromHere();
    const choose = () => {
      change((latest) => chooseDuration(latest, readDuration(duration), durationId));
      goBack();
    };
    record('selectDuration', duration);
    if (duration !== AppConstants.OTR) return choose();
    const confirm = () => {
      record('selectOTRDuration', duration);
      choose();
    };
    showAlert(
      getText('otrAlertHeadline'),
      getText('otrAlertDetails'),
      [
        { text: getText('otrGoBack'), style: 'cancel' },
        { text: getText('otrProceed'), onPress: confirm },
      ],
      { cancelable: false },
    );
  };

  return (
    <ScreenContainerHOC flexValue={1}>
      <InventorySheetHeader
        title={getText('selectDuration')}
        storeId={storeId}
        subtitleID="selectedStoreId"
      />
      {durations.data.length === 0 ? (
        <Nothing request={durations} />
      ) : (
        <ScrollView testID="durationListID" contentContainerStyle={styles.grid}>
          {durations.data.map((one, index) => {
            const isChosen = one.id === entry?.durationId;
            return (
              <Touchable
                key={one.id}
                testID={`singleDurationPressId-${index}`}
                role="radio"
                aria-checked={isChosen}
                onPress={() => press(one)}
                style={[styles.cell, isChosen && styles.chosen]}
              >
                <CText
                  look="value"
                  testID="durationValueId"
                  color={isChosen ? colors.white : colors.black}
                  textMessage={one.duration}
                />
              </Touchable>
            );
          })}
        </ScrollView>
      )}
    </ScreenContainerHOC>
  );
};

const styles = StyleSheet.create({
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: 10,
    paddingHorizontal: 20,
    paddingBottom: 20,
  },
  cell: {
    alignItems: 'center',
    justifyContent: 'center',
    flexGrow: 1,
    flexBasis: '30%',
    maxWidth: '32%',
    minHeight: 52,
    borderRadius: 8,
    backgroundColor: colors.platinumGrey,
  },
  chosen: { backgroundColor: colors.themeColor },
});

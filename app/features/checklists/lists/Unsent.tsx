import { StyleSheet, View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { CText } from '@/components/CText';
import { getText } from '@/core/texts';
import { colors, readable } from '@/core/theme';
import { formattedDateTime } from '@/core/utils/dates';
import { showAlert } from '@/platform/alert';
import { type QueueEntry, WITHOUT_LOOK } from '../queue';
import { dropUnsent, openUnsent, sendUnsent, useUnsent } from '../unsent';

const askWhetherToDrop = (entry: QueueEntry) =>
  showAlert(getText('appName'), getText('discardAnswers'), [
    { text: getText('Cancel'), style: 'cancel' },
    { text: getText('discardText'), style: 'destructive', onPress: () => dropUnsent(entry) },
  ]);

/** A submission that isn't sent by itself, and what people can do with it. */
const UnsentRow = ({ entry, hasStore }: { entry: QueueEntry; hasStore: boolean }) => {
  const { data, at, refusal } = entry;
  const isDecided = refusal === undefined && entry.shown === WITHOUT_LOOK;
  const time = formattedDateTime(at, 'DD-MMM-YY hh:mm A');
  const button = (testID: string, text: string, onPress: (entry: QueueEntry) => void) => (
    <CButton
      isOutLined
      isOfflineModeEnabled
      testID={testID}
      buttonText={text}
      onButtonClick={() => onPress(entry)}
      isDisable={isDecided}
      buttonStyle={styles.button}
    />
  );
  return (
    <View testID="stuckChecklist" style={styles.row}>
      <CText
        look="subtitle"
        textMessage={data.checklistBody.Header.ChecklistName}
        numberOfLines={2}
      />
      <CText
        look="hint"
        textMessage={`${getText('Filled_At')}${time}${hasStore ? `, ${data.storeId}` : ''}`}
      />
      <CText
        look="hint"
        role="alert"
        color={readable(colors.checklist_red)}
        textMessage={refusal ?? getText(isDecided ? 'syncInProgress' : 'serverSilent')}
      />
      {button('seeRefused', getText('seeAnswers'), openUnsent)}
      <View style={styles.buttons}>
        {button('discardStuck', getText('discardText'), askWhetherToDrop)}
        {button('sendStuck', getText('sendAnyway'), sendUnsent)}
      </View>
    </View>
  );
};

/** The submissions of a store that wait for a decision. */
export const Unsent = ({ store }: { store: string }) =>
  useUnsent(store).map((entry) => (
    <UnsentRow key={entry.id} entry={entry} hasStore={store !== entry.data.storeId} />
  ));

const styles = StyleSheet.create({
  row: {
    gap: 8,
    marginTop: 14,
    padding: 12,
    borderLeftWidth: 3,
    borderColor: colors.checklist_red,
    backgroundColor: colors.offGray,
  },
  buttons: { flexDirection: 'row', gap: 10 },
  // As wide as its text needs on the smallest phones.
  button: { flexGrow: 1, width: 'auto' },
});

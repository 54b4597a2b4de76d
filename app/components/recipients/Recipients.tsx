import { ScrollView, StyleSheet } from 'react-native';
import { SelectionPressBar } from '@/components/inputs/SelectionPressBar';
import { Nothing } from '@/components/lists/Answer';
import { ShowToastMessage } from '@/components/messages/toast';
import { navigateBack } from '@/core/navigation';
import { getText } from '@/core/texts';
import { isEmpty } from '@/core/utils';
import { useField } from '@/state/drafts';
import { ChoiceSheet } from './ChoiceSheet';
import {
  EVERYBODY,
  getEntries,
  LEVEL_NAMES,
  type Level,
  type RecipientsDraft,
  showChosen,
} from './choice';
import { useOffer, useRolesAndRegions, useStores } from './offer';

interface Props {
  draft: RecipientsDraft;
  title: string;
  openLevel: (level: Level) => void;
  openByName: () => void;
  /** Returns to the form, past all screens in between. */
  openForm: () => void;
}

const LEVELS = Object.keys(LEVEL_NAMES) as Level[];

/** Selects recipients by role and place. */
export const Recipients = ({ draft, title, openLevel, openByName, openForm }: Props) => {
  const [recipients, setRecipients] = useField(draft, 'recipients');
  const { chosen, isApplied, people } = recipients;
  const { roles, regions } = useRolesAndRegions();
  const stores = useStores(draft);
  const offer = { ...useOffer(), stores: stores.data };
  const requests = {
    role: roles,
    region: regions,
    circle: regions,
    cluster: regions,
    store: stores,
  };

  const failed = [roles, regions, stores].filter(
    ({ isLoading, error }) => !isLoading && !isEmpty(error),
  );
  const reload = () => {
    for (const request of failed) request.reload();
  };

  const leave = () => {
    if (!isApplied) setRecipients({ ...EVERYBODY, people });
    navigateBack();
  };
  const reset = () => {
    setRecipients(EVERYBODY);
    regions.reload();
  };
  const apply = () => {
    setRecipients({ chosen, people: [], isApplied: true });
    openForm();
  };
  const switchToByName = () => {
    if (isApplied) ShowToastMessage(getText('resetUse'));
    else openByName();
  };

  const field = (level: Level) => {
    const entries = getEntries(level, offer, chosen);
    const { isLoading, error } = requests[level];
    const isAwaited = entries.length === 0 && (isLoading || regions.isLoading);
    // A level with a selection can always be changed, even if only one entry is left.
    const isOpen = !isAwaited && (entries.length > 1 || chosen[level] !== null);
    // Below it says why, with a way to try again.
    const none = isEmpty(error) && isEmpty(regions.error) ? 'No Data' : '-';
    const fixed = isAwaited ? getText('loading') : (entries[0]?.text ?? none);
    return (
      <SelectionPressBar
        key={level}
        testID={isOpen ? 'selectFunctionalityTestId' : 'fixedField'}
        componentTitle={LEVEL_NAMES[level]}
        value={isOpen ? showChosen(recipients, level) : fixed}
        isIconShow={isOpen}
        disabled={!isOpen}
        action={() => openLevel(level)}
      />
    );
  };

  return (
    <ChoiceSheet
      title={title}
      onBack={leave}
      link={{
        testID: 'selectByNameBtn',
        text: getText('switchToByName'),
        onPress: switchToByName,
      }}
      buttons={[
        {
          testID: 'resetBtn',
          text: getText('resetToAll'),
          isOutLined: true,
          onPress: reset,
        },
        { testID: 'applyBtn', text: getText('applySelection'), onPress: apply },
      ]}
    >
      <ScrollView style={styles.fields} contentContainerStyle={styles.content}>
        {LEVELS.map(field)}
        {failed[0] ? <Nothing request={{ ...failed[0], reload }} /> : null}
      </ScrollView>
    </ChoiceSheet>
  );
};

const styles = StyleSheet.create({
  fields: { flexBasis: 0 },
  content: { gap: 16, paddingVertical: 12, paddingHorizontal: 20 },
});

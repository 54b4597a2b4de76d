import { ScrollView, StyleSheet } from 'react-native';
import { SelectionPressBar } from '@/components/inputs/SelectionPressBar';
import { Nothing } from '@/components/lists/Answer';
import { ShowToastMessage } from '@/components/messages/toast';
import { navigateBack } from '@/core/navigation';
import { getText } from '@/core/texts';
import { isEmpty } from '@/core/utils';
import { useField } from '@/state/drafts';
import type { Requested } from '@/state/useRequest';
import { ChoiceSheet } from './ChoiceSheet';
import {
  EVERYBODY,
  getEntries,
  LEVEL_NAMES,
  type Level,
  type Offer,
  type RecipientChoice,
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
    role: [roles],
    region: [regions],
    circle: [regions],
    cluster: [regions],
    store: [regions, stores],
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
        {/* On small phones it would be out of sight below the fields. */}
        {failed[0] ? <Nothing request={{ ...failed[0], reload }} /> : null}
        {LEVELS.map((level) => (
          <LevelField
            key={level}
            level={level}
            recipients={recipients}
            offer={offer}
            requests={requests[level]}
            onOpen={() => openLevel(level)}
          />
        ))}
      </ScrollView>
    </ChoiceSheet>
  );
};

interface FieldProps {
  level: Level;
  recipients: RecipientChoice;
  offer: Offer;
  /** The requests that load the level's entries. */
  requests: Requested<unknown>[];
  onOpen: () => void;
}

/** The selection of a level. It can be changed if there is more than one entry. */
const LevelField = ({ level, recipients, offer, requests, onOpen }: FieldProps) => {
  const entries = getEntries(level, offer, recipients.chosen);
  const isAwaited = entries.length === 0 && requests.some(({ isLoading }) => isLoading);
  // A level with a selection can always be changed, even if only one entry is left.
  const isOpen = !isAwaited && (entries.length > 1 || recipients.chosen[level] !== null);
  // Above the fields it says why, with a way to try again.
  const none = requests.every(({ error }) => isEmpty(error)) ? getText('noData') : '-';
  const fixed = isAwaited ? getText('loading') : (entries[0]?.text ?? none);
  return (
    <SelectionPressBar
      testID={isOpen ? 'selectFunctionalityTestId' : 'fixedField'}
      componentTitle={LEVEL_NAMES[level]}
      value={isOpen ? showChosen(recipients, level) : fixed}
      isIconShow={isOpen}
      disabled={!isOpen}
      action={onOpen}
    />
  );
};

const styles = StyleSheet.create({
  fields: { flexBasis: 0 },
  content: { gap: 16, paddingVertical: 12, paddingHorizontal: 20 },
});

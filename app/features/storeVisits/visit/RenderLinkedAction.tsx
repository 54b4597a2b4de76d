/*
 * Offers the creation of tasks and tickets for the visited store, in two layouts that share one
 * hook. `useCreations` decides what the user may create and whether it can be pressed; the two
 * components only arrange the result. `RenderLinkedAction` draws outlined buttons under a heading,
 * and `CreateTaskButton` draws text links for use above a list.
 */
import { StyleSheet, View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { CText } from '@/components/CText';
import { Touchable } from '@/components/Touchable';
import { getText } from '@/core/texts';
import { useAppState } from '@/state/hooks';
import type { VisitedStore } from '../records';
import { canCreateTask, canCreateTicket, createTask, createTicket } from './linkedActions';

interface Props {
  storeData: VisitedStore;
}

/** The kinds of things that can be created for the store. */
const useCreations = ({ storeData: { storeId } }: Props) => {
  // Tickets need at least one of the two help desk flags. While the configuration or its
  // `HelpDesk` part is absent, both flags are undefined, so the ticket button is shown but
  // disabled.
  const isTicketOffered = useAppState(({ appRating }) => {
    const { ZephEnabled, MSDEnabled } = appRating.appConfigDetails?.HelpDesk ?? {};
    return Boolean(ZephEnabled || MSDEnabled);
  });
  // An entry is false if the user may not create that kind, which hides it. `isDisable` is for a
  // kind that is allowed but can't be used at present.
  return {
    task: canCreateTask() && {
      text: `+ ${getText('createTask')}`,
      onPress: () => createTask(storeId),
      isDisable: false,
    },
    ticket: canCreateTicket() && {
      text: `+ ${getText('createTicket')}`,
      onPress: () => createTicket(storeId),
      isDisable: !isTicketOffered,
    },
  };
};

/** Shown if a visit has no tasks or tickets: buttons to create some. */
export const RenderLinkedAction = (props: Props) => {
  const { task, ticket } = useCreations(props);
  // Removes the kinds that aren't allowed. The ticket comes first here, while the links below
  // start with the task.
  const buttons = [ticket, task].filter((one) => one !== false);
  // Without this the heading would stand above an empty row.
  if (!buttons.length) return null;
  return (
    <View>
      <CText look="subtitle" role="heading" textMessage={getText('linkedAction')} />
      <View style={styles.buttons}>
        {buttons.map(({ text, onPress, isDisable }) => (
          <CButton
            key={text}
            testID="visitAction"
            isOutLined
            isDisable={isDisable}
            buttonText={text}
            onButtonClick={onPress}
            buttonStyle={styles.button}
          />
        ))}
      </View>
    </View>
  );
};

/** The same buttons above the list. */
export const CreateTaskButton = (props: Props) => {
  // Uses the same hook as the buttons, so both layouts follow the same permissions.
  const { task, ticket } = useCreations(props);
  const links = [task, ticket].filter((one) => one !== false);
  return (
    <View style={styles.links}>
      {links.map(({ text, onPress, isDisable }) => (
        <Touchable
          key={text}
          disabled={isDisable}
          style={[styles.link, isDisable && styles.disabled]}
          onPress={onPress}
        >
          <CText look="link" textMessage={text} style={styles.linkText} />
        </Touchable>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: 12, marginTop: 10 },
  button: { flex: 1, width: 'auto' },
  links: { flexDirection: 'row', justifyContent: 'flex-end', gap: 20 },
  link: { justifyContent: 'center', minHeight: 44 },
  linkText: { textDecorationLine: 'underline' },
  disabled: { opacity: 0.5 },
});

import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { CountedField } from '@/components/inputs/CountedField';
import { SelectionField } from '@/components/inputs/SelectionField';
import { FormSheet } from '@/components/sheets/FormSheet';
import { goBack } from '@/components/sheets/goBack';
import { navigateBack } from '@/core/navigation';
import { getText } from '@/core/texts';
import { TicketHeader } from '../TicketHeader';
import type { useNewTicket } from './useNewTicket';

interface Props {
  ticket: ReturnType<typeof useNewTicket>;
  isComplete: boolean;
  /** The required fields are still being loaded. */
  isWaiting?: boolean;
  children: ReactNode;
}

/** The common sheet of all ticket forms. */
export const TicketSheet = ({ ticket, isComplete, isWaiting = false, children }: Props) => {
  const { draft, title, store, submit, isSending, isForIt } = ticket;
  // Uploads may take long, so IT tickets can be left while they are being sent.
  const isHeld = isSending && !isForIt;
  return (
    <FormSheet
      onClose={() => isHeld || goBack()}
      onBack={navigateBack}
      head={
        <TicketHeader
          leftTitle={getText('createTicket')}
          leftSubTitle={title}
          rightTitle={store?.storeId}
          disableBackNav={isSending}
        />
      }
      isSending={isSending || isWaiting}
      discard={{ testID: 'discardTicketBtn', onPress: draft.discard }}
      submit={{
        testID: 'submitTicketBtn',
        isDisable: !isComplete || !store,
        isOfflineModeEnabled: false,
        onPress: submit,
      }}
    >
      {children}
    </FormSheet>
  );
};

interface RowProps {
  title: string;
  value: string | undefined;
  /** Names the field that must be selected first; falsy if there is none. */
  waitsFor?: string | false;
  disabled: boolean;
  action: () => void;
}

/** A field that opens a list. */
export const ChoiceRow = ({ title, value, waitsFor, disabled, action }: RowProps) => (
  <SelectionField
    componentTitle={title}
    value={value}
    placeholderText={waitsFor || getText('select')}
    disabled={disabled || Boolean(waitsFor)}
    action={action}
  />
);

interface TextProps {
  title: string;
  value: string;
  onChange: (text: string) => void;
  least?: number;
  maxLength?: number;
  multiline?: boolean;
  disabled: boolean;
  testID?: string;
}

export const TicketText = ({ title, least, ...field }: TextProps) => (
  <CountedField
    maxLength={50}
    multiline={false}
    placeholder={getText('enterHere')}
    {...field}
    title={`${title}*`}
    head={
      <View style={styles.head}>
        <CText look="label" textMessage={`${title}*`} />
        {least ? (
          <CText
            look="hint"
            textMessage={`${getText('mandatoryMinimum')} ${least} ${getText('characters')}`}
          />
        ) : null}
      </View>
    }
  />
);

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between' },
});

import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { type CardButton, CardButtons } from '@/components/buttons/CardButtons';
import { getText } from '@/core/texts';
import { HighSheet } from './HighSheet';

type Step = Pick<
  CardButton,
  'testID' | 'onPress' | 'tint' | 'isDisable' | 'isOfflineModeEnabled'
> & {
  text?: string;
};

interface Props extends Omit<ComponentProps<typeof HighSheet>, 'footer'> {
  isSending: boolean;
  discard: Step;
  submit: Step;
  /** False while the form is loading. */
  isReady?: boolean;
}

/** A sheet with a form, and buttons that send or discard it. */
export const FormSheet = (props: Props) => {
  const { isSending, discard, submit, isReady = true, children, ...sheet } = props;
  const footer = (
    <CardButtons
      buttons={[
        { text: getText('discardText'), ...discard, isOutLined: true, isDisable: isSending },
        { text: getText('Submit'), ...submit, loading: isSending },
      ]}
    />
  );
  return (
    <HighSheet {...sheet} footer={isReady && footer}>
      <View style={styles.form}>{children}</View>
    </HighSheet>
  );
};

const styles = StyleSheet.create({ form: { gap: 16, paddingTop: 8 } });

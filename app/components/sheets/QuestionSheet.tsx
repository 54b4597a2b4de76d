import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { type CardButton, CardButtons } from '@/components/buttons/CardButtons';
import { CText } from '@/components/CText';
import { navigateBack } from '@/core/navigation';
import { getText } from '@/core/texts';
import { Sheet } from './Sheet';

interface Props {
  question: string;
  /** The height of the free space above the sheet, relative to the sheet. */
  flexValue: number;
  /** Replaces the default, which goes back. */
  onClose?: () => void;
  /** The button that confirms. */
  yes: CardButton;
  /** Test identifier of the other button. */
  noID?: string;
  /** True while the confirmed action runs. */
  isBusy: boolean;
  /** Shown below the question. */
  children?: ReactNode;
}

/** Asks for confirmation. */
export const QuestionSheet = (props: Props) => {
  const { question, flexValue, onClose = navigateBack, yes, isBusy, children } = props;
  const { noID = 'goBackBtn' } = props;
  return (
    <Sheet flexValue={flexValue} onClose={onClose}>
      <View style={styles.sheet}>
        <View style={styles.question}>
          <CText
            look="title"
            testID="heading"
            role="heading"
            textMessage={question}
            style={styles.text}
          />
          {children}
        </View>
        <CardButtons
          buttons={[
            {
              testID: noID,
              text: getText('GoBack'),
              onPress: () => navigateBack(),
              isOutLined: true,
              isDisable: isBusy,
            },
            { ...yes, loading: isBusy },
          ]}
        />
      </View>
    </Sheet>
  );
};

const styles = StyleSheet.create({
  sheet: { flexGrow: 1, justifyContent: 'space-between', gap: 20, padding: 20, paddingTop: 24 },
  question: { alignItems: 'center', gap: 12 },
  text: { textAlign: 'center' },
});

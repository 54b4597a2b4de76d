import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { CText } from '@/components/CText';
import { getText } from '@/core/texts';
import { colors, readable } from '@/core/theme';
import { useField } from '@/state/drafts';
import { type Filling, useQuestion } from '../../filling';
import { openNotes } from '../../merging';
import { listOf } from '../../values';
import { CheckIdentifier } from './CheckIdentifier';

interface Props {
  filling: Filling;
  /** The question's key, see `useQuestion`. */
  name: string;
  showError: boolean;
}

/** Says that a colleague's answer has replaced this phone's, until it is changed here. */
const ReplacedNote = ({ filling, name }: Omit<Props, 'showError'>) => {
  const [replaced] = useField(openNotes(filling.name), 'replaced');
  const [held] = useField(filling.draft, name);
  const { here, there } = replaced[name] ?? {};
  if (!here || JSON.stringify(held) !== JSON.stringify(there)) return null;
  const own = listOf(here.inputValue, []).join(', ');
  const text = getText('replacedAnswer') + (own && getText('yourAnswer') + own);
  return (
    <CText
      look="hint"
      role="alert"
      testID="replacedAnswer"
      color={readable(colors.orangeText)}
      textMessage={text}
      style={styles.note}
    />
  );
};

/** A question of a form. A key stroke redraws only this question. */
export const FormQuestion = memo(({ filling, name, showError }: Props) => {
  const [item, answer] = useQuestion(filling, name);
  return (
    <>
      <CheckIdentifier item={item} answer={answer} showError={showError} />
      <ReplacedNote filling={filling} name={name} />
    </>
  );
});

const styles = StyleSheet.create({
  note: { marginTop: -10, marginHorizontal: '5%', marginBottom: 18 },
});

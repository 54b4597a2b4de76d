/*
 * Draws the input for one note of a visit, with a head that depends on whether the note is
 * mandatory. The text lives in the visit's draft: `useNote` reads and changes the field that
 * `note` names, so several of these inputs can share one draft.
 */
import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { CountedField } from '@/components/inputs/CountedField';
import { STORE_BEAT_LENGTH } from '@/core/constants/shared';
import { getText } from '@/core/texts';
import type { VisitNotes } from '../records';
import { useNote } from './useNote';
import type { VisitDraft } from './visitForm';

interface Props {
  draft: VisitDraft;
  /**
   * Selects the field in the draft and is also the input's test id.
   */
  note: keyof VisitNotes;
  headerText: string;
  placeholderText: string;
  /**
   * Changes only the head: a strong title with a caption about the minimum, instead of a hint.
   * Nothing is enforced here.
   */
  isMendatory?: boolean;
}

/** A text input for one of the notes. */
export const RenderTextInput = ({
  draft,
  note,
  headerText,
  placeholderText,
  isMendatory = false,
}: Props) => {
  const [text, setText, remark] = useNote(draft, note);
  return (
    <CountedField
      testID={note}
      title={headerText}
      head={
        <View style={styles.head}>
          <CText look={isMendatory ? 'strong' : 'hint'} textMessage={headerText} />
          {isMendatory ? <CText look="caption" textMessage={getText('mandatoryMin')} /> : null}
        </View>
      }
      value={text}
      onChange={setText}
      remark={remark}
      placeholder={placeholderText}
      maxLength={Number(STORE_BEAT_LENGTH)}
      boxStyle={styles.box}
    />
  );
};

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    columnGap: 12,
  },
  box: { height: 130 },
});

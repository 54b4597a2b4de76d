/*
 * Shows the private notes of a visit in two forms: as plain text from a finished record, and as an
 * input bound to the visit's draft. Both use the same head with icon and title. The input keeps no
 * text of its own; it reads and writes the `privateNotes` field through `useNote`.
 */
import { Image, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { CountedField } from '@/components/inputs/CountedField';
import { getText } from '@/core/texts';
import { Images } from '@/core/theme';
import type { Visit } from '../records';
import { useNote } from './useNote';
import type { VisitDraft } from './visitForm';

/**
 * Applies to this field only. The other notes take their limit from `STORE_BEAT_LENGTH`.
 */
const MOST_CHARACTERS = 100;

const Head = () => (
  <View style={styles.head}>
    <Image source={Images.storeBeat.privateIcon} resizeMode="contain" style={styles.icon} />
    <CText look="strong" textMessage={getText('privateNotes')} />
  </View>
);

/** The visitor's private notes. */
export const RenderPrivateNote = ({ reportData }: { reportData: Visit }) => (
  <View>
    <Head />
    <CText look="strong" textMessage={reportData.privateNotes} style={styles.note} />
  </View>
);

export const PrivateNoteField = ({ draft }: { draft: VisitDraft }) => {
  // `remark` is handed on to the field unchanged, next to the text and its setter.
  const [text, setText, remark] = useNote(draft, 'privateNotes');
  return (
    <CountedField
      testID="privateNotes"
      title={getText('privateNotes')}
      head={<Head />}
      value={text}
      onChange={setText}
      remark={remark}
      placeholder={getText('enterHere')}
      maxLength={MOST_CHARACTERS}
    />
  );
};

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  icon: { width: 20, height: 20 },
  note: { marginTop: 8 },
});

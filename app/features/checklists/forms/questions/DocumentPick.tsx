import { useState } from 'react';
import { ActivityIndicator, Image, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { MEGABYTE } from '@/components/files/addedFiles';
import { AddTile, FileTile, tiles } from '@/components/files/FileTile';
import { ShowToastMessage } from '@/components/messages/toast';
import { Touchable } from '@/components/Touchable';
import { HELPDESK_MAX_UPLOAD_SIZE } from '@/core/constants/shared';
import { getText } from '@/core/texts';
import { colors, Images } from '@/core/theme';
import { showOKAlert } from '@/core/utils/alerts';
import { pickAnyFile } from '@/platform/pick';
import { keepAnswerFile } from '../../photos';
import { getMost, textsIn } from '../../values';
import { type FieldProps, isMissed } from './props';
import { QuestionFrame } from './QuestionFrame';

const MOST = 5;
/** Phones lack the memory to send much more, so the whole checklist would never arrive. */
const MOST_BYTES = HELPDESK_MAX_UPLOAD_SIZE * MEGABYTE;

/** "PDF" for "roster.pdf" and for "data:application/pdf;base64,…" */
const getType = (address: string) => {
  const type = /^data:\w+\/(\w+)/.exec(address) ?? /\.(\w{1,5})$/.exec(address);
  return type?.[1].toUpperCase() ?? 'FILE';
};

/** Attaches files of any type. */
export const DocumentPick = (field: FieldProps) => {
  const { item, answer, isFromReport } = field;
  const files = textsIn(item.inputValue);
  const most = getMost(item);
  const [isAdding, setAdding] = useState(false);

  const change = (next: (files: string[]) => string[]) =>
    answer(({ inputValue }) => ({ inputValue: next(textsIn(inputValue)) }));

  const add = async () => {
    try {
      const file = await pickAnyFile();
      if (!file) return;
      if (file.size > MOST_BYTES) return ShowToastMessage(getText('totalSizeExceeds'));
      setAdding(true);
      const [, extension = 'bin'] = /\.(\w{1,5})$/.exec(file.name) ?? [];
      const address = await keepAnswerFile({ uri: file.uri }, extension);
      if (files.length < most) change((held) => [...held, address]);
      else ShowToastMessage(`${getText('noMoreThan')} ${most}.`);
    } catch {
      showOKAlert('', getText('fileNotKept'));
    } finally {
      setAdding(false);
    }
  };

  return (
    <QuestionFrame item={item} isMissing={isMissed(field, files.length === 0)}>
      {files.length === 0 && !isFromReport ? (
        <Touchable testID="uploadButton" disabled={isAdding} onPress={add} style={styles.upload}>
          {isAdding ? (
            <ActivityIndicator color={colors.themeColor} style={styles.icon} />
          ) : (
            <Image source={Images.images.uploadIcon} style={styles.icon} />
          )}
          <CText look="link" testID="label" textMessage={item.label} style={styles.link} />
        </Touchable>
      ) : (
        <View style={tiles.row}>
          {files.map((address, position) => {
            const tile = (
              <View style={[tiles.photo, styles.file]}>
                <CText look="strong" color={colors.themeColor} textMessage={getType(address)} />
              </View>
            );
            return isFromReport ? (
              <View key={address}>{tile}</View>
            ) : (
              <FileTile
                key={address}
                testID={`deleteDocument${position}`}
                onRemove={() => change((held) => held.filter((one) => one !== address))}
              >
                {tile}
              </FileTile>
            );
          })}
          {files.length < MOST && !isFromReport ? (
            <AddTile
              testID="addDocument"
              label={`${getText('addFile')} ${item.label ?? ''}`}
              isBusy={isAdding}
              onPress={add}
            />
          ) : null}
        </View>
      )}
    </QuestionFrame>
  );
};

const styles = StyleSheet.create({
  file: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: colors.aliceBlue,
  },
  upload: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 48 },
  icon: { width: 32, height: 32, resizeMode: 'contain' },
  link: { flexShrink: 1, color: colors.themeColor, textDecorationLine: 'underline' },
});

import { useState } from 'react';
import { View } from 'react-native';
import { AddTile, FileTile, tiles } from '@/components/files/FileTile';
import { getText } from '@/core/texts';
import { showOKAlert } from '@/core/utils/alerts';
import { keepAnswerFile } from '../../photos';
import { isMandatory } from '../../validation';
import { getMost, textsIn } from '../../values';
import { AnswerPhoto } from './AnswerPhoto';
import { PhotoSource } from './PhotoSource';
import type { FieldProps } from './props';
import { QuestionFrame } from './QuestionFrame';

/** Takes photos or selects them from the gallery. */
export const ImageCapture = ({ item, answer, showError, isAuditType }: FieldProps) => {
  const [isOpen, setOpen] = useState(false);
  const photos = textsIn(item.imagesUploaded);
  const isWanted = isMandatory(item) || Boolean(item.allowImageUpload);

  const change = (next: (photos: string[]) => string[]) =>
    answer(({ imagesUploaded }) => ({ imagesUploaded: next(textsIn(imagesUploaded)) }));

  const add = async (uri?: string) => {
    if (!uri) return showOKAlert('', getText('photoFailed'));
    try {
      const address = await keepAnswerFile({ uri });
      change((held) => (held.length < getMost(item) ? [...held, address] : held));
    } catch {
      showOKAlert('', getText('fileNotKept'));
    }
  };

  return (
    <QuestionFrame
      item={item}
      testID="imagePickerTestId"
      hasScore={isAuditType}
      isMissing={showError && isWanted && photos.length === 0}
    >
      <View testID="label" style={tiles.row}>
        {photos.map((photo, position) => (
          <FileTile
            key={photo}
            testID={`deleteButton${position}`}
            onRemove={() => change((held) => held.filter((one) => one !== photo))}
          >
            <AnswerPhoto photo={photo} style={tiles.photo} />
          </FileTile>
        ))}
        {photos.length < getMost(item) ? (
          <AddTile
            testID={photos.length > 0 ? 'addImage' : 'openModal'}
            label={`${getText('addPhoto')} ${item.label ?? ''}`}
            onPress={() => setOpen(true)}
          />
        ) : null}
      </View>
      {isOpen ? (
        <PhotoSource
          isOnlyCamera={item.isOnlyCameraEvidence === 'Checked'}
          onClose={() => setOpen(false)}
          onPhoto={add}
        />
      ) : null}
    </QuestionFrame>
  );
};

import { StyleSheet, View } from 'react-native';
import { answerPart } from '../../filling';
import { isOn } from '../../validation';
import { textsIn, toText } from '../../values';
import { ChecklistTextInput } from './ChecklistTextInput';
import { ImageCapture } from './ImageCapture';
import type { FieldProps } from './props';
import { ShowImageList } from './ShowImageList';
import { SingleValueSelection } from './SingleValueSelection';

/** A single choice. Some values need photos and a comment. */
export const ImageUploadComment = (field: FieldProps) => {
  const { item, answer, showError, isFromReport } = field;
  const { imageUpload, comment } = item;
  const isNeeded = (choices: unknown) =>
    showError && !isFromReport && textsIn(choices).includes(toText(item.inputValue));
  const text = toText(comment?.inputValue);
  return (
    <View testID="uploadCommentTestId" style={styles.parts}>
      <SingleValueSelection {...field} />
      {imageUpload && isOn(item.allowImageUpload) && isFromReport ? (
        <ShowImageList item={imageUpload} />
      ) : null}
      {imageUpload && isOn(item.allowImageUpload) && !isFromReport ? (
        <ImageCapture
          isFromImageUploadComment
          item={imageUpload}
          answer={answerPart(answer, 'imageUpload')}
          showError={isNeeded(item.imageUploadMandatory)}
        />
      ) : null}
      {comment && isOn(item.allowComments) ? (
        <ChecklistTextInput
          isFromImageUploadComment
          label={toText(comment.label)}
          placeholder={toText(comment.placeholder)}
          inputValue={text}
          inputType={toText(comment.inputType)}
          maxLength={comment.maxLength ?? ''}
          isFromReport={isFromReport}
          showError={isNeeded(item.commentsMandatory)}
          onPress={(inputValue) =>
            inputValue !== text && answerPart(answer, 'comment')({ inputValue })
          }
        />
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({ parts: { gap: 12 } });

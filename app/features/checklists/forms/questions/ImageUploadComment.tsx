import { StyleSheet, View } from 'react-native';
import { answerPart } from '../../filling';
import { isOn } from '../../validation';
import { textsIn, toText } from '../../values';
import { ChecklistTextInput } from './ChecklistTextInput';
import { PhotoField } from './PhotoField';
import type { FieldProps } from './props';
import { SingleValueSelection } from './SingleValueSelection';

/** A single choice. Some values need photos and a comment. */
export const ImageUploadComment = (field: FieldProps) => {
  const { item, answer, showError } = field;
  const { imageUpload, comment } = item;
  const partFor = (choices: unknown) => ({
    ...field,
    isAuditType: false,
    showError: showError && textsIn(choices).includes(toText(item.inputValue)),
  });
  return (
    <View testID="uploadCommentTestId" style={styles.parts}>
      <SingleValueSelection {...field} />
      {imageUpload && isOn(item.allowImageUpload) ? (
        <PhotoField
          {...partFor(item.imageUploadMandatory)}
          item={{ ...imageUpload, isMandatory: 'Y' }}
          answer={answerPart(answer, 'imageUpload')}
        />
      ) : null}
      {comment && isOn(item.allowComments) ? (
        <ChecklistTextInput
          {...partFor(item.commentsMandatory)}
          item={{ ...comment, isMandatory: 'Y' }}
          answer={answerPart(answer, 'comment')}
          maxLength={Number(comment.maxLength) || 50}
        />
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({ parts: { gap: 12 } });

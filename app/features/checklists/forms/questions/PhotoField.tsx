import { ScrollView, StyleSheet } from 'react-native';
import { textsIn } from '../../values';
import { AnswerPhoto } from './AnswerPhoto';
import { ImageCapture } from './ImageCapture';
import type { FieldProps } from './props';
import { QuestionFrame } from './QuestionFrame';

/** The photos of a submitted answer. */
const ShowImageList = ({ item, isAuditType }: FieldProps) => (
  <QuestionFrame item={item} testID="showImageListTestId" hasScore={isAuditType}>
    <ScrollView
      horizontal
      bounces={false}
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.photos}
    >
      {textsIn(item.imagesUploaded).map((photo, position) => (
        <AnswerPhoto key={`${position}${photo.slice(-20)}`} photo={photo} />
      ))}
    </ScrollView>
  </QuestionFrame>
);

export const PhotoField = (field: FieldProps) =>
  field.isFromReport ? <ShowImageList {...field} /> : <ImageCapture {...field} />;

const styles = StyleSheet.create({ photos: { gap: 10, paddingTop: 10 } });

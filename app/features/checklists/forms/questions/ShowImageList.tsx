import { ScrollView, StyleSheet } from 'react-native';
import type { Question } from '../../records';
import { textsIn } from '../../values';
import { AnswerPhoto } from './AnswerPhoto';
import { QuestionFrame } from './QuestionFrame';

/** The photos of a submitted answer. */
export const ShowImageList = ({ item, isAuditType }: { item: Question; isAuditType?: boolean }) => (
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

const styles = StyleSheet.create({ photos: { gap: 10, paddingTop: 10 } });

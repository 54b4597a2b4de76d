import { type ComponentType, memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Guard } from '@/components/Guard';
import { AppConstants } from '@/core/constants';
import type { Question } from '../../records';
import { ChecklistTextInput } from './ChecklistTextInput';
import { CQuantityButton } from './CQuantityButton';
import { DateTimePicker } from './DateTimePicker';
import { SectionHeader, SingleValueSelectionWithDetails } from './Details';
import { DocumentPick } from './DocumentPick';
import { ImageUploadComment } from './ImageUploadComment';
import { MultipleChoice } from './MultipleChoice';
import { MultiSelectComponent } from './MultiSelectComponent';
import { PhotoField } from './PhotoField';
import type { FieldProps, QuestionProps } from './props';
import { Signature } from './Signature';
import { SingleValueSelection } from './SingleValueSelection';
import { StarRating } from './StarRating';

/** The field of each question type, and its test identifier. */
const KINDS = new Map<string, [ComponentType<FieldProps>, string?]>([
  [AppConstants.NUMBER_ONLY_INPUT, [CQuantityButton, 'isNumberOnlyInput']],
  [AppConstants.INCREMENTAL_TEXTBOX, [CQuantityButton, 'isNumberOnlyInput']],
  [AppConstants.STAR_RATING, [StarRating, 'isStarRating']],
  [AppConstants.SINGLE_VALUE_SELECTION, [SingleValueSelection, 'isSingleValSel']],
  [
    AppConstants.SINGLE_VALUE_SELECTION_WITH_DETAILS,
    [SingleValueSelectionWithDetails, 'isSingleValSelectionWithDetails'],
  ],
  [AppConstants.IMAGE_CAPTURE, [PhotoField, 'isImageCapture']],
  [AppConstants.MULTIPLE_SELECTION_TAGS, [MultiSelectComponent, 'isMultiSelOption']],
  [AppConstants.TEXT_BOX_WITHOUT_LABEL, [ChecklistTextInput, 'Is_Text_Box']],
  [AppConstants.TEXT_BOX, [ChecklistTextInput, 'Is_Text_Box']],
  [AppConstants.DESCRIPTION_BOX, [ChecklistTextInput, 'isDesc_Box']],
  [AppConstants.MULTIPLE_CHOICE, [MultipleChoice, 'multipleChoiceSel']],
  [AppConstants.UPLOAD_PDF, [DocumentPick, 'isUploadPdfTestId']],
  [AppConstants.SIGNATURE, [Signature, 'validSignature']],
  [AppConstants.IMAGE_UPLOAD_COMMENT, [ImageUploadComment, 'uploadImageCommentSectionTestId']],
  [AppConstants.TIME_SELECTION, [DateTimePicker, 'timeSel']],
  [AppConstants.DATE_SELECTION_WITHOUT_LABEL, [DateTimePicker, 'dateSel']],
  [AppConstants.DATE_SELECTION, [DateTimePicker, 'dateSel']],
  [AppConstants.LABEL_WITH_DETAILS, [SectionHeader, 'label_with_details']],
]);

/** A text input for question types that this version doesn't know. */
const Unknown = (field: FieldProps) => <ChecklistTextInput {...field} testID="isPressIdentifier" />;

/** Questions without a label show their placeholder as the label, so that it stays visible. */
const withLabel = (item: Question): Question =>
  item.label ? item : { ...item, label: item.placeholder };

const DEFAULTS = { answer: () => {}, isFromReport: false, showError: false, isAuditType: false };

interface Props extends QuestionProps {
  /** True for nested questions. */
  isInsideRendering?: boolean;
}

/** Renders the field for a question's type. */
export const CheckIdentifier = memo(({ isInsideRendering = false, ...given }: Props) => {
  const field = { ...DEFAULTS, ...given, Nested: CheckIdentifier };
  const { item, isFromReport } = field;
  if (item.identifier === AppConstants.SECTION_HEADER) return null;
  const [Field, testID] = KINDS.get(item.identifier) ?? [Unknown];
  return (
    <View testID={testID} style={[styles.question, isInsideRendering && styles.inside]}>
      <Guard>
        <Field {...field} item={isFromReport ? withLabel(item) : item} />
      </Guard>
    </View>
  );
});

const styles = StyleSheet.create({
  question: { marginHorizontal: '5%', marginBottom: 18 },
  inside: { marginHorizontal: 0 },
});

import { type ComponentType, memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Guard } from '@/components/Guard';
import { AppConstants } from '@/core/constants';
import type { Question } from '../../records';
import { ChecklistTextInput } from './ChecklistTextInput';
import { CQuantityButton, IncrementalTextbox } from './CQuantityButton';
import { DateTimePicker } from './DateTimePicker';
import { DocumentPick } from './DocumentPick';
import { ImageUploadComment } from './ImageUploadComment';
import { MultipleChoice } from './MultipleChoice';
import { MultiSelectComponent } from './MultiSelectComponent';
import { PhotoField } from './PhotoField';
import type { FieldProps, QuestionProps } from './props';
import { SectionHeader } from './SectionHeader';
import { Signature } from './Signature';
import { SingleValueSelection } from './SingleValueSelection';
import { SingleValueSelectionWithDetails } from './SingleValueSelectionWithDetails';
import { StarRating } from './StarRating';

interface Kind {
  Field: ComponentType<FieldProps>;
  testID?: string;
}

const text: Kind = { Field: ChecklistTextInput, testID: 'Is_Text_Box' };
const date: Kind = { Field: DateTimePicker, testID: 'dateSel' };

const KINDS = new Map<string, Kind>([
  [AppConstants.NUMBER_ONLY_INPUT, { Field: CQuantityButton, testID: 'isNumberOnlyInput' }],
  [AppConstants.INCREMENTAL_TEXTBOX, { Field: IncrementalTextbox, testID: 'isNumberOnlyInput' }],
  [AppConstants.STAR_RATING, { Field: StarRating, testID: 'isStarRating' }],
  [AppConstants.SINGLE_VALUE_SELECTION, { Field: SingleValueSelection, testID: 'isSingleValSel' }],
  [
    AppConstants.SINGLE_VALUE_SELECTION_WITH_DETAILS,
    {
      Field: SingleValueSelectionWithDetails,
      testID: 'isSingleValSelectionWithDetails',
    },
  ],
  [AppConstants.IMAGE_CAPTURE, { Field: PhotoField, testID: 'isImageCapture' }],
  [
    AppConstants.MULTIPLE_SELECTION_TAGS,
    { Field: MultiSelectComponent, testID: 'isMultiSelOption' },
  ],
  [AppConstants.TEXT_BOX_WITHOUT_LABEL, text],
  [AppConstants.TEXT_BOX, text],
  [AppConstants.DESCRIPTION_BOX, { Field: ChecklistTextInput, testID: 'isDesc_Box' }],
  [AppConstants.MULTIPLE_CHOICE, { Field: MultipleChoice, testID: 'multipleChoiceSel' }],
  [AppConstants.UPLOAD_PDF, { Field: DocumentPick, testID: 'isUploadPdfTestId' }],
  [AppConstants.SIGNATURE, { Field: Signature, testID: 'validSignature' }],
  [
    AppConstants.IMAGE_UPLOAD_COMMENT,
    { Field: ImageUploadComment, testID: 'uploadImageCommentSectionTestId' },
  ],
  [AppConstants.TIME_SELECTION, { Field: DateTimePicker, testID: 'timeSel' }],
  [AppConstants.DATE_SELECTION_WITHOUT_LABEL, date],
  [AppConstants.DATE_SELECTION, date],
  [AppConstants.LABEL_WITH_DETAILS, { Field: SectionHeader, testID: 'label_with_details' }],
]);

/** A text input for question types that this version doesn't know. */
const UNKNOWN: Kind = {
  Field: (field) => <ChecklistTextInput {...field} testID="isPressIdentifier" />,
};

/** Questions without a label show their placeholder as the label, so that it stays visible. */
const withLabel = (item: Question): Question =>
  item.label ? item : { ...item, label: item.placeholder };

const ignore = () => {};

interface Props extends QuestionProps {
  /** True for nested questions. */
  isInsideRendering?: boolean;
}

/** Renders the field for a question's type. */
export const CheckIdentifier = memo(
  ({
    item,
    answer = ignore,
    isFromReport = false,
    showError = false,
    isAuditType = false,
    isInsideRendering = false,
  }: Props) => {
    if (item.identifier === AppConstants.SECTION_HEADER) return null;
    const { Field, testID } = KINDS.get(item.identifier) ?? UNKNOWN;
    return (
      <View testID={testID} style={[styles.question, isInsideRendering && styles.inside]}>
        <Guard>
          <Field
            item={isFromReport ? withLabel(item) : item}
            answer={answer}
            isFromReport={isFromReport}
            showError={showError}
            isAuditType={isAuditType}
            Nested={CheckIdentifier}
          />
        </Guard>
      </View>
    );
  },
);

const styles = StyleSheet.create({
  question: { marginHorizontal: '5%', marginBottom: 18 },
  inside: { marginHorizontal: 0 },
});

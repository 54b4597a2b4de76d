import {
  type KeyboardTypeOptions,
  type StyleProp,
  StyleSheet,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { CText } from '@/components/CText';
import { TextBox } from '@/components/inputs/TextBox';
import { useFreshState } from '@/components/useFreshState';
import { isIOS } from '@/core/constants/shared';
import { getText } from '@/core/texts';
import { colors, fonts } from '@/core/theme';
import { hp } from '@/core/utils';
import { ScoreLabel } from './ScoreLabel';
import { ValidateField } from './ValidateField';

interface Props
  extends Omit<
    TextInputProps,
    'value' | 'onChangeText' | 'onBlur' | 'style' | 'maxLength' | 'onPress'
  > {
  label?: string;
  /** The initial text. A new one replaces what was typed. */
  inputValue?: string | number | null;
  /** Called on each change and on blur. */
  onPress?: (text: string) => void;
  /** The question's input type: "text", "alphanumeric" or the name of a keyboard. */
  inputType?: string | null;
  maxLength?: string | number | null;
  isMandatory?: boolean;
  /** Shows an error if the answer is missing. */
  showError?: boolean;
  isFromReport?: boolean;
  isFromImageUploadComment?: boolean;
  isAuditType?: boolean;
  inputScore?: string | number | null;
  scoring?: string | number | null;
  showkeyboard?: boolean;
  shouldAutoFocus?: boolean;
  leftTitleStyle?: StyleProp<TextStyle>;
  inputStyle?: StyleProp<TextStyle>;
  textInputWrapper?: StyleProp<ViewStyle>;
}

const ORDINARY_TYPES = ['', 'text', 'alphanumeric'];

const getKeyboard = (inputType: string | null | undefined, unit: string): KeyboardTypeOptions => {
  const type = (inputType ?? '').toLowerCase();
  if (ORDINARY_TYPES.includes(type)) return 'default';
  // Number keys mostly have neither a point nor the minus that freezers need.
  if (unit === '°C') return isIOS ? 'numbers-and-punctuation' : 'numeric';
  return type as KeyboardTypeOptions;
};

/** Questions without a limit allow long answers, those with an empty one short answers. */
const getLimit = (maxLength: Props['maxLength']) =>
  maxLength === undefined ? 150 : Number.parseInt(String(maxLength), 10) || 50;

/**
 * The server has no field for the unit, so it is found in the placeholder. The spelling is the
 * server's.
 */
const getUnit = (placeholder: string) => {
  const hint = placeholder.toLowerCase();
  if (hint.includes('temprature')) return '°C';
  return hint.includes('viscocity reading') ? 'sec' : '';
};

/** The text input of a checklist question. */
export const ChecklistTextInput = ({
  label = '',
  inputValue,
  onPress,
  placeholder = '',
  inputType,
  maxLength,
  multiline = false,
  isMandatory = false,
  showError = false,
  isFromReport = false,
  isFromImageUploadComment = false,
  isAuditType = false,
  inputScore,
  scoring,
  showkeyboard = true,
  shouldAutoFocus = false,
  leftTitleStyle,
  inputStyle,
  textInputWrapper,
  ...rest
}: Props) => {
  const [text, setText] = useFreshState(String(inputValue ?? ''), inputValue);

  const isMissing = !text && (isMandatory || (isFromImageUploadComment && !isFromReport));
  const unit = getUnit(placeholder);

  return (
    <View testID="checklistTestInputTestId" style={textInputWrapper}>
      <View style={styles.labels}>
        {label ? (
          <CText
            look="body"
            testID="label"
            textMessage={label}
            style={[styles.label, leftTitleStyle]}
          />
        ) : null}
        <ScoreLabel isAuditType={isAuditType} inputScore={inputScore} scoring={scoring} />
      </View>
      <View style={styles.row}>
        {isFromReport ? (
          <CText
            testID={rest.testID ?? 'textInput'}
            textMessage={text}
            style={[styles.box, styles.text, styles.reported, inputStyle]}
          />
        ) : (
          <TextBox
            testID="textInput"
            aria-label={label || placeholder}
            aria-invalid={showError && isMissing}
            placeholderTextColor={colors.placeHolder_color}
            {...rest}
            editable
            value={text}
            onChangeText={(next) => {
              setText(next);
              onPress?.(next);
            }}
            onBlur={() => onPress?.(text)}
            placeholder={placeholder}
            keyboardType={getKeyboard(inputType, unit)}
            maxLength={getLimit(maxLength)}
            multiline={multiline}
            scrollEnabled={isFromImageUploadComment}
            autoFocus={shouldAutoFocus}
            showSoftInputOnFocus={showkeyboard}
            style={[styles.box, styles.text, multiline && styles.highBox, inputStyle]}
          />
        )}
        {unit ? (
          <View style={[styles.box, styles.unit]}>
            <CText look="body" textMessage={unit} />
          </View>
        ) : null}
      </View>
      <ValidateField showError={showError && isMissing} errorMessage={getText('required_field')} />
    </View>
  );
};

const styles = StyleSheet.create({
  labels: { flexDirection: 'row', justifyContent: 'space-between', gap: 10 },
  label: {
    flexShrink: 1,
  },
  row: { flexDirection: 'row' },
  box: {
    flex: 2,
    minHeight: 44,
    borderBottomWidth: 1,
    borderBottomColor: colors.placeHolder_color,
    backgroundColor: colors.white,
  },
  text: {
    paddingVertical: 10,
    color: colors.black,
    fontSize: fonts.sizes.small,
    fontFamily: fonts.families.interRegular,
  },
  highBox: { minHeight: Math.max(hp('10%'), 76), textAlignVertical: 'top' },
  reported: { color: colors.grayVariant },
  unit: { flex: 1, justifyContent: 'center' },
});

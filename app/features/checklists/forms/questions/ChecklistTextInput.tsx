import { type KeyboardTypeOptions, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { TextBox } from '@/components/inputs/TextBox';
import { AppConstants } from '@/core/constants';
import { isIOS } from '@/core/constants/shared';
import { colors, fonts } from '@/core/theme';
import { hp } from '@/core/utils';
import { toText } from '../../values';
import { type FieldProps, isMissed } from './props';
import { QuestionFrame } from './QuestionFrame';

interface Props extends FieldProps {
  maxLength?: number;
  testID?: string;
}

const ORDINARY_TYPES = ['', 'text', 'alphanumeric'];

/** `inputType` is "text", "alphanumeric" or the name of a keyboard. */
const getKeyboard = (inputType: string, unit: string): KeyboardTypeOptions => {
  const type = inputType.toLowerCase();
  if (ORDINARY_TYPES.includes(type)) return 'default';
  // Number keys mostly have neither a point nor the minus that freezers need.
  if (unit === '°C') return isIOS ? 'numbers-and-punctuation' : 'numeric';
  return type as KeyboardTypeOptions;
};

/**
 * The server has no field for the unit, so it is found in the placeholder. The spelling is the
 * server's.
 */
const getUnit = (placeholder: string) => {
  const hint = placeholder.toLowerCase();
  if (hint.includes('temprature')) return '°C';
  return hint.includes('viscocity reading') ? 'sec' : '';
};

/** A text answer. */
export const ChecklistTextInput = ({ maxLength = 150, testID = 'textInput', ...field }: Props) => {
  const { item, answer, isFromReport, isAuditType } = field;
  const label = toText(item.label);
  const placeholder = toText(item.placeholder);
  const text = toText(item.inputValue);
  const unit = getUnit(placeholder);
  const isLong = item.identifier === AppConstants.DESCRIPTION_BOX;
  const isMissing = isMissed(field, !text);

  return (
    <QuestionFrame
      testID="checklistTestInputTestId"
      item={item}
      label={label}
      labelID="label"
      hasScore={isAuditType}
      isMissing={isMissing}
    >
      <View style={styles.row}>
        {isFromReport ? (
          <CText
            testID={testID}
            textMessage={text}
            style={[styles.box, styles.text, styles.reported]}
          />
        ) : (
          <TextBox
            testID={testID}
            aria-label={label || placeholder}
            aria-invalid={isMissing}
            placeholderTextColor={colors.placeHolder_color}
            value={text}
            onChangeText={(inputValue) => answer({ inputValue })}
            placeholder={placeholder}
            keyboardType={getKeyboard(toText(item.inputType), unit)}
            maxLength={maxLength}
            multiline={isLong}
            style={[styles.box, styles.text, isLong && styles.highBox]}
          />
        )}
        {unit ? (
          <View style={[styles.box, styles.unit]}>
            <CText look="body" textMessage={unit} />
          </View>
        ) : null}
      </View>
    </QuestionFrame>
  );
};

const styles = StyleSheet.create({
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

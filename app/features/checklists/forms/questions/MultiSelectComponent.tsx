import { useState } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { CCheckbox } from '@/components/inputs/CCheckbox';
import { SearchField } from '@/components/inputs/SearchField';
import { Touchable } from '@/components/Touchable';
import { getText } from '@/core/texts';
import { colors, Images } from '@/core/theme';
import { getChosen, getMost, textsIn, toggleChoice } from '../../values';
import { type FieldProps, isMissed } from './props';
import { QuestionFrame } from './QuestionFrame';
import { ValueLine } from './ValueLine';

/** A multiple choice from a searchable list. */
export const MultiSelectComponent = (field: FieldProps) => {
  const { item, answer, isFromReport } = field;
  const [isOpen, setOpen] = useState(false);
  const [searched, search] = useState('');
  const chosen = getChosen(item);
  const most = getMost(item);
  const isFull = chosen.length >= most;
  const found = textsIn(item.values).filter((value) =>
    value.toLowerCase().includes(searched.trim().toLowerCase()),
  );

  const toggle = (value: string) => answer(toggleChoice(value, most));

  return (
    <QuestionFrame item={item} isMissing={isMissed(field, chosen.length === 0)}>
      {isFromReport ? null : (
        <ValueLine
          testID="multiSelect"
          item={item}
          icon={Images.images.down_arrow2}
          iconStyle={isOpen && styles.turned}
          isOpen={isOpen}
          onPress={() => setOpen(!isOpen)}
        />
      )}
      {isOpen ? (
        <View style={styles.list}>
          <SearchField placeholder={getText('searchHint')} value={searched} onChangeText={search} />
          <ScrollView nestedScrollEnabled keyboardShouldPersistTaps="handled" style={styles.values}>
            {found.map((value) => (
              <CCheckbox
                key={value}
                testID="itemTestIDField"
                label={value}
                look="body"
                numberOfLines={2}
                isCheck={chosen.includes(value)}
                onCheckboxPress={() => toggle(value)}
                containerStyle={[
                  styles.value,
                  isFull && !chosen.includes(value) && styles.unavailable,
                ]}
              />
            ))}
          </ScrollView>
        </View>
      ) : null}
      {chosen.length > 0 ? (
        <View style={styles.chips}>
          {chosen.map((value) => (
            <Touchable
              key={value}
              testID="chosenValue"
              disabled={isFromReport}
              hitSlop={4}
              onPress={() => toggle(value)}
              style={styles.chip}
            >
              <CText look="label" textMessage={value} numberOfLines={1} style={styles.text} />
              {isFromReport ? null : (
                <Image source={Images.images.loginIcon.closeIcon} style={styles.cross} />
              )}
            </Touchable>
          ))}
        </View>
      ) : null}
    </QuestionFrame>
  );
};

const styles = StyleSheet.create({
  turned: { transform: [{ rotate: '180deg' }] },
  list: {
    marginTop: 8,
    padding: 8,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.moonMist,
    backgroundColor: colors.white,
  },
  values: { maxHeight: 220, paddingHorizontal: 4 },
  value: { minHeight: 44 },
  unavailable: { opacity: 0.4 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingTop: 10 },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    maxWidth: '100%',
    minHeight: 36,
    paddingHorizontal: 14,
    borderRadius: 18,
    backgroundColor: colors.aliceBlue,
  },
  text: { flexShrink: 1 },
  cross: { width: 12, height: 12, resizeMode: 'contain' },
});

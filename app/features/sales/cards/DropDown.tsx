import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { shadows } from '@/components/styles';
import { Touchable } from '@/components/Touchable';
import { colors, Images, readable } from '@/core/theme';

interface Props {
  names: readonly string[];
  /** Index of the selected entry. */
  selected: number;
  onSelect: (index: number) => void;
}

/** A small selection at the right of a title. Its list opens above the content. */
export const DropDown = ({ names, selected, onSelect }: Props) => {
  const [isOpen, setOpen] = useState(false);
  const select = (index: number) => {
    onSelect(index);
    setOpen(false);
  };
  return (
    <View style={styles.place}>
      <Touchable
        testID="dropDown"
        aria-expanded={isOpen}
        onPress={() => setOpen(!isOpen)}
        style={styles.chosen}
      >
        <CText look="strong" textMessage={names[selected]} numberOfLines={1} style={styles.name} />
        <Image
          source={Images.images.arrow.rightArrow}
          style={[styles.arrow, isOpen && styles.up]}
        />
      </Touchable>
      {isOpen ? (
        <View role="radiogroup" style={styles.list}>
          {names.map((name, index) => (
            <Touchable
              key={index}
              role="radio"
              aria-checked={index === selected}
              onPress={() => select(index)}
              style={styles.option}
            >
              <CText
                look={index === selected ? 'strong' : 'label'}
                color={index === selected ? readable(colors.themeColor) : undefined}
                textMessage={name}
              />
            </Touchable>
          ))}
        </View>
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  place: { zIndex: 1 },
  chosen: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    maxWidth: 150,
    minHeight: 44,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.dullWhite,
  },
  name: { flexShrink: 1 },
  arrow: { width: 12, height: 12, resizeMode: 'contain', transform: [{ rotate: '90deg' }] },
  up: { transform: [{ rotate: '-90deg' }] },
  list: {
    ...shadows.revamp.small,
    position: 'absolute',
    top: 48,
    right: 0,
    minWidth: '100%',
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.dullWhite,
    backgroundColor: colors.white,
  },
  option: { justifyContent: 'center', minHeight: 44, paddingHorizontal: 14 },
});

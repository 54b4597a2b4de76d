import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Image, Keyboard, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Touchable } from '@/components/Touchable';
import { getText } from '@/core/texts';
import { colors, fonts, Images } from '@/core/theme';
import { hp } from '@/core/utils';
import { whenLetGo } from '@/platform/touch';
import { TextBox } from './TextBox';

interface Props {
  onSearch: (text: string) => void;
  searchBarLabel?: string;
  editable?: boolean;
  searchBarTextInputStyle?: StyleProp<ViewStyle>;
  onFocus?: () => void;
}

const PAUSE = 1000;

/** Reports the text after a pause in typing, on blur, or when it is cleared. */
export const SearchBar = ({
  onSearch,
  searchBarLabel,
  editable = true,
  searchBarTextInputStyle,
  onFocus,
}: Props) => {
  const placeholder = searchBarLabel || getText('search_store');
  const [text, setText] = useState('');
  /** Typed text that wasn't reported yet. */
  const [unsent, setUnsent] = useState<string>();
  const isClearing = useRef(false);
  const bar = useRef<View>(null);

  const search = (searched: string) => {
    setUnsent(undefined);
    onSearch(searched);
  };

  const searchAfterPause = useEffectEvent(search);
  useEffect(() => {
    if (unsent === undefined) return;
    const timer = setTimeout(() => searchAfterPause(unsent), PAUSE);
    return () => clearTimeout(timer);
  }, [unsent]);

  const setChangeText = (typed: string) => {
    setText(typed);
    setUnsent(typed);
  };

  const submitSearch = () => {
    // Pressing the clear button blurs the box first.
    if (unsent === undefined || isClearing.current) return;
    // A press on a row blurs the box, too, and would be lost if the search removed the row. If the press
    // has closed the list, there is nothing left to search.
    whenLetGo(() => bar.current && search(unsent));
  };

  const startClearing = () => {
    isClearing.current = true;
  };

  const clearText = () => {
    startClearing();
    Keyboard.dismiss();
    setText('');
    search('');
  };

  return (
    <View ref={bar} style={[styles.bar, searchBarTextInputStyle]}>
      {text ? null : (
        <Image testID="searchIcon" source={Images.images.searchListIcon} style={styles.icon} />
      )}
      <TextBox
        testID="searchList"
        role="searchbox"
        aria-label={placeholder}
        value={text}
        onChangeText={setChangeText}
        onBlur={submitSearch}
        onFocus={() => {
          isClearing.current = false;
          onFocus?.();
        }}
        editable={editable}
        placeholder={placeholder}
        placeholderTextColor={colors.checklist_placeholder}
        returnKeyType="search"
        autoCorrect={false}
        submitBehavior="blurAndSubmit"
        style={styles.text}
      />
      {text ? (
        <Touchable
          testID="clearText"
          aria-label={getText('Clear')}
          onPointerDown={startClearing}
          onPress={clearText}
          style={styles.clear}
        >
          <Image source={Images.images.loginIcon.closeIcon} style={styles.icon} />
        </Touchable>
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: Math.max(hp('6%'), 44),
    paddingLeft: 12,
    borderWidth: 1.5,
    borderRadius: 8,
    borderColor: colors.moonMist,
    backgroundColor: colors.seashellGrey,
  },
  text: {
    height: '100%',
    paddingHorizontal: 8,
    color: colors.black,
    fontSize: fonts.sizes.small,
    fontFamily: fonts.families.interRegular,
  },
  icon: { width: 20, height: 20 },
  clear: { width: 44, height: '100%', alignItems: 'center', justifyContent: 'center' },
});

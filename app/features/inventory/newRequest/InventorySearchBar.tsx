/*
 * Typing opens a panel of matching entries on top of the children, and picking one hands the entry
 * to the caller and closes the panel. The text and the open flag are local state that typing and
 * picking set together. After a pick the text stays as the display name of the item while the
 * panel is closed, so text alone doesn't mean that a search is going on. The choice itself isn't
 * kept here: it goes out through onPick and is read back from chosen.
 */
import { type ReactNode, useMemo, useState } from 'react';
import { FlatList, Image, Keyboard, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { SearchField } from '@/components/inputs/SearchField';
import { shadows } from '@/components/styles';
import { Touchable } from '@/components/Touchable';
import { handleRecordUserInteractionForListItem } from '@/core/analytics';
import { getText } from '@/core/texts';
import { colors, Images, metrics } from '@/core/theme';
import { formatInventoryItemName } from '@/core/utils';
import type { RequestEntry } from '../entries';

interface Props {
  /** The name of the searched list. */
  title: string;
  entries: RequestEntry[];
  /**
   * Suggestions with a name that occurs here are disabled, so the same item can't be picked twice.
   */
  chosen: RequestEntry[];
  onPick: (entry: RequestEntry) => void;
  /** The list below, which the suggestions cover. */
  children: ReactNode;
}

/** Searches items by name and shows suggestions. */
export const InventorySearchBar = ({ title, entries, chosen, onPick, children }: Props) => {
  const [text, setText] = useState('');
  const [isOpen, setOpen] = useState(false);
  // For "VEG_Onion" both "oni" and "veg" match, the latter through the raw name. While the panel
  // is closed the result is empty and nothing is filtered.
  const found = useMemo(() => {
    const part = text.toUpperCase();
    // People type what they see, or the code that is hidden.
    const isFound = ({ name }: RequestEntry) =>
      [name, formatInventoryItemName(name)].some((one) => one.toUpperCase().includes(part));
    return isOpen ? entries.filter(isFound) : [];
  }, [entries, text, isOpen]);

  const change = (next: string) => {
    setText(next);
    // An emptied field must close the panel, because every name includes the empty string and all
    // entries would be listed.
    setOpen(next !== '');
  };
  const pick = (entry: RequestEntry) => {
    handleRecordUserInteractionForListItem(getText('turnOffInv'), entry.name);
    Keyboard.dismiss();
    // Sets the text directly, since going through change would open the panel again.
    setText(formatInventoryItemName(entry.name));
    setOpen(false);
    onPick(entry);
  };

  const renderItem = ({ item }: { item: RequestEntry }) => {
    // Compares names, not ids, so entries that share a name are disabled together.
    const isChosen = chosen.some(({ name }) => name === item.name);
    return (
      <Touchable
        testID="suggestion"
        disabled={isChosen}
        onPress={() => pick(item)}
        style={[styles.row, isChosen && styles.chosen]}
      >
        <Image source={Images.images.searchIcon} style={styles.icon} />
        <CText
          look="value"
          textMessage={formatInventoryItemName(item.name)}
          numberOfLines={1}
          style={styles.name}
        />
      </Touchable>
    );
  };

  // The panel is laid over the children, so opening it doesn't move them. Taps that are "handled"
  // reach a suggestion while the keyboard is open; by default the first tap would just close the
  // keyboard. Focus empties the text only while the panel is closed, so a search that was
  // interrupted by dragging the list can go on.
  return (
    <>
      <View style={styles.search}>
        <SearchField
          value={text}
          onChangeText={change}
          placeholder={`${getText('searchFor')} ${title}, ${getText('items')}`}
          // Clears the last selection for a new search.
          onFocus={() => isOpen || setText('')}
        />
      </View>
      <View style={styles.below}>
        {isOpen ? (
          <View style={styles.suggestions}>
            <CText look="label" textMessage={getText('suggestedSearches')} style={styles.title} />
            <FlatList
              data={found}
              keyExtractor={({ positionId }) => positionId}
              renderItem={renderItem}
              keyboardShouldPersistTaps="handled"
              keyboardDismissMode="on-drag"
              ListEmptyComponent={
                <CText
                  look="message"
                  textMessage={getText('nothingFound')}
                  style={styles.nothing}
                />
              }
              style={styles.list}
            />
          </View>
        ) : null}
        {children}
      </View>
    </>
  );
};

/**
 * The list of suggestions is as high as its rows until it reaches 40% of the window height, then
 * it scrolls. For a height of 800 that is 320.
 */
const styles = StyleSheet.create({
  search: { paddingVertical: 10, paddingHorizontal: 20 },
  // Keeps the height of the sheet. The minimum leaves space for inputs above the keyboard.
  below: { flexGrow: 1, flexShrink: 1, flexBasis: 0, minHeight: 110 },
  suggestions: {
    ...shadows.revamp.small,
    // First in the tab order, although it covers the list.
    position: 'absolute',
    zIndex: 1,
    top: 0,
    left: 20,
    right: 20,
    maxHeight: '100%',
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.moonMist,
    backgroundColor: colors.white,
  },
  title: { paddingTop: 10, paddingHorizontal: 12 },
  list: { flexGrow: 0, flexShrink: 1, maxHeight: metrics.window.height * 0.4 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 48,
    paddingHorizontal: 12,
  },
  chosen: { backgroundColor: colors.otherIconCon },
  icon: { width: 16, height: 16 },
  name: { flex: 1 },
  nothing: { paddingVertical: 20, textAlign: 'center' },
});

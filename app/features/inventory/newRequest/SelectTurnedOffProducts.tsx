/*
 * Lets the user tick which of the products that need an item are switched off with it. The ticks
 * are a local draft that starts from the entry in the form. They are written back only by the
 * button at the bottom, so leaving the screen in another way keeps the entry as it was. Products
 * are compared with the helpers from the entries, not by reference, as the saved ones may be other
 * objects.
 */
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { CText } from '@/components/CText';
import { Mark } from '@/components/inputs/Mark';
import { ScreenContainerHOC } from '@/components/sheets/ScreenContainerHOC';
import { Touchable } from '@/components/Touchable';
import { feature, handleRecordUserInteractionForButtonClick } from '@/core/analytics';
import { navigateBack, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { formatInventoryProductName } from '@/core/utils';
import { holdsProduct, withoutProduct } from '../entries';
import { InventorySheetHeader } from '../InventorySheetHeader';
import { useRequestEntry } from '../requestForm';

interface RowProps {
  title: string;
  text?: string;
  isCheck: boolean;
  onPress: () => void;
}

/**
 * Serves for "select all" as well as for a single product. The label for screen readers is the
 * title alone, without the hint.
 */
const ProductChoiceRow = ({ title, text, isCheck, onPress }: RowProps) => (
  <Touchable
    testID="productRow"
    role="checkbox"
    aria-checked={isCheck}
    aria-label={title}
    onPress={onPress}
    style={styles.row}
  >
    <View style={styles.texts}>
      <CText look="value" textMessage={title} numberOfLines={2} />
      {text ? <CText look="hint" textMessage={text} numberOfLines={2} /> : null}
    </View>
    <Mark role="checkbox" isOn={isCheck} />
  </Touchable>
);

/** Selects the products that are switched off with an item. */
export const SelectTurnedOffProducts = () => {
  // Missing parameters become empty strings. If no entry is found for them, the list of products
  // is empty.
  const { form = '', id = '', storeId } = useParams('SelectTurnedOffProducts');
  const [entry, change] = useRequestEntry(form, id);
  const products = entry?.impacted_products ?? [];
  // Takes over earlier choices that are still among the products, and otherwise ticks everything.
  // For the products a, b and c, an earlier b and x gives b, while x alone or nothing gives all
  // three. This is evaluated once, when the screen mounts.
  const [chosen, setChosen] = useState(() => {
    const earlier = entry?.disabledProducts ?? [];
    const known = products.filter((product) => holdsProduct(earlier, product));
    return known.length > 0 ? known : products;
  });
  // Derived instead of stored, so unticking one product also unticks "select all", and ticking the
  // last one ticks it again.
  const areAllChosen = products.every((product) => holdsProduct(chosen, product));

  const confirm = () => {
    handleRecordUserInteractionForButtonClick(
      getText('selectProducts'),
      getText('Continue'),
      feature.inventory,
    );
    // Filters the products instead of saving the ticks as they are, which restores the original
    // order: c ticked before a is saved as a, c.
    const disabledProducts = products.filter((product) => holdsProduct(chosen, product));
    // Changes the latest entry, so its other values are kept.
    change((latest) => ({ ...latest, disabledProducts }));
    navigateBack();
  };

  // The id of a product may be missing and names may repeat, so the index makes each key unique.
  // The button is disabled without a tick, so an empty choice can't be confirmed.
  return (
    <ScreenContainerHOC flexValue={0.15}>
      <InventorySheetHeader title={getText('selectProducts')} storeId={storeId} />
      <View style={styles.all}>
        <ProductChoiceRow
          title={getText('selectAll')}
          isCheck={areAllChosen}
          onPress={() => setChosen(areAllChosen ? [] : products)}
        />
      </View>
      <FlatList
        data={products}
        keyExtractor={({ id: product, name }, index) => `${product ?? name} ${index}`}
        style={styles.list}
        contentContainerStyle={styles.rows}
        renderItem={({ item }) => {
          // Unticking removes the product by comparison, and ticking appends it at the end.
          const isCheck = holdsProduct(chosen, item);
          return (
            <ProductChoiceRow
              title={formatInventoryProductName(item.name ?? '')}
              text={item.description ?? item.category}
              isCheck={isCheck}
              onPress={() => setChosen(isCheck ? withoutProduct(chosen, item) : [...chosen, item])}
            />
          );
        }}
      />
      <View style={styles.foot}>
        <CButton
          buttonText={getText('Continue')}
          isDisable={chosen.length === 0}
          onButtonClick={confirm}
        />
      </View>
    </ScreenContainerHOC>
  );
};

/**
 * The list can shrink, which leaves room for the button below a long list.
 */
const styles = StyleSheet.create({
  all: { paddingHorizontal: 20, borderBottomWidth: 1.5, borderColor: colors.platinumGrey },
  list: { flexGrow: 1, flexShrink: 1 },
  rows: { paddingHorizontal: 20 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 56, paddingVertical: 8 },
  texts: { flex: 1, gap: 2 },
  foot: { paddingTop: 12, paddingBottom: 20, paddingHorizontal: 20 },
});

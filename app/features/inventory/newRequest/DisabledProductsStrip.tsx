import { useState } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { FoldArrow } from '@/components/FoldArrow';
import { Touchable } from '@/components/Touchable';
import { getText } from '@/core/texts';
import { colors, Images } from '@/core/theme';
import { formatInventoryProductName } from '@/core/utils';
import { withoutProduct } from '../entries';
import type { Product } from '../records';

interface Props {
  products: Product[];
  /** Receives the remaining products. */
  onChange: (products: Product[]) => void;
}

/** The products of an item. They can be removed one by one. */
export const DisabledProductsStrip = ({ products, onChange }: Props) => {
  const [isOpen, setOpen] = useState(false);
  const title = getText(isOpen ? 'hideDisabledProd' : 'showDisabledProd');
  return (
    <View style={styles.strip}>
      <Touchable
        testID="disabledProducts"
        aria-expanded={isOpen}
        onPress={() => setOpen(!isOpen)}
        style={styles.head}
      >
        <CText look="label" textMessage={`${title}(${products.length})`} style={styles.title} />
        <FoldArrow isOpen={isOpen} />
      </Touchable>
      {isOpen ? (
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={styles.chips}
        >
          {products.map((product) => {
            const name = formatInventoryProductName(product.name ?? '');
            return (
              <Touchable
                key={product.id ?? product.name}
                testID="disabledProduct"
                aria-label={`${getText('Clear')} ${name}`}
                onPress={() => onChange(withoutProduct(products, product))}
                style={styles.chip}
              >
                <CText look="body" textMessage={name} />
                <Image source={Images.images.loginIcon.closeIcon} style={styles.cross} />
              </Touchable>
            );
          })}
        </ScrollView>
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  strip: { borderRadius: 9, backgroundColor: colors.aliceBlue },
  head: { flexDirection: 'row', alignItems: 'center', minHeight: 44, paddingHorizontal: 12 },
  title: { flex: 1 },
  chips: { flexDirection: 'row', gap: 8, paddingHorizontal: 12, paddingBottom: 10 },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 44,
    paddingHorizontal: 12,
    borderRadius: 22,
    backgroundColor: colors.white,
  },
  cross: { width: 14, height: 14 },
});

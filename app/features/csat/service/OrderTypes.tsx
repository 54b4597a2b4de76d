import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { shadows } from '@/components/styles';
import { Touchable } from '@/components/Touchable';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { ORDER_TYPES, type OrderType } from '../filters';
import { PointingArrow } from '../PointingArrow';

interface Props {
  selected: OrderType;
  onSelect: (type: OrderType) => void;
}

/** Selects an order type. */
export const OrderTypes = ({ selected, onSelect }: Props) => (
  <View style={styles.section}>
    <CText look="label" textMessage={getText('selectOrderType')} />
    <View role="tablist" style={styles.types}>
      {ORDER_TYPES.map((type) => {
        const isSelected = type === selected;
        return (
          <Touchable
            key={type.code}
            role="tab"
            aria-selected={isSelected}
            onPress={() => onSelect(type)}
            style={[styles.type, isSelected && styles.selected]}
          >
            <CText
              look={isSelected ? 'strong' : 'label'}
              textMessage={type.title}
              numberOfLines={1}
            />
            {isSelected ? <PointingArrow /> : null}
          </Touchable>
        );
      })}
    </View>
  </View>
);

const styles = StyleSheet.create({
  // Space for the arrow.
  section: { gap: 6, marginBottom: 10 },
  types: { flexDirection: 'row', gap: 10 },
  type: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 48,
    padding: 4,
    borderBottomWidth: 4,
    borderRadius: 10,
    borderColor: 'transparent',
    backgroundColor: colors.darkSecondary,
  },
  selected: {
    ...shadows.revamp.small,
    borderColor: colors.themeColor,
    backgroundColor: colors.white,
  },
});

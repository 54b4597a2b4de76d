import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { checkShowAllWidget } from '@/state/employee';
import { useAppState } from '@/state/hooks';
import { HomeCountCards } from './HomeCountCards';
import { InventoryHomeDetailsCard } from './InventoryHomeDetailsCard';
import { InventoryOnOffToggle } from './InventoryOnOffToggle';

/** The inventory's status on the old home. */
export const InventoryHomeStatus = () => {
  const isAllStores = useAppState((state) => checkShowAllWidget(state.homeState));
  const [isOpen, setOpen] = useState(true);
  if (isAllStores) {
    return (
      <View style={styles.card}>
        <HomeCountCards />
      </View>
    );
  }
  return (
    <View style={styles.store}>
      <View style={styles.card}>
        <InventoryOnOffToggle
          inventoryHomeWidgetDisplay={isOpen}
          onPress={() => setOpen(!isOpen)}
        />
      </View>
      <InventoryHomeDetailsCard isFolded={!isOpen} />
    </View>
  );
};

const styles = StyleSheet.create({
  store: { gap: 12 },
  card: { marginHorizontal: 16 },
});

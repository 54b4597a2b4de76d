/*
 * Puts the home together from the shared frame, the header and the column of widgets, and starts
 * the hooks that have to live as long as the home does. The create button is laid over the column
 * as the frame's child.
 */
import { StyleSheet } from 'react-native';
import { FloatingButton } from '@/components/buttons/FloatingButton';
import { getCurrentBrand } from '@/core/config';
import { BRANDS } from '@/core/constants';
import { NAVIGATION, navigate } from '@/core/navigation';
import { isUserGdmOrStoreManager } from '@/core/session';
import { getHomeColumn } from './column';
import { useCreateTiles } from './doors';
import { HomeFrame } from './HomeFrame';
import { useRights } from './lookUps';
import { NewHomePageHeader } from './NewHomePageHeader';
import { useAutoResume } from './useAutoResume';
import { useRedirection } from './useRedirection';

const CreateButton = () => {
  // The hook has to run before the early return, on every render. No tiles means no button, as it
  // would open an empty screen.
  const hasTiles = useCreateTiles().length > 0;
  if (!hasTiles || (getCurrentBrand(BRANDS.SRI_LANKA) && isUserGdmOrStoreManager())) return null;
  return (
    <FloatingButton
      style={styles.create}
      onPress={() => navigate(NAVIGATION.CREATEACTIONSBUTTON)}
    />
  );
};

/**
 * The first screen after signing in. It stays open below all others, so work for the whole session
 * runs here.
 */
export const Home2 = () => {
  useRights();
  useAutoResume();
  useRedirection();
  return (
    <HomeFrame header={<NewHomePageHeader />} getColumn={getHomeColumn}>
      <CreateButton />
    </HomeFrame>
  );
};

const styles = StyleSheet.create({ create: { bottom: 20, right: 20 } });

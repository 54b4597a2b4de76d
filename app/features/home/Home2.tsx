import { StyleSheet } from 'react-native';
import { FloatingButton } from '@/components/buttons/FloatingButton';
import { getCurrentBrand } from '@/core/config';
import { BRANDS } from '@/core/constants';
import { NAVIGATION, navigate } from '@/core/navigation';
import { isUserGdmOrStoreManager } from '@/core/session';
import { getHomeColumn } from './column';
import { getCreateTiles } from './doors';
import { HomeFrame } from './HomeFrame';
import { useAutoResume, useEmployee, useRedirection } from './homeWork';
import { NewHomePageHeader } from './NewHomePageHeader';

const hasCreateButton = () =>
  getCreateTiles().length > 0 && !(getCurrentBrand(BRANDS.SRI_LANKA) && isUserGdmOrStoreManager());

const CreateButton = () =>
  hasCreateButton() ? (
    <FloatingButton
      style={styles.create}
      onPress={() => navigate(NAVIGATION.CREATEACTIONSBUTTON)}
    />
  ) : null;

/**
 * The first screen after signing in. It stays open below all others, so work for the whole session
 * runs here.
 */
export const Home2 = () => {
  useEmployee();
  useAutoResume();
  useRedirection();
  return (
    <HomeFrame header={<NewHomePageHeader />} getColumn={getHomeColumn}>
      <CreateButton />
    </HomeFrame>
  );
};

const styles = StyleSheet.create({ create: { bottom: 20, right: 20 } });

/*
 * Lists the entries of `SETTING_LIST` as cards, with a way back above and the app's version below.
 * A tap is recorded under the entry's title, then the entry's id is translated through `ROUTES`
 * into a screen.
 */
import { FlatList, Image, StyleSheet } from 'react-native';
import { Card } from '@/components/Card';
import { CText } from '@/components/CText';
import { Screen } from '@/components/Screen';
import { goBack } from '@/components/sheets/goBack';
import { Touchable } from '@/components/Touchable';
import { recordClick } from '@/core/analytics';
import { SETTING_LIST } from '@/core/constants/shared';
import { NAVIGATION, navigate } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors, Images } from '@/core/theme';
import { fontScaling } from '@/core/utils';
import { appVersion } from '@/platform/device';
import { useDispatch } from '@/state/hooks';
import { resetValidatePassword } from './state';

/**
 * From the ids in `SETTING_LIST` to keys of `NAVIGATION`, not to the screen names themselves: id 3
 * gives 'SIGN_OUT', and `NAVIGATION.SIGN_OUT` is what gets opened. The number index hides gaps
 * from the compiler, so a new entry with id 5 needs its line here, or `navigate` would receive
 * undefined.
 */
const ROUTES: Record<number, 'CHANGE_PASSWORD' | 'DELETEACCOUNT' | 'SIGN_OUT' | 'HELPCENTER'> = {
  1: 'CHANGE_PASSWORD',
  2: 'DELETEACCOUNT',
  3: 'SIGN_OUT',
  4: 'HELPCENTER',
};

export const Setting = () => {
  const dispatch = useDispatch();

  const open = ({ id, title }: (typeof SETTING_LIST)[number]) => {
    recordClick(title);
    // Starts with the first step, whatever happened before.
    if (ROUTES[id] === 'CHANGE_PASSWORD') dispatch(resetValidatePassword());
    // Comes after the reset, so the password screen already finds the first step when it is drawn
    // for the first time.
    navigate(NAVIGATION[ROUTES[id]]);
  };

  return (
    <Screen color={colors.lightGreyBackgroundProfile}>
      <Touchable aria-label={getText('back')} onPress={goBack} style={styles.header}>
        <Image source={Images.images.back_arrow2} style={styles.arrow} />
        <CText look="heading" role="heading" textMessage={getText('Profile')} />
      </Touchable>
      <FlatList
        data={SETTING_LIST}
        keyExtractor={({ id }) => String(id)}
        contentContainerStyle={styles.list}
        renderItem={({ item }) => (
          <Card onPress={() => open(item)} style={styles.row}>
            <Image source={item.imgUrl} style={styles.icon} />
            <CText look="value" textMessage={item.title} />
          </Card>
        )}
      />
      <CText look="hint" textMessage={`v${appVersion}`} style={styles.version} />
    </Screen>
  );
};

/**
 * In a column, `alignSelf: 'flex-start'` keeps the header as wide as its content. Stretched, it
 * would also react to taps far beside the title. The minimum heights let the rows grow with larger
 * text.
 */
const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 8,
    minHeight: 56,
    paddingHorizontal: 16,
  },
  arrow: { width: fontScaling(24), height: fontScaling(24) },
  list: { gap: 12, padding: 16, paddingTop: 8 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    minHeight: 60,
    paddingHorizontal: 16,
  },
  icon: { width: fontScaling(24), height: fontScaling(24) },
  version: {
    paddingVertical: 16,
    textAlign: 'center',
  },
});

import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { BackTitle } from '@/components/headers/BackTitle';
import { colors } from '@/core/theme';

interface Props {
  leftTitle: string;
  leftSubTitle?: string;
  /** Mostly the store. */
  rightTitle?: string;
  disableBackNav?: boolean;
  /** False: there is no arrow, and nothing leads back. */
  enableBackNav?: boolean;
}

/** On top of all sheets about a ticket; its left part leads back. */
export const TicketHeader = ({
  leftTitle,
  leftSubTitle,
  rightTitle,
  disableBackNav = false,
  enableBackNav = true,
}: Props) => (
  <View testID="outerHeader" style={styles.row}>
    {enableBackNav ? (
      <BackTitle
        testID="goToHomeTO"
        arrowID="goToHome"
        title={leftTitle}
        titleID="leftTitle"
        look="title"
        subtitle={leftSubTitle}
        subtitleID="leftSubTitle"
        disabled={disableBackNav}
      />
    ) : (
      <CText look="title" testID="leftTitle" textMessage={leftTitle} style={styles.left} />
    )}
    {rightTitle ? (
      <CText
        look="subtitle"
        testID="rightTitle"
        color={colors.grayVariant}
        textMessage={rightTitle}
        numberOfLines={2}
        style={styles.right}
      />
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    minHeight: 64,
    paddingVertical: 10,
    paddingHorizontal: 20,
  },
  left: { flexShrink: 1 },
  right: { maxWidth: '33%', textAlign: 'right' },
});

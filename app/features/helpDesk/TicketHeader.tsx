import { StyleSheet } from 'react-native';
import { CText } from '@/components/CText';
import { TitleRow } from '@/components/headers/TitleRow';
import { colors } from '@/core/theme';

interface Props {
  leftTitle: string;
  leftSubTitle?: string;
  rightTitle?: string;
  disableBackNav?: boolean;
  /** False hides the back arrow. */
  enableBackNav?: boolean;
}

/** The title of all ticket sheets. */
export const TicketHeader = ({
  leftTitle,
  leftSubTitle,
  rightTitle,
  disableBackNav = false,
  enableBackNav = true,
}: Props) => (
  <TitleRow
    rowID="outerHeader"
    testID="goToHomeTO"
    arrowID="goToHome"
    title={leftTitle}
    titleID="leftTitle"
    look="title"
    subtitle={leftSubTitle}
    subtitleID="leftSubTitle"
    hasArrow={enableBackNav}
    disabled={disableBackNav}
    style={styles.row}
  >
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
  </TitleRow>
);

const styles = StyleSheet.create({
  row: {
    minHeight: 64,
    paddingVertical: 10,
    paddingHorizontal: 20,
  },
  right: { maxWidth: '50%', textAlign: 'right' },
});

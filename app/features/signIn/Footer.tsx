import { StyleSheet, Text, View } from 'react-native';
import { CText } from '@/components/CText';
import { Touchable } from '@/components/Touchable';
import { colors, fonts, readable } from '@/core/theme';

interface Props {
  Title?: string;
  ScreenName?: string;
  onPressAction?: () => void;
  testID?: string;
}

/** A question, and beside it the link to the screen that answers it. */
export const Footer = ({ Title = '', ScreenName = '', onPressAction, testID }: Props) => (
  <View testID={testID} style={styles.row}>
    <CText look="body" testID="TitleID" textMessage={Title} />
    <Touchable testID="footerTextID" role="link" hitSlop={12} onPress={onPressAction}>
      <CText look="body" testID="ScreenNameID">
        {' '}
        <Text style={styles.link}>{ScreenName}</Text>
      </CText>
    </Touchable>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', marginTop: 24 },
  link: {
    fontFamily: fonts.families.interBold,
    color: readable(colors.themeColor),
    textDecorationLine: 'underline',
  },
});

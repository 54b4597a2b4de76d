import { StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { colors } from '@/core/theme';

interface Props {
  /** The title, then further texts. Falsy entries are skipped. */
  titles: (string | false)[];
  facts?: (string | false)[];
  titleID?: string;
  factID?: string;
  /** Rounds all corners, because it isn't at the top of a card. */
  isAlone?: boolean;
}

/** White text on the brand's colour, at the top of a card or a sheet. */
export const Banner = ({ titles, facts = [], titleID, factID, isAlone = false }: Props) => {
  if (![...titles, ...facts].some(Boolean)) return null;
  return (
    <View testID="requestHeader" style={[styles.banner, isAlone && styles.alone]}>
      {titles.map((text) =>
        text ? (
          <CText
            key={text}
            look="subtitle"
            testID={titleID}
            color={colors.white}
            textMessage={text}
          />
        ) : null,
      )}
      {facts.map((text) =>
        text ? (
          <CText key={text} look="body" testID={factID} color={colors.white} textMessage={text} />
        ) : null,
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  banner: {
    alignItems: 'center',
    gap: 4,
    padding: 12,
    borderTopLeftRadius: 10,
    borderTopRightRadius: 10,
    backgroundColor: colors.themeColor,
  },
  alone: { borderRadius: 10 },
});

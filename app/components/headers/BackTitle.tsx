import type { ReactNode } from 'react';
import { Image, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { CText } from '@/components/CText';
import { Touchable, type TouchableProps } from '@/components/Touchable';
import { recordClick } from '@/core/analytics';
import { navigateBack } from '@/core/navigation';
import { getText } from '@/core/texts';
import { Images, type Look } from '@/core/theme';
import { fontScaling } from '@/core/utils';

interface Props extends Omit<TouchableProps, 'children' | 'onPress'> {
  title: string;
  look?: Look;
  titleStyle?: StyleProp<TextStyle>;
  titleID?: string;
  arrowID?: string;
  /** A text, or a `Text` with several styles. */
  subtitle?: ReactNode;
  subtitleID?: string;
  subtitleLines?: number;
  /** Replaces the default, which goes back. */
  onPress?: () => void;
  /** If set, analytics records the press for this feature. */
  feature?: string;
}

/** A title with a back arrow. */
export const BackTitle = ({
  title,
  look = 'subtitle',
  titleStyle,
  titleID,
  arrowID = 'backArrow',
  subtitle,
  subtitleID,
  subtitleLines = 2,
  onPress = navigateBack,
  feature,
  style,
  ...rest
}: Props) => (
  <Touchable
    {...rest}
    style={[styles.row, style]}
    onPress={() => {
      if (feature) recordClick(getText('Back'), feature);
      onPress();
    }}
  >
    <Image testID={arrowID} source={Images.images.arrow.backArrowGrey} style={styles.arrow} />
    <View style={styles.titles}>
      <CText
        look={look}
        testID={titleID}
        textMessage={title}
        numberOfLines={subtitle ? 1 : 2}
        style={titleStyle}
      />
      {subtitle ? (
        <CText
          look="caption"
          testID={subtitleID}
          numberOfLines={subtitleLines}
          style={styles.subtitle}
        >
          {subtitle}
        </CText>
      ) : null}
    </View>
  </Touchable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44, flexShrink: 1 },
  arrow: { width: fontScaling(20), height: fontScaling(20) },
  titles: { flexShrink: 1 },
  subtitle: {
    marginTop: 2,
  },
});

import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { CText } from '@/components/CText';
import { Touchable } from '@/components/Touchable';
import { Images } from '@/core/theme';
import { fontScaling } from '@/core/utils';

interface Props {
  label?: string;
  onPress?: () => void;
  displayIcon?: boolean;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** A link at the bottom of a home card. Used by all features, in spite of its name. */
export const OloHWButton = ({
  label,
  onPress,
  displayIcon = false,
  style,
  testID = 'oloHWButton',
}: Props) => (
  <Touchable testID={testID} hitSlop={11} style={[styles.row, style]} onPress={onPress}>
    <View testID={`${testID}_Label`}>
      <CText look="link" textMessage={label} />
    </View>
    {displayIcon ? (
      <Image
        testID={`${testID}_Icon`}
        source={Images.images.arrow.rightArrowBlue}
        resizeMode="contain"
        style={styles.icon}
      />
    ) : null}
  </Touchable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  icon: { width: fontScaling(10), height: fontScaling(14), marginLeft: fontScaling(5) },
});

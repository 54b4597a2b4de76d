import { Image, StyleSheet, View } from 'react-native';
import { CButton } from '@/components/buttons/CButton';
import { CText } from '@/components/CText';
import { getText } from '@/core/texts';
import type { Picture } from '@/core/theme/images';
import { fontScaling } from '@/core/utils';

interface Props {
  picture: Picture;
  text: string;
  onRefresh: () => void;
}

/** Shown if a live status failed to load. */
export const StatusError = ({ picture, text, onRefresh }: Props) => (
  <View testID="statusError" style={styles.view}>
    <Image source={picture} resizeMode="contain" style={styles.picture} />
    <CText look="subtitle" textMessage={text} style={styles.text} />
    <CButton
      testID="errorRefreshBtn"
      buttonText={getText('refresh')}
      onButtonClick={onRefresh}
      buttonStyle={styles.button}
    />
  </View>
);

const styles = StyleSheet.create({
  view: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 20 },
  picture: { width: fontScaling(100), height: fontScaling(90) },
  text: {
    textAlign: 'center',
  },
  button: { width: '60%' },
});

import { type ImageStyle, type StyleProp, StyleSheet } from 'react-native';
import { KeptImage } from '@/components/files/KeptImage';

interface Props {
  /** An address or a Base64 string. */
  photo: string;
  style?: StyleProp<ImageStyle>;
}

export const AnswerPhoto = ({ photo, style }: Props) => (
  <KeptImage
    address={photo.includes(':') ? photo : `data:image/png;base64,${photo}`}
    style={[styles.photo, style]}
  />
);

const styles = StyleSheet.create({ photo: { width: 100, height: 100, borderRadius: 6 } });

/*
 * Draws a tile for a document that can be tapped: a video picture if the type equals the MP4
 * constant, otherwise the type itself as text, such as "PDF". The comparison is exact, so a type
 * in different case is shown as text. The tile opens nothing itself; a tap hands the type and the
 * path to the caller.
 */
import { Image, StyleSheet } from 'react-native';
import { FittedText } from '@/components/FittedText';
import { Touchable } from '@/components/Touchable';
import { MP4 } from '@/core/constants/shared';
import { colors, Images } from '@/core/theme';
import { tiles } from './FileTile';

interface Props {
  /** Such as "PDF". */
  docType: string;
  /** The document's address, passed to `onClick`. */
  uriPath: string;
  /**
   * Gets both values as they were passed in, so one handler can serve several icons.
   */
  onClick: (docType: string, uriPath: string) => void;
  disabled?: boolean;
}

/** The icon of a document. */
export const GetDocImage = ({ docType, uriPath, onClick, disabled }: Props) => (
  <Touchable
    style={[tiles.photo, styles.tile]}
    aria-label={docType}
    disabled={disabled}
    onPress={() => onClick(docType, uriPath)}
  >
    {docType === MP4 ? (
      <Image source={Images.announcements.announcementVideo} style={styles.video} />
    ) : (
      <FittedText look="strong" color={colors.themeColor} textMessage={docType} />
    )}
  </Touchable>
);

const styles = StyleSheet.create({
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderRadius: 8,
    backgroundColor: colors.aliceBlue,
  },
  video: { width: 30, height: 30 },
});

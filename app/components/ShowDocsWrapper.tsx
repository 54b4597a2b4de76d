import { Image, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AppConfig } from '@/core/config';
import { navigateBack, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors, fonts, Images } from '@/core/theme';
import { fontScaling } from '@/core/utils';
import { CText } from './CText';
import { DocumentView, hasContent } from './DocumentView';
import { Touchable } from './Touchable';
import { useFileDownload } from './useFileDownload';

export interface ShowDocsParams {
  /** The document's path in the document service. */
  uriPath: string;
  /** Such as "PDF". */
  type: string;
}

/** The path is the server's own, with file names as people gave them. */
const getFileUrl = (uriPath: string) =>
  encodeURI(`${AppConfig.other.document_service}/files/getFile/${uriPath}`).replace(/#/g, '%23');

/** Shows one document of the document service. */
export const ShowDocsWrapper = () => {
  const { uriPath, type } = useParams<ShowDocsParams>();
  const uri = useFileDownload(
    hasContent(type) ? getFileUrl(uriPath) : undefined,
    type.toLowerCase(),
  );
  const { top, bottom } = useSafeAreaInsets();

  return (
    <View style={[styles.screen, { paddingTop: top, paddingBottom: bottom }]}>
      <Touchable testID="header" style={styles.back} onPress={() => navigateBack()}>
        <Image source={Images.images.arrow.backArrowGrey} style={styles.arrow} />
        <CText textMessage={getText('back')} style={styles.title} />
      </Touchable>
      <DocumentView key={uriPath} type={type} uri={uri} />
    </View>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.whiteColor },
  back: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 10,
    minHeight: 48,
    paddingHorizontal: 16,
  },
  arrow: { width: fontScaling(20), height: fontScaling(20) },
  title: {
    color: colors.darkerBlue,
    fontFamily: fonts.families2.semiBold,
    fontSize: fontScaling(16),
  },
});

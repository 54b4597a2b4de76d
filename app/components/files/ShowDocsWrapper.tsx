import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BackTitle } from '@/components/headers/BackTitle';
import { AppConfig } from '@/core/config';
import { useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { DocumentView, hasContent } from './DocumentView';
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
  const { uriPath = '', type = '' } = useParams('showDocsWrapper');
  const uri = useFileDownload(
    hasContent(type) ? getFileUrl(uriPath) : undefined,
    type.toLowerCase(),
  );
  const { top, bottom } = useSafeAreaInsets();

  return (
    <View style={[styles.screen, { paddingTop: top, paddingBottom: bottom }]}>
      <BackTitle testID="header" title={getText('back')} style={styles.back} />
      <DocumentView key={uriPath} type={type} uri={uri} />
    </View>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.whiteColor },
  back: { alignSelf: 'flex-start', paddingHorizontal: 16 },
});

import { StyleSheet } from 'react-native';
import { BackTitle } from '@/components/headers/BackTitle';
import { Screen } from '@/components/Screen';
import { AppConfig } from '@/core/config';
import { useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { DocumentView, hasContent } from './DocumentView';
import { useFileDownload } from './useFileDownload';
import { useKeptFile } from './useKeptFile';

export interface ShowDocsParams {
  /** The document's path in the document service. */
  uriPath?: string;
  /** The address of a local file, instead of `uriPath`. */
  address?: string;
  /** Such as "PDF". */
  type: string;
}

/**
 * The path comes from other people: it may only point to files, not to other addresses that the
 * employee's token can open.
 */
const getFileUrl = (uriPath: string) => {
  const names = uriPath.split('/');
  if (names.some((name) => name === '.' || name === '..')) return undefined;
  return `${AppConfig.other.document_service}/files/getFile/${names.map(encodeURIComponent).join('/')}`;
};

/** Displays one document of the document service. */
export const ShowDocsWrapper = () => {
  const { uriPath = '', address, type = '' } = useParams('showDocsWrapper');
  const url = hasContent(type) && !address ? getFileUrl(uriPath) : undefined;
  const downloaded = useFileDownload(url, type.toLowerCase());
  const kept = useKeptFile(address);
  const uri = address ? kept : url ? downloaded : null;

  return (
    <Screen color={colors.whiteColor}>
      <BackTitle testID="header" title={getText('back')} style={styles.back} />
      <DocumentView key={address ?? uriPath} type={type} uri={uri} />
    </Screen>
  );
};

const styles = StyleSheet.create({
  back: { alignSelf: 'flex-start', paddingHorizontal: 16 },
});

import { View } from 'react-native';
import { NAVIGATION, navigate } from '@/core/navigation';
import type { Attachment } from './addedFiles';
import { tiles } from './FileTile';
import { GetDocImage } from './GetDocImage';

const open = (type: string, uriPath: string) =>
  navigate(NAVIGATION.SHOWDOCSWRAPPER, { type, uriPath });

/** A row of documents. A tap opens one. */
export const DocRow = ({ documents }: { documents: readonly Attachment[] }) => (
  <View style={tiles.row}>
    {documents.map(({ url = '', fileType = '' }, position) => (
      <GetDocImage key={position} docType={fileType} uriPath={url} onClick={open} />
    ))}
  </View>
);

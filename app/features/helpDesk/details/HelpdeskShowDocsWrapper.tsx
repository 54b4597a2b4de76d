import { DocumentView, hasContent } from '@/components/files/DocumentView';
import { useFetchedFile } from '@/components/files/useFetchedFile';
import { useKeptFile } from '@/components/files/useKeptFile';
import { Screen } from '@/components/Screen';
import { JPEG, JPG } from '@/core/constants/shared';
import { useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { colors } from '@/core/theme';
import { TicketHeader } from '../TicketHeader';
import { getDocSource } from './docSource';

/** Displays an attachment of a ticket or of a ticket form. */
export const HelpdeskShowDocsWrapper = () => {
  const { type: given = '', uriPathLocal, url = '', uriPath } = useParams('helpdeskShowDocWrapper');
  const type = given === JPEG ? JPG : given;
  const isRemote = hasContent(type) && uriPath && !uriPathLocal;
  const address = isRemote ? url + encodeURIComponent(uriPath) : undefined;
  const fetched = useFetchedFile(address, getDocSource);
  const kept = useKeptFile(uriPathLocal);
  const uri = address ? fetched : uriPathLocal ? kept : null;

  return (
    <Screen color={colors.whiteColor}>
      <TicketHeader leftTitle={getText('back')} />
      <DocumentView
        key={address ?? uriPathLocal}
        type={type}
        uri={uri}
        loaderText={getText('downloading')}
      />
    </Screen>
  );
};

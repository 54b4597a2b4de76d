import { ScrollView, StyleSheet, View } from 'react-native';
import { CText } from '@/components/CText';
import { tiles } from '@/components/files/FileTile';
import { GetDocImage } from '@/components/files/GetDocImage';
import { helpDesk } from '@/core/constants/shared';
import { NAVIGATION, navigate, useParams } from '@/core/navigation';
import { getText } from '@/core/texts';
import { useRequest } from '@/state/useRequest';
import { fetchZephTicketDetails } from '../state';
import { getDatePart, getDateWithHHMM, showStatus } from '../tickets';
import { DetailsSheet } from './DetailsSheet';
import { getAttachmentsUrl } from './docSource';
import { Pair, RenderDetails, StatusDetails } from './RenderDetails';
import type { TicketFile, ZephTicket } from './records';

interface TicketFilesProps {
  files: TicketFile[];
  ticketId: string;
}

const TicketFiles = ({ files, ticketId }: TicketFilesProps) => {
  const open = (type: string, uriPath: string) =>
    navigate(NAVIGATION.HELPDESK_SHOW_DOC_WRAPPER, {
      type,
      uriPath,
      url: getAttachmentsUrl(ticketId),
    });
  return (
    <View>
      <CText look="label" textMessage={getText('attachments')} />
      <ScrollView horizontal showsHorizontalScrollIndicator={false}>
        <View style={[tiles.row, styles.files]}>
          {files.map(({ fileType, fileName }, position) => (
            <GetDocImage
              key={position}
              docType={fileType ?? ''}
              uriPath={fileName ?? ''}
              onClick={open}
            />
          ))}
        </View>
      </ScrollView>
    </View>
  );
};

const Details = ({ ticket, ticketId }: { ticket: ZephTicket; ticketId: string }) => (
  <>
    <Pair>
      <RenderDetails label={getText('ticketNumber')} value={ticket.ticketId ?? 'NA'} />
      <RenderDetails
        label={getText('lastUpdated')}
        value={getDateWithHHMM(ticket.updated_timestamp)}
      />
    </Pair>
    <Pair>
      <StatusDetails status={ticket.ticketStatus} />
      <RenderDetails
        label={getText('createdOnDate')}
        value={getDatePart(ticket.created_timestamp)}
      />
    </Pair>
    <Pair>
      <RenderDetails
        label={getText('priority')}
        value={ticket.ticketPriority == null ? 'NA' : showStatus(String(ticket.ticketPriority))}
      />
      <RenderDetails
        label={getText('categoryText')}
        value={ticket.category?.categoryName ?? 'NA'}
      />
    </Pair>
    <Pair>
      <RenderDetails label={getText('summary')} value={ticket.title ?? 'NA'} />
    </Pair>
    <Pair>
      <RenderDetails label={getText('Description')} value={ticket.description ?? 'NA'} />
    </Pair>
    {ticket.attachment?.length ? (
      <TicketFiles files={ticket.attachment} ticketId={ticketId} />
    ) : null}
  </>
);

/** The details of an IT ticket with its attachments. */
export const ViewZEPHDetails = () => {
  const { ticketId = '' } = useParams('VIEW_ZEPH_DETAILS');
  const request = useRequest(
    'helpDeskState',
    'zephTicketDetails',
    ticketId && (() => fetchZephTicketDetails(ticketId)),
    [ticketId],
  );
  return (
    <DetailsSheet flexValue={0.3} system={helpDesk.zephCaps} request={request}>
      {(ticket) => <Details ticket={ticket} ticketId={ticketId} />}
    </DetailsSheet>
  );
};

const styles = StyleSheet.create({ files: { flexWrap: 'nowrap', paddingBottom: 4 } });

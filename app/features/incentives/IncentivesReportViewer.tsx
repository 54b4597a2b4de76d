/*
 * Builds the download address from the route's `uriPath`, fetches the file and hands it to the PDF
 * screen.
 */
import { useMemo } from 'react';
import { PdfScreen } from '@/components/files/PdfScreen';
import { useFileDownload } from '@/components/files/useFileDownload';
import { AppConfig } from '@/core/config';
import { useParams } from '@/core/navigation';
import { getText } from '@/core/texts';

/** The policy document for a quarter and an employee. Never cached. */
export const IncentivesReportViewer = () => {
  const { uriPath, fileName = getText('incentivePolicy') } = useParams('INCENTIVES_REPORT_VIEWER');
  // Memoized because of the time stamp: a new address on each render would start the download
  // again. Without `uriPath` there is no address, and the screen gets null.
  const url = useMemo(
    () =>
      uriPath &&
      `${AppConfig.other.csat_document_service}/incentives/download-policy-doc?${uriPath}&_=${Date.now()}`,
    [uriPath],
  );
  const downloaded = useFileDownload(url, 'pdf', false);
  return <PdfScreen key={url} title={fileName} uri={url ? downloaded : null} />;
};

import { PdfScreen } from '@/components/files/PdfScreen';
import { useFileDownload } from '@/components/files/useFileDownload';
import { AppConfig } from '@/core/config';
import { useParams } from '@/core/navigation';

/** The key comes from outside: encoded, so that it can't change the query. */
const getReportUrl = (key: string) =>
  `${AppConfig.other.document_service}/reports/get-report?key=${key.split('/').map(encodeURIComponent).join('/')}`;

/** Displays a report. */
export const ReportViewer = () => {
  const { uriPath, fileName } = useParams('AUDITREPORT');
  const downloaded = useFileDownload(uriPath && getReportUrl(uriPath), 'pdf');
  return <PdfScreen key={uriPath} title={fileName} uri={uriPath ? downloaded : null} />;
};

import { StyleSheet } from 'react-native';
import Pdf from 'react-native-pdf';

export interface PdfViewProps {
  /** A file on the phone, or a data address. */
  uri: string;
  onLoad: () => void;
  onError: () => void;
}

/** Fills its place with the pages. Links in them do nothing. */
export const PdfView = ({ uri, onLoad, onError }: PdfViewProps) => (
  <Pdf
    source={{ uri }}
    trustAllCerts={false}
    fitPolicy={0}
    onLoadComplete={onLoad}
    onError={onError}
    style={styles.pages}
  />
);

const styles = StyleSheet.create({
  pages: { ...StyleSheet.absoluteFill, backgroundColor: '#E4E7EA' },
});

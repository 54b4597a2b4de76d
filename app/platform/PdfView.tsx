import { StyleSheet } from 'react-native';
import Pdf from 'react-native-pdf';

export interface PdfViewProps {
  /** A local file or a data URL. */
  uri: string;
  onLoad: () => void;
  onError: () => void;
}

/** Displays the pages in the available space. Links are disabled. */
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

import { randomUUID } from 'expo-crypto';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import Pdf from 'react-native-pdf';

export interface PdfViewProps {
  /** A local file or a data URL. */
  uri: string;
  onLoad: () => void;
  onError: () => void;
}

/** Displays the pages in the available space. Links are disabled. */
export const PdfView = ({ uri, onLoad, onError }: PdfViewProps) => {
  // Otherwise the package computes a hash of the whole data URL, which blocks the app for many
  // seconds.
  const [cacheFileName] = useState(() => `${randomUUID()}.pdf`);
  return (
    <Pdf
      source={{ uri, cacheFileName }}
      trustAllCerts={false}
      fitPolicy={0}
      onLoadComplete={onLoad}
      onError={onError}
      style={styles.pages}
    />
  );
};

const styles = StyleSheet.create({
  pages: { ...StyleSheet.absoluteFill, backgroundColor: '#E4E7EA' },
});

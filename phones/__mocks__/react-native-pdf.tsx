import { File } from 'expo-file-system';
import { useEffect } from 'react';
import { Text } from 'react-native';

interface Props {
  source: { uri: string; cacheFileName?: string };
  onLoadComplete: (pages: number) => void;
  onError: (error: Error) => void;
}

export default ({ source, onLoadComplete, onError }: Props) => {
  const { uri, cacheFileName } = source;
  useEffect(() => {
    if (uri.startsWith('data:')) {
      if (!cacheFileName) throw new Error('The hash of a data URL takes too long');
      return onLoadComplete(1);
    }
    const file = new File(uri);
    const isPdf = file.exists && file.textSync().startsWith('%PDF');
    isPdf ? onLoadComplete(1) : onError(new Error('File not in PDF format or corrupted'));
  }, [uri]);
  return <Text>{`PDF ${uri.slice(0, 100)}`}</Text>;
};

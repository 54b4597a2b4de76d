import { File } from 'expo-file-system';
import { useEffect } from 'react';
import { Text } from 'react-native';

interface Props {
  source: { uri: string };
  onLoadComplete: (pages: number) => void;
  onError: (error: Error) => void;
}

export default ({ source: { uri }, onLoadComplete, onError }: Props) => {
  useEffect(() => {
    const file = new File(uri);
    const isPdf = file.exists && file.textSync().startsWith('%PDF');
    isPdf ? onLoadComplete(1) : onError(new Error('File not in PDF format or corrupted'));
  }, [uri]);
  return <Text>{`PDF ${uri}`}</Text>;
};

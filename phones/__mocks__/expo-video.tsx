import { File } from 'expo-file-system';
import { useEffect, useState } from 'react';
import { Text } from 'react-native';

class Player extends globalThis.expo.SharedObject<{ statusChange: (now: object) => void }> {
  status = 'loading';
}

export const useVideoPlayer = (uri: string) => {
  const [player] = useState(() => new Player());
  useEffect(() => {
    const load = () => {
      player.status = new File(uri).exists ? 'readyToPlay' : 'error';
      player.emit('statusChange', { status: player.status });
    };
    setTimeout(load);
  }, [uri]);
  return player;
};

export const VideoView = ({ player }: { player: Player }) => (
  <Text>{`Video ${player.status}`}</Text>
);

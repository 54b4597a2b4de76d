import { useEvent } from 'expo';
import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect } from 'react';

interface Props {
  /** A local file. */
  uri: string;
  onLoad: () => void;
  onError: () => void;
}

/** A video with the standard controls, fitted into the available space. */
export const VideoPlayer = ({ uri, onLoad, onError }: Props) => {
  const player = useVideoPlayer(uri);
  const { status } = useEvent(player, 'statusChange', { status: player.status });

  useEffect(() => {
    if (status === 'readyToPlay') onLoad();
    if (status === 'error') onError();
  }, [status]);

  return (
    <VideoView
      player={player}
      contentFit="contain"
      fullscreenOptions={{ enable: true }}
      style={{ width: '100%', height: '100%' }}
    />
  );
};

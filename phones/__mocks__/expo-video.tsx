export const VideoView = () => null;
export const useVideoPlayer = () => ({});

import { type CSSProperties, useEffect, useImperativeHandle, useRef } from 'react';
import type { CameraPreviewProps, CameraSide } from './camera';

export type { CameraControl, CameraSide, Photo } from './camera';

const open = (side: CameraSide) =>
  navigator.mediaDevices.getUserMedia({
    video: {
      facingMode: side === 'front' ? 'user' : 'environment',
      width: { ideal: 1920 },
      height: { ideal: 1080 },
    },
  });

const close = (stream?: MediaStream) => {
  for (const track of stream?.getTracks() ?? []) track.stop();
};

/** The camera may still be opening, and its first frames can't be captured. */
const takeFrame = async (video: HTMLVideoElement): Promise<ImageBitmap> => {
  await new Promise((resolve) => video.requestVideoFrameCallback(resolve));
  return createImageBitmap(video).catch(() => takeFrame(video));
};

/** Browsers ask for the permission only when the camera opens. */
export const requestPermission = async (): Promise<boolean> => {
  try {
    close(await open('back'));
    return true;
  } catch {
    return false;
  }
};

/** Web pages can't open the browser's settings. */
export const openSettings = async (): Promise<void> => {};

export const CameraPreview = ({ side, ref }: CameraPreviewProps) => {
  const video = useRef<HTMLVideoElement>(null);

  useEffect(() => {
    let isClosed = false;
    let stream: MediaStream | undefined;
    open(side)
      .then((opened) => {
        if (isClosed) return close(opened);
        stream = opened;
        if (video.current) video.current.srcObject = opened;
      })
      .catch(() => {});
    return () => {
      isClosed = true;
      close(stream);
    };
  }, [side]);

  useImperativeHandle(ref, () => ({
    takePhoto: async (quality) => {
      const source = video.current as HTMLVideoElement;
      const bitmap = await takeFrame(source);
      const { width, height } = bitmap;
      const canvas = new OffscreenCanvas(width, height);
      canvas.getContext('2d')?.drawImage(bitmap, 0, 0);
      const picture = await canvas.convertToBlob({ type: 'image/jpeg', quality });
      return { uri: URL.createObjectURL(picture), width, height };
    },
  }));

  return (
    <video
      ref={video}
      autoPlay
      playsInline
      muted
      style={side === 'front' ? { ...fill, transform: 'scaleX(-1)' } : fill}
    />
  );
};

const fill: CSSProperties = {
  position: 'absolute',
  width: '100%',
  height: '100%',
  objectFit: 'cover',
};

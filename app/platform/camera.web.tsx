import { type CSSProperties, useEffect, useImperativeHandle, useRef } from 'react';
import type { CameraPreviewProps, CameraSide } from './camera';
import { withinTimeLimit } from './withinTimeLimit';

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

/** While another app holds the camera, a tap soon gives up, and the preview keeps trying. */
const PATIENCE_MS = 5000;
const RETRY_MS = 1000;

const isInUse = (error: unknown) => (error as Error).name === 'NotReadableError';

/** Browsers ask for the permission only when the camera opens. */
export const requestPermission = async (): Promise<boolean> => {
  try {
    close(await open('back'));
    return true;
  } catch (error) {
    return isInUse(error);
  }
};

/** Web pages can't open the browser's settings. */
export const openSettings = async (): Promise<void> => {};

export const CameraPreview = ({ side, ref }: CameraPreviewProps) => {
  const video = useRef<HTMLVideoElement>(null);

  useEffect(() => {
    let isClosed = false;
    let stream: MediaStream | undefined;
    const show = async (): Promise<void> => {
      if (isClosed) return;
      try {
        const opened = await open(side);
        if (isClosed) return close(opened);
        stream = opened;
        if (video.current) video.current.srcObject = opened;
      } catch (error) {
        if (isInUse(error)) setTimeout(show, RETRY_MS);
      }
    };
    show();
    return () => {
      isClosed = true;
      close(stream);
    };
  }, [side]);

  useImperativeHandle(ref, () => ({
    takePhoto: async (quality) => {
      const source = video.current as HTMLVideoElement;
      const late = new Error('The camera is not ready');
      const bitmap = await withinTimeLimit(takeFrame(source), PATIENCE_MS, late);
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

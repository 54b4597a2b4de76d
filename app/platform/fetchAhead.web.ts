import { Asset } from 'expo-asset';
import { whenLoaded } from './whenLoaded';

/** Has the browser fetch, when it finds the time, what may be needed without a connection. */
export const fetchAhead = (pictures: number[], faces: string[]) =>
  whenLoaded(() => {
    for (const picture of pictures) {
      const image = new Image();
      image.fetchPriority = 'low';
      image.src = Asset.fromModule(picture).uri;
    }
    // A face that doesn't come now is asked for again by the text that needs it.
    for (const face of faces) document.fonts.load(`1em "${face}"`).catch(() => {});
  });

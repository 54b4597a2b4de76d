import { Asset } from 'expo-asset';
import { whenLoaded } from './whenLoaded';

/**
 * Has the browser fetch what may be needed without a connection: the faces at once, since texts
 * wait for them, and the pictures when it finds the time.
 */
export const fetchAhead = (pictures: number[], faces: string[]) => {
  // A face that doesn't come now is asked for again by the text that needs it.
  for (const face of faces) document.fonts.load(`1em "${face}"`).catch(() => {});
  whenLoaded(() => {
    for (const picture of pictures) {
      const image = new Image();
      image.fetchPriority = 'low';
      image.src = Asset.fromModule(picture).uri;
    }
  });
};

import { Asset } from 'expo-asset';
import { whenLoaded } from './whenLoaded';

/**
 * Preloads what may be needed offline: fonts at once, because texts wait for them, pictures when
 * the browser is idle.
 */
export const fetchAhead = (pictures: number[], faces: string[]) => {
  // If a font fails now, the text that needs it loads it again.
  for (const face of faces) document.fonts.load(`1em "${face}"`).catch(() => {});
  whenLoaded(() => {
    for (const picture of pictures) {
      const image = new Image();
      image.fetchPriority = 'low';
      image.src = Asset.fromModule(picture).uri;
    }
  });
};

// Renders all pictures, or those whose file name contains the argument.
import fs from 'node:fs';
import path from 'node:path';
import { fileURLToPath } from 'node:url';
import { Resvg } from '@resvg/resvg-js';
import gifenc from 'gifenc';
import sharp from 'sharp';
import UPNG from 'upng-js';
import { toSvg } from './draw.mjs';
import { pictures } from './pictures.mjs';

const { GIFEncoder, applyPalette, quantize } = gifenc;
/**
 * Found from the place of this script, so it can be started from any folder.
 */
const app = path.join(path.dirname(fileURLToPath(import.meta.url)), '../../app');
/**
 * In milliseconds, which makes 25 frames a second. GIF stores delays in hundredths of a second, so
 * keep it a multiple of 10.
 */
const frameTime = 40;

/**
 * Without the system's fonts the result can't differ from one computer to the next.
 */
const render = (picture) =>
  new Resvg(toSvg(picture), { font: { loadSystemFonts: false } }).render();

// Reduces the number of colours, which saves space without a visible difference.
function still(picture, colors) {
  const { width, height } = picture;
  // Goes through PNG because that holds colours not yet multiplied by their alpha, unlike the raw
  // pixels that `onWhite` works on.
  const [pixels] = UPNG.toRGBA8(UPNG.decode(render(picture).asPng()));
  return Buffer.from(UPNG.encode([pixels], width, height, colors));
}

// Large pictures take half the space as WebP, with the same pixels.
const toWebP = (png) => sharp(png).webp({ lossless: true, quality: 100, effort: 6 }).toBuffer();

// GIFs have no partial transparency, so soft edges are mixed with white.
function onWhite(pixels) {
  // One entry for each pixel, against four bytes in `pixels`; it remembers what was transparent
  // before alpha is overwritten.
  const clear = new Uint8Array(pixels.length / 4);
  for (let at = 0; at < pixels.length; at += 4) {
    const alpha = pixels[at + 3];
    // Below about 5% a pixel becomes fully transparent instead of a nearly white speck.
    if (alpha < 14) clear[at / 4] = 1;
    // The colours are already multiplied by alpha, so adding the missing part gives the mix with
    // white: 50 at alpha 128 becomes 50 + 127 = 177. The sum can't pass 255, as a part is never
    // above its alpha.
    for (let part = at; part < at + 3; part++) pixels[part] += 255 - alpha;
    pixels[at + 3] = 255;
  }
  return { pixels, clear };
}

function movie({ width, height, frames, draw, rest = frameTime }) {
  // A movie that rests must reach t = 1 on its last frame: 26 frames are divided by 25. A loop of
  // 24 is divided by 24 and stops at 23/24, because t = 1 would show the first frame twice.
  const last = rest > frameTime ? frames - 1 : frames;
  const drawn = Array.from({ length: frames }, (_, index) =>
    onWhite(new Uint8Array(render({ width, height, body: draw(index / last) }).pixels)),
  );
  // Every fourth frame and the last are enough to choose the colours from; 26 frames give 8
  // samples.
  const sample = drawn.filter((_, index) => index % 4 === 0 || index === frames - 1);
  // One palette for the whole movie. 127 colours and the transparent entry make 128, a size that a
  // GIF colour table can have.
  const colors = quantize(Buffer.concat(sample.map(({ pixels }) => pixels)), 127);
  // The index of the entry added at the end of `palette`.
  const transparentIndex = colors.length;
  const palette = [...colors, [255, 255, 255]];
  const gif = GIFEncoder();
  drawn.forEach(({ pixels, clear }, index) => {
    // Matched against `colors` without the added entry, so a visible pixel can't become
    // transparent by matching its white.
    const indexed = applyPalette(pixels, colors);
    clear.forEach((isClear, at) => {
      if (isClear) indexed[at] = transparentIndex;
    });
    // The palette of the first frame serves the later ones as well. Disposal 2 clears a frame
    // before the next is shown; otherwise the old picture would remain under transparent pixels.
    gif.writeFrame(indexed, width, height, {
      palette: index === 0 ? palette : undefined,
      delay: index === frames - 1 ? rest : frameTime,
      transparent: true,
      transparentIndex,
      dispose: 2,
    });
  });
  gif.finish();
  return gif.bytes();
}

/**
 * An empty text is part of any path, so without an argument everything is rendered. The folder
 * counts as well: 'home/' picks a whole folder.
 */
const wanted = process.argv[2] ?? '';
for (const [file, picture] of Object.entries(pictures)) {
  if (!file.includes(wanted)) continue;
  const target = path.join(app, 'assets', file);
  fs.mkdirSync(path.dirname(target), { recursive: true });
  const isLarge = file.endsWith('.webp');
  const bytes = picture.frames ? movie(picture) : still(picture, isLarge ? 128 : 256);
  // The WebP is made from the PNG with its colours already reduced to 128.
  fs.writeFileSync(target, isLarge ? await toWebP(bytes) : bytes);
}

const table = ['core/theme/images.ts', '../app.config.ts']
  .map((file) => fs.readFileSync(path.join(app, file), 'utf8'))
  .join();
/**
 * Takes what follows 'assets/' up to the closing single quote and leaves out fonts. The check
 * covers the full table, even when only some pictures were rendered.
 */
const named = new Set([...table.matchAll(/assets\/((?!fonts)[^']+)'/g)].map(([, file]) => file));
const missing = [...named].filter((file) => !pictures[file]);
const unused = Object.keys(pictures).filter((file) => !named.has(file));
console.log(`${Object.keys(pictures).length} pictures, ${named.size} named`);
if (missing.length || unused.length) {
  console.error('Not drawn:', missing, 'Not named:', unused);
  // Set after the files are written, so a mismatch fails the run but doesn't hold back the
  // pictures.
  process.exitCode = 1;
}

// The family's drawing tools. Every function returns a still picture: its width and height in
// pixels and the SVG text inside it.
import fs from 'node:fs';
import { createRequire } from 'node:module';
import path from 'node:path';
import { Resvg } from '@resvg/resvg-js';

const require = createRequire(import.meta.url);
const iconFolder = path.join(path.dirname(require.resolve('@phosphor-icons/core')), '../assets');

export const ink = '#20262E';
export const navy = '#112D50';
export const slate = '#56616F';
export const grey = '#8B939D';
export const pale = '#C6CCD3';
export const white = '#FFFFFF';
export const green = '#34A838';
export const red = '#DF5252';
export const yellow = '#DA9408';

export const brontal = { main: '#006491', light: '#0D86BC', deep: '#004766', tint: '#E3F1F8' };
export const tirvane = { main: '#EE8B2B', light: '#F8AE60', deep: '#D06F12', tint: '#FFF1E2' };
export const blue = brontal.main;

// Mixes a colour with white: `tintOf` for backgrounds, `softOf` for areas inside an icon.
const thinned = (share) => (color) =>
  `#${[1, 3, 5]
    .map((at) => Math.round(255 - (255 - Number.parseInt(color.slice(at, at + 2), 16)) * share))
    .map((part) => part.toString(16).padStart(2, '0'))
    .join('')}`;
export const tintOf = thinned(0.11);
export const softOf = thinned(0.16);

export const picture = (width, height, body) => ({ width, height, body });
export const toSvg = ({ width, height, body }) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" ` +
  `viewBox="0 0 ${width} ${height}">${body}</svg>`;

const glyphs = new Map();

// An icon's paths with their bounding box, for centring.
function glyph(name, weight) {
  const key = weight === 'regular' ? name : `${name}-${weight}`;
  if (!glyphs.has(key)) {
    const svg = fs.readFileSync(path.join(iconFolder, weight, `${key}.svg`), 'utf8');
    const paths = svg.replace(/<svg[^>]*>|<\/svg>/g, '');
    glyphs.set(key, { paths, box: new Resvg(svg).getBBox() });
  }
  return glyphs.get(key);
}

// Draws an icon centred on (x, y). `scale` 1 draws its 256-unit grid at `size`, which keeps the
// stroke equal across icons; `fit` makes the ink itself that share of `size`.
export function place(name, x, y, size, options = {}) {
  const { color = ink, weight = 'regular', area, scale = 1.12, fit, turn = 0 } = options;
  const { paths, box } = glyph(name, weight);
  const longest = Math.max(box.width, box.height);
  const k = fit ? (size * fit) / longest : Math.min((size / 256) * scale, (size * 0.95) / longest);
  const filled = area ? paths.replace('opacity="0.2"', `fill="${area}"`) : paths;
  return (
    `<g fill="${color}" transform="translate(${x} ${y}) rotate(${turn}) scale(${k}) ` +
    `translate(${-(box.x + box.width / 2)} ${-(box.y + box.height / 2)})">${filled}</g>`
  );
}

const single = (size, name, options) =>
  picture(size, size, place(name, size / 2, size / 2, size, options));

export const line = (name, color, options) => single(96, name, { color, ...options });
export const solid = (name, color, options) =>
  single(96, name, { color, weight: 'fill', ...options });
export const duo = (name, color, options) =>
  single(96, name, { color, weight: 'duotone', area: softOf(color), ...options });
// Chevrons and signs that the app shows at 10 to 20 points.
export const sign = (name, color, fit = 0.72) => single(72, name, { color, weight: 'bold', fit });
export const back = (color) => single(96, 'arrow-left', { color, weight: 'bold', fit: 0.74 });

const disc = (size, fill) =>
  `<circle cx="${size / 2}" cy="${size / 2}" r="${size / 2 - 1}" fill="${fill}"/>`;

// An icon on a round background.
export const badge = (name, color, options) =>
  picture(
    144,
    144,
    disc(144, tintOf(color)) +
      place(name, 72, 72, 92, { color, weight: 'duotone', area: white, ...options }),
  );
export const button = (name, color, options) =>
  picture(
    108,
    108,
    disc(108, color) +
      place(name, 54, 54, 108, { color: white, weight: 'bold', fit: 0.5, ...options }),
  );

// An icon with a small mark in one corner, cut out of it.
export function marked(name, color, mark, markColor, corner = 'right') {
  const id = `cut-${name}-${mark}`;
  const [x, y, iconX, iconY] = corner === 'right' ? [91, 91, 55, 54] : [27, 29, 61, 68];
  return picture(
    120,
    120,
    `<mask id="${id}"><rect width="120" height="120" fill="white"/>` +
      `<circle cx="${x}" cy="${y}" r="30" fill="black"/></mask><g mask="url(#${id})">` +
      place(name, iconX, iconY, 108, { color, weight: 'duotone', area: softOf(color) }) +
      `</g><circle cx="${x}" cy="${y}" r="24" fill="${markColor}"/>` +
      place(mark, x, y, 48, { color: white, weight: 'bold', fit: 0.56 }),
  );
}

export const dot = (color) => picture(48, 48, `<circle cx="24" cy="24" r="20" fill="${color}"/>`);
export function toggle(on, color, mark) {
  const x = on ? 156 : 54;
  return picture(
    210,
    108,
    `<rect x="2" y="2" width="206" height="104" rx="52" fill="${color}"/>` +
      `<circle cx="${x}" cy="56" r="42" fill="#000000" opacity="0.14"/>` +
      `<circle cx="${x}" cy="54" r="42" fill="${white}"/>` +
      place(mark, x, 54, 84, { color, weight: 'bold', fit: 0.46 }),
  );
}

const frame = (fill, stroke) =>
  `<rect x="11" y="11" width="74" height="74" rx="17" fill="${fill}" stroke="${stroke}" stroke-width="6"/>`;
export const emptyBox = (stroke, fill = white) => picture(96, 96, frame(fill, stroke));
export const tickedBox = (color, mark = 'check') =>
  picture(
    96,
    96,
    frame(color, color) + place(mark, 48, 48, 96, { color: white, weight: 'bold', fit: 0.52 }),
  );
export const radio = (color, chosen) =>
  picture(
    96,
    96,
    `<circle cx="48" cy="48" r="37" fill="${white}" stroke="${color}" stroke-width="6"/>` +
      (chosen ? `<circle cx="48" cy="48" r="20" fill="${color}"/>` : ''),
  );

// Letters as strokes on a 48 x 60 grid, so that no font is needed.
const letters = {
  A: 'M2 60 24 0 46 60M10 40H38',
  B: 'M6 0V60H26A16.5 16.5 0 0 0 26 27H6M6 0H23A13.5 13.5 0 0 1 23 27',
  I: 'M24 0V60',
  R: 'M6 60V0H26A17 17 0 0 1 26 34H6M26 34 44 60',
  S: 'M42 11C38 4 32 0 24 0 14 0 7 6 7 15 7 34 42 25 42 45 42 54 34 60 24 60 15 60 8 56 5 48',
  T: 'M3 0H45M24 0V60',
  V: 'M2 0 24 60 46 0',
  Z: 'M5 0H43L5 60H43',
};
const advance = { I: 36 };

export function word(text, x, y, height, color, stroke = 9) {
  const k = height / 60;
  const widths = [...text].map((letter) => advance[letter] ?? 66);
  let at = -(widths.reduce((sum, width) => sum + width, 0) - 18) / 2;
  const strokes = [...text].map((letter, index) => {
    const shift = at + (letter === 'I' ? -14 : 0);
    at += widths[index];
    return `<path transform="translate(${shift} -30)" d="${letters[letter]}"/>`;
  });
  return (
    `<g transform="translate(${x} ${y}) scale(${k})" fill="none" stroke="${color}" ` +
    `stroke-width="${stroke}" stroke-linecap="round" stroke-linejoin="round">${strokes.join('')}</g>`
  );
}

export const monogram = (letter, color, round) =>
  picture(
    144,
    144,
    (round
      ? disc(144, color)
      : `<rect x="1" y="1" width="142" height="142" rx="36" fill="${color}"/>`) +
      word(letter, 72, 72, 64, white, 11),
  );

// Phones crop the icon to their own shape, so the sign stays in the middle.
export const appIcon = (size) =>
  picture(
    size,
    size,
    `<rect width="${size}" height="${size}" fill="${brontal.main}"/>` +
      place('storefront', size / 2, size / 2, size, { color: white, weight: 'fill', fit: 0.46 }),
  );

// Bigger drawings: a soft ground, an object and a small mark that tells what happened; and the
// full-size backgrounds.
import { brontal, navy, picture, place, tintOf, white, word } from './draw.mjs';

/**
 * The soft ground of `scene`, drawn for its size of 300 by 300.
 */
const blob =
  'M150 18C205 10 262 42 276 98C290 152 276 214 228 246C182 277 112 282 66 248C22 216 8 156 26 104C42 58 92 26 150 18Z';

const sparks = (color) =>
  `<g fill="none" stroke="${color}" stroke-width="5" stroke-linecap="round" opacity="0.55">` +
  '<path d="M46 62v16M38 70h16"/><path d="M266 118v14M259 125h14"/></g>' +
  `<g fill="${color}" opacity="0.45"><circle cx="252" cy="72" r="6"/><circle cx="40" cy="206" r="5"/>` +
  '<circle cx="228" cy="42" r="4"/></g>';

/**
 * `mark` is optional and takes the colour of the object unless it gets its own. `options` go to
 * the object alone and come last, so they can replace the weight, area or scale set here, or add a
 * turn as for the magnifying glass.
 */
export function scene(name, color, mark, markColor = color, options = {}) {
  // The white circle is 9 wider than the coloured one and so forms a ring that separates the mark
  // from the object behind it.
  const badge = mark
    ? `<circle cx="214" cy="208" r="48" fill="${white}"/><circle cx="214" cy="208" r="39" fill="${markColor}"/>` +
      place(mark, 214, 208, 78, { color: white, weight: 'bold', fit: 0.5 })
    : '';
  // Painted from back to front: ground, sparks, shadow, object and, on top, the mark.
  return picture(
    300,
    300,
    `<path d="${blob}" fill="${tintOf(color)}"/>${sparks(color)}` +
      `<ellipse cx="150" cy="246" rx="70" ry="7" fill="${color}" opacity="0.16"/>` +
      place(name, 150, 142, 216, { color, weight: 'duotone', area: white, scale: 1, ...options }) +
      badge,
  );
}

// A full coloured sign with a soft halo, for the result sheets.
export const result = (mark, color) =>
  picture(
    300,
    300,
    `<circle cx="150" cy="150" r="146" fill="${color}" opacity="0.1"/>` +
      `<circle cx="150" cy="150" r="118" fill="${color}" opacity="0.18"/>` +
      `<circle cx="150" cy="150" r="90" fill="${color}"/>` +
      place(mark, 150, 150, 180, { color: white, weight: 'bold', fit: 0.57 }),
  );

/**
 * `id` is what a fill refers to with url(#id), so it must be unique within one picture. The
 * default direction runs from top to bottom.
 */
const glow = (id, from, to, direction = 'x1="0" y1="0" x2="0" y2="1"') =>
  `<linearGradient id="${id}" ${direction}><stop offset="0" stop-color="${from}"/>` +
  `<stop offset="1" stop-color="${to}"/></linearGradient>`;

// A street of small shops along the lower edge, `y` being the ground line.
function street(y, color, opacity) {
  // `x` is the left end of the awning; the wall is 8 narrower on both sides, so the awning sticks
  // out. Door and window begin 92 below the top, so a shop has to be higher than that; the lowest
  // here is 206.
  const shop = (x, width, height) => {
    const top = y - height;
    // Five stripes fill the width exactly: 210 gives 42 each, with a half circle of radius 21 as
    // the lower edge. Strong and weak opacity alternate.
    const stripe = width / 5;
    const awning = [0, 1, 2, 3, 4]
      .map(
        (index) =>
          `<path d="M${x + index * stripe} ${top + 34}h${stripe}v26a${stripe / 2} ${stripe / 2} 0 0 1-${stripe} 0z" ` +
          `opacity="${index % 2 ? 0.45 : 0.9}"/>`,
      )
      .join('');
    // The door is `height` - 92 high from 92 below the top, which brings its foot to the ground
    // line `y`. The window gets 55% of that height and ends above the ground.
    return (
      `<rect x="${x + 8}" y="${top}" width="${width - 16}" height="${height}" rx="10" opacity="0.4"/>${awning}` +
      `<rect x="${x + 26}" y="${top + 92}" width="${width * 0.28}" height="${height - 92}" rx="6" opacity="0.7"/>` +
      `<rect x="${x + width * 0.5}" y="${top + 92}" width="${width * 0.36}" height="${(height - 92) * 0.55}" rx="6" opacity="0.55"/>`
    );
  };
  // `x` is the middle of the trunk, and the crown sits around its upper end.
  const tree = (x, size) =>
    `<rect x="${x - 4}" y="${y - size}" width="8" height="${size}" rx="4" opacity="0.6"/>` +
    `<ellipse cx="${x}" cy="${y - size * 1.1}" rx="${size * 0.42}" ry="${size * 0.55}" opacity="0.5"/>`;
  // Fill and opacity of the group apply on top of the opacity of each part. The last shop reaches
  // x = 1164 and is cut off by the edge of the 1080 wide backgrounds.
  return (
    `<g fill="${color}" opacity="${opacity}">${shop(40, 210, 220)}${tree(292, 92)}${shop(334, 250, 262)}` +
    `${tree(626, 110)}${shop(668, 200, 206)}${tree(906, 84)}${shop(944, 220, 244)}</g>`
  );
}

// Wider than a phone, so that cropping removes the sides and not the light area behind the status
// bar.
export function signIn(brand, accent = brand.light) {
  // The accent is painted first and its shape reaches about 15 lower than the band, so only a thin
  // edge of it remains visible. The ground at the bottom comes after the street and lies over the
  // feet of the shops.
  return picture(
    1080,
    1800,
    `<defs>${glow('band', brand.deep, brand.main, 'x1="0" y1="0" x2="1" y2="0.2"')}` +
      `${glow('ground', '#FFFFFF', brand.tint)}</defs>` +
      '<rect width="1080" height="1800" fill="url(#ground)"/>' +
      `<path d="M0 0H1080V96C880 168 700 92 480 112C300 128 160 160 0 120Z" fill="${accent}" opacity="0.28"/>` +
      '<path d="M0 0H1080V82C860 146 690 76 470 98C290 114 150 142 0 104Z" fill="url(#band)"/>' +
      `<circle cx="905" cy="470" r="190" fill="${brand.tint}" opacity="0.45"/>` +
      `<circle cx="120" cy="1010" r="150" fill="${brand.tint}" opacity="0.5"/>` +
      street(1716, brand.main, 0.16) +
      `<path d="M0 1700C260 1672 520 1726 760 1704C900 1692 1000 1690 1080 1704V1800H0Z" fill="${brand.main}" opacity="0.14"/>`,
  );
}

/**
 * Drawn around its own centre and then moved to `x`, `y`. It reaches from 135 above that point to
 * 74 below it, and `shade` colours the curved line on the dome.
 */
const cloche = (x, y, color, shade) =>
  `<g transform="translate(${x} ${y})"><circle cy="-118" r="17" fill="${color}"/>` +
  `<path d="M-150 30A150 142 0 0 1 150 30Z" fill="${color}"/>` +
  `<path d="M-104 4A108 100 0 0 1-30-78" fill="none" stroke="${shade}" stroke-width="13" stroke-linecap="round"/>` +
  `<rect x="-184" y="48" width="368" height="26" rx="13" fill="${color}"/></g>`;

export function splash(brand, accent = brand.light) {
  // The two shapes at the bottom follow the street and cover its ground line. The white one starts
  // about 35 lower than the accent, which leaves a strip of the accent between street and white.
  return picture(
    1080,
    1800,
    `<defs>${glow('sky', brand.deep, brand.light)}</defs>` +
      '<rect width="1080" height="1800" fill="url(#sky)"/>' +
      '<g fill="#FFFFFF"><circle cx="900" cy="260" r="240" opacity="0.06"/>' +
      '<circle cx="150" cy="560" r="170" opacity="0.05"/><circle cx="540" cy="610" r="330" opacity="0.07"/>' +
      '<circle cx="540" cy="610" r="250" opacity="0.08"/></g>' +
      cloche(540, 636, white, brand.tint) +
      word('TAVIR', 540, 1010, 80, white, 10) +
      street(1394, white, 0.3) +
      `<path d="M0 1384C240 1330 500 1424 760 1378C900 1352 1000 1356 1080 1372V1800H0Z" fill="${accent}"/>` +
      `<path d="M0 1420C250 1366 500 1452 770 1408C900 1386 1010 1390 1080 1404V1800H0Z" fill="${white}"/>`,
  );
}

export const wordmark = picture(480, 120, word('TAVIR', 240, 60, 78, navy, 11));

/**
 * The clip rounds the corners and also cuts the circles, which reach over the edges; outside it
 * the picture stays transparent.
 */
export const panel = (from, to, shape) =>
  picture(
    900,
    420,
    `<defs>${glow('panel', from, to, 'x1="0" y1="0" x2="1" y2="1"')}<clipPath id="edge">` +
      '<rect width="900" height="420" rx="36"/></clipPath></defs><g clip-path="url(#edge)">' +
      `<rect width="900" height="420" fill="url(#panel)"/><g fill="${shape}" opacity="0.12">` +
      '<circle cx="800" cy="60" r="170"/><circle cx="90" cy="400" r="150"/><circle cx="640" cy="420" r="90"/></g></g>',
  );

// A cloud with falling rain over what is being delivered.
export function rain(name, color, width = 300) {
  // Positions are counted from the middle, so a greater width only stretches the ground: its half
  // width is 140 at 300 and 200 at 420. Cloud, drops and object keep their size.
  const middle = width / 2;
  // Five slanted strokes in one path, with every second one 12 lower. At a width of 300 the first
  // starts at 72, 152 and the next at 110, 164.
  const drops = [-78, -40, 0, 40, 78]
    .map((x, index) => `M${middle + x} ${152 + (index % 2) * 12}l-8 24`)
    .join('');
  return picture(
    width,
    300,
    `<ellipse cx="${middle}" cy="150" rx="${middle - 10}" ry="140" fill="${tintOf(color)}"/>` +
      `<ellipse cx="${middle}" cy="270" rx="74" ry="7" fill="${color}" opacity="0.18"/>` +
      `<path d="M${middle - 62} 138a34 34 0 0 1-4-68a54 54 0 0 1 102-18a44 44 0 0 1 32 86Z" fill="${white}" ` +
      `stroke="${color}" stroke-width="8" stroke-linejoin="round"/>` +
      `<path d="${drops}" stroke="#4BA7D8" stroke-width="7" stroke-linecap="round"/>` +
      place(name, middle, 222, 124, { color, weight: 'duotone', area: white }),
  );
}

export const documentTile = picture(
  240,
  240,
  `<rect width="240" height="240" rx="30" fill="${brontal.tint}"/>` +
    `<circle cx="200" cy="38" r="64" fill="${white}" opacity="0.5"/>` +
    `<g stroke="${brontal.light}" stroke-width="9" stroke-linecap="round" opacity="0.22">` +
    '<path d="M36 176H204M36 202H148"/></g>',
);

/**
 * A still picture without `frames`, so it is saved as a single image, unlike the loader in
 * motion.mjs.
 */
export const loader = (brand) =>
  picture(
    180,
    180,
    Array.from({ length: 12 }, (_, index) => {
      // Twelve dots, 30 degrees apart, clockwise from the top.
      const angle = (index * Math.PI) / 6;
      const x = 90 + 66 * Math.sin(angle);
      const y = 90 - 66 * Math.cos(angle);
      // The dots grow along the circle, from radius 6 and opacity 0.1 to about 13 and 0.98. The
      // largest therefore stands right beside the smallest, which gives the ring a head and a
      // tail.
      return `<circle cx="${x}" cy="${y}" r="${6 + index * 0.65}" fill="${brand.main}" opacity="${0.1 + index * 0.08}"/>`;
    }).join(''),
  );

// The moving pictures: each gives its size, its number of frames, the pause on the last one and
// the SVG text of the frame at `t` from 0 to 1.
import { green, place, slate, tintOf, white, yellow } from './draw.mjs';

/**
 * Keeps a value within 0 to 1, so a step of a movie can't run past its start or its end.
 */
const clamp = (value) => Math.min(1, Math.max(0, value));
/**
 * Turns the movie's time into the progress of one step: 0 until `from`, 1 after `to`, linear in
 * between. For example, during(0.33, 0.1, 0.56) is 0.23 / 0.46 = 0.5. `from` and `to` must differ,
 * because the difference is the divisor.
 */
const during = (t, from, to) => clamp((t - from) / (to - from));
/**
 * Starts fast and slows down: at 0.5 it has already reached 1 - 0.125 = 0.875.
 */
const easeOut = (t) => 1 - (1 - t) ** 3;
/**
 * Goes from 0 to 1 but overshoots on the way, to about 1.05 near t = 0.64, before it settles.
 */
const spring = (t) => 1 + 2.2 * (t - 1) ** 3 + 1.2 * (t - 1) ** 2;
/**
 * Rises from 0 to 1 at t = 0.5 and falls back to 0, so a loop built on it joins without a jump.
 */
const wave = (t) => (1 - Math.cos(t * 2 * Math.PI)) / 2;

/**
 * Only describes a movie; `draw` is called later, once for each frame, by render.mjs. The `frames`
 * value is also what tells a movie from a still there. Without a `rest` option the movie is a
 * plain loop.
 */
const movie = (size, frames, draw, options) => ({
  width: size,
  height: size,
  frames,
  draw,
  ...options,
});

// A path drawn up to the share `t` of its length.
const drawn = (d, length, t, color, width) =>
  t <= 0
    ? ''
    : `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" ` +
      `stroke-linejoin="round" stroke-dasharray="${length * t} ${length * 2}"/>`;

/**
 * 138 is the length of this path, 45.3 + 92.7, and must change with it. `drawn` shows a share of
 * the line as one dash followed by a gap of twice the length, so no second dash appears.
 */
const tick = (t) => drawn('M103 153 135 185 199 118', 138, t, white, 20);

/**
 * Ten dots that fly outwards and shrink. Nothing is drawn at 0 or 1, so the frame on which a movie
 * rests has no dots left.
 */
function burst(t, colors) {
  if (t <= 0 || t >= 1) return '';
  return Array.from({ length: 10 }, (_, index) => {
    // Steps of 36 degrees, clockwise from the top; 0.3 radians turns the whole ring a little.
    const angle = (index * Math.PI) / 5 + 0.3;
    // The dots start just outside the coin's radius of 104 and end at 142, still inside the half
    // width of 150.
    const far = 110 + 32 * easeOut(t);
    const radius = (index % 2 ? 7 : 5) * (1 - t * t);
    return `<circle cx="${150 + far * Math.sin(angle)}" cy="${150 - far * Math.cos(angle)}" r="${radius}" fill="${colors[index % colors.length]}"/>`;
  }).join('');
}

const coin = (t) => {
  // The spring takes the radius from 91.5 to just over 104 and back to 104.
  const radius = 104 * (0.88 + 0.12 * spring(during(t, 0, 0.4)));
  // The halo grows to 1.18 times the coin, about 123, and comes first so that the coin covers its
  // middle.
  return (
    `<circle cx="150" cy="150" r="${radius * (1 + 0.18 * easeOut(during(t, 0.1, 0.7)))}" fill="${tintOf(green)}"/>` +
    `<circle cx="150" cy="150" r="${radius}" fill="${green}"/>`
  );
};

/**
 * The parts are joined in painting order, so the tick lies on the coin. The steps overlap in time:
 * the tick runs from 0.1 to 0.56 and the dots start at 0.45.
 */
export const success = movie(
  300,
  26,
  (t) =>
    coin(t) + tick(easeOut(during(t, 0.1, 0.56))) + burst(during(t, 0.45, 1), [green, '#8CD08E']),
  { rest: 2600 },
);

/**
 * Coin, tick and dots are laid out for a size of 300; the scale of 1.2 makes them fill 360. The
 * two bursts overlap between 0.5 and 0.85.
 */
export const welcome = movie(
  360,
  30,
  (t) =>
    `<g transform="scale(1.2)">${coin(t)}${tick(easeOut(during(t, 0.1, 0.52)))}` +
    `${burst(during(t, 0.35, 0.85), ['#0D86BC', '#F5B544', '#E36C6C'])}` +
    `${burst(during(t, 0.5, 1), [green, '#F5B544'])}</g>`,
  { rest: 2600 },
);

// A ring closes around the sign, then a tick appears.
export const resumed = movie(
  300,
  32,
  (t) => {
    // The ring closes first, and the disc starts to fill shortly before it is complete.
    const closing = easeOut(during(t, 0, 0.55));
    // At 0.6, when the white tick starts, the disc has almost its full radius, so the tick has a
    // green ground to stand out from.
    const filled = easeOut(during(t, 0.45, 0.65));
    // 779 is the circumference, 2π × 124. The arc ends at 149.9 and not at 150, since SVG draws
    // nothing for an arc that ends where it starts. The minimum of 0.08 keeps a piece of the ring
    // visible from the first frame.
    const ring = drawn('M150 26A124 124 0 1 1 149.9 26', 779, Math.max(closing, 0.08), green, 12);
    return (
      `<circle cx="150" cy="150" r="124" fill="${tintOf(green)}"/>` +
      (filled > 0 ? `<circle cx="150" cy="150" r="${102 * filled}" fill="${green}"/>` : '') +
      ring +
      (t < 0.5 ? place('play', 157, 150, 130, { color: green, weight: 'fill', fit: 0.62 }) : '') +
      tick(easeOut(during(t, 0.6, 0.9)))
    );
  },
  { rest: 2600 },
);

/**
 * A plain loop: two full turns, with the arc back at its first length and place at the end.
 */
export const loader = movie(150, 24, (t) => {
  // In degrees, from 70 to 260 and back. Taking half of it off the rotation keeps the middle of
  // the arc on a steady turn while both ends stretch. At t = 0.5 the arc is 260 and the rotation
  // 360 - 90 - 130 = 140, which puts its middle at the top.
  const arc = 70 + 190 * wave(t);
  return (
    `<circle cx="75" cy="75" r="54" fill="none" stroke="${tintOf(slate)}" stroke-width="12"/>` +
    `<g transform="rotate(${t * 720 - 90 - arc / 2} 75 75)">` +
    `${drawn('M129 75A54 54 0 1 1 128.99 74.9', 339, arc / 360, slate, 12)}</g>`
  );
});

/**
 * `core` is the resting radius of the dot and has to stay below 45, the radius at which a ripple
 * ends.
 */
export const pulse = (color, core = 21) =>
  movie(96, 24, (t) => {
    // A ripple starts at the size of the core, hidden behind it, and is fully faded at 45. Its
    // restart is therefore not seen.
    const ripple = (at) =>
      `<circle cx="48" cy="48" r="${core + (45 - core) * easeOut(at)}" fill="${color}" opacity="${0.42 * (1 - at)}"/>`;
    // The second ripple runs half a loop behind the first, and the core is painted last to cover
    // where both begin.
    return (
      `${ripple(t)}${ripple((t + 0.5) % 1)}` +
      `<circle cx="48" cy="48" r="${core * (1 + 0.07 * wave(t))}" fill="${color}"/>`
    );
  });

/**
 * The long hand makes one full turn in a loop, so the last frame leads into the first.
 */
export const waiting = movie(120, 30, (t) => {
  // A hand points up from the centre before it is turned, so its angle counts clockwise from
  // twelve; the short one stays at 120, four o'clock.
  const hand = (angle, length) =>
    `<path d="M60 60V${60 - length}" transform="rotate(${angle} 60 60)" stroke="${white}" stroke-width="7" stroke-linecap="round"/>`;
  // The halo's radius goes from 46 to 57 and so stays inside the half width of 60.
  return (
    `<circle cx="60" cy="60" r="${46 + 11 * wave(t)}" fill="${tintOf(yellow)}"/>` +
    `<circle cx="60" cy="60" r="44" fill="${yellow}"/>${hand(t * 360, 27)}${hand(120, 18)}`
  );
});

/**
 * The first two frames show the whole tick, so the start of a new round follows the resting frame
 * without a gap; then the tick is cleared and drawn again. 56 is the length of its path.
 */
export const approved = movie(
  120,
  24,
  (t) =>
    `<circle cx="60" cy="60" r="${46 + 11 * wave(t)}" fill="${tintOf(green)}"/>` +
    `<circle cx="60" cy="60" r="44" fill="${green}"/>` +
    drawn('M41 61 54 74 80 47', 56, t < 0.08 ? 1 : easeOut(during(t, 0.1, 0.5)), white, 9),
  { rest: 900 },
);

export const warning = (color) =>
  movie(240, 30, (t) => {
    // Three swings to each side, fading out over the first 45% of the loop; the first reaches
    // about 4.6 degrees. The sign then stands still while its halo goes on.
    const shake = Math.sin(during(t, 0, 0.45) * Math.PI * 6) * 5 * (1 - during(t, 0, 0.45));
    return (
      `<circle cx="120" cy="120" r="${88 + 26 * wave(t)}" fill="${tintOf(color)}"/>` +
      `<circle cx="120" cy="120" r="80" fill="${color}"/>` +
      `<g transform="rotate(${shake} 120 120)">` +
      `<path d="M120 78V126" stroke="${white}" stroke-width="17" stroke-linecap="round"/>` +
      `<circle cx="120" cy="157" r="10.5" fill="${white}"/></g>`
    );
  });

// A parcel opens, is empty, and closes again.
export const openingBox = movie(300, 40, (t) => {
  // The first term opens the flaps and the second closes them, so the value is 0 at both ends of
  // the loop.
  const open = easeOut(during(t, 0.08, 0.34)) - easeOut(during(t, 0.78, 0.98));
  // The time of the specks lies between the opening and the closing of the flaps.
  const rise = during(t, 0.24, 0.76);
  // `side` is -1 for the left flap and 1 for the right one, which mirrors it around x = 150.
  const flap = (side) => {
    // From -8 degrees when closed to 114 when open. The tip then moves from near the middle to
    // about 110 beside it, past the hinge at 78. Below 0 degrees its height is held at 142, so a
    // closed flap doesn't sink into the box.
    const angle = (-8 + 122 * open) * (Math.PI / 180);
    const tipX = 150 + side * (78 - 78 * Math.cos(angle));
    const tipY = 142 - 62 * Math.sin(Math.max(angle, 0));
    const hinge = 150 + side * 78;
    return (
      `<path d="M${hinge} 142L${tipX} ${tipY}L${tipX + side * 10} ${tipY - 16}L${hinge} 126Z" ` +
      'fill="#E8B780" stroke="#B9824A" stroke-width="5" stroke-linejoin="round"/>'
    );
  };
  const specks = [-44, -14, 18, 46]
    .map((x, index) => {
      // Each speck starts 0.12 after the one before. The last ends at 0.98 of the rise, so the box
      // is empty before the flaps close.
      const at = during(rise, index * 0.12, 0.62 + index * 0.12);
      // The sine makes a speck grow from nothing and shrink to nothing while it climbs from 132 to
      // 48.
      return at <= 0 || at >= 1
        ? ''
        : `<circle cx="${150 + x + 9 * Math.sin(at * 7 + index)}" cy="${132 - 84 * at}" r="${(index % 2 ? 7 : 5) * Math.sin(at * Math.PI)}" fill="#B7C3CF"/>`;
    })
    .join('');
  // The order gives the depth: the dark inside, then the specks, then the front and the flaps over
  // them. The shift of -27 keeps the middle in place, as 150 × 1.18 - 27 = 150.
  return (
    '<g transform="translate(-27 -33) scale(1.18)"><ellipse cx="150" cy="252" rx="98" ry="9" fill="#E3E7EC"/>' +
    `<rect x="72" y="126" width="156" height="30" fill="#8F6234"/>${specks}` +
    '<path d="M72 142H228V234a12 12 0 0 1-12 12H84a12 12 0 0 1-12-12Z" fill="#F3CFA2" stroke="#B9824A" stroke-width="5" stroke-linejoin="round"/>' +
    '<path d="M134 144H166V176L150 166 134 176Z" fill="#DDA468"/>' +
    `<path d="M122 208q28 -16 56 0" fill="none" stroke="#B9824A" stroke-width="5" stroke-linecap="round"/>` +
    `<circle cx="124" cy="194" r="5" fill="#B9824A"/><circle cx="176" cy="194" r="5" fill="#B9824A"/>${flap(-1)}${flap(1)}</g>`
  );
});

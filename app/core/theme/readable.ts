/** The minimum for text is 4.5. Many backgrounds are slightly darker than white. */
const CONTRAST = 4.85;
const WHITE = [255, 255, 255];

/** Parses "#rrggbb" or "#rrggbbaa", the latter blended with white. */
const parse = (color: string) => {
  const [r, g, b, alpha = 255] =
    color.match(/[\da-f]{2}/gi)?.map((part) => Number(`0x${part}`)) ?? [];
  return [r, g, b].map((part, index) => WHITE[index] + ((part - WHITE[index]) * alpha) / 255);
};

const getLuminance = (rgb: number[]) => {
  const [r, g, b] = rgb.map((part) => {
    const share = part / 255;
    return share <= 0.03928 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4;
  });
  return 0.2126 * r + 0.7152 * g + 0.0722 * b;
};

const isHex = (color: string) => /^#([\da-f]{2}){3,4}$/i.test(color);

const known = new Map<string, string>();

/** Darkens a colour until text in it is readable on a light background. */
export const readable = (color: string, ground = '#FFFFFF'): string => {
  if (!isHex(color) || !isHex(ground)) return color;
  const key = `${color} ${ground}`;
  const found = known.get(key);
  if (found) return found;
  const limit = (getLuminance(parse(ground)) + 0.05) / CONTRAST - 0.05;
  let rgb = parse(color);
  while (getLuminance(rgb) > limit && rgb.some(Boolean)) {
    rgb = rgb.map((part) => Math.floor(part * 0.97));
  }
  const hex = rgb.map((part) => Math.round(part).toString(16).padStart(2, '0')).join('');
  known.set(key, `#${hex}`);
  return `#${hex}`;
};

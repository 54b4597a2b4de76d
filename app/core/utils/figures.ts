const units = ['%', 'K', 'L', 'Cr'];

type Figure = string | number | null | undefined;

/** Long numbers may be written in groups, such as "1,23,456". */
const withoutGroups = (text: string) => text.replaceAll(',', '');

/** Rounds a figure as the server writes it, such as "+12.34%" or "₹23.64K". */
const roundFigure = <T extends Figure>(figure: T, decimals: number): T | string => {
  const text = String(figure ?? '');
  if (Number.isInteger(Number(withoutGroups(text)))) return figure;
  if (typeof figure === 'number') return figure.toFixed(decimals);
  const digits = /\.?\d[\d.,]*/.exec(text);
  if (!digits) return figure;

  const rounded = Number.parseFloat(withoutGroups(digits[0])).toFixed(decimals);
  const unit = units.find((each) => text.includes(each)) ?? '';
  // Only a percentage keeps what stands before its number; amounts show bare.
  return unit === '%' ? `${text.slice(0, digits.index)}${rounded}%` : `${rounded}${unit}`;
};

export const roundToOnePosition = <T extends Figure>(figure: T) => roundFigure(figure, 1);
export const roundToZeroPosition = <T extends Figure>(figure: T) => roundFigure(figure, 0);

/**
 * Colours of the painted world. They are mixed in a perceptual space (OKLab), so that a lighter or darker shade
 * keeps its hue.
 */

/** A colour as `#RRGGBB`. */
export type Hex = string;

type Triple = [number, number, number];

const toLinear = (value: number) => (value <= 0.04045 ? value / 12.92 : ((value + 0.055) / 1.055) ** 2.4);
const fromLinear = (value: number) =>
  value <= 0.0031308 ? value * 12.92 : 1.055 * value ** (1 / 2.4) - 0.055;

function channels(hex: Hex): Triple {
  return [1, 3, 5].map((start) => Number.parseInt(hex.slice(start, start + 2), 16)) as Triple;
}

function toLab(hex: Hex): Triple {
  const [red, green, blue] = channels(hex).map((value) => toLinear(value / 255));
  const long = Math.cbrt(0.4122214708 * red + 0.5363325363 * green + 0.0514459929 * blue);
  const middle = Math.cbrt(0.2119034982 * red + 0.6806995451 * green + 0.1073969566 * blue);
  const short = Math.cbrt(0.0883024619 * red + 0.2817188376 * green + 0.6299787005 * blue);
  return [
    0.2104542553 * long + 0.793617785 * middle - 0.0040720468 * short,
    1.9779984951 * long - 2.428592205 * middle + 0.4505937099 * short,
    0.0259040371 * long + 0.7827717662 * middle - 0.808675766 * short,
  ];
}

function toHex([light, redness, yellowness]: Triple): Hex {
  const long = (light + 0.3963377774 * redness + 0.2158037573 * yellowness) ** 3;
  const middle = (light - 0.1055613458 * redness - 0.0638541728 * yellowness) ** 3;
  const short = (light - 0.0894841775 * redness - 1.291485548 * yellowness) ** 3;
  const linear = [
    4.0767416621 * long - 3.3077115913 * middle + 0.2309699292 * short,
    -1.2684380046 * long + 2.6097574011 * middle - 0.3413193965 * short,
    -0.0041960863 * long - 0.7034186147 * middle + 1.707614701 * short,
  ];
  const bytes = linear.map((value) => Math.round(255 * fromLinear(Math.min(1, Math.max(0, value)))));
  return `#${bytes.map((value) => value.toString(16).padStart(2, '0')).join('')}`;
}

/** The same few mixes are asked for hundreds of times while one picture is painted. */
const remembered = new Map<string, Hex>();

function remember(key: string, make: () => Hex): Hex {
  let value = remembered.get(key);
  if (value === undefined) {
    value = make();
    remembered.set(key, value);
  }
  return value;
}

/** The first colour with `share` (0 to 1) of the second in it. */
export function mix(first: Hex, second: Hex, share: number): Hex {
  return remember(`${first}${second}${share}`, () => {
    const target = toLab(second);
    return toHex(toLab(first).map((value, axis) => value + (target[axis] - value) * share) as Triple);
  });
}

/** Towards warm lamplight. */
export function lighten(hex: Hex, share: number): Hex {
  return remember(`${hex}+${share}`, () => {
    const [light, redness, yellowness] = toLab(hex);
    return toHex([
      light + (1 - light) * share,
      redness * (1 - share * 0.5),
      yellowness * (1 - share * 0.35) + share * 0.012,
    ]);
  });
}

/** Towards plum dusk. */
export function darken(hex: Hex, share: number): Hex {
  return remember(`${hex}-${share}`, () => {
    const [light, redness, yellowness] = toLab(hex);
    return toHex([
      light * (1 - share),
      redness * (1 - share * 0.35) + share * 0.012,
      yellowness * (1 - share * 0.5) - share * 0.02,
    ]);
  });
}

export function withAlpha(hex: Hex, alpha: number): string {
  return `rgba(${channels(hex)},${alpha})`;
}

/** The crisp shade along a shape's lower right. */
export const shadeOf = (hex: Hex): Hex => mix(darken(hex, 0.42), '#3A1648', 0.24);

/** The line around a shape: its own hue, darkened by half. */
export const contourOf = (hex: Hex): Hex => mix(darken(hex, 0.55), '#3A1636', 0.42);

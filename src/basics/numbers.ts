/** Arithmetic and number parsing that client, server and sample world share. */

/** Keeps a value between two limits. When they cross, as for an empty list, the lower one wins. */
export const clamp = (value: number, min: number, max: number): number => Math.max(min, Math.min(max, value));

export const sum = (values: readonly number[]): number => values.reduce((total, value) => total + value, 0);

export const sumOf = <T>(items: readonly T[], amount: (item: T) => number): number =>
  items.reduce((total, item) => total + amount(item), 0);

/** The whole number with which a text begins; 0 when there is none. */
export const whole = (text = ''): number => Number.parseInt(text, 10) || 0;

/** The numbers of a text such as `3,4.5,6`. */
export const numbersIn = (text: string, separator = ','): number[] => text.split(separator).map(Number);

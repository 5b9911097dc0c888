/** The number with which a typed text begins: a sign, then digits or "0x" and hexadecimal ones. Nothing without one. */
export function wholeNumber(typed = ''): number | undefined {
  const [, sign, digits] = /^\s*([+-]?)(0x[\da-f]+|\d+)/i.exec(typed) ?? [];
  return digits ? (sign === '-' ? -1 : 1) * Number(digits) : undefined;
}

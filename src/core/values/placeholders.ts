/** Fills the placeholders "{0}", "{1}" and so on. One without a value stays. */
export function fillPlaces(text: string, values: readonly unknown[]): string {
  return text.replace(/\{(\d+)\}/g, (place, index) => String(values[Number(index)] ?? place));
}

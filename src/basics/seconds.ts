/** Spans of time in seconds, the unit of the server's clock. */
export const MINUTE = 60;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;

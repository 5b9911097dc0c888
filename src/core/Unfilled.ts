/**
 * Hooks that features fill in when they join. All keys exist from the start, so that a forgotten one can be detected.
 */
export type Unfilled<Places> = { [Name in keyof Places]: Places[Name] | undefined };

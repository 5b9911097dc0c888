/** Places that features fill when they join. Each is named from the beginning, so that the start sees a forgotten one. */
export type Unfilled<Places> = { [Name in keyof Places]: Places[Name] | undefined };

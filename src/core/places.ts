/** Places that features fill, for rooms that may not import them. The game doesn't start while one is forgotten. */

/** All keys exist from the start, so that it can be seen which are still empty. */
export type Unfilled<Places> = { [Name in keyof Places]: Places[Name] | undefined };

const places: { name: string; isEmpty(): boolean }[] = [];

/** Enrols places beside their declaration: `mustBeFilled({ goods }, 'count')`, or without names all members. */
export function mustBeFilled<Owner extends object>(
  named: Record<string, Owner>,
  ...members: (keyof Owner & string)[]
) {
  for (const [name, owner] of Object.entries(named))
    for (const member of members.length ? members : (Object.keys(owner) as typeof members)) {
      const before = owner[member];
      places.push({ name: `${name}.${member}`, isEmpty: () => owner[member] === before });
    }
}

/** The places that are still as they were declared. */
export const emptyPlaces = () => places.filter((place) => place.isEmpty()).map(({ name }) => name);

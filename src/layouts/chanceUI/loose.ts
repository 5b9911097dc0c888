/** The boards of the games, which are fetched with their page. */
export const looseSkins = [
  'hunt',
  'hall',
  'wheel',
  'bulbs',
  'dice',
  'scratch',
  'card',
  'card_open',
  'tree',
  'machine',
].map((name) => `chanceUI/${name}.png`);

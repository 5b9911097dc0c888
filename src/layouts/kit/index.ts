/** The words that layouts are written in. CONTRIBUTING.md explains them; the bench page shows them. */
export * from './buttons';
export * from './frames';
export {
  card,
  column,
  foot,
  grid,
  holder,
  largeCell,
  line,
  part,
  row,
  scroll,
  space,
  spring,
  stack,
  tile,
} from './groups';
export * from './lines';
export * from './lists';
export * from './look';
export * from './people';
export {
  arrow,
  badges,
  banner,
  divider,
  emblem,
  goldTitle,
  type Landscape,
  type Prized,
  picture,
  podium,
  prize,
  seal,
  tag,
} from './pictures';
export { at, change, hidden } from './piece';
export { showcase } from './showcase';
export { heading, input, link, richText, text, words } from './texts';

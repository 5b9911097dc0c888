/** What the chat's pages share. */
import { headTab, hidden, stack } from '../../kit';

/** One of several tabs to choose from, and the lit face that lies over it while it is the chosen one. */
export const choice = <N extends string, M extends string>(name: N, mark: M, label: string) =>
  stack(headTab(name, label), hidden(headTab(mark, label, true)));

/** What the chat's pages share. */
import { button, hidden, stack } from '../../kit';

/** One of several buttons to choose from, and the lit face that lies over it while it is the chosen one. */
export const choice = <N extends string, M extends string>(name: N, mark: M, label: string) =>
  stack(
    button(name, label, 'second', { size: 'small', width: 176, height: 62, labelSize: 24 }),
    hidden(button(mark, label, 'grand', { size: 'small', width: 176, height: 62, labelSize: 24 })),
  );

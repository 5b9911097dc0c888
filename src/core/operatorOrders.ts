/**
 * The console's commands that act on a feature's own model. The feature hands them over when it joins:
 * `operatorOrders.sut = (chapter) => …`. Until then the console says that the command is not there yet.
 */
interface OperatorOrders {
  /** Shows the sutra road's normal mode at a chapter, without telling the server. */
  sut(chapter: number): void;
  /** Asks for the five-lines realm: 0 its state, 1 to 5 a realm, 6 a reset. */
  five(type: number): void;
  /** Keeps a made-up throw of the battlefield's dice for the first move. */
  first(dice: { name: string; num: number; num2: number }): void;
}

export const operatorOrders: Partial<OperatorOrders> = {};

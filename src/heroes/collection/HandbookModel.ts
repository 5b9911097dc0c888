import { HandbookVo } from '../../config/heroes';
import { Tables } from '../../core/data/Tables';

/** The groups of the collection, and which of their heroes the player has owned. */
export class HandbookModel {
  static readonly instance = new HandbookModel();

  /** Record ids; none is ever lost. */
  readonly generals = new Set<number>();

  /** The groups by their element. */
  get books() {
    return Tables.group(HandbookVo, 'attribute');
  }

  /** A hero who stands in two groups counts twice. */
  progressOf(element: number): [activated: number, total: number] {
    const listed = (this.books.get(element) ?? []).flatMap(({ num }) => num.map(Number));
    return [listed.filter((id) => this.generals.has(id)).length, listed.length];
  }
}

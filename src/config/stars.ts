/** The steps of the five star maps. */
import { text, u8, u16 } from '../formats/kinds';
import { table } from './table';

/** `attribute` is the element and `lv` the star. The cost is the price of leaving this step. */
export class StarmapVo extends table('starmap', {
  attribute: u8,
  rank: u8,
  lv: u8,
  cost: u16,
  /** The element that is countered, and the damage gained against it in hundredths of a percent. */
  restraint: u8,
  restraint_ratio: u16,
  name: text,
}) {}

export class Starmap_configVo extends table('starmap_config', {
  starmap_item_id: u16,
  starmap_max_rank: u8,
  starmap_max_star2: u8,
}) {
  /** The rank and star that follow; nothing at the top. */
  stepAfter(rank: number, star: number): [rank: number, star: number] | undefined {
    if (star < this.starmap_max_star2) return [rank, star + 1];
    return rank < this.starmap_max_rank ? [rank + 1, 0] : undefined;
  }
}

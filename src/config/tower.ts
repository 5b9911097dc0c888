import { text, u16, u32 } from '../formats/kinds';
import { parseRewards, triples } from './kinds';
import { table } from './table';

/** The place among a floor's monsters of the one that stands for it. */
const KEEPER = 4;

/** A floor of the tower. `fight` is the recommended power. */
export class TowerVo extends table('tower', {
  id: u16,
  reward: text,
  monsters: text,
  name: text,
  fight: u32,
}) {
  get rewards() {
    return parseRewards(this.reward);
  }

  get monsterId(): number {
    return Number(triples.parse(this.monsters)[KEEPER][1]);
  }
}

/** Where effects attach to a fighter: on its body, or on the side, rank or file that it stands in. */
import { MagicPointEnum } from '../../config/magic';
import { isLeft } from '../../protocol/battle';
import { BattleModel, HALF_CELL } from '../BattleModel';
import { skillOf } from '../field';

/** In half cells: the middle of the field, the columns of the four ranks from position 1 on, and the three rows. */
const MIDDLE = { x: 14, y: 31 };
const RANKS = [7, 3, 21, 26];
const FILES = [21, 31, 41];
const RANK = 3;

interface Standing {
  readonly x: number;
  readonly y: number;
  readonly realHeight: number;
}

export function fightPoint(
  point: string,
  figure: Standing,
  pos: number,
): readonly [x: number, y: number] | undefined {
  const { x, y, realHeight: height } = figure;
  const beside = (column: number) => column * HALF_CELL - height / 2;
  const middleRow = (MIDDLE.y - 0.5) * HALF_CELL;
  switch (point) {
    case MagicPointEnum.BOTTOM_FRONT:
    case MagicPointEnum.BOTTOM_BACK:
      return [x, y - 0.2 * height];
    case MagicPointEnum.CENTER_FRONT:
    case MagicPointEnum.CENTER_BACK:
    case MagicPointEnum.TOP_ALL:
      return [x, y - 0.6 * height];
    case MagicPointEnum.TOP_FRONT:
    case MagicPointEnum.TOP_BACK:
      return [x, y - height];
    case MagicPointEnum.TOP_SCREEN:
      return [x, 0];
    case MagicPointEnum.FIGHT_EMENY_CENTER: {
      const skill = skillOf(BattleModel.install.curSkillId);
      const [right, down] = (isLeft(pos) ? skill?.def_correct : skill?.attack_correct) ?? [];
      return [beside(isLeft(pos) ? 7.5 : 21.5) + (Number(right) || 0), middleRow + (Number(down) || 0)];
    }
    case MagicPointEnum.FIGHT_CENTER:
      return [MIDDLE.x * HALF_CELL, beside(MIDDLE.y)];
    case MagicPointEnum.FIGHT_H_CENTER:
      return [beside(RANKS[Math.floor((pos - 1) / RANK)] ?? MIDDLE.x), middleRow];
    case MagicPointEnum.FIGHT_V_CENTER:
      return [beside(isLeft(pos) ? 7 : 22), FILES[(pos + RANK - 1) % RANK] * HALF_CELL];
    default:
      return undefined;
  }
}

/** Sides and fights for tests, without a server around them. */
import { Random } from '../../server/core/Random';
import { recordOf, records } from '../../server/core/sheets';
import { type Bonus, withBonuses } from '../../server/features/heroes/attributes';
import { ownFigures, UNTRAINED } from '../../server/features/heroes/heroGrowth';
import { Fight } from '../../server/fight/Fight';
import type { Side } from '../../server/fight/sides';
import { GeneralBaseVo } from '../../src/config/heroes';
import { SkillVo } from '../../src/config/skills';
import { BattleResult, FighterType, Rspd10200 } from '../../src/protocol/battle';

const SLOTS = [2, 5, 1, 3, 4, 6];

export function heroSide(ids: number[], lv = 1, bonuses: Bonus[] = []): Side {
  const fighters = ids.map((id, index) => {
    const hero = recordOf(GeneralBaseVo, id)!;
    const attributes = withBonuses(ownFigures(hero, { ...UNTRAINED, lv }), bonuses);
    const { faction, career, skill, skill_id: rage } = hero;
    return { slot: SLOTS[index], type: FighterType.HERO, id, faction, career, skill, rage, attributes };
  });
  return { name: '', head: 1, fighters };
}

/** Any six heroes with any talisman, and a little of every attribute. */
function anySide(random: Random): Side {
  const ids = SLOTS.map(() => random.pick(records(GeneralBaseVo)).id);
  const bonuses = SLOTS.map((): Bonus => [random.between(7, 23), random.between(0, 2000)]);
  const skill = random.pick(records(SkillVo).filter(({ id }) => id > 1900 && id < 2000)).id;
  return { ...heroSide(ids, 10, bonuses), talisman: { id: 1, skill } };
}

export function anyFight(seed: number): Fight {
  const random = new Random({ chance: seed });
  return new Fight(anySide(random), anySide(random), random);
}

export const reportOf = ({ array, steps, outcome }: Fight) =>
  new Rspd10200({
    map: 101,
    array,
    report: [...steps],
    result: outcome.won ? BattleResult.WON : BattleResult.LOST,
  });

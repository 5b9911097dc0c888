/** The story that a new role begins with: a battle report that the client writes itself, from the script's rows. */
import { UserModel } from '../../account/player/UserModel';
import type { PlotVo } from '../../config/battle';
import { StringUtils } from '../../core/values/StringUtils';
import {
  BattleResult,
  FighterType,
  FULL,
  HurtType,
  Rspd10200,
  StruckBattle_Att,
  StruckBattle_Def,
  StruckBattleArray,
  StruckBattleArrayInfo,
  StruckBattleReport,
  StruckHurt_Info,
} from '../../protocol/battle';
import { SceneModel } from '../../world/SceneModel';
import type { BattleStep, Fighter } from '../BattleModel';

const Row = { ATTACK: 0, JOIN: 1, DIALOGUE: 2 } as const;

/** Made anew for every telling, since playing a report uses it up. */
export function plotInfo(): Rspd10200 {
  const { plotConfigVo: config, plotVos: rows } = SceneModel.install;
  const { nickname = '', sex = 1 } = UserModel.instance.userData ?? {};
  const isThereFirst = ({ type, round }: PlotVo) => type === Row.JOIN && round === 1;
  return new Rspd10200({
    map: config.map,
    result: BattleResult.STORY,
    array: [
      // A fighter's position alone says for whom it fights.
      new StruckBattleArray({
        pos: 0,
        head: sex,
        name: nickname,
        info: rows.filter(isThereFirst).map(fighterOf),
      }),
      new StruckBattleArray({ pos: 1, head: config.res_id, name: config.name }),
    ],
    report: rows.filter((row) => !isThereFirst(row)).map((row) => stepOf(row, config.position, nickname)),
  });
}

function fighterOf({ pos, general, anger, life }: PlotVo): Fighter {
  const hero = { pos, mod_id: general, type: FighterType.HERO, hp: FULL, anger, form: 1, warrior: 1 };
  return Object.assign(new StruckBattleArrayInfo(hero), { life, life_max: life });
}

/** `usher`: the position in whose turn others join. */
function stepOf(row: PlotVo, usher: number, nickname: string): BattleStep {
  const step: BattleStep = new StruckBattle_Att({
    round: row.round,
    pos: row.type === Row.JOIN ? usher : row.pos,
  });
  if (row.type === Row.JOIN) step.addGeneral = fighterOf(row);
  if (row.type === Row.DIALOGUE)
    step.dialogue = row.info.replaceAll('{0}', () => StringUtils.escape(nickname));
  if (row.type === Row.ATTACK)
    step.battle = [
      new StruckBattleReport({ report: row.attact.map((pos) => blowAt(Number(pos), row.hurt)) }),
    ];
  return step;
}

/** The number is in percent of the target's full life; life and anger are worked out when it lands. */
function blowAt(pos: number, number: number): StruckBattle_Def {
  const hurt_info = [new StruckHurt_Info({ type: HurtType.HIT, number })];
  return new StruckBattle_Def({ pos, hp: FULL, anger: 20, hurt_info });
}

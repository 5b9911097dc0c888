import {
  BattleResult,
  isLeft,
  isTalisman,
  RIGHT_TALISMAN,
  Rspd10200,
  SIDE,
  StruckBattle_Att,
  StruckBattle_Def,
  StruckBattleArray,
  StruckBattleArrayInfo,
  StruckBattleReport,
} from '../../src/protocol/battle';

const across = (pos: number) => (isTalisman(pos) ? RIGHT_TALISMAN - pos : pos + (isLeft(pos) ? SIDE : -SIDE));

const mirrorSide = (side: StruckBattleArray) =>
  new StruckBattleArray({
    ...side,
    pos: 1 - side.pos,
    info: side.info.map((one) => new StruckBattleArrayInfo({ ...one, pos: across(one.pos) })),
  });

const mirrorAttack = ({ report }: StruckBattleReport) =>
  new StruckBattleReport({
    report: report.map((one) => new StruckBattle_Def({ ...one, pos: across(one.pos) })),
  });

const mirrorStep = (step: StruckBattle_Att) =>
  new StruckBattle_Att({ ...step, pos: across(step.pos), battle: step.battle.map(mirrorAttack) });

/** The same fight as the defender sees it: their team stands at the left, and the result is theirs. */
export const mirror = (fought: Rspd10200) =>
  new Rspd10200({
    ...fought,
    array: fought.array.map(mirrorSide).reverse(),
    report: fought.report.map(mirrorStep),
    result: fought.result === BattleResult.LOST ? BattleResult.WON : BattleResult.LOST,
  });

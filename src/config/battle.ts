/** The stages, and the opening story that a new player sees. */
import { text, u8, u16, u32 } from '../formats/kinds';
import { decimal, joined, rewards } from './kinds';
import { table } from './table';

/** Stages a chapter; the last is its boss. */
export const CHAPTER = 5;

/** A stage: the waves before it can be challenged, its income an hour, its reward and its boss. */
export class PassVo extends table('pass', {
  id: u16,
  wave: u8,
  coin: u32,
  exp: u32,
  reward: rewards,
  boosID: u32,
}) {}

/** Who walks about on the idle screen (`type` 1). */
export class StageMonsterVo extends table('stage_monster', {
  type: u8,
  id: u8,
  name: text,
  res: u16,
  height: u8,
}) {}

/** The skeletons that the role meets on the idle screen; they are those of the first stage monsters, in their order. */
export const idleSkeletons = [11121, 11211, 11601, 12211, 14101, 15211, 15501] as const;

/** Settings of the story's fight; the table holds this one record. */
export class PlotConfigVo extends table('plot_config', {
  map: u8,
  time: u8,
  /** Milliseconds that the fight waits after somebody has joined. */
  addtime: u16,
  first_content: text,
  end_content: text,
  /** Name and head of the other side. */
  name: text,
  res_id: u32,
  /** Anger gained with every blow, struck or taken. */
  anger: u8,
  /** Percent of life by which skills hurt more. */
  add: u8,
  position: u8,
}) {}

/** One step of the story's fight: 0 an attack, 1 a fighter joins, 2 somebody speaks. */
export class PlotVo extends table('plot', {
  id: u8,
  type: u8,
  pos: u8,
  general: u16,
  hurt: u16,
  life: decimal,
  anger: u8,
  round: u8,
  info: text,
  attact: joined(','),
}) {}

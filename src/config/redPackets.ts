import { u8, u16, u32 } from '../formats/kinds';
import { table } from './table';

/** A kind of red packet: how many may grab from it, and how much gold it holds. */
export class RedPackageVo extends table('redbox', { id: u8, num_max: u16, yb_max: u32 }) {}

/** Grabs a day; the table holds this one record. */
export class RedPackageConfigVo extends table('redbox_config', { id: u8, count: u8 }) {}

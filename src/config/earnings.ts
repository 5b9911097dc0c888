import { u8, u16 } from '../formats/kinds';
import { table } from './table';

/** The two prices of the next instant battle, by the number fought today. */
export class EarningQuickDataVo extends table('quick_battle', {
  id: u16,
  cost1: u16,
  cost1type: u8,
  time1: u16,
  cost2: u16,
  cost2type: u8,
  time2: u16,
}) {}

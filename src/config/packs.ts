import { text, u8, u16 } from '../formats/kinds';
import { table } from './table';

/** A charge pack: its price in yuan, what it holds, and the product that pays for it. */
export class FirstChargeVo extends table('recharge_reward', { id: u8, pay: u16, rewards: text, payid: u8 }) {}

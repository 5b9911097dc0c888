import { text, u32 } from '../formats/kinds';
import { table } from './table';

/** What a channel's players get for sharing the game. */
export class PlatformVo extends table('platform_reward', { partId: u32, shares: text }) {}

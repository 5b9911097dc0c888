/** The defend copy: a city for every rank of office. */
import { u8 } from '../formats/kinds';
import { joined, thing } from './kinds';
import { table } from './table';

/** `open_lv` is the rank of office that opens the city. */
export class DefendDataVo extends table('defend', { id: u8, pass_name: joined(','), open_lv: u8 }) {}

/** `donate` is the item that passes bring and the office takes. */
export class DefendConfigVo extends table('defend_config', { donate: thing }) {}

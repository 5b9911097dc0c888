import type { FunctionOpenVo } from '../../config/player';
import { UIEnum } from '../../core/screens/UIEnum';

/** Pages that have buttons of their own among the activities at the top. */
const pagesWithButtons: [name: string, subs: number[]][] = [
  [UIEnum.FIRST_CHARGE, [2, 3]],
  [UIEnum.ACTIVITY_DAILY, [18, 33]],
  [UIEnum.ACTIVITY_LIMIT, [27, 30]],
];
const ACTIVITIES = 2;

const GROUP = 100;

export interface FunctionIndex {
  /** By function id and page: "5_1". */
  functionOpen: ReadonlyMap<string, FunctionOpenVo>;
  /** The buttons of each row, in their order. */
  functionByPos: ReadonlyMap<number, readonly FunctionOpenVo[]>;
  /** The record that stands for a screen. */
  functionByModule: ReadonlyMap<string, FunctionOpenVo>;
}

/** Orders the table of functions by what is asked of it. */
export function indexFunctions(records: readonly FunctionOpenVo[]): FunctionIndex {
  const functionOpen = new Map<string, FunctionOpenVo>();
  const functionByPos = new Map<number, FunctionOpenVo[]>();
  const functionByModule = new Map<string, FunctionOpenVo>();
  for (const record of records) {
    const { id, sub, pos, module } = record;
    functionOpen.set(`${id}_${sub}`, record);
    const group = functionByPos.get(Math.floor(pos / GROUP)) ?? [];
    functionByPos.set(Math.floor(pos / GROUP), group);
    // The function itself stands for its screen; a page does only while there is nothing else.
    if (sub === 1 || !functionByModule.has(module)) functionByModule.set(module, record);
    if (sub !== 1) continue;
    group.push(record);
    if (module === UIEnum.COSTGIFT) functionByModule.set(`${module}_${id}`, record);
  }
  for (const [name, subs] of pagesWithButtons)
    for (const sub of subs) {
      const page = functionOpen.get(`${functionByModule.get(name)?.id}_${sub}`);
      if (page) functionByPos.get(ACTIVITIES)?.push(page);
    }
  for (const group of functionByPos.values()) group.sort((a, b) => a.pos - b.pos);
  return { functionOpen, functionByPos, functionByModule };
}

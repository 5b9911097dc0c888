/** What the client needs to play a fight in Node, and what it should show at the end. */
import './display';
import { inflateSync } from 'node:zlib';
import { buildArchive, readSheets } from '../../sample/data/archive';
import effects from '../../sample/makers/effects';
import { Global } from '../../src/core/Global';
import { ByteBuffer } from '../../src/formats/ByteBuffer';
import { readArchive } from '../../src/formats/dataFiles';
import type { Rspd10200 } from '../../src/protocol/battle';
import { MagicManager } from '../../src/skills/MagicManager';

/** The sample world's tables and skill effects. */
export async function readFightData() {
  Global.fileData = readArchive(await buildArchive(readSheets()));
  const path = 'magic/AllMagic.mp';
  const files = await effects.make((await effects.jobs()).find(({ name }) => name === path)!.args, '');
  MagicManager.readMagicDatas(new ByteBuffer(inflateSync(files[path] as Uint8Array)));
}

/** By position: the life with which a report leaves its fighters. Playing it uses it up, so ask before. */
export function lifeTold({ array, report }: Rspd10200): Map<number, number> {
  const targets = report.flatMap(({ battle }) => battle.flatMap((attack) => attack.report));
  return new Map([...array.flatMap(({ info }) => info), ...targets].map(({ pos, hp }) => [pos, hp]));
}

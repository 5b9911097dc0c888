/**
 * The list that tells the game how effects start, fly and follow each other. It is one deflated file: packages, each
 * a name and lines of columns parted by blanks. A line of 19 columns is an effect, one of 4 a child: parent, effect,
 * milliseconds after its start (below 0: before its end), and whether every target gets one.
 */
import { deflateSync } from 'node:zlib';
import { MagicDirEnum, MagicHostEnum, MagicPointEnum, MagicType } from '../../src/config/magic';
import { ByteBuffer } from '../../src/formats/ByteBuffer';

export interface Magic {
  kind: 'LAUNCH' | 'FLY' | 'BULLET';
  /** The atlas that shows it. */
  res: string;
  life: number;
  scale: number;
  host: 'SOURCE' | 'TARGET';
  /**
   * `0` feet, `1` body, `4` above the head; `8` the middle of the foes' side, `10` of a rank, `11` of a file.
   */
  point: string;
  /** One for all targets instead of one each. */
  all: boolean;
  /** What follows: on every target when something flying arrives, or once before the end. */
  next?: { res: string; life: number; scale: number };
}

/** Pixels a second, and how long the light of something that has arrived stays. Who is shot at flinches at the shot. */
const SPEED = { LAUNCH: 0, FLY: 3000, BULLET: 900 };
const FADING = 120;

interface Line {
  id: number;
  kind: number;
  res: string;
  life: number;
  turned: boolean;
  speed: number;
  host: number;
  point: string;
  all: boolean;
  scale: number;
  fading: number;
}

const lineOf = ({ id, kind, res, life, turned, speed, host, point, all, scale, fading }: Line) =>
  [
    id,
    kind,
    res,
    life,
    turned ? MagicDirEnum.ROTATION : MagicDirEnum.SINGLE,
    speed,
    0, // fixed length: none, it flies to its target
    0, // stops short by
    0, // doesn't follow its host
    host,
    point,
    MagicPointEnum.CENTER_FRONT,
    0, // delay
    0,
    all ? 1 : 0,
    scale,
    'normal',
    fading,
    0, // fades in
  ].join(' ');

function packageOf({ kind, res, life, scale, host, point, all, next }: Magic): string {
  const flies = kind !== 'LAUNCH';
  const main: Line = {
    id: 1,
    kind: MagicType[kind],
    res,
    life,
    turned: flies,
    speed: SPEED[kind],
    host: MagicHostEnum[host],
    point,
    all,
    scale,
    fading: flies ? FADING : 0,
  };
  if (!next) return lineOf(main);
  const second: Line = {
    ...main,
    ...next,
    id: 2,
    kind: MagicType.LAUNCH,
    turned: false,
    speed: 0,
    host: MagicHostEnum.TARGET,
    fading: 0,
  };
  return [lineOf(main), lineOf(second), `1 2 ${flies ? -30 : -200} ${flies ? 1 : 0}`].join('\r\n');
}

export function magicFile(packages: Record<string, Magic>): Uint8Array {
  const names = Object.keys(packages);
  const bytes = new ByteBuffer();
  bytes.writeU16(names.length);
  for (const name of names) {
    bytes.writeText(name);
    bytes.writeText(packageOf(packages[name]));
  }
  return deflateSync(bytes.data);
}

/** Numbers that fly off whoever is hit in the world. They lie above it and don't move with the camera. */
import { BloodEffect } from '../core/effects/BloodEffect';
import { Layers } from '../core/screens/Layers';
import { timer } from '../engine/time/time';
import { CELL } from '../formats/walkGrid';
import { GameMap } from './map/GameMap';

/** The value, the cells of who strikes and of who is hit, the kind of hit, and milliseconds to wait. */
type Hit = [
  value: string,
  sx: number,
  sy: number,
  ex: number,
  ey: number,
  type?: number,
  isScene?: boolean,
  delay?: number,
];

declare module '../core/EventEnum' {
  interface EventArgs {
    SHOW_BLOOD_EFFECT: Hit;
  }
}

export function showBloodEffect(...[value, sx, sy, ex, ey, type = 0, isScene = true, delay = 0]: Hit) {
  const map = GameMap.instance;
  const x = (column: number) => column * CELL - map.cameraX + map.offset;
  const y = (row: number) => (row - 1) * CELL - map.cameraY;
  const show = () =>
    Layers.bloodContainer
      .addChild(BloodEffect.creat())
      .start(value, x(sx), y(sy), type, x(ex), y(ey), isScene);
  if (delay > 0) timer.once(delay, map, show);
  else show();
}

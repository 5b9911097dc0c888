/**
 * How features find out what waits for the player. Each says once how its red dots are computed; money, bag and clock
 * then only name the screens whose dots may have changed:
 * `addDotCheck(UIEnum.MOUNT, () => MountModel.instance.updateTip())`, and elsewhere `checkDots(UIEnum.MOUNT)`.
 */
import type { ScreenName } from '../../config/screens';

const checks = new Map<string, (() => void)[]>();

export function addDotCheck(name: ScreenName, check: () => void) {
  checks.set(name, [...(checks.get(name) ?? []), check]);
}

export function checkDots(name: ScreenName) {
  for (const check of checks.get(name) ?? []) check();
}

export function checkAllDots() {
  for (const name of checks.keys()) checkDots(name as ScreenName);
}

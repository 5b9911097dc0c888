/** The player's belongings and settings, which outlive a run, and the game that everything plays in. */
import { Game } from './engine/Game';
import { _STRINGS } from './strings';

const STORE = 'minigame';

const UPGRADES = [
  { name: _STRINGS.UI.skateboard, price: 80 },
  { name: _STRINGS.UI['roller-skates'], price: 240 },
  { name: _STRINGS.UI.rocket, price: 600 },
  { name: _STRINGS.UI['flying carpet'], price: 1200 },
  { name: _STRINGS.UI.hoverboard, price: 2000 },
];

export class MyGame extends Game {
  money = 0;
  /** Cookies of the current run. */
  cookies = 0;
  muted = false;
  musicVolume = 0.5;
  sfxVolume = 0.9;
  /** No run was ever started. */
  firstrun = true;
  visitedShop = false;
  /** The next run is the tutorial. */
  doTutorialFlag = false;
  /** Home opens the shop when it is reached. */
  doShop = false;
  /** The run ends in a new one. */
  restartGameFlag = false;
  /** The counters' layer shows the frame rate, too. */
  showFps = false;
  private _owned = UPGRADES.map(() => false);
  private _equipped = -1;

  getItemUpgradeStatus(id: number): boolean {
    return this._owned[id] ?? false;
  }

  setItemUpgradeStatus(id: number, owned: boolean) {
    if (id in UPGRADES) this._owned[id] = owned;
  }

  getItemUpgradeEquipped(id: number): boolean {
    return this._equipped === id;
  }

  /** One ride at a time: taking one leaves the other at home. */
  setItemUpgradeEquipped(id: number, equipped: boolean) {
    if (equipped) this._equipped = id;
    else if (this._equipped === id) this._equipped = -1;
  }

  getItemUpgradePrice(id: number): number {
    return UPGRADES[id].price;
  }

  getItemUpgradeName(id: number): string {
    return UPGRADES[id].name;
  }

  savePlayerStats() {
    const { money, muted, firstrun, visitedShop, _owned: owned, _equipped: equipped } = this;
    try {
      localStorage.setItem(STORE, JSON.stringify({ money, muted, firstrun, visitedShop, owned, equipped }));
    } catch {
      // A private window without storage plays on; it only forgets.
    }
  }

  /** Takes what was saved, as far as it makes sense, and sets the sound to it. */
  loadPlayerStats() {
    const saved = readStore();
    if (Number.isSafeInteger(saved.money)) this.money = Math.max(0, Number(saved.money));
    this.muted = saved.muted === true;
    this.firstrun = saved.firstrun !== false;
    this.visitedShop = saved.visitedShop === true;
    const owned = Array.isArray(saved.owned) ? saved.owned : [];
    this._owned = UPGRADES.map((_, id) => owned[id] === true);
    this._equipped = UPGRADES.findIndex((_, id) => id === saved.equipped && this._owned[id]);
    this.sounds.musicVolume = this.muted ? 0 : this.musicVolume;
    this.sounds.setEffectVolume(this.muted ? 0 : this.sfxVolume);
  }
}

function readStore(): Record<string, unknown> {
  try {
    const saved: unknown = JSON.parse(localStorage.getItem(STORE) ?? '{}');
    return typeof saved === 'object' && saved !== null ? (saved as Record<string, unknown>) : {};
  } catch {
    return {};
  }
}

export const game = new MyGame();

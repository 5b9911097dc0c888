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
  /** The store as this tab last read or wrote it. */
  private _stored = statsOf({});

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

  /** Adds what has happened here to what is stored: other tabs write there too. */
  savePlayerStats() {
    this.mergePlayerStats();
    const { money, muted, firstrun, visitedShop, _owned: owned, _equipped: equipped } = this;
    const stats = { money, muted, firstrun, visitedShop, owned: [...owned], equipped };
    try {
      localStorage.setItem(STORE, JSON.stringify(stats));
      this._stored = stats;
    } catch {
      // Without storage, as in a private window, the game goes on unsaved.
    }
  }

  /** Takes over what other tabs have earned, spent and bought since this one last looked. */
  mergePlayerStats() {
    const before = this._stored;
    const now = statsOf(readStore());
    this._stored = now;
    this.money = Math.max(0, this.money + now.money - before.money);
    this.firstrun &&= now.firstrun;
    this.visitedShop ||= now.visitedShop;
    this._owned = this._owned.map((owned, id) => owned || now.owned[id]);
    if (this._equipped === before.equipped) this._equipped = now.equipped;
  }

  /** Takes what was saved, and sets the sound to it. */
  loadPlayerStats() {
    const saved = statsOf(readStore());
    this._stored = saved;
    this.money = saved.money;
    this.muted = saved.muted;
    this.firstrun = saved.firstrun;
    this.visitedShop = saved.visitedShop;
    this._owned = [...saved.owned];
    this._equipped = saved.equipped;
    this.sounds.musicVolume = this.muted ? 0 : this.musicVolume;
    this.sounds.setEffectVolume(this.muted ? 0 : this.sfxVolume);
  }
}

/** The saved values, with defaults for invalid ones. */
function statsOf(saved: Record<string, unknown>) {
  const owned = UPGRADES.map((_, id) => Array.isArray(saved.owned) && saved.owned[id] === true);
  return {
    money: Number.isSafeInteger(saved.money) ? Math.max(0, Number(saved.money)) : 0,
    muted: saved.muted === true,
    firstrun: saved.firstrun !== false,
    visitedShop: saved.visitedShop === true,
    owned,
    equipped: owned.findIndex((has, id) => has && id === saved.equipped),
  };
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

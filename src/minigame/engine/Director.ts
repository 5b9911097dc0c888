/** Switches levels. A level is a list of entities by name; all of the old level go before the new ones come. */
import type { Entity } from './Entity';
import type { World } from './World';

export interface Level {
  entities: { type: string; x: number; y: number }[];
  layer: never[];
}

export class Director {
  current = '';
  private _next = '';
  private _levels: Record<string, Level> = {};
  private _types: Record<string, new () => Entity> = {};

  constructor(private readonly _world: World) {}

  define(levels: Record<string, Level>, types: Record<string, new () => Entity>) {
    this._levels = levels;
    this._types = types;
  }

  /** The switch is deferred until between two frames, so the caller's level stays intact for the rest of this one. */
  load(level: string) {
    if (!this._levels[level]) throw new Error(`There is no level ${level}`);
    this._next = level;
  }

  /** Goes on to the level that follows in the list. */
  next() {
    const names = Object.keys(this._levels);
    this.load(names[(names.indexOf(this.current) + 1) % names.length]);
  }

  switchIfDue() {
    if (!this._next) return;
    this.current = this._next;
    this._next = '';
    this._world.clear();
    const { entities } = this._levels[this.current];
    const spawned = entities.map(({ type, x, y }) => this._world.spawn(this._types[type], x, y));
    for (const entity of spawned) entity.ready();
    this._world.sort();
  }
}

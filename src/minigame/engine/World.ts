/**
 * The things of the current level, updated and drawn in draw order. Whatever is spawned, removed or sorted while a
 * pass runs through them takes effect without disturbing that pass.
 */
import type { Entity } from './Entity';

export class World {
  private _entities: Entity[] = [];
  /** The entities of the pass in progress: one list that never shrinks, since growing again would allocate. */
  private readonly _pass: Entity[] = [];
  private _sortDue = false;
  private _cleanDue = false;

  spawn<T extends Entity>(type: new () => T, x: number, y: number): T {
    const entity = new type();
    entity.init(x, y);
    this._entities.push(entity);
    return entity;
  }

  remove(entity: Entity) {
    entity.removed = true;
    this._cleanDue = true;
  }

  clear() {
    for (const entity of this._entities) entity.removed = true;
    this._entities = [];
  }

  /** The first entity of a kind. */
  // biome-ignore lint/suspicious/noExplicitAny: an abstract class fits no narrower constructor type
  first<T extends Entity>(type: abstract new (...args: any[]) => T): T | undefined {
    return this._entities.find((entity): entity is T => entity instanceof type && !entity.removed);
  }

  get all(): readonly Entity[] {
    return this._entities;
  }

  /** Asks for sorting by draw order at the end of the frame, once, however many ask. */
  sortLater() {
    this._sortDue = true;
  }

  /** Sorts by draw order at once: a stable insertion sort, since the list is nearly sorted already. */
  sort() {
    this._sortDue = false;
    const entities = this._entities;
    for (let index = 1; index < entities.length; index++) {
      const entity = entities[index];
      let place = index - 1;
      while (place >= 0 && entities[place].sortKey > entity.sortKey) {
        entities[place + 1] = entities[place];
        place--;
      }
      entities[place + 1] = entity;
    }
  }

  update() {
    const count = this._begin();
    for (let index = 0; index < count; index++) if (!this._pass[index].removed) this._pass[index].update();
    this._end();
  }

  draw(context: CanvasRenderingContext2D) {
    const count = this._begin();
    for (let index = 0; index < count; index++)
      if (!this._pass[index].removed) this._pass[index].draw(context);
    this._end();
  }

  /** Returns how many take part in the pass. */
  private _begin(): number {
    const entities = this._entities;
    for (let index = 0; index < entities.length; index++) this._pass[index] = entities[index];
    return entities.length;
  }

  private _end() {
    if (this._cleanDue) {
      this._cleanDue = false;
      let kept = 0;
      for (const entity of this._entities) if (!entity.removed) this._entities[kept++] = entity;
      this._entities.length = kept;
    }
    if (this._sortDue) this.sort();
  }
}

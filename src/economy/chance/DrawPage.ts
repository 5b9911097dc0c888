import { EventEnum } from '../../core/EventEnum';
import { SoundManager } from '../../core/effects/SoundManager';
import { suspense } from '../../core/prompts/suspense';
import { TipManager } from '../../core/prompts/TipManager';
import type { Control } from '../../engine/controls/Control';
import type { Entry } from '../../formats/layout';
import { DrawType, draws, Rqst14312, type Rspd14312 } from '../../protocol/chance';
import type { StruckIdList, StruckReward } from '../../protocol/records';
import { ActivityModel } from '../activity/ActivityModel';
import { Chase, type Course } from './Chase';
import { GamePage } from './GamePage';

/** A light that stays for fewer milliseconds than this is too fast to tick. */
const AUDIBLE = 30;

/** A draw of several prizes has none here: the server lists them. */
export function prizeIn(game: number, cells: readonly StruckIdList[]): StruckReward | undefined {
  return cells.length === 1 ? ActivityModel.instance.special.get(game)?.[cells[0].id - 1]?.reward : undefined;
}

/** A draw for tickets, once or ten times. A single prize is found by a chase; ten are listed by the server. */
export abstract class DrawPage<E extends Entry> extends GamePage<E> {
  protected abstract readonly _buttons: readonly [once: Control, ten: Control];
  private readonly _chase: Chase;

  constructor(entry: E, container: Control, course: Course) {
    super(entry, container);
    this._chase = new Chase(
      course,
      (cell, stay) => {
        this.light(cell);
        if (stay > AUDIBLE) SoundManager.playCue('tick');
      },
      (cell) => {
        this._enable(true);
        this.celebrate(this.holderOf(cell));
      },
    );
  }

  /** Puts the highlight on a cell, counted from 1. */
  protected abstract light(cell: number): void;

  protected abstract holderOf(cell: number): Control | undefined;

  /** Writes how many tickets there are, and sets the dot. */
  protected abstract updateNum(): void;

  protected override subscribe() {
    const [once, ten] = this._buttons;
    this.onTap(once, this.draw, DrawType.ONCE);
    this.onTap(ten, this.draw, DrawType.TEN);
    this.hear(EventEnum.TURNTABLE_RESULT, this._drawn);
    this.hear(EventEnum.OWNED_UPDATE, this.updateNum);
    this.updateNum();
  }

  /** Prizes and tickets are known without asking. */
  protected ask() {}

  protected halt() {
    this._chase.finish();
    this._enable(true);
  }

  protected draw(type: number) {
    if (TipManager.checkGoods(this._config.cost.id, draws[type].tickets))
      this.play(new Rqst14312(this._type, type));
  }

  protected reveal(won: readonly StruckIdList[]) {
    this.updateNum();
    this.cutShort();
    if (won.length !== 1 || !this._chase.start(won[0].id)) return suspense.release();
    this.leadUpTo(prizeIn(this._type, won));
    this._enable(false);
  }

  private _drawn({ id, id_list }: Rspd14312) {
    if (id === this._type) this.reveal(id_list);
  }

  private _enable(isFree: boolean) {
    for (const button of this._buttons) button.disabled = !isFree;
  }
}

import { UserModel } from '../account/player/UserModel';
import type { FunctionOpenVo } from '../config/player';
import { EventEnum } from '../core/EventEnum';
import { MessageManager } from '../core/MessageManager';
import { TipManager } from '../core/prompts/TipManager';
import { UIManager } from '../core/screens/UIManager';
import { Button } from '../engine/controls/Button';
import type { Control } from '../engine/controls/Control';

export interface GridLook {
  /** The package of the buttons' pictures. */
  atlas: string;
  columns: number;
  stepX: number;
  /** Negative: the rows grow upwards. */
  stepY: number;
  /** Where the red dot stands, right of a button's middle. */
  dotX: number;
}

/** Buttons of functions in rows, with a red dot where something waits. The box's corner is the first one's middle. */
export class ButtonGrid {
  private readonly _buttons = new Map<FunctionOpenVo, Button>();

  constructor(
    private readonly _box: Control,
    private readonly _look: GridLook,
  ) {
    MessageManager.on(EventEnum.REDDOT_UPDATE, this, this._drawDots);
  }

  /** Shows these functions; those that stay keep their buttons. */
  show(records: readonly FunctionOpenVo[]) {
    for (const [record, button] of this._buttons)
      if (!records.includes(record)) {
        button.destroy();
        this._buttons.delete(record);
      }
    const { columns, stepX, stepY } = this._look;
    for (const [index, record] of records.entries()) {
      const button = this._buttons.get(record) ?? this._add(record);
      button.pos((index % columns) * stepX, Math.floor(index / columns) * stepY);
    }
    this._drawDots();
  }

  private _add(record: FunctionOpenVo): Button {
    const button = this._box.addChild(new Button());
    button.name = record.btn;
    button.stateNum = 1;
    button.skin = `${this._look.atlas}/${record.btn}.png`;
    button.anchorX = 0.5;
    button.listen('tap', undefined, () => open(record.module));
    this._buttons.set(record, button);
    return button;
  }

  private _drawDots() {
    for (const [{ id, btn }, button] of this._buttons) {
      const word = UserModel.instance.reddotDic.get(id) ?? 0;
      TipManager.reddot(button, `main_${btn}`, word, button.width / 2 + this._look.dotX, 0);
    }
  }
}

/** Opens or closes a function's screen, or opens a page of it where the table names one: `name_page`. */
function open(module: string) {
  const [word, page] = module.split('_');
  const name = UIManager.nameOf(word);
  if (!name) return;
  if (page) UIManager.jumpPage(name, Number(page));
  else UIManager.swap(name);
}

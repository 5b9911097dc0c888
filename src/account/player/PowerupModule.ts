import { whole } from '../../basics/numbers';
import { KarmaVo } from '../../config/heroes';
import { LanguageManager } from '../../core/data/LanguageManager';
import { Tables } from '../../core/data/Tables';
import { Effect } from '../../core/effects/Effect';
import { Layers } from '../../core/screens/Layers';
import { UIBase } from '../../core/screens/UIBase';
import { NatureEnum } from '../../core/values/NatureEnum';
import { build } from '../../engine/build';
import type { Control } from '../../engine/controls/Control';
import type { Label } from '../../engine/controls/Label';
import { Handler } from '../../engine/Handler';
import { ease } from '../../engine/time/ease';
import { Tween } from '../../engine/time/Tween';
import { timer } from '../../engine/time/time';
import { powerupUIUI } from '../../layouts/popupUI/powerupUIUI';
import type { Rspd10702 } from '../../protocol/player';
import { StruckNatureVo } from '../../protocol/records';

declare module '../../core/screens/UIEnum' {
  interface ScreenData {
    POWER_UP: [change: PowerChange];
  }
}

/** A power change with how much it is. */
export type PowerChange = Rspd10702 & { addpower: number };

const HOLD = 1000;
const FADE = 1500;
const FADED = 0.2;

const ROWS = 10;

/** Toasts rise from the middle of the stage: the notice stands above some lines of them. */
const RISE = 290;

/** "The bond {0} was awakened." */
const BOND = 319;

/** The player's new power and where it came from; it fades by itself. */
export class PowerupModule extends UIBase {
  private readonly _view = build(powerupUIUI);

  constructor() {
    super(Layers.topContainer);
    this._view.mouseEnabled = false;
    this._view.list.repeatY = ROWS;
    this._view.list.renderHandler = Handler.create(this, this._drawRow);
    this._view.setChildIndex(Effect.addEffect('power_up', this._view, 344, 435), 3);
    this._view.setChildIndex(Effect.addEffect('power_fire', this._view, 288, 478), 1);
  }

  override getView() {
    return this._view;
  }

  override layout() {
    super.layout();
    this._view.y -= RISE * this._view.scaleY;
  }

  override flushData(change: PowerChange) {
    if (change.addpower <= 0) return;
    this._view.fc_ts.value = change.addpower;
    this._view.fc_zl.value = change.power;
    this._view.list.array = rowsOf(change);
    this._view.alpha = 1;
    Tween.clearAll(this._view);
    timer.once(HOLD, this, this._fade);
    this.show();
  }

  private _fade() {
    Tween.to(this._view, { alpha: FADED }, FADE, ease.linear, Handler.create(this, this.hide));
  }

  /** A row is an attribute with its gain, or the name of a bond. */
  private _drawRow(cell: Control) {
    const row = cell.dataSource as StruckNatureVo | string;
    const isBond = typeof row === 'string';
    const label = (name: string) => cell.getChildByName<Label>(name)!;
    cell.getChildByName('img_sxd')!.visible = !isBond;
    cell.getChildByName('img_xyd')!.visible = isBond;
    label('lb_sx').text = isBond ? '' : NatureEnum.getNameByType(row.type);
    label('lb_jc').text = isBond ? '' : NatureEnum.getNatureValue(row.type, row.value);
    label('lb_xy').text = isBond ? LanguageManager.getLang(BOND, row) : '';
  }
}

function rowsOf({ att, def, hp, causelist }: PowerChange): (StruckNatureVo | string)[] {
  const gains = [
    [NatureEnum.ATTACK, att],
    [NatureEnum.DEF, def],
    [NatureEnum.HP, hp],
  ] as const;
  const attributes = gains
    .map(([type, text]) => new StruckNatureVo({ type, value: whole(text) }))
    .filter(({ value }) => value > 0);
  const bonds = causelist
    .map(({ id }) => Tables.byId(KarmaVo).get(id)?.name)
    .filter((name) => name !== undefined);
  return [...attributes, ...new Set(bonds)];
}

import { clamp } from '../../basics/numbers';
import { build } from '../../engine/build';
import { Control } from '../../engine/controls/Control';
import { Image } from '../../engine/controls/Image';
import type { Label } from '../../engine/controls/Label';
import { ink } from '../../layouts/kit/look';
import { GameConfig } from '../GameConfig';
import { mustBeFilled } from '../places';

const BAR = { width: 72, height: 10 };
/** With the life in figures over it. */
const LONG_BAR = { width: 150, height: 12 };
const BORDER = 2;
/** The life text stands on the bar. */
const LIFE_Y = -33;
/** Without it the name stands just above the bar. */
const BAR_TOP = -6;
const GAP = 0;

/** What stands above a figure in the world: its life, its name and its title. The origin is the middle of the bar's upper edge. */
export class BloodBar extends Control {
  /** A title's picture by its id; set by the title feature. */
  static titleOf: (id: number) => { resources: string | number } | undefined = () => undefined;
  static {
    mustBeFilled({ BloodBar }, 'titleOf');
  }

  private _color = '';
  /** Where the name's lower edge stands: above the bar and the life text, once they are drawn. */
  private _nameFoot = 0;
  private _name: Label | undefined;
  private _life: Label | undefined;
  private _title: Image | undefined;

  init(color: string, name = '') {
    this._color = color;
    if (!name) return;
    this._name ??= this.addChild(line());
    this._name.text = name;
    this._placeName();
  }

  updateName(name: string) {
    if (this._name) this._name.text = name;
  }

  updateNameColor(color: string) {
    if (this._name) this._name.color = color;
  }

  update(hp: number, hp_lim: number, hasText = true) {
    const part = clamp(hp / hp_lim || 0, 0, 1);
    const { width, height } = hasText ? LONG_BAR : BAR;
    const left = -width / 2;
    this.drawing
      .clear()
      .rect(left, 0, width, height, ink.stroke)
      .rect(left + BORDER, BORDER, (width - 2 * BORDER) * part, height - 2 * BORDER, this._color);
    if (hasText) {
      this._life ??= this.addChild(line());
      this._life.text = `${hp}/${hp_lim}`;
      this._life.y = LIFE_Y;
    }
    this._nameFoot = (hasText ? LIFE_Y : BAR_TOP) - GAP;
    this._placeName();
  }

  /** Where a title may stand. */
  get titley(): number {
    return (this._name ?? this._life)?.y ?? 0;
  }

  updateTitle(id: number) {
    const title = BloodBar.titleOf(id);
    this._title ??= this.addChild(new Image()).listen('resize', this, this._placeTitle);
    this._title.skin = title ? `${GameConfig.titlePath}${title.resources}.png` : '';
  }

  clearTitle() {
    if (this._title) this._title.skin = '';
  }

  private _placeName() {
    if (this._name) this._name.y = this._nameFoot - this._name.height;
  }

  private _placeTitle() {
    this._title?.pos(-this._title.width / 2, this.titley - this._title.height);
  }
}

const line = () =>
  build({
    type: 'Label',
    props: {
      font: 'SimHei',
      fontSize: 22,
      bold: true,
      color: ink.light,
      stroke: 4,
      strokeColor: ink.stroke,
      anchorX: 0.5,
    },
  });

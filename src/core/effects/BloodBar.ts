import { clamp } from '../../basics/numbers';
import { build } from '../../engine/build';
import { Control } from '../../engine/controls/Control';
import { Image } from '../../engine/controls/Image';
import type { Label } from '../../engine/controls/Label';
import { GameConfig } from '../GameConfig';

const WIDTH = 45;
const HEIGHT = 6;
const BORDER = 1;
/** The life text stands on the bar. */
const LIFE_Y = -24;
/** Without it the name stands just above the bar. */
const BAR_TOP = -6;
const GAP = 2;

/** What stands above a figure in the world: its life, its name and its title. The origin is the middle of the bar's upper edge. */
export class BloodBar extends Control {
  /** A title's picture by its id; set by the title feature. */
  static titleOf: (id: number) => { resources: string | number } | undefined = () => undefined;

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
    const left = -WIDTH / 2;
    this.drawing
      .clear()
      .rect(left, 0, WIDTH, HEIGHT, '#000000')
      .rect(left + BORDER, BORDER, (WIDTH - 2 * BORDER) * part, HEIGHT - 2 * BORDER, this._color);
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
      fontSize: 20,
      color: '#ffffff',
      stroke: 3,
      strokeColor: '#000000',
      anchorX: 0.5,
    },
  });

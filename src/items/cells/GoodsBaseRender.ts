import { assign } from '../../basics/assign';
import { GeneralBaseVo } from '../../config/heroes';
import { BaseItemVo } from '../../config/items';
import { Effect } from '../../core/effects/Effect';
import { GameConfig } from '../../core/GameConfig';
import { type GoodsRecord, goodsTxtColor } from '../../core/values/goods';
import { MoneyUtil } from '../../core/values/MoneyUtil';
import { Box } from '../../engine/controls/Box';
import { Image } from '../../engine/controls/Image';
import { Label } from '../../engine/controls/Label';
import { Sprite } from '../../engine/controls/Sprite';
import { ink, qualityInk, qualityInkOnPaper } from '../../layouts/kit/look';
import { widthOfText } from '../../layouts/kit/texts';
import { GoodsTool, type GoodsValue } from '../GoodsTool';

export const GoodsScaleState = { NORMAL: 0, SMALL: 1 } as const;
type ScaleState = (typeof GoodsScaleState)[keyof typeof GoodsScaleState];

/** How a cell begins; its owner may change size, tip and name afterwards. */
export interface CellForm {
  small?: boolean;
  /** A tap opens the thing's tip. */
  tip?: boolean;
  name?: boolean;
  /** An empty cell shows a plus. */
  plus?: boolean;
  /** It has a frame that marks it as chosen. */
  selectable?: boolean;
  /** It stands on lacquer or a picture: its name is light, with a dark outline. */
  onLacquer?: boolean;
}

const measures = {
  [GoodsScaleState.NORMAL]: { side: 80, rim: 5, nameWidth: 104, frames: 'cell/' },
  [GoodsScaleState.SMALL]: { side: 68, rim: 4, nameWidth: 88, frames: 'cell/small' },
};
const FULL_SIDE = measures[GoodsScaleState.NORMAL].side;
const TEXT_SIZE = 20;
/** The part of its width to which a name may be pressed. */
const NARROWEST = 0.65;
const LINE = 26;
const OUTLINE = 4;
const PLUS = 31;
/** The frame of a chosen cell reaches this far beyond it. */
const HALO = 7;
const lettering = {
  fontSize: TEXT_SIZE,
  bold: true,
  valign: 'middle',
  stroke: OUTLINE,
  strokeColor: ink.stroke,
} as const;

/** The frame shows through its glow. */
const GLOW = 0.6;
const FIRST_GLOWING = 5;
const SPECIAL = 6;

/** The square picture of one thing: the frame of its quality, its icon, its count and its name below. */
export class GoodsBaseRender extends Box {
  private readonly _imgBg = this.addChild(new Image());
  private readonly _plus: Image | undefined;
  private readonly _icon = this.addChild(new Image());
  private readonly _label = this.addChild(new Label());
  private readonly effect_container = this.addChild(new Sprite());
  private readonly _count = this.addChild(new Label());
  private readonly _selectBox: Image | undefined;
  private _spliceIcon: Image | undefined;
  private _glow: string | undefined;
  private _value: GoodsValue | undefined;
  private _data: GoodsRecord | undefined;
  private _num = 0;
  private _scaleState: ScaleState = GoodsScaleState.NORMAL;
  private _hasBg = true;
  private _nameRoom: number | undefined;
  private readonly _nameInks: readonly string[];

  constructor(
    { small, tip, name, plus, selectable, onLacquer }: CellForm = { small: true, tip: true, name: true },
  ) {
    super();
    this._nameInks = onLacquer ? qualityInk : qualityInkOnPaper;
    assign(this._label, lettering, { name: 'lb_cellName', align: 'center', visible: !!name });
    if (!onLacquer) this._label.stroke = 0;
    assign(this._count, lettering, { name: 'lb_cellCount', align: 'right', color: goodsTxtColor[0] });
    assign(this.effect_container.size(FULL_SIDE, FULL_SIDE), { mouseEnabled: false, alpha: GLOW });
    if (plus) this._plus = this.addChildAt(picture('add', 'publicUI/btn_tj.png'), 1);
    if (selectable) this._selectBox = this.addChild(picture('selectBox', 'publicUI/selectBox_dj.png'));
    this.select = false;
    this.scaleState = small ? GoodsScaleState.SMALL : GoodsScaleState.NORMAL;
    this.enabledTip(!!tip);
  }

  // ── What it shows

  override get dataSource(): GoodsValue | undefined {
    return this._value;
  }

  override set dataSource(value: GoodsValue | undefined) {
    this._value = value;
    this._data = GoodsTool.filterData(value);
    this.num = this._data ? GoodsTool.countOf(value) : 0;
    this.updateView();
  }

  get data(): GoodsRecord | undefined {
    return this._data;
  }

  get num(): number {
    return this._num;
  }

  set num(value: number) {
    this.setNumLabel(value, value > 1 ? MoneyUtil.formatNum(value) : '');
  }

  /** A text of the owner's in place of the count, such as "12/30". */
  setNumLabel(value: number, text: string, color = goodsTxtColor[0]) {
    this._num = value;
    this._count.color = color;
    const { side, rim } = measures[this._scaleState];
    write(this._count, text, side - rim);
  }

  /** The quality of its frame: a hero's follows its star. */
  getQuality(): number {
    return this._data instanceof GeneralBaseVo ? this._data.star - 1 : (this._data?.quality ?? 0);
  }

  get nameColor(): string {
    return goodsTxtColor[this.nameQuality];
  }

  /** The same for a name on parchment. */
  get nameColorOnPaper(): string {
    return qualityInkOnPaper[this.nameQuality];
  }

  // ── How it looks and answers

  get scaleState(): ScaleState {
    return this._scaleState;
  }

  set scaleState(state: ScaleState) {
    this._scaleState = state;
    this._arrange();
    if (this._imgBg.skin) this.updateView();
  }

  set enabledName(shown: boolean) {
    this._label.visible = shown;
    this._arrange();
  }

  /** How wide its name may be: as far as the next cell's. */
  set nameRoom(room: number) {
    if (room === this._nameRoom) return;
    this._nameRoom = room;
    this._arrange();
    this._writeName();
  }

  /** Draws the cell smaller, but not its name and count. */
  shrink(scale: number): this {
    if (scale === this.scaleX) return this;
    this._label.fontSize = this._count.fontSize = Math.ceil(TEXT_SIZE / scale);
    this._arrange();
    this._writeName();
    return this.scale(scale);
  }

  get select(): boolean {
    return this._selectBox?.visible ?? false;
  }

  set select(chosen: boolean) {
    if (this._selectBox) this._selectBox.visible = chosen;
  }

  showNumLabel(visible: boolean) {
    this._count.visible = visible;
  }

  /** Whether an empty cell shows a frame, from the next drawing on. */
  hasImgBg(visible: boolean) {
    this._hasBg = visible;
  }

  enabledTip(on: boolean) {
    if (on) this.listen('tap', this, this._showTip);
    else this.unlisten('tap', this, this._showTip);
  }

  override destroy() {
    this._setGlow(undefined);
    super.destroy();
  }

  // ── Drawing

  /** Makes a cell a row class for `rows`. The list has set its `dataSource`, which draws it. */
  draw() {}

  updateView() {
    const face = this.face();
    const frames = GameConfig.iconPath + measures[this._scaleState].frames;
    this._imgBg.skin = face || this._hasBg ? `${frames}${face ? this.getQuality() : 'empty'}.png` : '';
    this._icon.skin = face?.skin ?? '';
    // Icons have no ground that would cover it.
    if (this._plus) this._plus.visible = !face;
    this._label.color = this._nameInks[this.nameQuality];
    this._writeName();
    this._setGlow(glowOf(this._data));
    this.addSplice(this._data instanceof BaseItemVo && this._data.isFragment);
  }

  /** Whose name and icon it shows. */
  protected face(): { name: string; skin: string } | undefined {
    return this._data;
  }

  get nameQuality(): number {
    return this._data instanceof GeneralBaseVo && this._data.isSpecial ? SPECIAL : this.getQuality();
  }

  private get _nameWidth(): number {
    return this._nameRoom ?? measures[this._scaleState].nameWidth;
  }

  private _writeName() {
    const room = this._nameWidth;
    write(this._label, shortened(this.face()?.name ?? '', this._label.fontSize, room), room);
  }

  private _arrange() {
    const { side, rim } = measures[this._scaleState];
    const inside = side - 2 * rim;
    this.size(side, this._label.visible ? side + LINE : side);
    this._imgBg.size(side, side);
    this._icon.pos(rim, rim).size(inside, inside);
    this._label.pos((side - this._nameWidth) / 2, side).height = LINE;
    this._count.pos(0, side - LINE).height = LINE;
    write(this._count, this._count.text, side - rim);
    this.effect_container.scale(side / FULL_SIDE);
    this._plus?.pos((side - PLUS) / 2, (side - PLUS) / 2).size(PLUS, PLUS);
    this._selectBox?.pos(-HALO, -HALO).size(side + 2 * HALO, side + 2 * HALO);
  }

  private _setGlow(glow: string | undefined) {
    if (glow === this._glow) return;
    if (this._glow) Effect.removeEffect(this._glow, this.effect_container);
    if (glow) Effect.addEffect(glow, this.effect_container);
    this._glow = glow;
  }

  private addSplice(shown: boolean) {
    if (shown)
      this._spliceIcon ??= this.addChild(picture('fragment', `${GameConfig.iconPath}prop/0.png`).pos(2, 2));
    if (this._spliceIcon) this._spliceIcon.visible = shown;
  }

  private _showTip() {
    GoodsTool.showInfo(this.data);
  }
}

const picture = (name: string, skin: string) => assign(new Image(), { name, skin });

/**
 * Writes into a room of the given width. A long text is drawn narrower, never lower, so that it stays clear of the next
 * cell and can still be read.
 */
function write(label: Label, text: string, room: number) {
  label.scaleX = Math.min(1, (room - OUTLINE) / widthOfText(text, label.fontSize));
  label.width = room / label.scaleX;
  label.text = text;
}

/** A name without its end, when it would become too narrow to read. */
function shortened(name: string, fontSize: number, room: number): string {
  const fits = (text: string) => widthOfText(text, fontSize) * NARROWEST <= room - OUTLINE;
  let short = name;
  for (let length = name.length - 2; length > 0 && !fits(short); length--)
    short = `${name.slice(0, length)}…`;
  return short;
}

/** Things glow from quality 5 on, the better heroes from their sixth star. */
function glowOf(record: GoodsRecord | undefined): string | undefined {
  let quality = record?.quality ?? 0;
  if (record instanceof GeneralBaseVo && record.star > 5 && record.quality > 2)
    quality = record.isSpecial ? SPECIAL : FIRST_GLOWING;
  return quality >= FIRST_GLOWING ? `quality_${quality}` : undefined;
}

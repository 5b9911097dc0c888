import type { Row } from '../../core/screens/rows';
import { tintCard } from '../../core/screens/show';
import type { GoodsRecord } from '../../core/values/goods';
import { Box } from '../../engine/controls/Box';
import type { Button } from '../../engine/controls/Button';
import type { Control, Touch } from '../../engine/controls/Control';
import type { Image } from '../../engine/controls/Image';
import type { Label } from '../../engine/controls/Label';
import { qualityInkOnPaper } from '../../layouts/kit/look';
import type { StruckGoods } from '../../protocol/records';
import { GoodsBagRender } from '../cells/forms';
import { GoodsTool } from '../GoodsTool';

/** An entry of the bag, and while the bag is a picker the way to pick it: by a button, or without a label by a tap. */
export interface BagLine {
  entry: StruckGoods;
  offer?: { label?: string; take(entry: StruckGoods): void };
}

/** `btn_hq` shows where more can be found. */
type RowView = Control & { img_bg: Image; spr_icon: Control; lb_name: Label; btn_hq?: Button };

/** What all rows of the bag share: the cell, the name and the tint in its quality, and a button that a picker takes over. */
export abstract class BagRow<View extends RowView, Vo extends GoodsRecord>
  extends Box
  implements Row<BagLine>
{
  protected readonly cell = new GoodsBagRender();
  private _line!: BagLine;

  constructor(
    protected readonly view: View,
    private readonly _button: Button,
    private readonly _ownLabel = _button.label,
  ) {
    super();
    this.name = 'row';
    this.cell.enabledName = false;
    this.addChild(view).spr_icon.addChild(this.cell);
    this.size(view.width, view.height).listen('tap', this, this._tapped);
    _button.listen('tap', this, this._pressed);
    view.btn_hq?.listen('tap', this, this._showPath);
  }

  protected get entry(): StruckGoods {
    return this._line.entry;
  }

  /** The bag lists only entries that have one. */
  protected get record(): Vo {
    return this.cell.data as Vo;
  }

  /** Whether the button has something to do while the bag is no picker. */
  protected abstract get canAct(): boolean;

  draw(line: BagLine) {
    const { entry, offer } = line;
    this._line = line;
    this.cell.dataSource = entry;
    tintCard(this.view.img_bg, this.cell.getQuality());
    this.view.lb_name.text = this.record.name;
    this.view.lb_name.color = qualityInkOnPaper[this.cell.nameQuality];
    this._button.label = offer?.label ?? this._ownLabel;
    this._button.visible = offer ? !!offer.label : this.canAct;
    if (this.view.btn_hq) this.view.btn_hq.visible = !offer && !this.canAct;
    this.updateView();
  }

  /** Writes what its kind of row tells about the entry. */
  protected abstract updateView(): void;

  /** The button's own action. */
  protected act() {}

  /** The own action of a tap beside the buttons. */
  protected open() {}

  private _pressed() {
    if (this._line.offer) this._line.offer.take(this.entry);
    else this.act();
  }

  private _tapped({ target }: Touch) {
    if (target !== this) return;
    const { offer } = this._line;
    if (offer && !offer.label) offer.take(this.entry);
    else this.open();
  }

  private _showPath() {
    GoodsTool.showPath(this.record);
  }
}

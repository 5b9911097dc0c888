import { assign } from '../../basics/assign';
import { CollectVo } from '../../config/shooter';
import { Tables } from '../../core/data/Tables';
import { build } from '../../engine/build';
import { Pool } from '../../engine/Pool';
import { collcetUI } from '../../layouts/copyUI/kfenter/collcetUI';
import type { StruckSceneMon } from '../../protocol/scene';
import { sceneNeighbours } from '../sceneNeighbours';
import { ActionProxy } from './ActionProxy';

const POOL = 'CollectAvatar';
const HEIGHT = 140;
const TAP_AREA = { x: -35, y: -95, width: 70, height: 80 };
/** Milliseconds, where no battlefield says how long collecting takes. */
const USUAL_TIME = 3200;

/** Something to collect on the battlefield. A bar fills while the player does, and then the object is gone. */
export class CollectAvatar extends ActionProxy<StruckSceneMon> {
  struck!: StruckSceneMon;
  /** The battle server has begun to collect it for the player. */
  hasBegun = false;
  private readonly _view = build(collcetUI);

  static create(): CollectAvatar {
    return Pool.take(POOL, () => new CollectAvatar());
  }

  constructor() {
    super(false);
    this.addChild(this._view).pos(-50, -HEIGHT).mouseEnabled = false;
  }

  override init(struck: StruckSceneMon) {
    super.init(struck);
    this.struck = struck;
    this._view.visible = true;
    this._showKind(Tables.byId(CollectVo).get(struck.prototype_id));
    this.collectUpdate(false);
    this.updatePos();
    assign(this._rect, TAP_AREA);
  }

  override get hp(): number {
    return 1;
  }

  override get realHeight(): number {
    return HEIGHT;
  }

  /** Whether the player has asked for it. */
  get isAsked(): boolean {
    return this._view.pb.visible;
  }

  /** Shows or hides the bar, empty either way. */
  collectUpdate(value: boolean) {
    const { pb, lb_cjz } = this._view;
    this.hasBegun = false;
    pb.visible = value;
    lb_cjz.visible = value;
    pb.value = 0;
  }

  override update(tick: number) {
    super.update(tick);
    const { pb } = this._view;
    if (!pb.visible) return;
    const takes = sceneNeighbours.battlefield?.configVo.collect_time ?? USUAL_TIME;
    if (pb.value >= 1) this._view.visible = false;
    else pb.value = Math.min(1, pb.value + tick / takes);
  }

  override destory() {
    super.destory();
    Pool.give(POOL, this);
  }

  /** What has no record is a chest. */
  private _showKind(kind: CollectVo | undefined) {
    const { img_cjw, img_wp, lb_name } = this._view;
    img_cjw.visible = !kind;
    img_wp.skin = kind?.skin ?? '';
    lb_name.text = kind?.name ?? '';
  }
}

/*
 * Lists the red packets, sends grabs and requests for records, and opens the record pop-up. The
 * model changes its packets in place and the cells draw those same objects, so a refresh is enough
 * after a grab or a record. Bag changes and refused claims ask for a whole new list.
 */
import { EventEnum } from '../../core/EventEnum';
import { centreFew, rowOf, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { PACKET, packetUI, redpoketmainUIUI } from '../../layouts/modules/redpocketUI/redpoketmainUIUI';
import {
  Rqst11600,
  Rqst11601,
  Rqst11603,
  type Rspd11600,
  type Rspd11603,
  type StruckRedList,
} from '../../protocol/redPackets';
import { RedPackageModel } from './RedPackageModel';
import { RedpackageLogMediator } from './RedpackageLogMediator';

const BAG_ITEMS = 2;

const model = RedPackageModel.instance;

const grab = (id: number) => new Rqst11601(id).send();
const askRecord = (id: number) => new Rqst11603(id).send();

const PacketCell = rowOf(packetUI, (cell, packet: StruckRedList) => {
  const { people, gold } = model.figuresOf(packet);
  cell.lb_name.text = packet.name;
  cell.lb_ed.text = gold;
  cell.lb_rs.text = people;
  cell.btn_q.visible = !packet.isGet;
  // An empty packet that the player hasn't grabbed keeps its button, only gray. A grabbed one
  // shows the mark and the record button instead.
  cell.btn_q.gray = !packet.surplus;
  cell.img_yq.visible = cell.btn_ckjl.visible = !!packet.isGet;
  // The id is bound at every draw, because a cell may stand for another packet after the next
  // list.
  cell.btn_q.listen('tap', undefined, grab, [packet.id]);
  cell.btn_ckjl.listen('tap', undefined, askRecord, [packet.id]);
});

/** The red packets of the server, to grab; and the way to send one's own. */
export class RedpackageModule extends screen(redpoketmainUIUI) {
  override showBg = true;

  private readonly _cells = rows(this.view.list, PacketCell);

  protected override subscribe() {
    this.hear(EventEnum.RED_PACKAGE_INFO, this._draw);
    this.hear(EventEnum.RED_PACKAGE_REWARD, this._drawGrabs);
    this.hear(EventEnum.RED_PACKAGE_LOG, this._showRecord);
    this.hear(EventEnum.BAG_GOODS_UPDATE, this._ask);
    // Others were faster.
    this.hear(EventEnum.CLAIM_REFUSED, this._ask);
    this.onTap(this.view.btn_fhb, () => UIManager.jumpPage(UIEnum.BAG, BAG_ITEMS));
    this.onTap(this.view.btn_vip, () => UIManager.show(UIEnum.VIP));
    // Rows from the last opening go before the first request, so none of them can be tapped while
    // the reply is awaited.
    this._cells.clear();
    this.keepAsking(this._ask);
  }

  override hide() {
    super.hide();
    // Without a stored list, later grabs and records leave the model alone until the next list
    // arrives.
    model.redInfos = undefined;
  }

  private _ask() {
    new Rqst11600().send();
  }

  private _draw({ list }: Rspd11600) {
    this._cells.array = list;
    centreFew(this._cells, PACKET.width);
    this.view.lb_num.text = model.owned;
    this._drawGrabs();
  }

  private _drawGrabs() {
    this._cells.refresh();
    // Reads like `2/5`, from `gain` and `count`; `grabbed` has already raised `gain` when this
    // runs after a grab.
    if (model.redInfos) this.view.lb_lqcs.text = `${model.redInfos.gain}/${model.redInfos.count}`;
  }

  private _showRecord(record: Rspd11603) {
    this._drawGrabs();
    // The cells take the record's newer figures in any case, but the pop-up opens only while this
    // page is on top.
    if (this.isTopPage) this.child(RedpackageLogMediator).flushData(record);
  }
}

import { FIRST_STRIKE_TYPE, type TalismanVo } from '../../config/talisman';
import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { rowOf, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { previewRowUI, previewUI } from '../../layouts/modules/roleUI/talismanUI';
import { LingBaoModel } from './LingBaoModel';

/** The ordinals follow this text. */
const ORDINAL_TEXT = 112;
const UNLOCK_TEXT = 122;
const COLOURS = { unlocked: '#4796e9', locked: '#8c8a84' };
const TYPE_TAGS = ['talismanUI/lx1.png', 'talismanUI/lx2.png', 'talismanUI/lx3.png'];

const model = LingBaoModel.instance;

const PreviewRow = rowOf(previewRowUI, (row, { des, pos, name, skin }: TalismanVo) => {
  const isUnlocked = (model.rspd?.list.length ?? 0) >= pos;
  row.img_icon.skin = skin;
  row.img_jh.visible = isUnlocked;
  row.img_lock.visible = !isUnlocked;
  row.txt_sx.text = des;
  row.txt_sx.color = isUnlocked ? COLOURS.unlocked : COLOURS.locked;
  row.txt_tj.text = LanguageManager.getLang(UNLOCK_TEXT, LanguageManager.getLang(ORDINAL_TEXT + pos), name);
});

/** What each talisman of a type adds. */
export class LingBaoExplanMediator extends screen(previewUI) {
  private readonly _rows = rows(this.view.list_sx, PreviewRow);

  constructor() {
    super();
    MessageManager.on(EventEnum.LINGBAO_EXPLAN_CHOICE, this, this._open);
  }

  private _open(type: number) {
    const [first, ...others] = model.baseTypeVos.get(type) ?? [];
    if (!first) return;
    this.view.img_lx.skin = TYPE_TAGS[type - 1];
    this.view.img_first.skin = first.skin;
    this.view.txt_skill.text = first.des;
    this.view.txt_tips.visible = type === FIRST_STRIKE_TYPE;
    this._rows.array = others;
    this.show();
  }
}

import { CityModel } from '../../account/player/CityModel';
import { Building } from '../../config/city';
import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { screen } from '../../core/screens/screen';
import { GoodsMonsterSmallRender } from '../../items/cells/forms';
import { showGoods } from '../../items/cells/strip';
import { sutraUIUI } from '../../layouts/copyUI/sutraUI/sutraUIUI';
import { Rqst13300, SutraDeed, SutraMode } from '../../protocol/sutra';
import { SutraModel } from './SutraModel';
import { SutraRouteMediator } from './SutraRouteMediator';

const MODE_NAMES = 360;

const model = SutraModel.instance;

/** The sutra route: the road above, and below it the three fights at hand with their rewards. */
export class SutraModule extends screen(sutraUIUI) {
  override showBg = true;
  private readonly _route = new SutraRouteMediator(this.view.spr_route);

  constructor() {
    super();
    this.onTap(this.view.btn_sd, this.onPKHandler);
    this.onTap(this.view.btn_qh, this.onSelectStateHandler);
  }

  protected override subscribe() {
    this.hear(EventEnum.UPDATE_SUTRA, this.flushData);
    this.restDuring([Rqst13300], [this.view.btn_sd]);
    new Rqst13300(SutraDeed.ASK, SutraMode.NORMAL).send();
    this.flushData();
  }

  override flushData(withMap?: 1) {
    if (withMap) this._route.flushData();
    const { view } = this;
    const { title, slots, cleared, bar } = model.panel;
    view.lb_tips.text = title;
    view.pb_jd.value = bar;
    view.btn_sd.visible = !model.isComplete;
    view.btn_qh.label = LanguageManager.getLang(MODE_NAMES).split('|')[Number(model.isHardMode)];
    for (const slot of [1, 2, 3] as const) {
      const fight = slots[slot - 1];
      const [monster] = showGoods(view[`spr_monster${slot}`], fight ? [fight.monsterId] : [], {
        form: GoodsMonsterSmallRender,
      });
      if (monster) monster.enabledName = false;
      const rewards = showGoods(view[`img_reward${slot}`], fight?.getRewards ?? [], {
        align: 'center',
        gap: 4,
      });
      for (const cell of rewards) cell.setNumLabel(cell.num, String(cell.num));
      view[`img_gk${slot}`].skin = slot <= cleared ? 'sutraUI/gk2.png' : 'sutraUI/gk1.png';
    }
    const { team_att = 0, team_def = 0, team_life = 0 } = slots.at(-1) ?? {};
    view.box_1.visible = !model.isHardMode;
    view.lb_sz1.text = `+${team_att}`;
    view.lb_sz2.text = `+${team_def}`;
    view.lb_sz3.text = `+${team_life}`;
  }

  private onPKHandler() {
    if (model.missingLevel) CityModel.install.tellMissing(Building.SUTRA, model.missingLevel);
    else new Rqst13300(SutraDeed.FIGHT, model.isHardMode ? SutraMode.HARD : SutraMode.NORMAL).send();
  }

  private onSelectStateHandler() {
    model.isHardMode = !model.isHardMode;
    this.flushData(1);
  }
}

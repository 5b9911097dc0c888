/** The kit of layouts at work: these screens are written as the game's own are. */
import { PanelTipModule } from '../../../src/account/player/PanelTipModule';
import { GameConfig } from '../../../src/core/GameConfig';
import { countDown } from '../../../src/core/screens/countDown';
import { rowOf, rows } from '../../../src/core/screens/rows';
import { Stepper } from '../../../src/core/screens/Stepper';
import { screen } from '../../../src/core/screens/screen';
import {
  type ClaimState,
  showAttributes,
  showClaim,
  showCost,
  showDot,
  showItemCost,
  showMoney,
  showProgress,
  showRank,
  showStars,
  tintCard,
} from '../../../src/core/screens/show';
import { TabPages } from '../../../src/core/screens/TabPages';
import { layout } from '../../../src/engine/build';
import { showGoods } from '../../../src/items/cells/strip';
import {
  kitButtonsUI,
  kitListUI,
  kitPageUI,
  kitPopupUI,
  kitRowUI,
  kitSceneUI,
  kitStageUI,
  kitTextsUI,
  kitTilesUI,
  kitTileUI,
} from '../../../src/layouts/benchKitUI';
import { MoneyTypeEnum } from '../../../src/protocol/things';
import { choices } from '../choices';
import { startCore } from '../core';
import type { Panel } from '../main';

/**
 * The state is written into the object itself when a row is claimed.
 */
interface Day {
  day: number;
  state: ClaimState;
}

/**
 * Days up to this one count as reached, both in the progress bar and in the state of the button.
 */
const TODAY = 3;
/**
 * Repeated ten times to have a text long enough to scroll.
 */
const RULES = '每天可以挑战五次，胜利后与对手交换名次。名次越高，每晚的奖励越丰厚。\n'.repeat(10);
const ITEM = 4012;

/**
 * A row for one day. After a claim it draws itself again, so draw sets each part anew from the
 * item.
 */
class DayRow extends layout(kitRowUI) {
  draw(item: Day) {
    this.lb_bt.text = `累计登录第${item.day}天`;
    this.img_new.visible = item.day === TODAY;
    // Keeps the tint within 0 to 6; day 7 gets 0.
    tintCard(this.img_bg, item.day % 7);
    showGoods(this.spr_jl, `0*1*${item.day * 100},3*${ITEM}*2`);
    // Day 2 shows 2 of 2, day 5 shows 3 of 5.
    showProgress(this.pgb_jd, Math.min(TODAY, item.day), item.day);
    showClaim(this.btn_lq, item.state);
    showDot(this.btn_lq, true);
    this.btn_lq.listen('tap', this, this._claim, [item]);
  }

  private _claim(item: Day) {
    // Changed before drawing, since draw reads the state from the item. The buttons of the page
    // build new days, which forget the claim.
    item.state = 'claimed';
    this.draw(item);
  }
}

class ListPage extends screen(kitListUI) {
  /**
   * Built from the view in a field, so the base class must have the view ready before this class's
   * fields are set.
   */
  private readonly _days = rows(this.view.list_days, DayRow);

  protected override subscribe() {
    this.onTap(this.view.btn_clear, this._show, 0);
    this.onTap(this.view.btn_all, this._show, 7);
    this._show(7);
    // The panel sets the server time in seconds, so this counts down from 27 hours, 46 minutes and
    // 40 seconds.
    countDown(this.view.lb_time, GameConfig.severTime + 100_000);
  }

  /**
   * With 7, day 1 is claimed, days 2 and 3 are ready and days 4 to 7 are not yet. With 0 the list
   * is empty.
   */
  private _show(length: number) {
    this._days.array = Array.from({ length }, (_, index) => ({
      day: index + 1,
      state: index === 0 ? 'claimed' : index < TODAY ? 'ready' : 'notYet',
    }));
  }
}

class BuyPopup extends screen(kitPopupUI) {
  /**
   * The price follows the count, at 20 apiece: a count of 3 shows 60.
   */
  private readonly _count = new Stepper(this.view.box_count, (count) =>
    showCost(this.view.lb_price, MoneyTypeEnum.GOLD, count * 20),
  );

  protected override subscribe() {
    // Both buttons just close the pop-up; nothing is bought here.
    this.onTap(this.view.btn_qx, this.hide);
    this.onTap(this.view.btn_qd, this.hide);
    showGoods(this.view.spr_item, `3*${ITEM}*1`);
    this.view.lb_des.text = '采自山间的灵药，英雄服用以后可以获得两千点经验。';
    this._count.start(25);
  }
}

class StagePage extends screen(kitStageUI) {
  /**
   * Made once and given the text again at each tap.
   */
  private readonly _help = new PanelTipModule();

  protected override subscribe() {
    const { view } = this;
    view.tab_btn.selectedIndex = 0;
    view.name = 'kitStage';
    this.onTap(view.btn_tips, () => this._help.flushData(RULES));
    view.lb_name.text = '踏雪 lv.12';
    showAttributes(view.box_before, [
      [1, 12_864],
      [2, 8642],
      [3, 156_230],
    ]);
    showAttributes(
      view.box_after,
      [
        [1, 120],
        [2, 80],
        [3, 1500],
      ],
      { sign: '+' },
    );
    showProgress(view.pgb_jd, 640, 1000);
    showItemCost(view.lb_sl, ITEM, 5);
  }
}

class ScenePage extends screen(kitSceneUI) {
  protected override subscribe() {
    this.view.lb_power.text = '128万';
  }
}

class ButtonsPage extends screen(kitButtonsUI) {
  /**
   * Made together with the page and kept, so opening one again shows the same screen. The keys are
   * the names of the buttons, which lets the loop below pair them.
   */
  private readonly _opened = {
    btn_popup: new BuyPopup(),
    btn_stage: new StagePage(),
    btn_scene: new ScenePage(),
  };

  protected override subscribe() {
    for (const name of ['btn_popup', 'btn_stage', 'btn_scene'] as const)
      this.view[name].listen('tap', this._opened[name], this._opened[name].show);
  }
}

class TextsPage extends screen(kitTextsUI) {
  protected override subscribe() {
    const { view } = this;
    view.tab_head.selectedIndex = 0;
    view.tab_side.selectedIndex = 0;
    showAttributes(view.box_sx, [
      [1, 128_640],
      [2, 86_420],
      [3, 1_562_300],
      [9, 3200],
      [7, 2500],
    ]);
    showDot(view.tab_head.items[1], true);
    showRank(view.box_first, 1);
    showRank(view.box_third, 3);
    showRank(view.box_far, 1280);
    showStars(view.box_stars, 4);
    view.lb_power.text = '1286.42万';
    view.hs_count.value = 60;
    view.lb_rank.text = 12;
    view.lb_score.text = 3480;
    view.lb_rules.text = RULES;
    view.div_rules.innerHTML = '名次越高，<font color="#1c8a3a">奖励</font>越丰厚。';
  }
}

/**
 * A row made from a function instead of a class; its item is just the price.
 */
const Ware = rowOf(kitTileUI, (tile, price: number) => {
  tile.lb_name.text = '青禾丹';
  showGoods(tile.spr_item, `3*${ITEM}*1`);
  showMoney(tile.lb_price, MoneyTypeEnum.GOLD, price);
});

class TilesPage extends screen(kitTilesUI) {
  protected override subscribe() {
    // Prices double from 20 up to 163,840 for the fourteenth, which tries the label with short and
    // long numbers. Both lists below share the array.
    const prices = Array.from({ length: 14 }, (_, index) => 20 * 2 ** index);
    rows(this.view.list_strip, Ware).array = prices;
    rows(this.view.list_grid, Ware).array = prices;
  }
}

class KitScreen extends screen(kitPageUI) {
  /**
   * Takes the classes of the pages, not finished pages, in the order of the tabs.
   */
  readonly pages = new TabPages(this, this.view.tab_btn, [ListPage, ButtonsPage, TextsPage, TilesPage]);
}

export default {
  title: 'Kit',
  hint: 'Pages, lists and pop-ups in the words of the kit',
  open(box) {
    // Set before any screen is made, since the countdown of the list page starts from it.
    GameConfig.setSeverTime(Math.floor(Date.now() / 1000));
    let shown: KitScreen | undefined;
    const open = async () => {
      await startCore();
      // Only after the start, because the screens need its layers and tables. Two quick taps wait
      // for the same start, and the second finds the screen already made.
      shown ??= new KitScreen();
      shown.show();
    };
    choices(box, 40, { 打开: open });
    // Looks at shown when the panel closes; if nothing was opened, there is nothing to hide.
    return () => shown?.hide();
  },
} satisfies Panel;

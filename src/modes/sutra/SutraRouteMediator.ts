import { UserModel } from '../../account/player/UserModel';
import { assign } from '../../basics/assign';
import { LanguageManager } from '../../core/data/LanguageManager';
import { SpineBase } from '../../core/effects/SpineBase';
import { SpineEnum } from '../../core/effects/SpineEnum';
import { GameConfig } from '../../core/GameConfig';
import { build } from '../../engine/build';
import type { Control } from '../../engine/controls/Control';
import { Image } from '../../engine/controls/Image';
import type { Label } from '../../engine/controls/Label';
import { Sprite } from '../../engine/controls/Sprite';
import { Drag } from '../../engine/input/Drag';
import {
  backgroundSkin,
  ROUTE,
  route1UIUI,
  route2UIUI,
  route3UIUI,
  stations,
} from '../../layouts/copyUI/sutraUI/sutraUIUI';
import { arrangementOf, offsetOf, PAGES, reachOf } from './route';
import { SutraModel } from './SutraModel';

const CHAPTER_NUMBER = 174;
/** From this chapter on a station goes by its own name. */
const FIRST_NAMED = 82;
const WALKER_SCALE = 0.42;

const layouts = { 1: route1UIUI, 2: route2UIUI, 3: route3UIUI };
const model = SutraModel.instance;

/** The road with its stations, dragged sideways, and the player walking at the current chapter. */
export class SutraRouteMediator {
  private readonly _strip = new Sprite();
  private readonly _pages = PAGES.map((kind) => ({
    kind,
    view: assign(build(layouts[kind]) as Control, { name: `route${kind}UIUI` }),
    background: new Image().size(ROUTE.width, ROUTE.height),
  }));
  private readonly _walker = assign(new SpineBase().scale(WALKER_SCALE), { name: 'walker' });
  private _reach = 0;

  constructor(holder: Control) {
    holder.clip = true;
    holder.addChild(this._strip).listen('press', this, this._grab);
    this._strip.name = 'strip';
  }

  flushData() {
    const arrangement = arrangementOf(model.chapter);
    let chapter = arrangement.firstChapter;
    this._strip.removeChildren();
    this._walker.removeSelf();
    for (const [index, place] of arrangement.pages.entries()) {
      const { kind, view, background } = this._pages[place];
      // A page lies above those to its right, and all lie above the backgrounds.
      this._strip.addChildAt(view, index).pos(index * ROUTE.width, 0);
      this._strip.addChildAt(background, 0).pos(index * ROUTE.width, 0).skin = backgroundSkin(kind);
      for (const [station, doorstep] of stations[kind].entries())
        this.showChapter(view, station + 1, doorstep, chapter++);
    }
    this._reach = reachOf(arrangement);
    this._strip.size(this._reach + ROUTE.width, ROUTE.height).pos(offsetOf(model.chapter), 0);
  }

  private showChapter(page: Control, station: number, [x, y]: readonly [number, number], chapter: number) {
    const box = page.getChildByName(`box_${station}`)!;
    const record = model.getSutraVoByTypeId(chapter, 1);
    // The hard road is the shorter one.
    box.visible = !!record && chapter <= model.lastChapter;
    if (!record) return;
    const isCurrent = chapter === model.chapter;
    box.getChildByName<Label>(`lb_name${station}`)!.text =
      chapter < FIRST_NAMED ? LanguageManager.getLang(CHAPTER_NUMBER, chapter) : record.tips.split('：')[0];
    box.getChildByName(`img_bz${station}`)!.visible =
      chapter < model.chapter || (isCurrent && model.isComplete);
    box.getChildByName(`img_kn${station}`)!.visible = model.isHardMode;
    if (!isCurrent || model.isComplete) return;
    page.addChild(this._walker).pos(x, y);
    this._walker.loadActionByPlay(
      `${GameConfig.roleSpinePath}${UserModel.instance.userData?.sex}.sk`,
      SpineEnum.ROLEWALK,
    );
  }

  private _grab() {
    Drag.start(this._strip, { x: -this._reach, y: 0, width: this._reach, height: 0 });
  }
}

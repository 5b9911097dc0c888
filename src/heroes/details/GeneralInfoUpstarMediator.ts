/*
 * Shows how a hero grows, starting from the record that GENERALPANEL_INFO_STAR brings. The walk
 * begins at the first step of its line, found through `reborn`, and follows `next` from record to
 * record. Up to three places are filled, and closing the screen empties them.
 */
import type { GeneralBaseVo } from '../../config/heroes';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { screen } from '../../core/screens/screen';
import { upstarUIUI } from '../../layouts/generalUI/detailsUI/upstarUIUI';
import { GeneralModel } from '../GeneralModel';
import { HeroPlace } from '../HeroPlace';

declare module '../../core/EventEnum' {
  interface EventArgs {
    GENERALPANEL_INFO_STAR: [record: GeneralBaseVo];
  }
}

/** Lower steps have none. */
const lights = [4, 5, 6] as const;

/** The first steps of a hero's line, up to three: what it becomes star by star. */
export class GeneralInfoUpstarMediator extends screen(upstarUIUI) {
  private readonly _places = [this.view.box_card1, this.view.box_card2, this.view.box_card3].map((box) =>
    box.addChildAt(new HeroPlace(), 0),
  );

  constructor() {
    super();
    MessageManager.on(EventEnum.GENERALPANEL_INFO_STAR, this, this._present);
  }

  protected override unSubscribe() {
    for (const place of this._places) place.showHero();
  }

  private _present({ count, reborn }: GeneralBaseVo) {
    // With a single step there is nothing to compare.
    if (count <= 1) return this.hide();
    const { baseVos } = GeneralModel.instance;
    this.view.box_card1.visible = count > 2;
    let step = baseVos.get(reborn);
    // A negative slice takes places from the end: a count of 2 fills the second and third while
    // the first is hidden, and a count of 5 still gives just three.
    for (const place of this._places.slice(-count)) {
      place.showHero(step);
      // A step of 3 stars, or a missing one, finds nothing, which also puts out a light left by an
      // earlier hero.
      place.light = lights.find((stars) => stars === step?.star);
      // Where the chain ends early, `step` stays undefined and the remaining places are drawn
      // empty.
      step = step && baseVos.get(step.next);
    }
    this.show();
  }
}

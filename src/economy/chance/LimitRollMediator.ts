import { suspense } from '../../core/prompts/suspense';
import { screen } from '../../core/screens/screen';
import { richworldpopUI } from '../../layouts/actlimitUI/gamePages';
import { DieType, FACES, Rqst14309 } from '../../protocol/chance';

/** Lets the player choose the points of a controlled die. */
export class LimitRollMediator extends screen(richworldpopUI) {
  protected override subscribe() {
    this.onTap(this.view.btn_qd, this.hide);
    for (let points = 1; points <= FACES; points++)
      this.onTap(this.view[`btn_${points}`], this.poingHandler, points);
  }

  private poingHandler(points: number) {
    suspense.hold('reply');
    new Rqst14309(DieType.CONTROLLED, points).send();
    this.hide();
  }
}

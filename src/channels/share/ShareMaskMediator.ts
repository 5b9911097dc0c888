import { PlatformEnum } from '../../core/host/PlatformEnum';
import { screen } from '../../core/screens/screen';
import { Stage } from '../../engine/Stage';
import { timer } from '../../engine/time/time';
import { shareMaskUI } from '../../layouts/sharepopUI';

/** Milliseconds before it hears the stage: the tap that opened it is still on its way there. */
const DEAF = 100;

/** Dims the game and points at the host app's share menu; the tap that closes it starts the share. */
export class ShareMaskMediator extends screen(shareMaskUI) {
  constructor() {
    super(Stage.root);
    this.view.img_black.mouseEnabled = true;
  }

  override layout() {
    super.layout();
    const { img_guide, scaleX } = this.view;
    img_guide.x = Stage.width / scaleX - img_guide.width;
  }

  protected override subscribe() {
    timer.once(DEAF, this, this._hearStage);
  }

  protected override unSubscribe() {
    timer.clear(this, this._hearStage);
    Stage.root.unlisten('tapWithin', this, this._share);
  }

  private _hearStage() {
    Stage.root.listen('tapWithin', this, this._share);
  }

  private _share() {
    this.hide();
    PlatformEnum.share();
  }
}

import { GameConfig } from '../../core/GameConfig';
import { UIBase } from '../../core/screens/UIBase';
import { Box } from '../../engine/controls/Box';
import { Image } from '../../engine/controls/Image';
import { Rect } from '../../engine/controls/Rect';
import { Stage } from '../../engine/Stage';

const { gameWidth, gameHeight } = GameConfig;

/** On stages wider than the backdrop it gets a gold rim and a shadow, over a dim copy of itself. */
const RIM = 3;
const SHADOW = 14;
const DIM = 0.3;
const NIGHT = '#1e0f22';

/**
 * A page before the game. Its landscape (`img_bg`) always reaches from top to bottom, also where the controls are made
 * smaller for a narrow phone.
 */
export abstract class ScenePage extends UIBase {
  private _surroundings: Box | undefined;
  private readonly _night = new Rect();
  private readonly _behind = new Image();

  /** `room` is the width that the controls need. */
  constructor(private readonly _room: number) {
    super(Stage.root);
    this._enableUI = true;
    this.needsPictures = true;
    this.motion = 'scene';
  }

  override layout() {
    super.layout(true);
    this._layLandscape();
  }

  protected override exeScale() {
    this.getView().scale(Math.min(1, Stage.width / this._room, Stage.height / gameHeight));
  }

  /** Where the stage begins on the left, in the view's own pixels: corners are for what belongs there. */
  protected get left(): number {
    const { x, scaleX } = this.getView();
    return Math.max(0, -x / scaleX);
  }

  private _layLandscape() {
    const view = this.getView();
    const landscape = view.getChildByName<Image>('img_bg');
    if (!landscape) return;
    const scale = 1 / view.scaleX;
    const x = (gameWidth * (1 - scale)) / 2;
    const y = (gameHeight * (1 - scale)) / 2;
    landscape.scale(scale).pos(x, y);
    this._surroundings ??= view.addChildAt(this._surround(), 0);
    this._surroundings.scale(scale).pos(x, y).visible = Stage.width > gameWidth;
    const larger = Stage.width / gameWidth;
    this._behind.skin = landscape.skin;
    this._behind.scale(larger).pos((gameWidth * (1 - larger)) / 2, (gameHeight * (1 - larger)) / 2);
    this._night.size(Stage.width, gameHeight).pos((gameWidth - Stage.width) / 2, 0);
  }

  private _surround(): Box {
    const box = new Box();
    this._night.fillColor = NIGHT;
    this._behind.alpha = DIM;
    box.addChildren(this._night, this._behind);
    // Beside the landscape: beneath it they would shine through while the page fades.
    for (const [wider, colour, alpha] of [
      [SHADOW, '#12061a', 0.5],
      [RIM, '#d9a650', 1],
    ] as const)
      for (const x of [-wider, gameWidth]) {
        const edge = box.addChild(new Rect());
        edge.fillColor = colour;
        edge.alpha = alpha;
        edge.size(wider, gameHeight).pos(x, 0);
      }
    return box;
  }
}

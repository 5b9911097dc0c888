/*
 * Animates a travel on the ground control. addAvators puts one traveller in the middle and turns
 * it in a closing spiral frame by frame; then the errands' travellers run out to their spots, back
 * to the centre, and send any found fragment flying to the chest. The figures are made once and
 * reused, so each new walk first stops the old one and takes them off the ground.
 */
import { UserModel } from '../../account/player/UserModel';
import { assign } from '../../basics/assign';
import { SpineBase } from '../../core/effects/SpineBase';
import { SpineEnum } from '../../core/effects/SpineEnum';
import { GameConfig } from '../../core/GameConfig';
import type { Control } from '../../engine/controls/Control';
import { Image } from '../../engine/controls/Image';
import { Handler } from '../../engine/Handler';
import { ease } from '../../engine/time/ease';
import { Tween } from '../../engine/time/Tween';
import { timer } from '../../engine/time/time';
import { CENTRE, SPOTS } from '../../layouts/modules/travelUI/travelUIUI';
import type { StruckMallList } from '../../protocol/records';
import { type Errand, TravelModel } from './TravelModel';

/** The spiral's radii, and what a frame adds to its angle and takes from them. */
const SPIRAL = { radiusX: 240, radiusY: 80, turn: 0.2, closeX: 4, closeY: 1 };
/**
 * Scales that suggest distance: travellers shrink on the way to a spot and grow again on the way
 * back.
 */
const SIZE = { near: 0.5, far: 0.2 };
/** Carries a traveller over the sea. */
const CLOUD = { name: 'img_cloud', skin: 'travelUI/cloud.png', x: -110, y: -34 };
/** Milliseconds to a spot or back, and of a fragment's flight. */
const RUN = 500;
const FLIGHT = 1000;

const model = TravelModel.instance;

/** The travellers: one circles the middle isle, then they run to the maps' spots and bring back what they found. */
export class TravelWalk {
  /** By map, from 0. */
  private readonly _avators = SPOTS.map(traveller);
  /**
   * The one who circles. It also remains in the middle when the run is over.
   */
  private _avator = this._avators[0];
  private _errands: Errand[] = [];
  /**
   * The spiral's angle in radians. It is not reset between walks, so the next spiral goes on from
   * where the last one ended.
   */
  private _w = Math.PI / 2;
  private _steps = 0;

  /** `chest` is where the fragments fly. */
  constructor(
    private readonly _ground: Control,
    private readonly _chest: Control,
  ) {}

  /** One traveller, who waits in the middle. */
  resetAvator(map = 1) {
    this.stop();
    // A map without a figure falls back to the first one.
    this._avator = this._avators[map - 1] ?? this._avators[0];
    this._enter(this._avator, CENTRE);
    ride(this._avator, false);
  }

  addAvators(splices: readonly StruckMallList[]) {
    this.resetAvator(splices[0]?.id);
    ride(this._avator, true);
    // Reset comes first because it stops the previous walk; the errands are then ready when the
    // spiral ends.
    this._errands = model.getMapSpliceTypes(splices);
    this._steps = 0;
    timer.stepLoop(this, this.update);
  }

  stop() {
    timer.clearAll(this);
    // Tweens are cleared too, since one left running would still call its arrival handler and go
    // on with the old errand.
    for (const figure of this._avators) Tween.clearAll(figure.removeSelf());
  }

  private _enter(figure: SpineBase, { x, y }: { x: number; y: number }) {
    const sex = UserModel.instance.userData?.sex;
    this._ground.addChild(figure).pos(x, y).scale(SIZE.near);
    figure.loadActionByPlay(`${GameConfig.roleSpinePath}${sex}.sk`, SpineEnum.ROLEWALK);
  }

  private update() {
    this._steps++;
    this._w += SPIRAL.turn;
    // The radii shrink by 4 and 1 a frame. Radius x falls below 0 at step 61 and radius y at step
    // 81, so the spiral lasts 81 frames, the last twenty or so with x mirrored.
    const radiusX = SPIRAL.radiusX - this._steps * SPIRAL.closeX;
    const radiusY = SPIRAL.radiusY - this._steps * SPIRAL.closeY;
    const x = CENTRE.x + radiusX * Math.cos(this._w);
    // Compared with the old x before the move, so the figure faces the way it is going.
    this._avator.scaleX = x < this._avator.x ? -SIZE.near : SIZE.near;
    this._avator.pos(x, CENTRE.y + radiusY * Math.sin(this._w));
    if (radiusX < 0 && radiusY < 0) this.tweenAllAvator();
  }

  private tweenAllAvator() {
    timer.clear(this, this.update);
    for (const errand of this._errands) {
      const figure = this._avators[errand.map - 1];
      // Each runner starts where the circling one is now, which may itself be among them.
      this._enter(figure, this._avator);
      ride(figure, true);
      this._runOut(figure, errand);
    }
    // Without errands the circling traveller still runs to a random spot, from 1 to the number of
    // spots, and finds nothing.
    if (this._errands.length) return;
    this._runOut(this._avator, { map: 1 + Math.floor(Math.random() * SPOTS.length), finds: false });
  }

  private _runOut(figure: SpineBase, errand: Errand) {
    this._run(figure, SPOTS[errand.map - 1], SIZE.far, () => this.onTweenCompleteHandler(figure, errand));
  }

  private onTweenCompleteHandler(figure: SpineBase, errand: Errand) {
    this._run(figure, CENTRE, SIZE.near, () => this.onCompleteHandler(figure, errand));
  }

  private _run(figure: SpineBase, { x, y }: { x: number; y: number }, size: number, arrived: () => void) {
    const facing = x < figure.x ? -1 : 1;
    // Turns the figure before the tween, so the scale keeps its sign on the way: leftwards it goes
    // from -0.5 to -0.2 and never passes through 0. scaleY stays positive and so serves as the
    // size.
    figure.scaleX = facing * figure.scaleY;
    Tween.to(
      figure,
      { x, y, scaleX: facing * size, scaleY: size },
      RUN,
      ease.linear,
      Handler.create(undefined, arrived),
    );
  }

  private onCompleteHandler(figure: SpineBase, { map, finds }: Errand) {
    // Only the circling traveller stays, without its cloud; the others leave the ground until the
    // next walk.
    if (figure === this._avator) ride(figure, false);
    else figure.removeSelf();
    if (finds) this._fly(map);
  }

  private _fly(map: number) {
    // The image starts at half size and is destroyed on arrival. Map 1 starts 75 left of the
    // centre and map 4 75 right of it.
    const fragment = this._ground.addChild(new Image()).scale(SIZE.near);
    assign(fragment, {
      name: 'img_fragment',
      skin: model.getSpliceIcon(map, 1),
      anchorX: 0.5,
      anchorY: 0.5,
    });
    // Fragments that come back together start side by side.
    fragment.pos(CENTRE.x + (map - 2.5) * 50, CENTRE.y + 20);
    // The chest's middle goes through stage coordinates, because the fragment is placed in the
    // ground's own.
    const goal = this._chest.toStage(this._chest.width / 2, this._chest.height / 2);
    const { x, y } = this._ground.fromStage(goal.x, goal.y);
    Tween.to(
      fragment,
      { x, y, scaleX: 1, scaleY: 1 },
      FLIGHT,
      ease.quadIn,
      Handler.create(fragment, fragment.destroy),
    );
  }
}

function traveller(): SpineBase {
  const figure = new SpineBase();
  assign(figure.addChild(new Image()), CLOUD);
  return figure;
}

function ride(figure: SpineBase, isOut: boolean) {
  // The cloud is found by name, which works because traveller gave one to each figure.
  figure.getChildByName(CLOUD.name)!.visible = isOut;
}

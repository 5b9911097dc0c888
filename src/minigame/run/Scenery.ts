/**
 * The view that a run passes through: sky, skyline, grass, pavements and the road with its moving dashes. The
 * camera never moves, so all that doesn't scroll is worked out once.
 */

import { picture } from '../assets';
import { bitwiseRound } from '../engine/shapes';
import { game } from '../game';
import type { EntityGameControl } from './EntityGameControl';

interface Strip {
  /** World x of its middle. */
  x: number;
  width: number;
}

/** Bottom left, top left, top right, bottom right: x and y in turn. */
type Corners = number[];

const SIDEWALKS: Strip[] = [
  { x: -373, width: 200 },
  { x: 373, width: 200 },
];
const ROAD: Strip = { x: 0, width: 546 };
const ROAD_LINES: Strip[] = [
  { x: -266, width: 14 },
  { x: 266, width: 14 },
];
const LANE_LINES: Strip[] = [
  { x: -85, width: 13 },
  { x: 85, width: 13 },
];

const SIDEWALK_COLOR = 'rgb(246,222,178)';
const ROAD_COLOR = 'rgb(126,140,168)';
const ROAD_LINE_COLOR = 'rgb(226,196,150)';
const LANE_LINE_COLOR = 'rgb(255,250,232)';

const DASHES = 7;
const JOINTS = 24;
const JOINT_LENGTH = 0.05;

const cityImage = picture('media/graphics/game/scenery/skyline.png');
/** Sun and clouds over the game area, for tall windows. */
const highSkyImage = picture('media/graphics/game/scenery/highsky.png');
const cloudImage = [0, 1, 2].map((id) => picture(`media/graphics/game/scenery/cloud${id}.png`));

export class Scenery {
  /** A warm glow over the horizon, which the counters' layer draws over the scene. */
  readonly bgHorizonLinGrad: CanvasGradient;
  private readonly _bgSkyLinGrad: CanvasGradient;
  private readonly _bgGroundLinGrad: CanvasGradient;
  private readonly _cityPos = { x: 0, y: 0 };
  private readonly _cloudPos = [
    { x: 0, y: 20 },
    { x: 0, y: 45 },
    { x: 0, y: 60 },
  ];
  private _sidewalkScreenPoints: Corners[] = [];
  private _roadScreenPoints: Corners = [];
  private _roadLineScreenPoints: Corners[] = [];
  private _grassScreenPoints: Corners[] = [];

  constructor(private readonly _control: EntityGameControl) {
    const horizon = _control.horizonLine.y;
    this._bgSkyLinGrad = gradient(0, horizon, 'rgba(102,190,223,1)', 'rgba(203,232,196,1)');
    this._bgGroundLinGrad = gradient(horizon, game.screen.height, 'rgba(166,212,74,1)', 'rgba(110,170,70,1)');
    const [clear, glow] = ['rgba(255,255,194,0)', 'rgba(255,255,194,0.5)'];
    this.bgHorizonLinGrad = gradient(121, 195, clear, glow, clear);
    this._place();
  }

  private _place() {
    const middle = game.screen.width / 2;
    this._cityPos.x = Math.min(0, middle - cityImage.width / 2);
    // The hills stand a little into the grass, which hides their feet.
    this._cityPos.y = this._control.horizonLine.y - cityImage.height + 3;
    this._cloudPos[0].x = middle - 30;
    this._cloudPos[1].x = middle - 120;
    this._cloudPos[2].x = middle + 60;
  }

  recalculateScreenPoints() {
    this._place();
    this._sidewalkScreenPoints = SIDEWALKS.map((strip) => this._corners(strip));
    this._roadScreenPoints = this._corners(ROAD);
    this._roadLineScreenPoints = ROAD_LINES.map((strip) => this._corners(strip));
    const { width, lower } = game.screen;
    const horizon = this._control.horizonLine.y;
    const [left, right] = this._sidewalkScreenPoints;
    // One pixel of the pavement lies under the grass, so that no seam shows.
    this._grassScreenPoints = [
      [0, horizon, left[2] + 1, horizon, left[0] + 1, lower, 0, lower],
      [width, horizon, right[4] - 1, horizon, right[6] - 1, lower, width, lower],
    ];
  }

  /** A strip runs from the lower edge of what is seen towards the vanishing point, up to the horizon. */
  private _corners({ x, width }: Strip): Corners {
    const { vanishingPoint, horizonLine, cameraPos, groundLine } = this._control;
    const at = (worldX: number, row: number) => {
      const scale = (row - vanishingPoint.y) / (groundLine - vanishingPoint.y);
      return bitwiseRound(vanishingPoint.x + (worldX - cameraPos.x) * scale);
    };
    const [left, right] = [x - width / 2, x + width / 2];
    const bottom = bitwiseRound(game.screen.lower > game.screen.height ? game.screen.lower : groundLine);
    const top = horizonLine.y;
    return [at(left, bottom), bottom, at(left, top), top, at(right, top), top, at(right, bottom), bottom];
  }

  draw(context: CanvasRenderingContext2D) {
    const { laneLineLength, roadZOffset } = this._control;
    context.fillStyle = SIDEWALK_COLOR;
    for (const sidewalk of this._sidewalkScreenPoints) fill(context, sidewalk);
    context.fillStyle = ROAD_COLOR;
    fill(context, this._roadScreenPoints);
    context.fillStyle = ROAD_LINE_COLOR;
    for (const line of this._roadLineScreenPoints) fill(context, line);

    // All quads of a colour are one path: a phone fills one big shape faster than many small ones.
    context.fillStyle = LANE_LINE_COLOR;
    context.beginPath();
    for (const { x, width } of LANE_LINES)
      for (let dash = 1; dash <= DASHES; dash++)
        this._drawPerspectiveLine(context, x, roadZOffset + 4 * dash * laneLineLength, laneLineLength, width);

    context.fill();

    context.fillStyle = ROAD_LINE_COLOR;
    context.beginPath();
    for (let joint = 1; joint <= JOINTS; joint++)
      for (const { x, width } of SIDEWALKS)
        this._drawPerspectiveLine(context, x, roadZOffset + joint * laneLineLength, JOINT_LENGTH, width);

    context.fill();

    this._drawGround(context);
    cityImage.draw(context, this._cityPos.x, this._cityPos.y, Math.max(cityImage.width, game.screen.width));
  }

  /** Adds a flat quad on the road to the path, from a depth on and that long, cut where the view ends. */
  private _drawPerspectiveLine(
    context: CanvasRenderingContext2D,
    worldX: number,
    depth: number,
    length: number,
    width: number,
  ) {
    const control = this._control;
    const far = depth + length;
    if (control.nearPlane > far) return;
    const near = Math.max(depth, control.nearPlane);
    const nearScale = control.cameraDistance / near;
    const farScale = control.cameraDistance / far;
    const horizon = control.horizonLine.y;
    const nearX = control.screenX(worldX, nearScale);
    const nearY = control.screenY(0, nearScale);
    if (nearY <= horizon) return;
    let farX = control.screenX(worldX, farScale);
    let farY = control.screenY(0, farScale);
    if (farY < horizon) {
      farX = nearX + ((farX - nearX) * (horizon - nearY)) / (farY - nearY);
      farY = horizon;
    }
    const nearHalf = (width * nearScale) / 2;
    const farHalf = (width * farScale) / 2;
    context.moveTo(nearX - nearHalf, nearY);
    context.lineTo(nearX + nearHalf, nearY);
    context.lineTo(farX + farHalf, farY);
    context.lineTo(farX - farHalf, farY);
  }

  private _drawGround(context: CanvasRenderingContext2D) {
    const { width, upper } = game.screen;
    context.fillStyle = this._bgSkyLinGrad;
    context.fillRect(0, upper, width, this._control.horizonLine.y - upper);
    if (upper < 0) highSkyImage.draw(context, (width - highSkyImage.width) / 2, -highSkyImage.height);
    for (let cloud = 0; cloud < cloudImage.length; cloud++)
      cloudImage[cloud].draw(context, this._cloudPos[cloud].x, this._cloudPos[cloud].y);
    context.fillStyle = this._bgGroundLinGrad;
    for (const side of this._grassScreenPoints) fill(context, side);
  }
}

function fill(context: CanvasRenderingContext2D, corners: Corners) {
  context.beginPath();
  context.moveTo(corners[0], corners[1]);
  for (let index = 2; index < corners.length; index += 2) context.lineTo(corners[index], corners[index + 1]);
  context.fill();
}

function gradient(top: number, bottom: number, ...colors: string[]): CanvasGradient {
  const made = game.screen.context.createLinearGradient(0, top, 0, bottom);
  colors.forEach((color, index) => {
    made.addColorStop(index / (colors.length - 1), color);
  });
  return made;
}

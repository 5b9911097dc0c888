import type { Control } from '../../engine/controls/Control';
import { Handler } from '../../engine/Handler';
import { GameConfig } from '../GameConfig';
import { PartBase } from './PartBase';

/** How much a breathing figure grows or shrinks with every pass of its animation. */
const BREATH_X = 0.00008;
const BREATH_Y = 0.00003;
/** It reverses at its full width and at this fraction of it. */
const NARROWEST = 0.9;

/**
 * Frame animations on cards, buttons and figures, found again by their name: a control holds each only once, unless
 * `nameIdx` tells several copies apart. Without an offset they stand in the middle of their target.
 */
export class Effect {
  /** An effect from the pool, to be placed by the caller: `loadAction` plays it, `recovery` gives it back. */
  static readonly create = PartBase.create;
  /** A skill's animation, looping, or once and then gone. The handler runs when a looping one is there. */
  static readonly addMagic = adding(magic);
  static readonly removeMagic = removing(magic);
  static readonly addEffect = adding(effect);
  static readonly removeEffect = removing(effect);

  /** Shows or removes a looping effect. */
  static toggleEffect(value: string, target: Control, isOn: boolean, offx = 0, offy = 0) {
    if (isOn) Effect.addEffect(value, target, offx, offy);
    else Effect.removeEffect(value, target);
  }

  /** A hero's figure that breathes. */
  static showGeneral(
    value: string | number,
    target: Control,
    offx = 0,
    offy = 0,
    scale = 1,
    nameIdx: string | number = '',
  ): PartBase {
    const { name, atlas } = general(value);
    return placed(name + nameIdx, target, offx, offy, (part) => {
      part.scaleGeneral = scale;
      part.loadAction(atlas, 1, true, Handler.create(part, startBreathing));
    });
  }

  static readonly hideGeneral = removing(general);

  /** A hero's figure at a place in the target's order; on top with -1. */
  static getGeneral(value: string | number, target: Control, index = -1): PartBase {
    const { name, atlas } = general(value);
    const part = find(target, name) ?? PartBase.create();
    target.addChildAt(part, index < 0 ? target.numChildren : index);
    part.loadAction(atlas);
    return part;
  }
}

function adding(kind: (value: string | number) => Named) {
  return (
    value: string | number,
    target: Control,
    offx = 0,
    offy = 0,
    loop = true,
    completeHandler?: Handler,
    nameIdx: string | number = '',
  ): PartBase => {
    const { name, atlas } = kind(value);
    return placed(name + nameIdx, target, offx, offy, (part) =>
      part.loadAction(atlas, 1, true, loop ? completeHandler : Handler.create(part, playOnce)),
    );
  };
}

function removing(kind: (value: string | number) => Named) {
  return (value: string | number, target: Control, nameIdx: string | number = '') => {
    const name = kind(value).name + nameIdx;
    for (let part = find(target, name); part; part = find(target, name)) part.recovery();
  };
}

function placed(
  name: string,
  target: Control,
  offx: number,
  offy: number,
  start: (part: PartBase) => void,
): PartBase {
  let part = find(target, name);
  if (!part) {
    part = PartBase.create();
    part.name = name;
    target.addChild(part);
    start(part);
  }
  if (offx === 0 && offy === 0) part.pos(Math.trunc(target.width / 2), Math.trunc(target.height / 2));
  else part.pos(offx, offy);
  return part;
}

interface Named {
  atlas: string;
  name: string;
}

const named = (kind: string, folder: string, value: string | number): Named => {
  const atlas = `${folder}${value}.atlas`;
  return { atlas, name: `${kind}_${atlas}` };
};
function magic(value: string | number) {
  return named('magic', GameConfig.magicPath, value);
}

function effect(value: string | number) {
  return named('effect', GameConfig.effectPath, value);
}

function general(value: string | number) {
  return named('general', GameConfig.generalPath, value);
}

const find = (target: Control, name: string): PartBase | undefined => target.getChildByName<PartBase>(name);

function playOnce(this: PartBase) {
  this.loop = false;
  this.listen('end', this, this.recovery);
}

function startBreathing(this: PartBase) {
  this.scale(this.scaleGeneral);
  this.listen('end', this, breathe);
}

function breathe(this: PartBase) {
  this.scaleX += BREATH_X * this.dirGeneral;
  this.scaleY += BREATH_Y * this.dirGeneral;
  if (this.scaleX > this.scaleGeneral || this.scaleX < NARROWEST * this.scaleGeneral) this.dirGeneral *= -1;
}

/**
 * Cloth and hair are never keyed: they are strands that follow what they hang from, late, and swing out. A strand
 * turns by the share `follow` with its anchor and `hold` with its own earlier links, strays up to `limit` clockwise
 * and `backLimit` counter-clockwise, later links less; `half` is half its cloth's width, `hem` the share of that
 * which touches the ground while it hangs, `push` what legs do to it, `slack` how limp it goes when the body dies.
 */
import { REST, turnOf } from './bones';
import { blend, clamp, degrees, multiply, placement, radians, smoothStep, transform } from './geometry';
import type { Habits, Matrix, Motion, Point, Strand, World } from './types';

const HABITS: Habits = {
  stiff: 90,
  damp: 9,
  follow: 0.5,
  hold: 0.85,
  drag: 3,
  wind: 2,
  limit: 60,
  backLimit: 60,
  half: 0,
  hem: 0.35,
  slack: 1,
  push: null,
};

const STEPS_A_SECOND = 240;
const GROUND = -3;
/** In the last seconds of an action every strand returns to rest. */
const SETTLING = 0.24;
const WARM_UP_LOOPS = 3;
/** How much harder cloth is held beyond its limit. */
const SEAM = 30;
/** Gravity on the strands of a dead body, and the stiffness that they keep. */
const GRAVITY = 5200;
const LIMP = 0.2;

type Swung = Strand & Habits;

interface Link {
  from: Point;
  length: number;
  painted: number;
  angle: number;
  speed: number;
  pivot: Point | null;
  pace: Point;
  carried: number;
}

interface Swinging extends Swung {
  links: Link[];
  /** Each link's turn below the one before. */
  local: number[];
}

/**
 * `worlds` tells where the keyed bones are, frame by frame. Returns the turns of every strand bone, one a frame.
 * `home` is how the strands hang when a figure begins to wait: every action starts from there and comes back to it.
 */
export function swing(
  strands: Strand[],
  worlds: World[],
  motion: Motion,
  frameRate: number,
  home: Record<string, number> = {},
): Record<string, number[]> {
  const { loops } = motion;
  const frames = worlds.length - 1;
  const step = 1000 / STEPS_A_SECOND;
  const stepsAFrame = STEPS_A_SECOND / frameRate;
  const swinging = strands.map((strand) => begin({ ...HABITS, ...strand }, worlds[0], home));
  const turns: Record<string, number[]> = {};
  for (const { bones } of swinging) for (const bone of bones) turns[bone] = new Array(frames + 1).fill(0);
  for (
    let count = loops ? -WARM_UP_LOOPS * frames * stepsAFrame : 0;
    count <= frames * stepsAFrame;
    count++
  ) {
    const frame = loops ? (((count / stepsAFrame) % frames) + frames) % frames : count / stepsAFrame;
    for (const strand of swinging) {
      advance(strand, worlds, frame, step / 1000, count * step, motion);
      if (count >= 0 && count % stepsAFrame === 0)
        strand.bones.forEach((bone, index) => {
          turns[bone][count / stepsAFrame] = strand.local[index];
        });
    }
  }
  for (const bone in turns) {
    if (loops) turns[bone][frames] = turns[bone][0];
    else if (!motion.stays)
      turns[bone] = turns[bone].map((turn, frame) =>
        blend(turn, home[bone] ?? 0, smoothStep(frames - SETTLING * frameRate, frames, frame)),
      );
  }
  return turns;
}

function between(worlds: World[], frame: number, bone: string): Matrix {
  const whole = Math.floor(frame);
  const share = frame - whole;
  const from = worlds[whole][bone];
  if (!share) return from;
  const to = worlds[whole + 1][bone];
  return from.map((value, index) => blend(value, to[index], share)) as Matrix;
}

function begin(strand: Swung, world: World, home: Record<string, number>): Swinging {
  let hanging = radians(turnOf(world[strand.anchor]));
  const links = strand.bones.map((name, index): Link => {
    const [from, to] = [strand.joints[index], strand.joints[index + 1]];
    hanging += radians(home[name] ?? 0);
    return {
      from,
      length: Math.hypot(to[0] - from[0], to[1] - from[1]),
      painted: Math.atan2(to[1] - from[1], to[0] - from[0]),
      angle: hanging,
      speed: 0,
      pivot: null,
      pace: [0, 0],
      carried: 0,
    };
  });
  return { ...strand, links, local: links.map(() => 0) };
}

function advance(
  strand: Swinging,
  worlds: World[],
  frame: number,
  seconds: number,
  time: number,
  motion: Motion,
) {
  const limp = motion.limpFrom === undefined ? 0 : strand.slack * smoothStep(0, 250, time - motion.limpFrom);
  let carrier = between(worlds, frame, strand.anchor);
  let carrierAt = strand.anchorAt!;
  strand.links.forEach((link, index) => {
    const pivot = transform(carrier, [link.from[0] - carrierAt[0], link.from[1] - carrierAt[1]]);
    const carried = unwound(radians(turnOf(carrier)), link.carried);
    link.carried = carried;
    const push = index === 0 && strand.push ? radians(strand.push(worlds[Math.floor(frame)])) : 0;
    const follow = index ? strand.hold : strand.follow && blend(strand.follow, 1, limp);
    const target = fallOf(carried, follow) + push + breeze(strand, index, time, motion.lasts);
    turnLink(strand, link, index, pivot, target, seconds, limp);
    // Standing, cloth touches the ground with its hem, lying with its side.
    const side = strand.half * blend(strand.hem, 1, Math.abs(Math.sin(carried)));
    keepAbove(link, pivot, strand.slack ? link.angle : target, GROUND - side);
    strand.local[index] = degrees(link.angle - carried);
    carrier = multiply(
      carrier,
      placement({
        ...REST,
        x: link.from[0] - carrierAt[0],
        y: link.from[1] - carrierAt[1],
        turn: strand.local[index],
      }),
    );
    carrierAt = link.from;
  });
}

/** A pendant always falls straight. Cloth that follows a little stays nearly upright, yet goes along when a body rolls over. */
const fallOf = (carried: number, follow: number) =>
  follow ? carried - (1 - follow) * Math.sin(carried) : 2 * Math.PI * Math.round(carried / 2 / Math.PI);

const unwound = (angle: number, before: number) =>
  before + Math.atan2(Math.sin(angle - before), Math.cos(angle - before));

/** A pendulum on a moving pivot: it lags behind, is slowed by the air and drawn back to its painted fall. */
function turnLink(
  strand: Swinging,
  link: Link,
  index: number,
  pivot: Point,
  target: number,
  seconds: number,
  limp: number,
) {
  const before = link.pivot ?? pivot;
  const pace: Point = [(pivot[0] - before[0]) / seconds, (pivot[1] - before[1]) / seconds];
  const gain = [(pace[0] - link.pace[0]) / seconds, (pace[1] - link.pace[1]) / seconds - GRAVITY * limp];
  const facing = link.painted + link.angle;
  const across = [-Math.sin(facing), Math.cos(facing)];
  const pulled =
    (gain[0] + pace[0] * strand.drag) * across[0] + (gain[1] + pace[1] * strand.drag) * across[1];
  const strayed = link.angle - target;
  const limit =
    (radians(strayed > 0 ? strand.limit : strand.backLimit) * blend(1, 2.4, limp)) / (1 + index * 0.5);
  // Cloth that strays too far is held softly, as by a seam.
  const held = Math.sign(strayed) * Math.max(0, Math.abs(strayed) - limit);
  link.speed -=
    (strand.stiff * (blend(1, LIMP, limp) * strayed + SEAM * held) +
      (strand.damp + (held && SEAM)) * link.speed +
      pulled / Math.max(30, link.length)) *
    seconds;
  link.angle += link.speed * seconds;
  link.pivot = pivot;
  link.pace = pace;
}

/** A soft wind whose gusts fit the length of the animation, each strand a little later than the one before. */
function breeze({ wind, joints }: Swinging, index: number, time: number, lasts: number) {
  const lag = joints[0][0] * 0.01 + index * 0.9;
  const turn = (time / lasts) * 2 * Math.PI;
  const gusts = Math.max(1, Math.round(lasts / 1600));
  return radians(
    wind *
      Math.min(3, index + 1) *
      (0.7 * Math.sin(turn * gusts - lag) + 0.3 * Math.sin(turn * gusts * 2 - lag * 1.7)),
  );
}

/** What would sink into the ground lies on it: limp things where they fell, firm ones to the side where they belong. */
function keepAbove(link: Link, pivot: Point, leaning: number, ground: number) {
  const facing = link.painted + link.angle;
  if (pivot[1] + Math.sin(facing) * link.length <= ground) return;
  const lowest = Math.asin(clamp((ground - pivot[1]) / link.length, -1, 1));
  const turned = (Math.cos(link.painted + leaning) < 0 ? Math.PI - lowest : lowest) - facing;
  link.angle += Math.atan2(Math.sin(turned), Math.cos(turned));
  link.speed *= 0.3;
}

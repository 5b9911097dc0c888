/** A curve from 0 to 1 over the time from 0 to 1; it may swing beyond both. */
export type Ease = (t: number) => number;

const out =
  (curve: Ease): Ease =>
  (t) =>
    1 - curve(1 - t);

const inOut =
  (curve: Ease): Ease =>
  (t) =>
    t < 0.5 ? curve(t * 2) / 2 : 1 - curve(2 - t * 2) / 2;

const power =
  (n: number): Ease =>
  (t) =>
    t ** n;

const BACK = 1.70158;

const sine: Ease = (t) => 1 - Math.cos((t * Math.PI) / 2);
const circ: Ease = (t) => 1 - Math.sqrt(1 - t * t);
const expo: Ease = (t) => (t <= 0 ? 0 : 2 ** (10 * (t - 1)));
const back: Ease = (t) => t * t * ((BACK + 1) * t - BACK);
const elastic: Ease = (t) =>
  t <= 0 ? 0 : t >= 1 ? 1 : -(2 ** (10 * (t - 1))) * Math.sin(((t - 1.075) * 2 * Math.PI) / 0.3);

const bounceOut: Ease = (t) => {
  if (t < 1 / 2.75) return 7.5625 * t * t;
  if (t < 2 / 2.75) return 7.5625 * (t - 1.5 / 2.75) ** 2 + 0.75;
  if (t < 2.5 / 2.75) return 7.5625 * (t - 2.25 / 2.75) ** 2 + 0.9375;
  return 7.5625 * (t - 2.625 / 2.75) ** 2 + 0.984375;
};

export const ease = {
  linear: ((t) => t) as Ease,
  quadIn: power(2),
  quadOut: out(power(2)),
  quadInOut: inOut(power(2)),
  cubicIn: power(3),
  cubicOut: out(power(3)),
  cubicInOut: inOut(power(3)),
  quartIn: power(4),
  quartOut: out(power(4)),
  quintIn: power(5),
  quintOut: out(power(5)),
  sineIn: sine,
  sineOut: out(sine),
  sineInOut: inOut(sine),
  circIn: circ,
  circOut: out(circ),
  expoIn: expo,
  expoOut: out(expo),
  backIn: back,
  backOut: out(back),
  backInOut: inOut(back),
  elasticIn: elastic,
  elasticOut: out(elastic),
  bounceIn: out(bounceOut),
  bounceOut,
} satisfies Record<string, Ease>;

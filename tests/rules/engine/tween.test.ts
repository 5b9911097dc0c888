import { expect, test } from 'vitest';
import { Handler } from '../../../src/engine/Handler';
import { ease } from '../../../src/engine/time/ease';
import { Tween } from '../../../src/engine/time/Tween';
import { timer } from '../../../src/engine/time/time';

test('members move from where they stand when their time comes, and the callback runs once at the end', () => {
  const card = { x: 0, alpha: 1 };
  const seen: number[] = [];
  const arrive = () => seen.push(card.x);
  Tween.to(card, { x: 100 }, 200, ease.linear, Handler.create(undefined, arrive), 100);
  card.x = 50;
  const places = [50, 100, 100, 100, 100].map((elapsed) => {
    timer.step(elapsed);
    return card.x;
  });
  expect(places).toEqual([50, 62.5, 87.5, 100, 100]);
  expect(seen).toEqual([100]);
  expect(card.alpha).toBe(1);
});

test('stopping by target leaves it where it is, without callbacks; what is gone ends its tweens itself', () => {
  const card = { x: 0, y: 0 };
  const gone = { x: 0, destroyed: false };
  let ended = 0;
  const end = Handler.create(undefined, () => ended++, [], false);
  Tween.to(card, { x: 100 }, 100, ease.linear, end);
  Tween.to(card, { y: 100 }, 100, ease.linear, end);
  Tween.to(gone, { x: 100 }, 100, ease.linear, end);
  timer.step(50);
  Tween.clearAll(card);
  gone.destroyed = true;
  timer.step(100);
  expect([card, gone.x, ended]).toEqual([{ x: 50, y: 50 }, 50, 0]);
});

test('every curve starts at 0 and ends at 1; back-in dips first, elastic-out swings beyond its end', () => {
  for (const [name, curve] of Object.entries(ease)) {
    expect(curve(0), name).toBeCloseTo(0, 2);
    expect(curve(1), name).toBeCloseTo(1, 2);
  }
  expect(ease.backIn(0.42)).toBeCloseTo(-0.1, 3);
  expect(ease.elasticOut(0.15)).toBeCloseTo(1.354, 3);
});

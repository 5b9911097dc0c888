/*
 * Checks the sample art from its tools up to the finished pictures. Small cases made by hand cover
 * packing boxes on a page, gathering from layouts which skins are wanted and at what size, and
 * drawing at a finer pixel ratio. The last group runs over the real wishes and icon jobs: wishes
 * are rendered and searched for visible pixels, while icons are compared by their orders and not
 * by their pixels.
 */
import { describe, expect, test } from 'vitest';
import { type Context, fill, innerEdge, roundedBox, shadowed, sheet } from '../../../sample/art/kit/brush';
import { pack } from '../../../sample/art/kit/pack';
import { listOf, singlePicture, wishesByPackage } from '../../../sample/art/list';
import { hasSilhouette } from '../../../sample/art/parts/icon';
import { face, meter, paperRow } from '../../../sample/art/picture';
import { render } from '../../../sample/art/render';
import { gather, type Wish } from '../../../sample/art/skins';
import icons from '../../../sample/makers/icons';
import type { Entry } from '../../../src/formats/layout';

test('packed pictures keep apart and lie on their page', () => {
  // The remainders spread the sizes widely but alike on every run: widths from 8 to 197, heights
  // from 6 to 125.
  const boxes = Array.from({ length: 60 }, (_, index) => ({
    width: 8 + ((index * 37) % 190),
    height: 6 + ((index * 53) % 120),
  }));
  const { places, size } = pack(boxes, 2);
  const area = boxes.reduce((sum, { width, height }) => sum + width * height, 0);
  // Keeps the packer from buying distance with empty space: over three quarters of the page must
  // be picture.
  expect(area / (size.width * size.height)).toBeGreaterThan(0.75);
  boxes.forEach((one, index) => {
    const { x, y } = places[index];
    expect(x + one.width <= size.width && y + one.height <= size.height).toBe(true);
    for (let other = 0; other < index; other++) {
      const [to, box] = [places[other], boxes[other]];
      // Two boxes are apart as soon as one of the four sides is clear by 2, the gap that `pack`
      // was given.
      const apart =
        x >= to.x + box.width + 2 ||
        to.x >= x + one.width + 2 ||
        y >= to.y + box.height + 2 ||
        to.y >= y + one.height + 2;
      expect(apart, `${index} and ${other}`).toBe(true);
    }
  });
});

test('a skin is drawn once for all the layouts that use it', () => {
  const wishes = new Map<string, Wish>();
  // `d.png` is wanted at 300 by 40 and at 200 by 90, so one picture of 300 by 90 must serve both.
  // The progress bar sits inside a list to show that children are searched too, and the blank
  // scroll bar skin must add no wish.
  const row: Entry = {
    type: 'Box',
    child: [
      { type: 'Image', props: { skin: 'xUI/d.png', width: 300, height: 40, sizeGrid: '10,12,10,12' } },
      { type: 'Button', props: { skin: 'xUI/btn_qd.png', label: '好', width: 120, height: 50 } },
      { type: 'Image', props: { skin: 'xUI/d.png', width: 200, height: 90 } },
      {
        type: 'List',
        props: { vScrollBarSkin: ' ' },
        child: [{ type: 'ProgressBar', props: { skin: 'xUI/pgb.png', width: 90, height: 12 } }],
      },
    ],
  };
  gather(row, wishes);
  expect(wishes.get('xUI/d.png')).toMatchObject({
    width: 300,
    height: 90,
    grid: [10, 12, 10, 12],
    states: 1,
  });
  // Matched to the wishes by index, in the order in which the skins first appear in the row.
  const pictures = [{ ...paperRow(), stretched: false }, face('确定'), meter('progress')];
  const sizes = [...wishes.values()].flatMap((wish, index) =>
    render(pictures[index], wish).map(({ skin, width, height, states }) => [skin, width, height, states]),
  );
  // The button's three states make it 3 times 50 high, and the progress bar yields a second
  // picture for its filling.
  expect(sizes).toEqual([
    ['xUI/d.png', 300, 90, 1],
    ['xUI/btn_qd.png', 120, 150, 3],
    ['xUI/pgb.png', 90, 12, 1],
    ['xUI/pgb$bar.png', 90, 12, 1],
  ]);
});

test('a finer sheet shows the same, shadows too', () => {
  const box = roundedBox(20, 12, 40, 30, 8);
  const draw = (ctx: Context) => {
    // The canvas standard leaves shadow blur and offsets out of the drawing scale, so they are
    // what would differ on a denser sheet.
    shadowed(ctx, { blur: 14, right: 6, down: 12 }, () => fill(ctx, box, '#E8654A'));
    innerEdge(ctx, box, '#FFFFFF', { right: 3, down: 5, blur: 9 });
  };
  const dense = sheet(80, 80, draw, 2);
  const shrunk = sheet(80, 80, (ctx) => ctx.drawImage(dense, 0, 0, 80, 80));
  const [one, other] = [sheet(80, 80, draw), shrunk].map(
    (canvas) => canvas.getContext('2d').getImageData(0, 0, 80, 80).data,
  );
  // The mean difference of a colour channel, on a scale of 0 to 255, since smoothing at the edges
  // may differ a little.
  const apart = one.reduce((sum, value, index) => sum + Math.abs(value - other[index]), 0) / one.length;
  expect(apart).toBeLessThan(1);
});

/** A pixel ratio that is quickly drawn, and still shows whether anything is there. */
const COARSE = 0.25;

describe('nothing is blank', () => {
  test('every kind of skin shows something', async () => {
    const seen = new Set<string>();
    for (const [folder, wishes] of await wishesByPackage())
      for (const wish of wishes) {
        // Without folder, digits and Chinese characters, numbered pictures of one kind share a
        // name, and only one of them is drawn.
        const name = wish.skin.replace(/^.*\//, '').replace(/\d+|[\u4e00-\u9fff]+/g, '');
        // A picture that is too wide isn't marked as seen, so a narrower one of its kind can still
        // stand for it.
        if (seen.has(name) || (wish.width ?? 0) > 650) continue;
        seen.add(name);
        const picture = (await listOf(folder))[wish.skin] ?? singlePicture(wish.skin);
        for (const { skin, canvas } of render(picture, wish)) {
          const paper = canvas(COARSE);
          const { data: pixels } = paper.getContext('2d').getImageData(0, 0, paper.width, paper.height);
          // Every fourth byte is the alpha of a pixel; faint traces up to 60 of 255 don't count.
          expect(
            pixels.some((value, index) => index % 4 === 3 && value > 60),
            skin,
          ).toBe(true);
        }
      }
    // Guards the loop itself: with few or no wishes found, the checks above would pass without
    // testing much.
    expect(seen.size).toBeGreaterThan(30);
  });

  test('no two icons that mean different things look alike', async () => {
    const looks = new Map<string, string>();
    const twins: string[] = [];
    for (const { args } of await icons.jobs())
      for (const { path, order } of args as { path: string; order: { kind: string; sign?: string } }[]) {
        // Stands before the exceptions below, so that they too need a silhouette for their sign.
        if (order.sign) expect(hasSilhouette(order.sign), path).toBe(true);
        // The frames of quality lie under two names; beasts share the plain skills of their kind.
        if (order.kind === 'cell' || /skill\/1\d\d9\./.test(path)) continue;
        // Two orders are twins only if their text is equal, which includes the order of their
        // keys.
        const look = JSON.stringify(order);
        if (looks.has(look)) twins.push(`${looks.get(look)} ${path}`);
        looks.set(look, path);
      }
    expect(twins).toEqual([]);
  });
});

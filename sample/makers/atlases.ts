/**
 * The pictures of all screens. A skin `bagUI/bt.png` lies in the atlas `ui/bagUI.atlas`, named by its whole path;
 * large pictures that the layouts keep loose are files of their own at `ui/bagUI/bt.png`.
 */
import { createHash } from 'node:crypto';
import type { Atlas } from '../../src/formats/atlas';
import { pictureFor } from '../art/fallback';
import { sheet } from '../art/kit/brush';
import { encode } from '../art/kit/encode';
import { pack } from '../art/kit/pack';
import { listMark, listOf, looseSkins, wishesByPackage } from '../art/list';
import { type Rendered, render } from '../art/render';
import type { Wish } from '../art/skins';
import { type Files, type Job, maker } from '../maker';

/** Pages of more pixels than this are packed tighter: they are fetched while somebody waits for a title. */
const LARGE = 1_200_000;

interface Work {
  package: string;
  wishes: Wish[];
  /** A picture of its own instead of an atlas. */
  loose: boolean;
  /** The list's state: a changed list makes its pictures anew, and no others. */
  list: string;
}

export default maker<Work>({
  code: [
    'sample/art/kit',
    'sample/art/land',
    'sample/art/parts',
    'sample/art/fallback.ts',
    'sample/art/picture.ts',
    'sample/art/render.ts',
    'sample/makers/atlases.ts',
  ],

  async jobs() {
    const loose = await looseSkins();
    const jobs: Job<Work>[] = [];
    for (const [name, wishes] of await wishesByPackage()) {
      const work = { package: name, list: listMark(name) };
      const packed = wishes.filter((wish) => !loose.has(wish.skin));
      if (packed.length) jobs.push({ name, args: { ...work, wishes: packed, loose: false } });
      for (const wish of wishes)
        if (loose.has(wish.skin))
          jobs.push({ name: wish.skin, args: { ...work, wishes: [wish], loose: true } });
    }
    return jobs;
  },

  async make({ package: name, wishes, loose }) {
    const list = await listOf(name);
    const pictures = wishes.flatMap((wish) => render(list[wish.skin] ?? pictureFor(wish), wish));
    return loose
      ? { [`ui/${pictures[0].skin}`]: encode(pictures[0].canvas, wishes[0].skin.endsWith('.jpg') ? 76 : 84) }
      : atlasOf(name, pictures);
  },
});

/** Pictures that look the same share a place on the page. */
function atlasOf(name: string, pictures: Rendered[]): Files {
  const looks = new Map<string, number>();
  const own: Rendered[] = [];
  const placeOf = pictures.map((picture) => {
    const look = lookOf(picture);
    if (!looks.has(look)) looks.set(look, own.push(picture) - 1);
    return looks.get(look)!;
  });
  const { places, size } = pack(own.map(({ canvas }) => canvas));
  const page = sheet(size.width, size.height, (ctx) => {
    own.forEach(({ canvas }, index) => {
      ctx.drawImage(canvas, places[index].x, places[index].y);
    });
  });
  const frames: Atlas['frames'] = {};
  pictures.forEach(({ skin, canvas, states }, index) => {
    const { x, y } = places[placeOf[index]];
    frames[skin] = { frame: { x, y, w: canvas.width, h: canvas.height }, ...(states > 1 && { states }) };
  });
  const meta = { image: `${name}.png`, scale: '1', size: { w: size.width, h: size.height } };
  const quality = size.width * size.height > LARGE ? 75 : 90;
  return {
    [`ui/${name}.atlas`]: JSON.stringify({ frames, meta }),
    [`ui/${name}.png`]: encode(page, quality),
  };
}

function lookOf({ canvas }: Rendered): string {
  const { data } = canvas.getContext('2d').getImageData(0, 0, canvas.width, canvas.height);
  return `${canvas.width} ${createHash('sha1').update(data).digest('hex')}`;
}

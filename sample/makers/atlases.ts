/**
 * The pictures of all screens. A skin `bagUI/bt.png` lies in the atlas `ui/bagUI.atlas`, named by its whole path;
 * large pictures that the layouts keep loose are files of their own at `ui/bagUI/bt.png`.
 */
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
    return loose ? { [`ui/${pictures[0].skin}`]: encode(pictures[0].canvas, 84) } : atlasOf(name, pictures);
  },
});

function atlasOf(name: string, pictures: Rendered[]): Files {
  const { places, size } = pack(pictures.map(({ canvas }) => canvas));
  const frames: Atlas['frames'] = {};
  const page = sheet(size.width, size.height, (ctx) => {
    pictures.forEach(({ skin, canvas, states }, index) => {
      const { x, y } = places[index];
      ctx.drawImage(canvas, x, y);
      frames[skin] = { frame: { x, y, w: canvas.width, h: canvas.height }, ...(states > 1 && { states }) };
    });
  });
  const meta = { image: `${name}.png`, scale: '1', size: { w: size.width, h: size.height } };
  return {
    [`ui/${name}.atlas`]: JSON.stringify({ frames, meta }),
    [`ui/${name}.png`]: encode(page, size.width * size.height > LARGE ? 75 : 90),
  };
}

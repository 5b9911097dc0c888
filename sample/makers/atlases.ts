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
import { render } from '../art/render';
import type { Wish } from '../art/skins';
import { type Files, type Job, maker } from '../maker';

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
    const pictures = wishes.map((wish) => render(list[wish.skin] ?? pictureFor(wish), wish));
    return loose ? { [`ui/${wishes[0].skin}`]: encode(pictures[0], 84) } : atlasOf(name, wishes, pictures);
  },
});

function atlasOf(name: string, wishes: Wish[], pictures: ReturnType<typeof render>[]): Files {
  const { places, size } = pack(pictures);
  const page = sheet(size.width, size.height, (ctx) => {
    pictures.forEach((picture, index) => {
      ctx.drawImage(picture, places[index].x, places[index].y);
    });
  });
  const frames: Atlas['frames'] = {};
  wishes.forEach(({ skin }, index) => {
    const { width, height } = pictures[index];
    frames[skin] = { frame: { ...places[index], w: width, h: height } };
  });
  const meta = { image: `${name}.png`, scale: '1', size: { w: size.width, h: size.height } };
  return { [`ui/${name}.atlas`]: JSON.stringify({ frames, meta }), [`ui/${name}.png`]: encode(page) };
}

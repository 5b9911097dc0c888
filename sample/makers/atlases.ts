/**
 * The pictures of all screens. A skin `bagUI/bt.png` lies in the atlas `ui/bagUI.atlas`, named by its whole path;
 * large pictures that the layouts keep loose are files of their own at `ui/bagUI/bt.png`, titles at
 * `title/page_背包.png`.
 */
import { createHash } from 'node:crypto';
import type { Atlas } from '../../src/formats/atlas';
import { type Canvas, lay, sheet } from '../art/kit/brush';
import { twins } from '../art/kit/encode';
import { pack } from '../art/kit/pack';
import { isSingles, listFile, listOf, looseSkins, singlePicture, wishesByPackage } from '../art/list';
import { type Rendered, render } from '../art/render';
import type { Wish } from '../art/skins';
import { type Files, type Job, maker } from '../maker';

/** Atlas pages with more pixels than this are compressed harder, since screens wait for them. */
const LARGE = 1_200_000;
/** A package's loose pictures are made this many to a job: neighbours share what they are cut from, as jigsaw pieces do. */
const TOGETHER = 9;

interface Work {
  package: string;
  wishes: Wish[];
  /** Pictures of their own instead of an atlas. */
  loose: boolean;
}

export default maker<Work>({
  async jobs() {
    const loose = await looseSkins();
    const jobs: Job<Work>[] = [];
    for (const [name, wishes] of await wishesByPackage()) {
      const add = (job: string, some: Wish[], loose: boolean) =>
        jobs.push({ name: job, args: { package: name, wishes: some, loose }, reads: [listFile(name)] });
      const alone = ({ skin }: Wish) => isSingles(name) || loose.has(skin);
      const packed = wishes.filter((wish) => !alone(wish));
      if (packed.length) add(name, packed, false);
      const others = wishes.filter(alone);
      const count = isSingles(name) ? 1 : TOGETHER;
      for (let at = 0; at < others.length; at += count)
        add(others[at].skin, others.slice(at, at + count), true);
    }
    return jobs;
  },

  async make({ package: name, wishes, loose }) {
    const list = await listOf(name);
    const pictures = wishes.map((wish) => render(list[wish.skin] ?? singlePicture(wish.skin), wish));
    if (!loose) return atlasOf(name, pictures.flat());
    const files = pictures.map(([{ skin, canvas }]) =>
      twins(isSingles(name) ? skin : `ui/${skin}`, canvas, skin.endsWith('.jpg') ? 76 : 84),
    );
    return Object.assign({}, ...files);
  },
});

/** Pictures that look the same share a place on the page. */
function atlasOf(name: string, pictures: Rendered[]): Files {
  const looks = new Map<string, number>();
  const own: (Rendered & { plain: Canvas })[] = [];
  const placeOf = pictures.map((picture) => {
    const plain = picture.canvas();
    const look = lookOf(plain);
    if (!looks.has(look)) looks.set(look, own.push({ ...picture, plain }) - 1);
    return looks.get(look)!;
  });
  const { places, size } = pack(own);
  const page = (fineness: number) =>
    sheet(
      size.width,
      size.height,
      (ctx) => {
        own.forEach(({ canvas, plain }, index) => {
          lay(ctx, fineness === 1 ? plain : canvas(fineness), places[index].x, places[index].y);
        });
      },
      fineness,
    );
  const frames: Atlas['frames'] = {};
  pictures.forEach(({ skin, width: w, height: h, states }, index) => {
    frames[skin] = { frame: { ...places[placeOf[index]], w, h }, ...(states > 1 && { states }) };
  });
  const meta = { image: `${name}.png`, scale: '1', size: { w: size.width, h: size.height } };
  const quality = size.width * size.height > LARGE ? 75 : 86;
  return {
    [`ui/${name}.atlas`]: JSON.stringify({ frames, meta }),
    ...twins(`ui/${name}.png`, page, quality),
  };
}

function lookOf(canvas: Canvas): string {
  const { data } = canvas.getContext('2d').getImageData(0, 0, canvas.width, canvas.height);
  return `${canvas.width} ${createHash('sha1').update(data).digest('hex')}`;
}

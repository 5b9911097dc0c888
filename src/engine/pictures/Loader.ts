/** Fetches pictures, atlases and files once, keeps them by address and reports progress. */
import { Rectangle, Texture } from 'pixi.js';
import { type Atlas, DENSE, denseTwin } from '../../formats/atlas';
import { traceOnce } from '../diagnostics/trace';
import type { Handler } from '../Handler';
import { stageSize } from '../stageSize';
import { PackedPicture } from './PackedPicture';
import { statesOf } from './pictureParts';

export type ResourceKind = 'buffer' | 'atlas' | 'image' | 'text' | 'json';

export interface Resource {
  url: string;
  type?: ResourceKind;
}

/** A loaded atlas: its textures by name, and the file's animation data. */
export interface LoadedAtlas {
  data: Atlas;
  textures: Map<string, Texture>;
  page: Texture;
}

/** Options of a request. */
interface Asking {
  priority: RequestPriority;
  signal: AbortSignal;
}

/** From this pixel ratio on, the high-density pictures are used. */
const SOFT_FROM = 1.3;
/** Milliseconds before a file that was lost on its way is asked for again: phones change their network on the go. */
const WAITS: readonly number[] = [1000, 4000];
/** Milliseconds before whoever still wants a file that couldn't be had asks for it anew. */
export const ASK_AGAIN = 5000;

/** The server has no such file: asking again wouldn't help. */
class Missing extends Error {}

const kinds: Record<string, ResourceKind> = {
  atlas: 'atlas',
  png: 'image',
  jpg: 'image',
  webp: 'image',
  json: 'json',
  sk: 'json',
  txt: 'text',
  js: 'text',
};

export class Loader {
  /** Gives every address its version; set by the client. */
  static format: (url: string) => string = (url) => url;
  /** Whether the game has such a file; set by the client. */
  static has: (url: string) => boolean = () => false;
  /** Addresses are relative to this one; empty means the page. */
  static base = '';

  private static readonly _kept = new Map<string, unknown>();
  private static readonly _loading = new Map<string, Promise<unknown>>();
  private static readonly _stops = new WeakMap<Promise<unknown>, AbortController>();
  private static _asked: Set<Promise<unknown>> | undefined;

  static get isBusy(): boolean {
    return Loader._loading.size > 0;
  }

  /** The address as it is fetched. */
  static resolve(url: string): string {
    return Loader.base + Loader.format(url);
  }

  /** A loaded resource, or nothing. */
  static get<T = unknown>(url: string): T | undefined {
    return Loader._kept.get(url) as T | undefined;
  }

  static kindOf(url: string): ResourceKind {
    return kinds[url.slice(url.lastIndexOf('.') + 1).toLowerCase()] ?? 'buffer';
  }

  /** One resource; nothing when it can't be had, which is traced once. `priority`: below 1 sooner, above it later. */
  static fetch<T = unknown>(
    url: string,
    type: ResourceKind = Loader.kindOf(url),
    priority = 1,
  ): Promise<T | undefined> {
    if (Loader._kept.has(url)) return Promise.resolve(Loader._kept.get(url) as T);
    let loading = Loader._loading.get(url);
    if (!loading) {
      const stop = new AbortController();
      loading = readAtLast(url, type, {
        priority: priority < 1 ? 'high' : priority > 1 ? 'low' : 'auto',
        signal: stop.signal,
      })
        .then((result) => {
          if (Loader._loading.get(url) === loading) Loader._kept.set(url, result);
          return result;
        })
        .catch((error: Error) => {
          if (!stop.signal.aborted) traceOnce(`Can't load ${url}: ${error.message}`);
        })
        .finally(() => {
          if (Loader._loading.get(url) === loading) Loader._loading.delete(url);
        });
      Loader._loading.set(url, loading);
      Loader._stops.set(loading, stop);
    }
    Loader._asked?.add(loading);
    return loading as Promise<T | undefined>;
  }

  /** Runs a function and collects the loads that it starts or waits for. */
  static watch<T>(run: () => T): { made: T; asked: ReadonlySet<Promise<unknown>> } {
    const asked = new Set<Promise<unknown>>();
    const before = Loader._asked;
    Loader._asked = asked;
    try {
      return { made: run(), asked };
    } finally {
      Loader._asked = before;
    }
  }

  /** Loads a list side by side; `complete` runs when all have arrived or failed, at once when all are cached. */
  static load(
    list: Resource[],
    complete?: Handler<[contents?: unknown[]]>,
    progress?: Handler<[fraction: number]>,
    priority = 1,
  ) {
    const contents: unknown[] = [];
    let done = 0;
    const arrived = (index: number, content: unknown) => {
      contents[index] = content;
      done++;
      progress?.run(done / list.length);
      if (done === list.length) complete?.run(contents);
    };
    if (!list.length) complete?.run(contents);
    for (const [index, { url, type }] of list.entries()) {
      if (Loader._kept.has(url)) arrived(index, Loader._kept.get(url));
      else Loader.fetch(url, type, priority).then((content) => arrived(index, content));
    }
  }

  /** Stops a load that is under way. It ends like one that failed, but isn't traced. */
  static cancel(url: string) {
    const loading = Loader._loading.get(url);
    if (loading) Loader._stops.get(loading)?.abort();
    Loader._loading.delete(url);
  }

  /**
   * Evicts a resource and forgets its pending load. Controls that still show it go on doing so, and its memory is freed
   * once none does.
   */
  static clear(url: string) {
    Loader.unload(url);
    Loader._kept.delete(url);
    Loader._loading.delete(url);
  }

  /** Frees the texture memory of a picture or an atlas, until it is drawn again. */
  static unload(url: string) {
    const kept = Loader._kept.get(url);
    if (kept instanceof Texture) kept.source.unload();
    else if (isAtlas(kept)) kept.page.source.unload();
  }
}

function isAtlas(kept: unknown): kept is LoadedAtlas {
  return typeof kept === 'object' && kept !== null && 'textures' in kept;
}

async function readAtLast(
  url: string,
  type: ResourceKind,
  asking: Asking,
  [wait, ...later] = WAITS,
): Promise<unknown> {
  try {
    return await read(url, type, asking);
  } catch (error) {
    if (!wait || error instanceof Missing || asking.signal.aborted) throw error;
    await new Promise((resolve) => setTimeout(resolve, wait));
    return readAtLast(url, type, asking, later);
  }
}

async function read(url: string, type: ResourceKind, asking: Asking): Promise<unknown> {
  if (type === 'image') return readPicture(url, 1, fetchPicture(url, asking));
  if (type === 'atlas') return readAtlas(url, asking);
  const answer = await ask(url, asking);
  if (type === 'buffer') return answer.arrayBuffer();
  if (type === 'text') return answer.text();
  return answer.json();
}

async function ask(url: string, asking: Asking): Promise<Response> {
  const answer = await fetch(Loader.resolve(url), asking);
  if (!answer.ok) throw new (answer.status < 500 ? Missing : Error)(`answer ${answer.status}`);
  return answer;
}

/** The picture; on a dense screen its high-density version, where there is one. */
async function fetchPicture(url: string, asking: Asking) {
  const twin = denseTwin(url);
  const dense = stageSize.density >= SOFT_FROM && Loader.has(twin);
  const file = await (await ask(dense ? twin : url, asking)).blob();
  return { file, pixels: await createImageBitmap(file), resolution: dense ? DENSE : 1 };
}

/** `density`: the plain picture's pixels per design pixel. */
async function readPicture(
  url: string,
  density: number,
  fetched: ReturnType<typeof fetchPicture>,
): Promise<Texture> {
  const { file, pixels, resolution } = await fetched;
  return new Texture({ source: new PackedPicture(file, pixels, resolution * density), label: url });
}

/** The picture is usually named like the atlas, so both are fetched in parallel. */
async function readAtlas(url: string, asking: Asking): Promise<LoadedAtlas> {
  const likely = url.replace(/\.\w+$/, '.png');
  const fetched = fetchPicture(likely, asking);
  fetched.catch(() => {});
  const data = (await read(url, 'json', asking)) as Atlas;
  const density = Number(data.meta.scale) || 1;
  const picture = url.slice(0, url.lastIndexOf('/') + 1) + data.meta.image;
  const page = await readPicture(
    picture,
    density,
    picture === likely ? fetched : fetchPicture(picture, asking),
  );
  const textures = new Map<string, Texture>();
  const area = (x: number, y: number, w: number, h: number) =>
    new Rectangle(x / density, y / density, w / density, h / density);
  for (const [name, stored] of Object.entries(data.frames)) {
    const { frame, rotated, trimmed, spriteSourceSize: place, sourceSize = frame, states = 1 } = stored;
    const turned = rotated ? area(frame.x, frame.y, frame.h, frame.w) : undefined;
    const texture = new Texture({
      source: page.source,
      label: name,
      frame: turned ?? area(frame.x, frame.y, frame.w, frame.h),
      orig: area(0, 0, sourceSize.w, sourceSize.h),
      trim: trimmed && place ? area(place.x, place.y, frame.w, frame.h) : undefined,
      rotate: rotated ? 2 : 0,
    });
    statesOf.set(texture, states);
    textures.set(name, texture);
  }
  return { data, textures, page };
}

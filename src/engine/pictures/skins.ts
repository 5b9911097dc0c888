/** Finds the pictures that controls name as their skins, and fetches what isn't there yet. */
import { Texture } from 'pixi.js';
import { traceOnce } from '../diagnostics/trace';
import { time, timer } from '../time/time';
import { ASK_AGAIN, type LoadedAtlas, Loader } from './Loader';

export const skins = {
  /** Folder of the screen atlases. */
  root: 'ui/',
  /** Large pictures that lie beside the atlases as files of their own. */
  loose: new Set<string>() as ReadonlySet<string>,
};

/** Skins of a screen folder (`publicUI/x.png`) lie in its atlas; every other path is a file's own. */
const inAtlas = /^([^/]*UI)\/[^/]+$/;

/** Until when a failed file isn't requested again: lists would otherwise retry it for every row. */
const missing = new Map<string, number>();

/** Controls that show nothing because their file couldn't be had. They try again while they still want it. */
const waiting: (() => void)[] = [];

/** The picture now, when it is loaded. */
export function findSkin(skin: string): Texture | undefined {
  const kept = Loader.get<Texture | LoadedAtlas>(fileOf(skin));
  if (!kept) return undefined;
  return kept instanceof Texture ? kept : kept.textures.get(skin);
}

/** The picture as soon as it is there; nothing when there is none, which is traced once. */
export async function loadSkin(skin: string): Promise<Texture | undefined> {
  const file = fileOf(skin);
  if (time.now() < (missing.get(file) ?? 0)) return undefined;
  const kept = await Loader.fetch<Texture | LoadedAtlas>(file);
  if (!kept) {
    missing.set(file, time.now() + ASK_AGAIN);
    return undefined;
  }
  const texture = kept instanceof Texture ? kept : kept.textures.get(skin);
  if (!texture) traceOnce(`No picture ${skin}`);
  return texture;
}

/** Shows a skin: at once when it is loaded, else when it arrives, provided that `wanted` still holds then. */
export function showSkin(skin: string, show: (texture: Texture) => void, wanted: () => boolean) {
  const texture = skin.trim() ? findSkin(skin) : Texture.EMPTY;
  show(texture ?? Texture.EMPTY);
  if (!texture) showSkinLater(skin, show, wanted);
}

async function showSkinLater(skin: string, show: (texture: Texture) => void, wanted: () => boolean) {
  const texture = await loadSkin(skin);
  if (!wanted()) return;
  if (texture) show(texture);
  else if (!Loader.get(fileOf(skin))) {
    if (!waiting.length) timer.once(ASK_AGAIN, waiting, tryAgain);
    waiting.push(() => wanted() && showSkinLater(skin, show, wanted));
  }
}

function tryAgain() {
  missing.clear();
  for (const retry of waiting.splice(0)) retry();
}

/** The picture that lies beside a skin: `x.png` and `bar` make `x$bar.png`. */
export function besideSkin(skin: string, part: string): string {
  return skin.replace(/(\.\w+)?$/, `$$${part}$1`);
}

function fileOf(skin: string): string {
  const atlas = inAtlas.exec(skin);
  if (!atlas) return skin;
  // What belongs to a loose picture is loose too.
  const owner = skin.includes('$') ? skin.replace(/\$\w+/, '') : skin;
  return skins.root + (skins.loose.has(owner) ? skin : `${atlas[1]}.atlas`);
}

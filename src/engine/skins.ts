/** Finds the pictures that controls name as their skins, and fetches what isn't there yet. */
import { Texture } from 'pixi.js';
import { type LoadedAtlas, Loader } from './Loader';
import { traceOnce } from './trace';

export const skins = {
  /** Folder of the screen atlases. */
  root: 'ui/',
  /** Large pictures that lie beside the atlases as files of their own. */
  loose: new Set<string>() as ReadonlySet<string>,
};

/** Skins of a screen folder (`publicUI/x.png`) lie in its atlas; every other path is a file's own. */
const inAtlas = /^([^/]*UI)\/[^/]+$/;

/** The picture now, when it is loaded. */
export function findSkin(skin: string): Texture | undefined {
  const place = placeOf(skin);
  const kept = Loader.get<Texture | LoadedAtlas>(place.url);
  if (!kept) return undefined;
  return kept instanceof Texture ? kept : kept.textures.get(skin);
}

/** The picture as soon as it is there; nothing when there is none, which is traced once. */
export async function loadSkin(skin: string): Promise<Texture | undefined> {
  const kept = await Loader.fetch<Texture | LoadedAtlas>(placeOf(skin).url);
  const texture = kept instanceof Texture ? kept : kept?.textures.get(skin);
  if (kept && !texture) traceOnce(`No picture ${skin}`);
  return texture;
}

function placeOf(skin: string): { url: string } {
  const atlas = inAtlas.exec(skin);
  if (!atlas) return { url: skin };
  return { url: skins.loose.has(skin) ? skins.root + skin : `${skins.root}${atlas[1]}.atlas` };
}

/** Every picture and sound of the game. A picture is listed when the class that draws it is loaded. */
import { density } from './density';
import { Picture } from './engine/Picture';
import { Sheet } from './engine/Sheet';

/**
 * The game's folder as seen from its page, the only thing in which two builds may differ: a build for a page that
 * lies inside the folder sets it to nothing.
 */
export const FOLDER: string = import.meta.env.VITE_MINIGAME_FOLDER ?? 'minigame/';

const EFFECTS = {
  button: 'button',
  hit: 'hit2',
  step: 'step',
  skate: 'skate',
  jump: 'jump2',
  slide: 'woosh',
  crunch: 'crunch',
  coin: 'ding',
  chirp: 'chirp',
};

const listed = new Map<string, Picture>();

export function picture(path: string, scaled = false): Picture {
  let found = listed.get(path);
  if (!found) {
    found = new Picture(path, density(path), scaled);
    listed.set(path, found);
  }
  return found;
}

export function sheet(path: string, frameWidth: number, frameHeight: number, scaled = false): Sheet {
  return new Sheet(picture(path, scaled), frameWidth, frameHeight);
}

export function allPictures(): Picture[] {
  return [...listed.values()];
}

export function soundFiles() {
  const file = (stem: string) => `${FOLDER}media/audio/${stem}.mp3`;
  const effects = Object.entries(EFFECTS).map(([name, stem]) => [name, file(`sfx/${stem}`)]);
  return { effects: Object.fromEntries(effects) as Record<string, string>, music: file('bgm') };
}

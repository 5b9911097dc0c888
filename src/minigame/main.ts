/** Starts the mini-game: the page, the loading screen, then the game itself. */
import './game.css';
import { allPictures, FOLDER, soundFiles } from './assets';
import { seedChance } from './engine/chance';
import { game } from './game';
import { setUpPage } from './gameConfig';
import { entityTypes, levels } from './levels';
import { splashPictures } from './menu/backdrop';
import { SplashLoader } from './menu/SplashLoader';
import { _STRINGS } from './strings';

setUpPage();
Object.assign(globalThis, { _STRINGS });
readDeveloperSettings();
attachGame();
await loadGame();

function attachGame() {
  const canvas = document.querySelector<HTMLCanvasElement>('#canvas');
  if (!canvas) throw new Error('The page has no canvas');
  game.screen.attach(canvas);
  game.input.attach(canvas);
  addEventListener('resize', () => game.resize(innerWidth, innerHeight, devicePixelRatio));
  game.director.define(levels, entityTypes);
  game.loadPlayerStats();
  addEventListener('storage', () => game.mergePlayerStats());
  // A phone may kill a hidden page without any further event.
  document.addEventListener('visibilitychange', () => document.hidden && game.savePlayerStats());
}

async function loadGame() {
  // The loading screen's own pictures come first, or there would be nothing to look at.
  const splash = splashPictures.map((picture) => picture.load(FOLDER));
  await Promise.allSettled(splash);
  const pictures = allPictures()
    .filter((picture) => !splashPictures.includes(picture))
    .map((picture) => picture.load(FOLDER));
  const { effects, music } = soundFiles();
  const font = document.fonts.load('20px mainfont', `${_STRINGS.Loading.Loading}0`);
  const loads = [...splash, font, ...pictures, ...game.sounds.load(effects, music)];
  await new SplashLoader(loads, () => {
    // Taps on the loading screen meant nothing that the game shows.
    game.input.clear();
    game.director.load('LevelOpening');
    game.run();
  }).load();
}

/** `?pace=3` plays three steps a frame, `?seed=1` repeats chance, `?fps` shows the frame rate. */
function readDeveloperSettings() {
  const query = new URLSearchParams(location.search);
  const pace = Number(query.get('pace'));
  if (pace >= 1) game.pace = Math.min(Math.round(pace), 10);
  if (query.has('seed')) seedChance(Number(query.get('seed')));
  game.showFps = query.has('fps');
  // For the browser's console and for play-throughs.
  Object.assign(globalThis, { game });
}

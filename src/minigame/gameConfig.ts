/**
 * The portal's links and the page functions that its pages may call. Every address is a setting of the deployment:
 * a page that knows better sets a global of the same name before this script runs.
 */
import { assign } from '../basics/assign';
import { FOLDER } from './assets';

interface Links {
  /** The portal's home page. */
  HOME_PATH: string;
  /** A page to land on. */
  LOAD_PATH: string;
  /** The mini-game's own address. */
  GAME_PATH: string;
  /** The page on which to follow the portal: an article of its account. */
  WEIXIN: string;
  /** The portal's other games; empty for none. */
  MORE_GAME: string;
  /** The portal's logo, a file beside the page. */
  LOGO_URL: string;
  /** Where the portal's app is to be had. */
  APP_URL: string;
}

interface Page extends Links {
  /** Coins of the last run. */
  myCoins: number;
  Glimrachangeweixin(): void;
  GlimragameHomePage_url(): void;
  Glimrachangelogo_url(): void;
  GlimragameApp_url(): void;
  Glimrafenxiang(): void;
}

declare global {
  var myCoins: Page['myCoins'];
  var MORE_GAME: Page['MORE_GAME'];
}

/** The defaults: all on the page's own server. */
const LOCAL: Links = {
  HOME_PATH: './',
  LOAD_PATH: './',
  GAME_PATH: '/game',
  WEIXIN: '/s?__biz=&mid=&idx=&sn=&scene=',
  MORE_GAME: './',
  LOGO_URL: 'logo.png',
  APP_URL: '/download.php',
};

export function setUpPage() {
  const page = globalThis as unknown as Page;
  assign(page, { ...LOCAL, ...given(page) });
  page.myCoins = 0;
  const portal = () => page.HOME_PATH.replace(/\/$/, '');
  page.Glimrachangeweixin = () => location.assign(page.WEIXIN);
  page.GlimragameHomePage_url = () => location.assign(portal() || '/');
  page.Glimrachangelogo_url = () => location.assign(`${portal()}/mini-game/common/image/logo.png`);
  page.GlimragameApp_url = () => location.assign(page.APP_URL);
  page.Glimrafenxiang = () => {
    const hint = document.getElementById('shareimg');
    if (!hint) return;
    show(hint, true);
    hint.onclick = () => show(hint, false);
  };
  setUpLayers();
  // Hides the address bar of some phones' browsers.
  addEventListener('load', () => scrollTo(0, 1));
  const more = document.querySelector<HTMLAnchorElement>('#more-games');
  if (more) more.href = page.MORE_GAME;
}

/** The hidden pictures over the game: a portal shows them when it wants to, a touch puts them away. */
function setUpLayers() {
  for (const layer of document.querySelectorAll<HTMLImageElement>('.layer')) {
    layer.loading = 'lazy';
    layer.src = FOLDER + layer.dataset.picture;
    layer.onclick = () => show(layer, false);
  }
}

/** A portal may have shown or hidden it by its style, which stands above `hidden`. */
function show(element: HTMLElement, isShown: boolean) {
  element.hidden = !isShown;
  element.style.display = isShown ? 'block' : '';
}

function given(page: Partial<Links>): Partial<Links> {
  const names = Object.keys(LOCAL) as (keyof Links)[];
  return Object.fromEntries(names.flatMap((name) => (name in page ? [[name, page[name]]] : [])));
}

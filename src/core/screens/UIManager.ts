import { findScreen, NO_SCREEN, type ScreenName } from '../../config/screens';
import { waitSign } from '../../engine/browser/waitSign';
import { reportFault, traceOnce } from '../../engine/diagnostics/trace';
import { Handler } from '../../engine/Handler';
import { type Press, pointer } from '../../engine/input/pointer';
import { Loader } from '../../engine/pictures/Loader';
import { Stage } from '../../engine/Stage';
import { LoaderManager } from '../data/LoaderManager';
import { EventEnum } from '../EventEnum';
import { GameConfig } from '../GameConfig';
import {
  type ArgsOf,
  type EventName,
  MessageManager,
  type Payload,
  type ScreenRequest,
} from '../MessageManager';
import { mustBeFilled } from '../places';
import { session } from '../session';
import { TraceUtils } from '../TraceUtils';
import { UIBase } from './UIBase';
import { type DataOf, UIEnum } from './UIEnum';
import { whereabouts } from './whereabouts';

/** Milliseconds after which a screen opens without the pictures that are still missing. */
const PATIENCE = 1500;
/** The same for a screen with `needsPictures`: only a stalled connection takes that long. */
const LONG_PATIENCE = 60_000;

/** All that opens over a game that stands while its player is on the way into it. */
const OF_LOGIN: readonly ScreenName[] = [UIEnum.ALERT, UIEnum.LOADING_BAR];

/** A screen whose `flushData` takes what `ScreenData` says. */
type ScreenClass<N extends ScreenName> = new () => UIBase & { flushData: (...data: DataOf<N>) => unknown };

/** A screen on its way: from the first request for it until it has answered what was asked meanwhile. */
interface Coming {
  /** What waits for it, in order. */
  requests: (() => void)[];
  /** The tap that asked for it, unless it stands for itself. */
  tap?: Press;
  /** Its files are there, and perhaps not yet the pictures that it shows. */
  isMade?: boolean;
}

/**
 * Opens and closes every screen by its name. A screen is created on first use, once its pictures have loaded, and then
 * kept; requests until then are queued and run in order.
 */
export class UIManager {
  /** The screens that were made, by name. */
  static readonly allModuleInstance = new Map<ScreenName, UIBase>();
  /** Whether the player may open a function or one of its pages, counted from 1. The check itself tells why not. */
  static checkFunction: ((name: ScreenName, sub: number, tell: boolean) => boolean) | undefined;
  static {
    mustBeFilled({ UIManager }, 'checkFunction');
  }

  private static readonly _classes = new Map<ScreenName, new () => UIBase>();
  /** The screens on their way, in the order in which they were last asked for. */
  private static readonly _coming = new Map<ScreenName, Coming>();

  /** The screens that have a class. */
  static get classes(): ReadonlyMap<ScreenName, new () => UIBase> {
    return UIManager._classes;
  }

  /** Says which class a screen is. */
  static register<N extends ScreenName>(name: N, screen: ScreenClass<N>) {
    UIManager._classes.set(name, screen);
  }

  static show(name: ScreenName) {
    if (mayOpen(name, 1)) UIManager.dispatch(name, `${name}${EventEnum.SHOW}`);
  }

  /** Opens a screen at one of its pages, counted from 0. */
  static jumpPage(name: ScreenName, page: number) {
    if (mayOpen(name, page + 1)) UIManager.dispatch(name, `${name}${EventEnum.JUMP}`, page);
  }

  /** Closes a screen that is open; one that is still on its way opens all the same. */
  static hide(name: ScreenName) {
    if (UIManager.isShow(name)) UIManager.dispatch(name, `${name}${EventEnum.HIDE}`);
  }

  /**
   * Closes an open screen and opens any other; a second tap doesn't stop one that is still on its way. A page beneath
   * another one is not open for the player: it comes to the top.
   */
  static swap(name: ScreenName) {
    const screen = UIManager.allModuleInstance.get(name);
    if (!screen) return UIManager.show(name);
    if (screen.isShow && isPage(name) && !screen.isTopPage) UIManager.goTo(name, () => UIManager.show(name));
    else if (mayOpen(name, 1)) UIManager.dispatch(name, `${name}${EventEnum.SWAP}`);
  }

  /** Hands a screen its data. A list is spread over the parameters of `flushData`: wrap one that is one argument. */
  static flushdata<N extends ScreenName>(name: N, ...payload: Payload<DataOf<N>>) {
    const [data] = payload as [unknown?];
    const type: ScreenRequest = `${name as ScreenName}${EventEnum.FLUSH_DATA}`;
    if (mayOpen(name, 1)) UIManager.dispatch(name, type, data);
  }

  /**
   * Goes to what a table or the server names: a screen, or a screen and one of its pages joined by a comma. Returns
   * whether it is open to the player.
   */
  static open(text: string): boolean {
    const [word, page] = text.split(',');
    const name = UIManager.nameOf(word);
    if (!name) return false;
    if (page === undefined) return UIManager.goTo(name, () => UIManager.show(name));
    const index = GameConfig.parseInt(page);
    return UIManager.goTo(name, () => UIManager.jumpPage(name, index), index);
  }

  /**
   * Leads the player from where they are to another screen. One that is open already may lie under other pages, so it
   * opens anew; and once a full page stands, the pop-ups that would cover it close. Returns whether it is open to them.
   */
  static goTo(name: ScreenName, open: () => void, page = 0): boolean {
    if (!mayOpen(name, page + 1)) return false;
    UIManager.hide(name);
    const covering = isPage(name)
      ? [...UIBase.popups].filter((popup) => !popup.isTool && popup.getView().parent !== Stage.root)
      : [];
    open();
    UIManager.after(name, () => {
      for (const popup of covering) popup.hide();
    });
    return true;
  }

  /** Checks a name from a table or the server. Nothing where it names no screen; an unknown name is traced. */
  static nameOf(text: string): ScreenName | undefined {
    const screen = findScreen(text);
    if (!screen && !NO_SCREEN.includes(text)) traceOnce(`${text}不存在，表格路径不对`);
    return screen?.name;
  }

  static isShow(name: ScreenName): boolean {
    return UIManager.allModuleInstance.get(name)?.isShow ?? false;
  }

  /** Whether a screen is open, or about to open once its pictures have loaded. */
  static isDue(name: ScreenName): boolean {
    return UIManager.isShow(name) || !!UIManager._coming.get(name)?.requests.length;
  }

  /** Whether a screen is open that celebrates. */
  static get isCelebrating(): boolean {
    return [...UIManager.allModuleInstance.values()].some((screen) => screen.celebrates && screen.isShow);
  }

  /** Raises an event for a screen, which is made first when it isn't there yet. */
  static dispatch<K extends EventName>(name: ScreenName, type: K, ...payload: Payload<ArgsOf<K>>) {
    if (GameConfig.canUIScale && session.isEntering && !OF_LOGIN.includes(name))
      return TraceUtils.trace(`${name} waits for the player to be in the game`);
    UIManager.after(name, () => MessageManager.event(type, ...payload));
  }

  /** Makes a screen ahead of its first use, so that it can open without a connection. */
  static preload(name: ScreenName) {
    if (!UIManager.allModuleInstance.has(name)) UIManager._prepare(name);
  }

  /** The screens on their way that were asked for before the one that is just opening. */
  static get overtaken(): readonly ScreenName[] {
    const names = [...UIManager._coming.keys()];
    const opening = names.findIndex((name) => UIManager.allModuleInstance.has(name));
    return opening < 0 ? names : names.slice(0, opening);
  }

  /** Closes a screen. One on its way is still made, but doesn't open. */
  static cancel(name: ScreenName) {
    if (UIManager.allModuleInstance.has(name)) return UIManager.hide(name);
    const coming = UIManager._coming.get(name);
    if (coming) Object.assign(coming, { requests: [], tap: undefined });
    waitSign.end(name);
  }

  /** Runs a function after the requests that are queued for a screen. */
  static after(name: ScreenName, run: () => void) {
    if (UIManager.allModuleInstance.has(name)) run();
    else UIManager._prepare(name, run);
  }

  /** Ends a screen. It is made anew when it is next asked for. */
  static destory(name: ScreenName) {
    const screen = UIManager.allModuleInstance.get(name);
    UIManager.allModuleInstance.delete(name);
    screen?.destory();
  }

  /** Closes every screen, also those on their way, and the pop-ups that screens have opened themselves. */
  static clearModuleName() {
    for (const name of UIManager._coming.keys()) UIManager.cancel(name);
    for (const screen of [...UIBase.popups, ...UIManager.allModuleInstance.values()]) screen.hide();
  }

  static {
    MessageManager.on(EventEnum.HIDE, UIManager, (screen: UIBase) =>
      UIManager._takeBack(({ target = null }, name) => isPopup(name) && screen.getView().contains(target)),
    );
    MessageManager.on(EventEnum.SHOW, UIManager, (screen: UIBase) => {
      if (!isPage(screen.name)) return;
      // A page that opens by itself, such as the legion's gate, may come after a tap on another.
      const isTapped = !!(pointer.tapping ?? UIManager._coming.get(screen.name as ScreenName)?.tap);
      UIManager._takeBack((_, name) => (isTapped || isPopup(name)) && UIManager.overtaken.includes(name));
    });
  }

  /**
   * A screen that goes, or that makes way for a page, takes along the pop-ups that were asked for there and are still on
   * their way, and a page that was tapped takes back those tapped before it. What the same tap asks for comes all the
   * same.
   */
  private static _takeBack(isLate: (tap: Press, name: ScreenName) => boolean) {
    for (const [name, { tap }] of UIManager._coming)
      if (tap && tap !== pointer.tapping && isLate(tap, name)) UIManager.cancel(name);
  }

  /** Screens whose names begin alike share their pictures. */
  static atlasOf(name: ScreenName): string {
    return `${GameConfig.uiPath}${name.split('_')[0]}.atlas`;
  }

  /** Fetches a screen's pictures, then makes it and raises all that waited for it. */
  private static _prepare(name: ScreenName, request?: () => void) {
    if (!UIManager._classes.has(name)) return traceOnce(`${name} is no screen that can be opened`);
    const coming = UIManager._coming.get(name) ?? { requests: [] };
    if (request) {
      UIManager._coming.delete(name);
      coming.requests.push(request);
      coming.tap = isPage(name) || isPopup(name) ? pointer.tapping : undefined;
      if (isPage(name)) whereabouts.page++;
      // A pop-up whose files came first would lie over the page.
      if (isPage(name) && coming.tap) UIManager._takeBack((_, other) => isPopup(other));
      waitSign.begin(name);
    }
    UIManager._coming.set(name, coming);
    const atlas = { url: UIManager.atlasOf(name) };
    // A screen made of shared pictures has no atlas of its own.
    const needed = LoaderManager.exists(atlas.url) ? [atlas] : [];
    LoaderManager.load(needed, Handler.create(undefined, UIManager._create, [name]));
  }

  /** The first finished load creates the screen. It opens once its pictures have arrived too, so that nothing is blank. */
  private static async _create(name: ScreenName) {
    const coming = UIManager._coming.get(name);
    if (!coming || coming.isMade) return;
    coming.isMade = true;
    const Screen = UIManager._classes.get(name)!;
    try {
      const { made, asked } = Loader.watch(() => new Screen());
      const complete = Promise.all(asked);
      const patience = made.needsPictures ? LONG_PATIENCE : PATIENCE;
      if (asked.size) await Promise.race([complete, new Promise((resolve) => setTimeout(resolve, patience))]);
      complete.then(() => waitSign.end(name));
      UIManager.allModuleInstance.set(name, made);
      made.name = name;
      TraceUtils.log('moduleName:', name, coming.requests.length > 0);
      if (isPopup(name)) coming.tap = undefined;
      for (const raise of coming.requests) raise();
    } catch (error) {
      // Whoever asked for it goes on, and nobody waits for what won't come.
      waitSign.end(name);
      reportFault(error);
    } finally {
      UIManager._coming.delete(name);
    }
  }
}

const isPage = (name: string) => findScreen(name)?.layer === 'uiContainer';

/** Opens over a screen and belongs to it. What covers everything, such as a fight's result, stands for itself. */
const isPopup = (name: string) => !isPage(name) && findScreen(name)?.layer !== 'topContainer';

function mayOpen(name: ScreenName, sub: number): boolean {
  return UIManager.checkFunction?.(name, sub, true) ?? true;
}

import { Handler } from '../../engine/Handler';
import { Loader } from '../../engine/Loader';
import { LoaderManager } from '../data/LoaderManager';
import { EventEnum } from '../EventEnum';
import { GameConfig } from '../GameConfig';
import { Global } from '../Global';
import { type ArgsOf, MessageManager, type Payload } from '../MessageManager';
import { TraceUtils } from '../TraceUtils';
import { PlaceholderScreen } from './PlaceholderScreen';
import type { UIBase } from './UIBase';
import { UIEnum } from './UIEnum';

/** Milliseconds after which a screen opens without the pictures that are still missing. */
const PATIENCE = 1500;

/** Some tables name this where there is nothing to open. */
const NOTHING = '-1';

/**
 * Opens and closes every screen by its name. A screen is made when it is first asked for, once its pictures have
 * arrived, and then kept; what is asked of it until then waits and follows in its order.
 */
export class UIManager {
  /** The screens that were made, by name. */
  static readonly allModuleInstance = new Map<string, UIBase>();
  /** Whether the player may open a function or one of its pages, counted from 1. The check itself tells why not. */
  static checkFunction: ((name: string, sub: number, tell: boolean) => boolean) | undefined;

  private static readonly _classes = new Map<string, new () => UIBase>();
  private static readonly _waiting = new Map<string, (() => void)[]>();
  /** Screens that wait for their pictures. */
  private static readonly _made = new Set<string>();

  /** Says which class a screen is. Until somebody does, a plain page stands in its place. */
  static register(name: string, screen: new () => UIBase) {
    UIManager._classes.set(name, screen);
  }

  static show(name: string) {
    if (mayOpen(name, 1)) UIManager.dispatch(name, name + EventEnum.SHOW);
  }

  /** Opens a screen at one of its pages, counted from 0. */
  static jumpPage(name: string, page: number) {
    if (mayOpen(name, page + 1)) UIManager.dispatch(name, name + EventEnum.JUMP, page);
  }

  /** Closes a screen that is open; one that is still on its way opens all the same. */
  static hide(name: string) {
    if (UIManager.isShow(name)) UIManager.dispatch(name, name + EventEnum.HIDE);
  }

  static swap(name: string) {
    if (mayOpen(name, 1)) UIManager.dispatch(name, name + EventEnum.SWAP);
  }

  /** Hands a screen its data. A list is spread over the parameters of `flushData`: wrap one that is one argument. */
  static flushdata(name: string, data?: unknown) {
    if (mayOpen(name, 1)) UIManager.dispatch(name, name + EventEnum.FLUSH_DATA, data);
  }

  /** Opens what a table names: a screen, or a screen and one of its pages joined by a comma. */
  static open(text: string) {
    if (text === NOTHING) return;
    const [name, page] = text.split(',');
    if (page === undefined) UIManager.show(name);
    else UIManager.jumpPage(name, GameConfig.parseInt(page));
  }

  static isShow(name: string): boolean {
    return UIManager.allModuleInstance.get(name)?.isShow ?? false;
  }

  /** Raises an event for a screen, which is made first when it isn't there yet. */
  static dispatch<K extends string>(name: string, type: K, ...payload: Payload<ArgsOf<K>>) {
    if (Global.isReload && name !== UIEnum.ALERT) return TraceUtils.trace('isReload, isAlert');
    const raise = () => MessageManager.event(type, ...payload);
    if (UIManager.allModuleInstance.has(name)) raise();
    else UIManager._prepare(name, raise);
  }

  /** Makes a screen ahead of its first use, so that it can open without a connection. */
  static preload(name: string) {
    if (!UIManager.allModuleInstance.has(name)) UIManager._prepare(name);
  }

  /** Runs something as soon as all that was asked of a screen before is done. */
  static after(name: string, run: () => void) {
    if (UIManager.allModuleInstance.has(name)) run();
    else UIManager._prepare(name, run);
  }

  /** Ends a screen. It is made anew when it is next asked for. */
  static destory(name: string) {
    const screen = UIManager.allModuleInstance.get(name);
    UIManager.allModuleInstance.delete(name);
    screen?.destory();
  }

  /** Closes every open screen. */
  static clearModuleName() {
    for (const screen of UIManager.allModuleInstance.values()) screen.hide();
  }

  /** Fetches a screen's pictures, then makes it and raises all that waited for it. */
  private static _prepare(name: string, ...requests: (() => void)[]) {
    UIManager._waiting.set(name, [...(UIManager._waiting.get(name) ?? []), ...requests]);
    const atlas = { url: `${GameConfig.uiPath}${name.split('_')[0]}.atlas` };
    // A screen made of shared pictures has no atlas of its own.
    const needed = UIManager._classes.has(name) && LoaderManager.exists(atlas.url) ? [atlas] : [];
    LoaderManager.load(needed, Handler.create(undefined, UIManager._create, [name]));
  }

  /** The first answer makes the screen; it opens when its own pictures have arrived too, so that nothing is blank. */
  private static _create(name: string) {
    if (!UIManager._waiting.has(name) || UIManager._made.has(name)) return;
    const Screen = UIManager._classes.get(name);
    const { made, asked } = Loader.watch(() => (Screen ? new Screen() : new PlaceholderScreen(name)));
    UIManager._made.add(name);
    if (!asked.size) return UIManager._open(name, made);
    const patience = new Promise((resolve) => setTimeout(resolve, PATIENCE));
    Promise.race([Promise.all(asked), patience]).then(() => UIManager._open(name, made));
  }

  private static _open(name: string, screen: UIBase) {
    const waiting = UIManager._waiting.get(name) ?? [];
    UIManager._waiting.delete(name);
    UIManager._made.delete(name);
    UIManager.allModuleInstance.set(name, screen);
    screen.name = name;
    TraceUtils.log('moduleName:', name, waiting.length > 0);
    for (const raise of waiting) raise();
  }
}

function mayOpen(name: string, sub: number): boolean {
  return UIManager.checkFunction?.(name, sub, true) ?? true;
}

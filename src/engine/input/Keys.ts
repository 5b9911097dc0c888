import { Dispatcher } from '../Dispatcher';
import type { AnyMethod, Method } from '../Handler';

export interface Key {
  /** The physical key, whatever the keyboard layout: `KeyW`, `Space`, `ArrowLeft`. */
  readonly code: string;
  readonly alt: boolean;
  readonly ctrl: boolean;
  readonly shift: boolean;
}

/** The keyboard, for play and for operators' keys. What is typed into a text field is not heard here. */
export class Keys {
  private static readonly _held = new Set<string>();
  private static readonly _notices = new Dispatcher();
  private static _hearing = false;

  /** Whether a key is held down now. */
  static isDown(code: string): boolean {
    Keys._hear();
    return Keys._held.has(code);
  }

  /** Runs once for every press of any key. */
  static onDown<C, B extends unknown[] = []>(caller: C, method: Method<C, B, [key: Key]>, args?: [...B]) {
    Keys._hear();
    Keys._notices.on('down', caller, method, args);
  }

  static offDown<C>(caller: C, method: AnyMethod<C>) {
    Keys._notices.off('down', caller, method);
  }

  private static _hear() {
    if (Keys._hearing) return;
    Keys._hearing = true;
    window.addEventListener('keydown', (event) => {
      if (isTyping(event) || event.repeat) return;
      Keys._held.add(event.code);
      const { code, altKey: alt, ctrlKey: ctrl, shiftKey: shift } = event;
      Keys._notices.event('down', [{ code, alt, ctrl, shift } satisfies Key]);
    });
    window.addEventListener('keyup', ({ code, key }) => {
      Keys._held.delete(code);
      // Some systems send no keyup for keys released while the command key is down.
      if (key === 'Meta') Keys._held.clear();
    });
    // Nor is there a keyup once the window has lost the focus.
    window.addEventListener('blur', () => Keys._held.clear());
  }
}

function isTyping({ target, isComposing }: KeyboardEvent): boolean {
  return isComposing || target instanceof HTMLInputElement || target instanceof HTMLTextAreaElement;
}

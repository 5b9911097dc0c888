import { assign } from '../../basics/assign';
import { fontMetrics, fontOf, type TextLook } from '../fonts';

export interface FieldLook extends TextLook {
  prompt: string;
  promptColor: string;
}

export type FieldKind = 'text' | 'password' | 'number';

/** What a password manager may fill a field with. */
export type Autofill = 'off' | 'username' | 'current-password' | 'new-password';

/** What the field reports. */
export interface FieldEvents {
  /** The player changed the text, or an input method has finished a word. */
  written(): void;
  /** Enter in a field of one line. */
  confirmed(): void;
  /** The Tab key: to the next field, or with shift to the one before. */
  next(step: 1 | -1): void;
  left(): void;
}

/**
 * A text field of the page that lies over the canvas while the player writes in it: so input methods, the phone's
 * keyboard, the clipboard and the caret work as everywhere.
 */
export class PageField {
  private readonly _element: HTMLInputElement | HTMLTextAreaElement;

  constructor(
    kind: FieldKind,
    severalLines: boolean,
    private readonly _events: FieldEvents,
  ) {
    const element = document.createElement(severalLines ? 'textarea' : 'input');
    this._element = element;
    if (element instanceof HTMLInputElement) element.type = kind === 'password' ? 'password' : 'text';
    element.className = 'page-field';
    element.inputMode = kind === 'number' ? 'numeric' : 'text';
    element.autocomplete = 'off';
    element.spellcheck = false;
    element.setAttribute('autocapitalize', 'off');
    element.addEventListener('input', (event) => {
      if (!(event as InputEvent).isComposing) this._events.written();
    });
    element.addEventListener('compositionend', () => this._events.written());
    element.addEventListener('keydown', (event) => this._press(event as KeyboardEvent));
    element.addEventListener('blur', () => {
      // The whole window lost the focus: the player comes back to the field.
      if (document.activeElement !== element) this._events.left();
    });
    preparePage();
  }

  get text(): string {
    return this._element.value;
  }

  /** The caret stays where it is, as far as the new text reaches. */
  set text(value: string) {
    const element = this._element;
    if (element.value === value) return;
    const caret = Math.min(element.selectionStart ?? value.length, value.length);
    element.value = value;
    element.setSelectionRange(caret, caret);
  }

  /** Makes the field part of a form that password managers recognise. */
  join(form: HTMLFormElement, autofill: Autofill) {
    this._element.autocomplete = autofill;
    this._element.name = autofill;
    form.append(this._element);
  }

  /** Makes the field invisible and untouchable: it is only there for autofill, while another field has the focus. */
  standBy(text: string) {
    this._element.value = text;
    this._element.tabIndex = -1;
    this._element.classList.add('standing-by');
  }

  open(text: string) {
    const element = this._element;
    element.value = text;
    if (!element.isConnected) document.body.append(element);
    this._focus();
    element.setSelectionRange(text.length, text.length);
    // Some phones open the keyboard only for a focus request after the touch has ended.
    window.addEventListener('touchend', () => element.isConnected && this._focus(), { once: true });
  }

  close() {
    this._element.remove();
  }

  /** `matrix` leads from the field's own pixels to the page's. */
  place(width: number, height: number, matrix: readonly number[]) {
    assign(this._element.style, {
      width: `${width}px`,
      height: `${height}px`,
      transform: `matrix(${matrix.join()})`,
    });
  }

  dress(look: FieldLook) {
    const { color, align, spacing, stroke, strokeColor, leading, prompt, promptColor } = look;
    const { fontSize: line } = fontMetrics(look);
    this._element.placeholder = prompt;
    assign(this._element.style, {
      font: fontOf(look),
      lineHeight: `${line + leading}px`,
      letterSpacing: `${spacing}px`,
      textAlign: align,
      color,
      webkitTextStroke: stroke ? `${stroke}px ${strokeColor}` : '',
    });
    this._element.style.setProperty('--prompt', promptColor);
  }

  private _focus() {
    if (document.activeElement !== this._element) this._element.focus({ preventScroll: true });
  }

  private _press(event: KeyboardEvent) {
    // During IME composition the keys belong to the input method.
    if (event.isComposing || event.keyCode === 229) return;
    if (event.key === 'Enter' && this._element instanceof HTMLInputElement) this._events.confirmed();
    else if (event.key === 'Escape') this._events.left();
    else if (event.key === 'Tab') this._events.next(event.shiftKey ? -1 : 1);
    else return;
    event.preventDefault();
  }
}

/** An empty form on the page. It is never sent: the game asks its services itself. */
export function pageForm(): HTMLFormElement {
  const form = document.createElement('form');
  form.addEventListener('submit', (event) => event.preventDefault());
  return document.body.appendChild(form);
}

let prepared = false;

function preparePage() {
  if (prepared) return;
  prepared = true;
  const style = document.createElement('style');
  style.textContent = `
    .page-field {
      position: fixed; left: 0; top: 0; margin: 0; padding: 0; border: 0; outline: 0; border-radius: 0;
      background: none; resize: none; box-sizing: border-box; transform-origin: 0 0; paint-order: stroke fill;
      appearance: none;
    }
    .page-field:autofill { background-clip: text; }
    .page-field.standing-by { pointer-events: none; -webkit-text-fill-color: transparent; }
    .page-field::placeholder { color: var(--prompt); opacity: 1; }`;
  document.head.append(style);
  // A press on the canvas must not blur the field by itself: the pressed control decides.
  window.addEventListener('mousedown', (event) => {
    if (event.target instanceof HTMLCanvasElement) event.preventDefault();
  });
}

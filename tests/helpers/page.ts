/** Lets the whole client run in Node: what it asks of a browser's page is there, and does nothing. Import it first. */
import './display';
import { createCanvas } from '@napi-rs/canvas';
import { WebSocket } from 'ws';

const nothing = () => {};

/** What isn't set is a function. */
const anything = (values = {}) =>
  new Proxy<object>(values, { get: (own, name) => (name in own ? Reflect.get(own, name) : nothing) });

const element = () => anything({ style: anything(), value: '' });

class Field {}

const standIns = {
  window: globalThis,
  innerWidth: 720,
  innerHeight: 1280,
  location: new URL('http://127.0.0.1/'),
  localStorage: { getItem: nothing, setItem: nothing, removeItem: nothing },
  addEventListener: nothing,
  removeEventListener: nothing,
  matchMedia: () => ({ matches: false, addEventListener: nothing }),
  getComputedStyle: () => ({}),
  HTMLInputElement: Field,
  HTMLTextAreaElement: Field,
  WebSocket,
  document: {
    createElement: (tag: string) => (tag === 'canvas' ? createCanvas(1, 1) : element()),
    addEventListener: nothing,
    body: element(),
    head: element(),
  },
};
Object.assign(globalThis, standIns);

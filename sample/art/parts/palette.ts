/** The colours that every part shares. */
import type { Hex } from '../kit/colour';

/** Light, middle and deep tone of one enamel or lacquer. */
export type Tones = readonly [light: Hex, middle: Hex, deep: Hex];

/**
 * Single tones picked by name, from pale to darkest, not a `Tones` triple to be spread over a
 * gradient.
 */
export const lacquer = { pale: '#744061', middle: '#52294A', deep: '#341A35', night: '#2A1430' } as const;
/**
 * Runs from light to deep like `Tones`, so it can be passed where three such tones are wanted.
 */
export const parchment = ['#FFF8E6', '#FAEED2', '#F0DDB4'] as const;

/** On parchment. */
export const ink = {
  body: '#6E3713',
  caption: '#8A5A34',
  value: '#2B3E59',
  heading: '#9A2E2A',
  gain: '#1C8A3A',
  short: '#FF3F3F',
  faint: '#A08868',
} as const;

/** Light, face, deep, lip. */
export const buttonTones = {
  main: ['#9BE07C', '#43AE57', '#1C7A40', '#0B5A2C'],
  second: ['#8CC9EA', '#3E86BE', '#24568E', '#173C6C'],
  danger: ['#FF9C7C', '#DC4A38', '#9C2424', '#7A1418'],
  grand: ['#FFE894', '#F6A93A', '#CE6A1E', '#8A3A10'],
  disabled: ['#D5CDC6', '#A69D9C', '#7E7478', '#5C5258'],
  lacquer: ['#C98AA0', '#8A4A6A', '#55294C', '#34163A'],
} as const;
/**
 * Taken from the keys, so a new row above widens this type by itself. The tone `lacquer` in it is
 * a button's set of four, apart from the constant `lacquer`.
 */
export type ButtonTone = keyof typeof buttonTones;

/** Qualities 0 to 6. */
export const quality: readonly { tones: Tones; name: Hex; seal: string }[] = [
  { tones: ['#F4EFE4', '#B9AFA2', '#6E655F'], name: '#FFFFFF', seal: '凡' },
  { tones: ['#A6E68C', '#4DAF52', '#1F6432'], name: '#82FC58', seal: '良' },
  { tones: ['#9AD4FF', '#3F8EDC', '#1C4A8E'], name: '#6FC6FF', seal: '优' },
  { tones: ['#DDB0FF', '#9A5AE0', '#4C2390'], name: '#DB9BFF', seal: '珍' },
  { tones: ['#FFF0A0', '#E8BC2C', '#8E6410'], name: '#FFE14D', seal: '极' },
  { tones: ['#FFC890', '#F07F28', '#96400E'], name: '#FFA53D', seal: '仙' },
  { tones: ['#FFA896', '#E03A30', '#86141E'], name: '#FF6A55', seal: '神' },
];

/** Metal, wood, earth, water, fire, in the order of their numbers. */
export const factions: readonly { sign: string; tones: Tones }[] = [
  { sign: '金', tones: ['#FFF6D0', '#E2AE48', '#8A5A1C'] },
  { sign: '木', tones: ['#D8F6B8', '#4FAE5E', '#1C5A34'] },
  { sign: '土', tones: ['#F6D8A8', '#B8743A', '#5E3420'] },
  { sign: '水', tones: ['#C8F2FF', '#3E94D0', '#184A86'] },
  { sign: '火', tones: ['#FFD0A0', '#E8502E', '#861A20'] },
];

/**
 * `satisfies` checks that each row has three tones yet keeps the exact keys; a plain
 * `Record<string, Tones>` annotation would turn `Enamel` into any string. `earth` repeats the
 * tones of the faction 土, and `grey` those of the disabled button without its third, so a change
 * to one does not reach the other.
 */
export const enamel = {
  plum: ['#E0A0C8', '#9A4A86', '#4C1E54'],
  azure: ['#A8DCF4', '#3C86BC', '#183F72'],
  jade: ['#BFEFC0', '#3FA07A', '#155248'],
  red: ['#FFB898', '#D84E3C', '#7A1828'],
  gold: ['#FFEFB0', '#E8A63A', '#8C4A14'],
  night: ['#B0B4E8', '#5460B0', '#232A62'],
  earth: ['#F6D8A8', '#B8743A', '#5E3420'],
  grey: ['#D5CDC6', '#A69D9C', '#5C5258'],
} as const satisfies Record<string, Tones>;
/**
 * Lets `medallion` look up its tones without a check, as a misspelt name already fails to compile.
 */
export type Enamel = keyof typeof enamel;

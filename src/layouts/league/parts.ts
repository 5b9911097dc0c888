/** What several of the legion's screens show. */
import { at, input, line, picture, portrait, row, stack, text } from '../kit';
import type { Own } from '../kit/piece';

export const flagSkin = (flag: number) => `leaguemainUI/qz${flag}.png`;
export const totemSkin = (totem: number) => `leaguemainUI/tt${totem}.png`;
export const dutySkin = (duty: number) => `leaguemainUI/sf${duty}.png`;
export const chestSkin = (icon: number, isOpen: boolean) => `leaguemainUI/${isOpen ? '' : 'lq'}${icon}.png`;

export const currencies = {
  contribution: 'leaguemainUI/icon1.png',
  coins: 'leaguemainUI/icon2.png',
  crystals: 'leaguemainUI/icon3.png',
} as const;

/** The measures of a flag's picture, and of the totem's place on its cloth. */
export const FLAG = { width: 240, height: 300, totem: 116, totemY: 74 };

/** A war flag with its totem, this high. */
export function standard(height: number) {
  const scaled = (length: number) => Math.round((length * height) / FLAG.height);
  return stack(
    { width: scaled(FLAG.width), height },
    picture('img_qz', '', scaled(FLAG.width), height),
    at(scaled((FLAG.width - FLAG.totem) / 2), scaled(FLAG.totemY), picture('img_tt', '', scaled(FLAG.totem))),
  );
}

/** An amount behind the picture of its currency. */
export const amount = <N extends string>(name: N, currency: keyof typeof currencies, words = '') =>
  line(
    { justify: 'center', gap: 4 },
    picture('', currencies[currency], 36),
    text(name, 'value', { text: words }),
  );

/** The player's crystals and legion coins. */
export const purse = () => {
  const pocket = { ground: 'sunk', height: 48, pad: 0 } as const;
  return row(row(pocket, amount('lb_sj', 'crystals')), row(pocket, amount('lb_xmb', 'coins')));
};

/** A head with the level on its lower rim. */
export const head = () =>
  stack(
    { width: 96, height: 100 },
    portrait(),
    at(0, 72, text('lb_lv', 'light', { width: 96, height: 28, align: 'center' })),
  );

export const dutyBadge = () => picture('img_sf', '', 84, 34);

export const paragraph = <N extends string>(name: N, prompt: string, own: Own<'TextInput'> = {}) =>
  input(name, prompt, {
    height: 170,
    fontSize: 24,
    multiline: true,
    valign: 'top',
    padding: '14,18,14,18',
    ...own,
  });

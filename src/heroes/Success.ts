import type { StruckGeneral, StruckGoodsAddInfo } from '../protocol/records';

/** `GROWTH` is a culture level or a soul form. */
export const SuccessKind = { STAR: 1, GROWTH: 2, DEIFIED: 3 } as const;

/** What the success pop-up celebrates: a kind of step, with the hero or with the training's reply. */
export type Success = [
  kind: (typeof SuccessKind)[keyof typeof SuccessKind],
  about: StruckGeneral | { id: string; info: StruckGoodsAddInfo[]; isGod?: number },
];

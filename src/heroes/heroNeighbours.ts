import { mustBeFilled, type Unfilled } from '../core/places';
import type { StruckGeneral, StruckGoods } from '../protocol/records';

declare module '../core/EventEnum' {
  interface EventArgs {
    /** The forge has learnt the state of what a hero wears. */
    EQUIP_DATA: [heroId: string];
  }
}

/** What the heroes need of features further down. Each hands itself over when it joins. */
interface HeroNeighbours {
  /** Plays the opening story. */
  story: { startPlot(): void };
  forge: {
    /** Asks for the state of what a hero wears, unless that was done before. */
    rqstGeneralEquips(heroId: string): void;
    /** Whether a worn piece can be strengthened, refined or inlaid. */
    checkEquipRed(piece: StruckGoods): boolean;
    /** Opens the forging of the piece in one of a hero's four slots, counted from 0, or the bag for an empty one. */
    openSlot(hero: StruckGeneral, index: number, piece: StruckGoods | undefined): void;
    equipAll(heroId: string): void;
    strengthenAll(heroId: string): void;
  };
  /** Whether an activated soul equipment is worn by nobody. */
  soulEquip: { isHasEquip(): boolean };
}

export const heroNeighbours: Unfilled<HeroNeighbours> = {
  story: undefined,
  forge: undefined,
  soulEquip: undefined,
};
mustBeFilled({ heroNeighbours });

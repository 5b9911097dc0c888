/** The developer command `veteran` makes a far-advanced player; each feature registers its own step of that. */
import type { Player } from './Player';

type Share = (player: Player) => void;

/** In their order: level and open functions, then things and heroes, then all that is built on them. */
const shares = { standing: [] as Share[], belongings: [] as Share[], progress: [] as Share[] };

/** Registers a feature's step. It should leave something to do: a level below the highest, a reward to claim. */
export function onVeteran(share: Share, turn: keyof typeof shares = 'progress') {
  shares[turn].push(share);
}

export function makeVeteran(player: Player) {
  for (const share of Object.values(shares).flat()) share(player);
}

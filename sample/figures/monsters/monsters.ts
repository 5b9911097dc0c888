/** Every monster by the picture that its table names; other colours make another monster of the same build. */
import { lighten, mix } from '../../art/kit/colour';
import type { Faction } from '../hero/types';
import type { Figure } from '../rig/types';
import { beast } from './beast';
import { carp } from './carp';
import { FOX } from './fox';
import { golem } from './golem';
import { coloursOf, little } from './little';
import { IMP } from './species';

export interface MonsterLook {
  /** What it is, such as `rat` or `paper-lantern`. */
  kind: string;
  /** Its shape, for kinds that have no build of their own. */
  body: string;
  tint: string;
  faction: Faction;
}

type Build = (look: MonsterLook) => Figure;

const furry = (tint: string) => ({
  fur: mix(lighten(tint, 0.6), '#F6EDE0', 0.6),
  coat: tint,
  socks: mix(tint, '#4A2030', 0.5),
  glow: '#FFB25A',
});

const KINDS: Record<string, Build> = {
  fox: ({ tint }) => beast(FOX, furry(tint)),
  'rock-golem': ({ tint }) => golem({ stone: tint }),
  'imp-laugh': ({ tint, faction }) => little(IMP, coloursOf(tint, { hair: '#C6402F' }), faction),
};

const BODIES: Record<string, Build> = {
  beast: KINDS.fox,
  heavy: KINDS['rock-golem'],
  human: KINDS['imp-laugh'],
  float: ({ tint }) => carp({ patch: tint, fin: lighten(tint, 0.5), skin: mix(tint, '#FFF4E4', 0.85) }),
};

export const monster: Build = (look) => (KINDS[look.kind] ?? BODIES[look.body])(look);

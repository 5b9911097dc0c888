/** Every monster by the picture that its table names; other colours make another monster of the same build. */
import { darken, lighten, mix } from '../../art/kit/colour';
import { FACTIONS } from '../hero/looks';
import type { ClassName, Faction } from '../hero/types';
import type { Figure } from '../rig/types';
import { beast } from './beast';
import { BULL, CAMEL, CROC, DEER, LION, METEOR, NIAN, RHINO, STONE_LION } from './beasts';
import { type BirdColours, bird } from './bird';
import { BROODER, BUTTERFLY, CRANE, HERON, KITE, PEACOCK, RAVEN, ROOSTER, SUNBIRD } from './birds';
import { carp } from './carp';
import { FOX } from './fox';
import { golem } from './golem';
import { coloursOf, little, type Species } from './little';
import { dragon, dragonColours } from './serpent';
import {
  APE,
  BAMBOO,
  BEAR,
  CLOUD_APE,
  DRUMMER,
  FROG,
  HEDGEHOG,
  IMP,
  KAPPA,
  MOLE,
  MONKEY,
  MONKEY_KING,
  POKER,
  PORCUPINE,
  PUPPET,
  RABBIT,
  RAT,
  SHRIMP,
  SKELETON,
  STONE_BOY,
  TOAD,
  TOLL_KAPPA,
} from './species';
import { thing } from './thing';
import { THINGS, thingColours } from './things';
import { isWanderer, wanderer } from './wanderer';

/**
 * The tables below are searched by `kind`. `body` matters for a lion, for a name that is both a
 * small creature and a thing, and as the last resort when no table knows the kind.
 */
export interface MonsterLook {
  /** What it is, such as `rat` or `paper-lantern`. */
  kind: string;
  /** Its shape, for kinds that have no build of their own. */
  body: string;
  /**
   * The one colour that nearly every shade of the figure is mixed from, so two monsters of one
   * kind can differ by this alone.
   */
  tint: string;
  faction: Faction;
  class: ClassName;
  /**
   * Here it acts as an identity, not as a source of chance: it is compared with the keys of
   * `CHIEFS` and, for herons, with 26048. Any other number leaves the ordinary build.
   */
  seed: number;
}

type Build = (look: MonsterLook) => Figure;

/**
 * The coat is the tint itself, while fur and socks are mixed from it. Callers spread the result
 * and put their own keys after it, so a later key replaces the one from here.
 */
const furry = (tint: string) => ({
  fur: mix(lighten(tint, 0.6), '#F6EDE0', 0.6),
  coat: tint,
  socks: mix(tint, '#4A2030', 0.5),
  glow: '#FFB25A',
});

/**
 * Things and dragons both take their glow from the faction, so the same tint glows differently in
 * another faction.
 */
const ownColours = ({ tint, faction }: MonsterLook) => thingColours(tint, FACTIONS[faction].glow);

const feathered = (tint: string): BirdColours => ({
  coat: tint,
  breast: mix(lighten(tint, 0.65), '#FFF6E6', 0.5),
  tips: darken(tint, 0.35),
  beak: '#F0A83A',
  iris: '#FFC83A',
});

/**
 * Fur and socks stay within 0.15 of the coat, so the figure reads as one piece of stone, where
 * `furry` gives a pale fur against the coat.
 */
const stony = (tint: string) => ({
  fur: lighten(tint, 0.15),
  coat: tint,
  socks: darken(tint, 0.15),
  glow: '#FFE08A',
});

/** Animals and spirits on two legs, with the colours that the tint alone doesn't give. */
const LITTLE: Record<string, [species: Species, wishes?: Parameters<typeof coloursOf>[1]]> = {
  rat: [RAT, { cloth: '#8A5A34' }],
  frog: [FROG, { cloth: '#C6402F' }],
  'toad-teeth': [TOAD, { cloth: '#5A2A34' }],
  hedgehog: [HEDGEHOG, { hair: '#7C8EA0' }],
  porcupine: [PORCUPINE, { hair: '#5A4638' }],
  monkey: [MONKEY, { cloth: '#E0A63E' }],
  gorilla: [APE, { cloth: '#8A3A2E' }],
  mole: [MOLE, { cloth: '#5E7A9A' }],
  rabbit: [RABBIT, { cloth: '#D98AC8' }],
  'bear-face': [
    BEAR,
    { skin: '#FBF4E8', hair: '#3A3440', limbs: '#3A3440', hands: '#4E4654', cloth: '#6DA04E' },
  ],
  'fish-monster': [KAPPA, { hair: '#2F5A5E', cloth: '#C98A50' }],
  shrimp: [SHRIMP, { cloth: '#2F5A8C' }],
  skeleton: [SKELETON, { iris: '#7FF0D0', cloth: '#7C8EA0' }],
  bamboo: [BAMBOO, { hair: '#3F9150', cloth: '#C98A45' }],
  'burning-passion': [POKER, { skin: '#4A3A3E', iris: '#FFB040', cloth: '#C24A2C' }],
  puppet: [PUPPET, { hair: '#3A2434', cloth: '#3E7A8A' }],
  broom: [STONE_BOY, { hair: '#6E6670', cloth: '#7A8F9E' }],
  'imp-laugh': [IMP, { hair: '#C6402F' }],
  // The thunder beast, which has no other shape than its drums
  drum: [DRUMMER, { hair: '#F2C84A', cloth: '#5A4A8E' }],
};

/** Chiefs among their kind, by their number. */
const CHIEFS: Record<number, Species> = { 26002: MONKEY_KING, 26004: TOLL_KAPPA, 26034: CLOUD_APE };

/**
 * `monster` looks here before `LITTLE` and `THINGS`, so an entry here hides one of the same name
 * there.
 */
const KINDS: Record<string, Build> = {
  fox: ({ tint }) => beast(FOX, furry(tint)),
  // A lion of heavy body is a statue with its own build and stony colours; any other body gives
  // the living one, with redder socks than `furry` mixes.
  lion: ({ tint, body }) =>
    body === 'heavy'
      ? beast(STONE_LION, stony(tint))
      : beast(LION, { ...furry(tint), socks: mix(tint, '#8A3A1E', 0.55) }),
  'deer-head': ({ tint }) =>
    beast(DEER, { ...furry(mix(tint, '#C98A50', 0.45)), coat: mix(tint, '#C98A50', 0.3) }),
  camel: ({ tint }) => beast(CAMEL, furry(tint)),
  'croc-jaws': ({ tint }) => beast(CROC, furry(tint)),
  bull: ({ tint }) => beast(BULL, furry(tint)),
  'rhinoceros-horn': ({ tint }) => beast(RHINO, furry(tint)),
  'horned-reptile': ({ tint }) => beast(NIAN, furry(tint)),
  'burning-meteor': ({ tint }) => beast(METEOR, { ...furry('#6A4A50'), socks: tint }),
  'rock-golem': ({ tint }) => golem({ stone: tint }),
  // The lake's, the one that keeps the night, the dancer of the lantern feast, and one of sugar
  'sea-dragon': (look) => dragon(dragonColours(ownColours(look), '#BFE6EC')),
  'dragon-head': (look) => dragon(dragonColours(ownColours(look), '#F2B441')),
  'dragon-spiral': (look) => dragon(dragonColours(ownColours(look), '#FFE08A')),
  'double-dragon': (look) => dragon(dragonColours(ownColours(look), '#FFF4D0')),
  'flying-trout': ({ tint }) => carp({ patch: tint, fin: lighten(tint, 0.5) }),
  // A catfish is a carp that gave up on colours.
  'angler-fish': ({ tint }) =>
    carp({ patch: darken(tint, 0.35), fin: lighten(tint, 0.25), skin: mix(tint, '#E8D8B8', 0.45) }),
  // Number 26048 changes the build alone; the colours are the same for both. Of what `feathered`
  // gives, only beak and iris still count, as breast and tips are fixed below and the coat is the
  // tint either way.
  heron: ({ tint, seed }) =>
    bird(seed === 26048 ? CRANE : HERON, {
      ...feathered(tint),
      coat: tint,
      breast: '#FFFBF2',
      tips: '#3A4458',
    }),
  rooster: ({ tint }) => bird(ROOSTER, { ...feathered(tint), tips: '#2F6A5A' }),
  raven: ({ tint }) => bird(RAVEN, { ...feathered(tint), beak: '#8A8FA0' }),
  'egyptian-bird': ({ tint }) => bird(SUNBIRD, { ...feathered('#4A3A44'), tips: tint }),
  'feathered-wing': ({ tint }) => bird(PEACOCK, { ...feathered(tint), tips: '#3A5AC0' }),
  'nest-eggs': ({ tint }) => bird(BROODER, feathered(tint)),
  'butterfly-flower': ({ tint }) =>
    bird(BUTTERFLY, { ...feathered(tint), breast: '#FFE6D0', tips: '#8A4AB0' }),
  kite: ({ tint }) => bird(KITE, { ...feathered(tint), tips: '#D8402C' }),
};

/**
 * The last resort of `monster`, so `look.body` must be one of these keys whenever no table knows
 * the kind. Two entries borrow their builder from `KINDS` while the module loads, so this must
 * stay below it.
 */
export const BODIES: Record<string, Build> = {
  beast: KINDS.fox,
  heavy: KINDS['rock-golem'],
  // No wishes are passed, so these colours follow from the tint alone.
  human: ({ tint, faction }) => little(IMP, coloursOf(tint), faction),
  float: ({ tint }) => carp({ patch: tint, fin: lighten(tint, 0.5), skin: mix(tint, '#FFF4E4', 0.85) }),
};

/**
 * The order of the tests is the rule: wanderers, then `KINDS`, small creatures, things, and the
 * bare body at the end. Moving a test changes the figure of every name that two of them accept.
 */
export const monster: Build = (look) => {
  const { kind, tint, faction, seed } = look;
  if (isWanderer(kind)) return wanderer(kind, look);
  if (kind in KINDS) return KINDS[kind](look);
  // A name in both tables is drawn as a thing when its body floats and as a small creature
  // otherwise.
  if (kind in LITTLE && !(kind in THINGS && look.body === 'float')) {
    const [species, wishes] = LITTLE[kind];
    // A chief replaces the species but keeps the colours of its kind: number 26002 with the kind
    // `monkey` is built as `MONKEY_KING` and still wears the cloth '#E0A63E'.
    return little(CHIEFS[seed] ?? species, coloursOf(tint, wishes), faction);
  }
  if (kind in THINGS) return thing(THINGS[kind], ownColours(look));
  return BODIES[look.body](look);
};

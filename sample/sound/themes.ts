/** The melodies of the world, all on five notes, and what lies under each bar. */

export interface Theme {
  /** Phrases by letter. */
  phrases: Record<string, string>;
  /** In which order they are played; a capital is for the strings, a small letter for the flute. */
  form: string;
  /** The lowest note under every bar of a phrase. */
  ground: Record<string, string>;
}

/** On the road: somebody walks and looks about. */
export const ROAD: Theme = {
  phrases: {
    a: "3:1.5 5:.5 6 1' | 6 5:.5 3:.5 5:2 | 6 1':.5 2':.5 3' 2' | 1':.5 6:.5 1' 5:2",
    b: "3:1.5 5:.5 6 1' | 2' 1':.5 6:.5 5:2 | 3 5:.5 6:.5 5 3 | 2 3:.5 2:.5 1:2",
    c: "1':1.5 2':.5 3' 5' | 3' 2':.5 1':.5 2':2 | 6 1':.5 2':.5 1' 6 | 5:3 -",
    d: "6:1.5 1':.5 6 5 | 3 5:.5 6:.5 5:2 | 3:.5 2:.5 3 5 3:.5 2:.5 | 1:3 -",
  },
  form: 'ABcdAb',
  ground: { a: '1 6, 4 5', b: '1 2 6, 5,', c: '6, 2 4 5', d: '4 1 5, 1' },
};

/** Along the river: long notes, and water under them. */
export const RIVER: Theme = {
  phrases: {
    a: "5:2 6:.5 5:.5 3 | 2:3 3 | 5:1.5 6:.5 1' 6 | 5:3 -",
    b: "1':2 2':.5 1':.5 6 | 5:2 3 5 | 6:1.5 5:.5 3 2 | 1:3 -",
    c: "6:.5 1':.5 2' 1':.5 6:.5 5 | 6:2 5 3 | 5:.5 6:.5 5 3:.5 2:.5 3 | 2:3 -",
    d: "3 5:.5 6:.5 1':2 | 6:.5 5:.5 3 5:2 | 2 3:.5 5:.5 3 2 | 1:3 -",
  },
  form: 'aBcDaB',
  ground: { a: '1 2 6, 5,', b: '4 1 2 5,', c: '6, 4 1 5,', d: '6, 1 5, 1' },
};

/** High up: the road narrows, and somebody thinks of those who stayed at home. */
export const HEIGHTS: Theme = {
  phrases: {
    a: '6,:1.5 1:.5 2 3 | 5:1.5 6:.5 3:2 | 2 3:.5 5:.5 3 2:.5 1:.5 | 6,:3 -',
    b: "3:1.5 5:.5 6 1' | 2':1.5 1':.5 6:2 | 5 6:.5 5:.5 3 2 | 3:3 -",
    c: "6:2 1':.5 6:.5 5 | 3:2 5:.5 3:.5 2 | 1 2:.5 3:.5 5 3 | 2:3 -",
    d: "3':1.5 2':.5 1' 6 | 5:.5 6:.5 1' 6:2 | 3:.5 5:.5 3 2 1 | 6,:3 -",
  },
  form: 'AbCdaB',
  ground: { a: '6, 1 4 6,', b: '6, 2 5, 1', c: '4 1 6, 5,', d: '6, 4 1 6,' },
};

/** A fight, but nobody means it: quick, proud, with a wink. */
export const FIGHT: Theme = {
  phrases: {
    a: "6:.5 6:.5 1' 6:.5 5:.5 6 | 3:.5 5:.5 6 5:.5 3:.5 2 | 6:.5 6:.5 1' 2':.5 3':.5 2' | 1':.5 6:.5 1' 6:2",
    b: "3':1.5 2':.5 1' 2' | 6 1':.5 6:.5 5:2 | 3:.5 5:.5 6 1':.5 2':.5 1' | 6:3 -",
    c: "6, 3:.5 3:.5 2:.5 3:.5 5 | 6 5:.5 3:.5 2:2 | 3 6:.5 6:.5 5:.5 6:.5 1' | 2':.5 1':.5 5 6:2",
    d: "1':.5 1':.5 2' 3':.5 5':.5 3' | 2':.5 3':.5 2' 1':.5 6:.5 5 | 6 5:.5 3:.5 5:.5 6:.5 1' | 6:3 -",
  },
  form: 'ABCdABcD',
  ground: { a: '6, 1 4 6,', b: '4 5 1 6,', c: '6, 2 4 5', d: '1 5, 4 6,' },
};

/** Lamps at night. */
export const LAMPS: Theme = {
  phrases: {
    a: '3:3 5 | 6:2 5:2 | 3:1.5 2:.5 1 2 | 3:4',
    b: "5:3 6 | 1':2 6:2 | 5:1.5 3:.5 2 3 | 2:4",
    c: "6:3 1' | 2':2 1':2 | 6:1.5 5:.5 3 5 | 6:4",
    d: '3:3 2 | 1:2 6,:2 | 1:1.5 2:.5 3 2 | 1:4',
  },
  form: 'abcd',
  ground: { a: '1 4 6, 1', b: '1 4 2 5,', c: '6, 2 4 6,', d: '4 6, 5, 1' },
};

/** Two who respect each other: question and answer, neither waits for long. */
export const DUEL: Theme = {
  phrases: {
    a: "2:.5 5:.5 6:.5 5:.5 6 1' | 2':1.5 1':.5 6:2 | 5:.5 6:.5 5:.5 3:.5 2 3 | 5 2:2 -",
    b: "6:.5 1':.5 2' 1':.5 2':.5 3' | 5':1.5 3':.5 2':2 | 1':.5 2':.5 1':.5 6:.5 5 6 | 2:3 -",
    c: "2:1.5 3:.5 5 - | 3:1.5 5:.5 6 - | 5:.5 6:.5 1' 6:.5 1':.5 2' | 3':.5 2':.5 1' 2':2",
    d: "5':.5 3':.5 2' 3':.5 2':.5 1' | 2':.5 1':.5 6 1':.5 6:.5 5 | 6:.5 6:.5 5 3 5 | 2:3 -",
  },
  form: 'abCdAbcD',
  ground: { a: '2 5, 1 2', b: '4 5, 4 2', c: '2 1 4 5,', d: '1 5, 4 2' },
};

/** Something large stands in the way: it comes up from below, step by heavy step. */
export const GIANT: Theme = {
  phrases: {
    a: '6,:1.5 6,:.5 1 6, | 2:1.5 1:.5 6,:2 | 6,:1.5 1:.5 3 2 | 1:.5 2:.5 1 6,:2',
    b: "6:2 5:.5 6:.5 3 | 1':2 6:.5 5:.5 6 | 2':1.5 3':.5 2' 1' | 6:3 -",
    c: "3':1.5 3':.5 2' 1' | 2':1.5 2':.5 1' 6 | 1':.5 6:.5 5 3:.5 5:.5 6 | 3:3 -",
    d: "6 3:.5 5:.5 6 1' | 2' 1':.5 2':.5 3':2 | 5':.5 3':.5 2' 1':.5 2':.5 1' | 6:3 -",
  },
  form: 'AbCdABcD',
  ground: { a: '6, 4 1 6,', b: '6, 4 5, 6,', c: '1 5, 4 1', d: '6, 5, 1 6,' },
};

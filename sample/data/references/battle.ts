import {
  anything,
  battleground,
  type Check,
  columns,
  each,
  foes,
  type Keys,
  type Ladders,
  like,
  maybe,
  ownPictures,
  type References,
  strength,
  things,
  to,
  whole,
} from '../checks';

export const keys: Keys = { stage_monster: ['type', 'id'] };

const aims = /^(near|rank|line|weak|strong|all|allies|low[1-6]|rand[1-6])$/;
const whom = '@(hit|self|allies|fallen|kill)';
const keywords = new RegExp(`^(extra|(again|drain|finish)\\*\\d+|anger\\*-?\\d+${whom}|cleanse${whom})$`);
const buffs = new RegExp(`^\\d+\\*\\d+\\*\\d+\\*\\d+${whom}$`);

/** A keyword with its amount, or a buff with its strength, rounds and chance; and who gets it. */
const effect: Check = (cell, known, row) =>
  buffs.test(cell)
    ? to('buff')(cell.split('*')[0], known, row)
    : like('effect such as 12*20*2*100@allies or drain*30', keywords)(cell, known, row);

export const references: References = {
  pass: {
    wave: whole(1),
    reward: things,
    boosID: to('monster'),
    '~foes': foes,
    '~str': strength,
    '~map': battleground,
  },
  plot: {
    general: to('general', '0', ''),
    ...columns('info ~who', anything),
    attact: maybe(each(',', whole(1, 12))),
  },
  plot_config: { map: battleground },
  skill: {
    '~aim': like('aim', aims),
    '~rate': whole(),
    '~effects': maybe(each(',', effect)),
    '~who': anything,
  },
  monster: {
    hp: whole(1),
    icon: ownPictures('icon', 'monster', 'general'),
    spine: ownPictures('spine', 'monster', 'general'),
    ...columns('~skill ~rage', to('skill')),
    '~str': strength,
    '~home': anything,
  },
  stage_monster: { res: maybe(to('monster')) },
};

export const ladders: Ladders = { pass: { steps: ['id'] }, plot: { steps: ['id'] } };

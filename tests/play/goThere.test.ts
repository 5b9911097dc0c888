/** Buttons that lead elsewhere: the player always sees where they have arrived. */
import { test } from 'vitest';
import { playThrough } from './helpers/playThrough';

const { server, open, see, gone, tap } = await playThrough({ commands: ['veteran'] });

test('from a hero of the collection back to the summons beneath it', async () => {
  await open('shopUI', 0);
  await tap('btn_tj');
  await tap('handbookUI spr_dj');
  await tap('herorecordUI btn_hq');
  await tap('BagTipPathMediator btn_qw');
  await gone('BagTipPathMediator');
  await tap('shopUI btn_zysm');
  await tap('occupationUI btn_gb');
});

test('from the pop-up of rewards to a hero', async () => {
  await server('popup');
  await tap('gainrewardUI list_item lb_cellName', /雪笺/);
  await gone('gainrewardUI');
  await tap('herorecordUI btn_return');
});

test('from the choice of a hero to the fragments, where the bag is a bag again', async () => {
  await open('leaguedonateUI');
  await tap('leaguedonateUI spr_hero');
  await see('bagUI row');
  await open('bagUI', 4);
  await tap('bagUI tab_btn item1');
  await tap('bagUI btn_return');
});

test('from a lost fight, which closes once the lineup stands', async () => {
  await server('train 1');
  await server('fight 300');
  await tap('battleUI btn_tg');
  await tap('fightfailUI btn_zr');
  await gone('battlestageUI');
  await tap('arrayUI btn_return');
});

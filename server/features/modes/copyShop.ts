/** The shops of the timed boss and of the fight-soul hall. */
import {
  Rqst13502,
  Rqst13503,
  Rqst14404,
  Rqst14408,
  Rspd13502,
  Rspd13503,
  Rspd14404,
  Rspd14408,
  ShelfWish,
  StruckCommodityList,
} from '../../../src/protocol/copyShop';
import { MoneyTypeEnum } from '../../../src/protocol/things';
import type { Player } from '../../core/Player';
import { on } from '../../core/registry';
import { openingOf } from '../account/functions';
import { Shelves } from './shelves';

const SLOTS = 9;

const boss = new Shelves('boss', SLOTS, MoneyTypeEnum.INTEGRAL, openingOf('BOSS'));
const fightSoul = new Shelves('fightSoul', SLOTS, MoneyTypeEnum.RANK, openingOf('FIGHTSOUL'));

function shelfFor(player: Player, shop: Shelves, wish: number) {
  const { slots, until } =
    wish === ShelfWish.REFRESH ? shop.refresh(player, MoneyTypeEnum.GOLD) : shop.of(player);
  return {
    list: slots.map((slot, index) => new StruckCommodityList({ pos: index + 1, ...slot })),
    time: until,
  };
}

on(Rqst13502, (player, { type }) => player.send(new Rspd13502(shelfFor(player, boss, type))));
on(Rqst14404, (player, { type }) => player.send(new Rspd14404(shelfFor(player, fightSoul, type))));

on(Rqst13503, (player, { pos }) => {
  boss.sell(player, pos);
  player.send(new Rspd13503({ pos }));
});

on(Rqst14408, (player, { pos }) => {
  fightSoul.sell(player, pos);
  player.send(new Rspd14408({ pos }));
});

/** The whole bag and the team, which the client requests on entering the game. */
import { Rqst10800, Rspd10800, Rspd10805 } from '../../../src/protocol/bag';
import { Rspd10902 } from '../../../src/protocol/heroes';
import { on } from '../../core/registry';
import { assists, describePieces, team } from '../heroes/heroes';
import { bag, PIECES_A_FRAME } from './bag';

on(Rqst10800, (player) => {
  const goods = describePieces(player, Object.keys(bag(player).pieces));
  const generalInfo = team(player);
  player.send(
    new Rspd10800({ goodsInfo: goods.slice(0, PIECES_A_FRAME), generalInfo, karma: assists(player) }),
  );
  for (let at = PIECES_A_FRAME; at < goods.length; at += PIECES_A_FRAME)
    player.send(new Rspd10805({ goodslist: goods.slice(at, at + PIECES_A_FRAME) }));
  // The first list of heroes also triggers the opening story.
  player.send(new Rspd10902({ list: generalInfo }));
});

import { session } from '../../core/session';
import { waitSign } from '../../engine/browser/waitSign';
import { Rqst10111 } from '../../protocol/battle';

/** Ends the fight. The wait sign shows while the scene is long in coming, unless the connection is lost. */
export function returnToScene() {
  if (session.isPlaying) waitSign.begin(session);
  new Rqst10111().send();
}

import { FRAGMENTS, MAPS } from '../../../protocol/travel';
import { pieceSkin } from './jigsawUIUI';

/** Only the picture that is looked at gets loaded. */
export const looseSkins = MAPS.flatMap((map) => FRAGMENTS.map((fragment) => pieceSkin(map, fragment)));

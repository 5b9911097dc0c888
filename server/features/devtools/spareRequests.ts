/** Requests that have a number but no screen that sends them. Only the protocol tester can: they are taken, and do nothing. */

import { Rqst14327 } from '../../../src/protocol/activities';
import { Rqst10802 } from '../../../src/protocol/bag';
import { Rqst10200 } from '../../../src/protocol/battle';
import { Rqst14503 } from '../../../src/protocol/channels';
import { Rqst10305 } from '../../../src/protocol/chat';
import { Rqst10402 } from '../../../src/protocol/crossServer';
import { Rqst11406, Rqst11410 } from '../../../src/protocol/friends';
import { Rqst13614, Rqst13617, Rqst13619 } from '../../../src/protocol/legion';
import { Rqst10005 } from '../../../src/protocol/login';
import { Rqst11110 } from '../../../src/protocol/mall';
import { Rqst14001 } from '../../../src/protocol/relic';
import {
  Rqst10112,
  Rqst10113,
  Rqst10114,
  Rqst10115,
  Rqst10116,
  Rqst10117,
} from '../../../src/protocol/scene';
import { Rqst10502 } from '../../../src/protocol/shooter';
import { Rqst11204, Rqst11205 } from '../../../src/protocol/tasks';
import { Rqst13705 } from '../../../src/protocol/tavern';
import { Rqst10912 } from '../../../src/protocol/training';
import { Rqst11306 } from '../../../src/protocol/wing';
import { on } from '../../core/registry';

const spare = [
  Rqst10005,
  Rqst10112,
  Rqst10113,
  Rqst10114,
  Rqst10115,
  Rqst10116,
  Rqst10117,
  Rqst10200,
  Rqst10305,
  Rqst10402,
  Rqst10502,
  Rqst10802,
  Rqst10912,
  Rqst11110,
  Rqst11204,
  Rqst11205,
  Rqst11306,
  Rqst11406,
  Rqst11410,
  Rqst13614,
  Rqst13617,
  Rqst13619,
  Rqst13705,
  Rqst14001,
  Rqst14327,
  Rqst14503,
];

for (const request of spare) on<unknown>(request, () => {});

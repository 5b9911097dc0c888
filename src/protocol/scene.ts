/** The world that players walk in. */
import { request } from '../formats/message';

/** Enters the scene. */
export class Rqst10101 extends request(10101) {}

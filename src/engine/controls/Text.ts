import { Label } from './Label';

/** Text whose height follows its content. */
export class Text extends Label {}

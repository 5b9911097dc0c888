import { Control } from './Control';

/** Groups controls. */
export class Box extends Control {}

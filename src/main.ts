/** Stage two: the game itself. */
export class GameMain {}

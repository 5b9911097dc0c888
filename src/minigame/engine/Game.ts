/** The running game: its screen, input, sounds and level, and the main loop. */
import { clock } from './Clock';
import { Director } from './Director';
import { Input } from './Input';
import { Screen } from './Screen';
import { Sounds } from './Sounds';
import { World } from './World';

export class Game {
  readonly screen = new Screen();
  readonly input = new Input(this.screen);
  readonly world = new World();
  readonly director = new Director(this.world);
  readonly sounds = new Sounds();
  /** Frames drawn in the last whole second. */
  fps = 0;
  /** Steps of play per drawn frame; more than one lets a developer wait less. */
  pace = 1;
  private _frames = 0;
  private _second = 0;
  private _last = 0;

  run() {
    requestAnimationFrame((time) => {
      this._last = time;
      this._second = time;
      this._frame(time);
    });
    document.addEventListener('visibilitychange', () => {
      this.sounds.hush(document.hidden);
      if (document.hidden) for (const entity of this.world.all) entity.hiddenByPage();
    });
  }

  /** One step of play, without drawing. */
  step(seconds: number) {
    this.director.switchIfDue();
    clock.advance(seconds);
    this.input.beginFrame();
    this.world.update();
    this.input.endFrame();
  }

  resize(width: number, height: number, density: number) {
    const shift = this.screen.fit(width, height, density);
    for (const entity of this.world.all) entity.resized(shift);
  }

  private readonly _frame = (time: number) => {
    const seconds = (time - this._last) / 1000;
    this._last = time;
    for (let step = 0; step < this.pace; step++) this.step(seconds);
    this.world.draw(this.screen.context);
    this._countFrame(time);
    requestAnimationFrame(this._frame);
  };

  private _countFrame(time: number) {
    this._frames++;
    if (time - this._second < 1000) return;
    this.fps = Math.round((this._frames * 1000) / (time - this._second));
    this._frames = 0;
    this._second = time;
  }
}

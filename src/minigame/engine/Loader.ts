/** Loads a list of things and tells how far it is. What can't be had is reported and left out. */
export abstract class Loader {
  /** Part of the list that has arrived, 0 to 1. */
  loaded = 0;
  /** Part that the progress bar shows. */
  drawn = 0;

  constructor(private readonly _loads: Promise<unknown>[]) {}

  /** Draws while loading; resolves when the last frame has been drawn. */
  async load() {
    let arrived = 0;
    for (const load of this._loads) {
      load
        .catch((error: unknown) => console.warn('Not loaded:', error))
        .finally(() => {
          arrived++;
          this.loaded = arrived / this._loads.length;
        });
    }
    while (this.loaded < 1 && this._loads.length) {
      this.draw();
      await new Promise((next) => requestAnimationFrame(next));
    }
    this.end();
  }

  protected abstract draw(): void;
  protected abstract end(): void;
}

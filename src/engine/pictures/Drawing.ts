import { Graphics, Texture } from 'pixi.js';
import { PictureNode } from './PictureNode';
import { showSkin } from './skins';

type Mark = PictureNode | Graphics;

/**
 * Pictures and shapes drawn into a control beneath its children, in the order in which they are drawn. Clearing and
 * drawing again costs little, so what changes all the time (a health bar) may do just that.
 */
export class Drawing {
  /** The nodes in use, followed by spare ones from an earlier drawing. */
  private readonly _marks: Mark[] = [];
  private _used = 0;
  private _version = 0;

  /** `add` puts a node on the control, in the place of another where one is given. */
  constructor(private readonly _add: (node: Mark, instead?: Mark) => void) {}

  clear(): this {
    for (let i = 0; i < this._used; i++) {
      const mark = this._marks[i];
      if (mark instanceof PictureNode) mark.stretch(0, 0);
      else mark.clear();
    }
    this._used = 0;
    this._version++;
    return this;
  }

  /** A picture by its skin or as it is, at its own size where none is given. */
  picture(picture: string | Texture, x = 0, y = 0, width?: number, height?: number): this {
    const node = this._next(PictureNode);
    node.paint('#ffffff');
    node.position.set(x, y);
    node.stretch(width, height);
    if (picture instanceof Texture) node.texture = picture;
    else {
      const version = this._version;
      showSkin(
        picture,
        (texture) => {
          node.texture = texture;
        },
        () => this._version === version && !node.destroyed,
      );
    }
    return this;
  }

  /** One picture at many points. */
  pictures(picture: string | Texture, points: Iterable<readonly [x: number, y: number]>): this {
    for (const [x, y] of points) this.picture(picture, x, y);
    return this;
  }

  rect(x: number, y: number, width: number, height: number, color: string): this {
    const node = this._next(PictureNode);
    node.texture = Texture.WHITE;
    node.paint(color);
    node.position.set(x, y);
    node.stretch(width, height);
    return this;
  }

  circle(x: number, y: number, radius: number, color: string): this {
    this._next(Graphics).circle(x, y, radius).fill(color);
    return this;
  }

  /** A sector of a circle between two angles in degrees, clockwise; 0 points to the right, -90 up. */
  pie(x: number, y: number, radius: number, from: number, to: number, color: string): this {
    const turn = to < from ? to + 360 * Math.ceil((from - to) / 360) : to;
    if (turn - from >= 360) return this.circle(x, y, radius, color);
    const shape = this._next(Graphics);
    if (turn > from)
      shape
        .moveTo(x, y)
        .arc(x, y, radius, (from * Math.PI) / 180, (turn * Math.PI) / 180)
        .closePath()
        .fill(color);
    return this;
  }

  private _next<T extends Mark>(Kind: new () => T): T {
    const at = this._used++;
    const old = this._marks[at];
    if (old instanceof Kind) return old;
    const made = new Kind();
    this._add(made, old);
    old?.destroy();
    this._marks[at] = made;
    return made;
  }
}

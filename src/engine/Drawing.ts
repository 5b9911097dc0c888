import { type Container, Graphics, Texture } from 'pixi.js';
import { PictureNode } from './PictureNode';
import { markGray } from './pictureMarks';
import { wear } from './skins';

/**
 * Pictures and shapes drawn into a control beneath its children, in the order in which they are drawn. Clearing and
 * drawing again costs little, so what changes all the time (a health bar) may do just that.
 */
export class Drawing {
  /** What has been drawn so far, and behind it what an earlier drawing left to be used again. */
  private _used = 0;
  private _version = 0;

  constructor(
    private readonly _node: Container,
    private readonly _gray: () => boolean,
  ) {}

  clear(): this {
    for (let i = 0; i < this._used; i++) {
      const node = this._node.children[i];
      if (node instanceof PictureNode) node.stretch(0, 0);
      else (node as Graphics).clear();
    }
    this._used = 0;
    this._version++;
    return this;
  }

  /** A picture by its skin or as it is, at its own size where none is given. */
  picture(picture: string | Texture, x = 0, y = 0, width?: number, height?: number): this {
    const node = this._next(PictureNode);
    node.tint = 0xffffff;
    node.position.set(x, y);
    node.stretch(width, height);
    if (picture instanceof Texture) node.texture = picture;
    else {
      const version = this._version;
      wear(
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

  rect(x: number, y: number, width: number, height: number, color: string | number): this {
    const node = this._next(PictureNode);
    node.texture = Texture.WHITE;
    node.tint = color;
    node.position.set(x, y);
    node.stretch(width, height);
    return this;
  }

  circle(x: number, y: number, radius: number, color: string | number): this {
    this._next(Graphics).circle(x, y, radius).fill(color);
    return this;
  }

  /** A sector of a circle between two angles in degrees, clockwise; 0 points to the right, -90 up. */
  pie(x: number, y: number, radius: number, from: number, to: number, color: string | number): this {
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

  private _next<T extends PictureNode | Graphics>(Kind: new () => T): T {
    const at = this._used++;
    const old = this._node.children[at];
    if (old instanceof Kind) return old as T;
    old?.destroy();
    const made = new Kind();
    this._node.addChildAt(made, at);
    if (this._gray()) markGray(made, true);
    return made;
  }
}

/*
 * Turns tagged text into positioned pieces and draws each with a node of its own. Setting the
 * source parses it into paragraphs and reports a change; compose then lays these out, asking back
 * for the size of every run, and draws the result. The layout it stores is shared by all later
 * steps: drawing, the reported text size, the placing of the body and the search for a touched
 * link. Nodes are kept between layouts and given new content, so a piece has no fixed node.
 */
import { Container, Graphics, Text as PixiText } from 'pixi.js';
import { fontMetrics, styleOf, type TextLook, widthOf } from '../fonts';
import { PictureNode } from '../pictures/PictureNode';
import { findSkin, showSkin } from '../pictures/skins';
import { type Layout, layOut, type Measured, type Piece } from '../richText/layout';
import { type Paragraph, type PictureRun, parseRichText, type Run } from '../richText/parse';
import type { Touch } from './Control';
import { Label } from './Label';

/** How the whole text looks where its tags say nothing else. */
export type RichStyle = Pick<
  Label,
  | 'align'
  | 'valign'
  | 'font'
  | 'fontSize'
  | 'color'
  | 'leading'
  | 'stroke'
  | 'strokeColor'
  | 'letterSpacing'
  | 'wordWrap'
  | 'bold'
>;

/** A finger reaches a link also a little above and below it. */
const LINK_REACH = 8;

/**
 * Text with tags: colours, sizes, line breaks, links and inline pictures. Its size can be read as soon as the text is
 * set. A tap on a link gives the notice `link`; elsewhere taps go through to what lies below.
 */
export class RichText extends Label {
  private readonly _body = this.addOwnNode(new Container({ label: '' }));
  private readonly _texts: PixiText[] = [];
  private readonly _pictures: PictureNode[] = [];
  private _lines: Graphics | undefined;
  private _source = '';
  private _paragraphs: Paragraph[] = [];
  private _layout: Layout = { pieces: [], width: 0, height: 0 };

  constructor() {
    super();
    this.wordWrap = true;
  }

  get style(): RichStyle {
    // The control is its own style, so writing style.color sets the colour of the control itself.
    return this;
  }

  get innerHTML(): string {
    return this._source;
  }

  set innerHTML(value: string) {
    // Null and undefined become the empty text.
    const source = String(value ?? '');
    if (this._source === source) return;
    this._source = source;
    this._paragraphs = parseRichText(source);
    this.changed();
  }

  /** The size of the laid-out text. */
  get contextWidth(): number {
    return this.textWidth;
  }

  get contextHeight(): number {
    return this.textHeight;
  }

  protected override compose() {
    const { left, right } = this.room;
    const width = this.givenWidth;
    // The pieces in the body take the place of the single text field inherited from Label.
    this.field.visible = false;
    // The layout must be stored before the two calls below, which read it. Without a given width
    // the lines have no limit. A width of 100 with 10 of room left and right leaves 80, and at
    // least 1 remains when the room takes up everything.
    this._layout = layOut(this._paragraphs, {
      align: this.align,
      leading: this.leading,
      width: width ? Math.max(1, width - left - right) : undefined,
      wrap: this.wordWrap,
      text: (run) => this._measure(run),
      picture: (run) => this._pictureSize(run as PictureRun),
    });
    this._draw();
    this._hearLinks();
  }

  protected override textSize() {
    return this._layout;
  }

  protected override get textNode() {
    return this._body;
  }

  protected override placeText(_x: number, y: number, _across: number, down: number) {
    // Only the height is shifted here, as the layout has already aligned the lines across. With y
    // 100, a height of 40 and down 0.5 the body begins at 80.
    this._body.position.set(this.room.left, y - this._layout.height * down);
  }

  private _draw() {
    const { pieces } = this._layout;
    const texts = pieces.filter(({ run }) => 'text' in run);
    const pictures = pieces.filter(({ run }) => 'picture' in run);
    const before = this._body.children.length;
    // The node with the same index takes each piece, so both lists need their exact length before
    // anything is written or shown.
    fit(this._texts, texts.length, () => this._body.addChild(new PixiText({ roundPixels: true, label: '' })));
    fit(this._pictures, pictures.length, () => this._body.addChild(new PictureNode()));
    for (const [index, piece] of texts.entries()) this._write(this._texts[index], piece);
    for (const [index, piece] of pictures.entries()) this._show(this._pictures[index], piece);
    this._drawUnderlines(texts.filter(({ run }) => run.underline));
    if (this._body.children.length > before) this.updateGray();
  }

  /**
   * The y of a text piece is its baseline, while a node is placed by its top. With y 30, an ascent
   * of 24 and a stroke of 4 the node stands at 4.
   */
  private _write(node: PixiText, { run, text, x, y }: Piece) {
    const look = this._lookOf(run);
    node.style = styleOf(look);
    node.text = text;
    // The outline begins half its width before the first character.
    node.position.set(x - look.stroke / 2, y - fontMetrics(look).ascent - look.stroke / 2);
  }

  private _show(node: PictureNode, { run, x, y, width, height }: Piece) {
    const { picture, height: given } = run as PictureRun;
    node.position.set(x, y);
    node.stretch(width, height);
    // The label remembers which picture the node was given, so a new layout with the same picture
    // only moves and stretches it. It is also what tells a picture arriving late whether the node
    // still wants it.
    if (node.label === picture) return;
    node.label = picture;
    // Stays false while showSkin runs, so a picture that is there at once doesn't ask for another
    // layout in the middle of this one.
    let late = false;
    showSkin(
      picture,
      (texture) => {
        node.texture = texture;
        // A picture without a given size makes room for itself when it arrives.
        if (late && !given) this.changed();
      },
      () => node.label === picture && !node.destroyed,
    );
    late = true;
  }

  private _drawUnderlines(pieces: Piece[]) {
    if (!pieces.length) {
      if (this._lines) this._lines.visible = false;
      return;
    }
    this._lines ??= this._body.addChild(new Graphics());
    this._lines.clear().visible = true;
    for (const { run, x, y, width } of pieces) {
      const { fontSize, color } = this._lookOf(run);
      // At font size 24 the line lies 2.88 below the baseline and is 1.5 thick; small fonts still
      // get a full pixel.
      this._lines.rect(x, y + fontSize * 0.12, width, Math.max(1, fontSize / 16)).fill(color);
    }
  }

  private _hearLinks() {
    const has = this._layout.pieces.some(({ run }) => run.link !== undefined);
    this.hitArea = has ? { contains: (x, y) => this._linkAt(x, y) !== undefined } : null;
    if (has) this.listen('tap', this.node, this._tap);
    else this.unlisten('tap', this.node, this._tap);
  }

  /**
   * A field rather than a method, so that listen and unlisten get the same function, already bound
   * to this control.
   */
  private readonly _tap = ({ x, y }: Touch) => {
    const place = this.fromStage(x, y);
    const link = this._linkAt(place.x, place.y);
    if (link !== undefined) this.notify('link', link);
  };

  /**
   * Takes a point in the control's own pixels. Where the reaches of two links overlap, the earlier
   * piece wins.
   */
  private _linkAt(x: number, y: number): string | undefined {
    const left = x - this._body.x;
    const top = y - this._body.y;
    return this._layout.pieces.find(({ run, x, y, width, height }) => {
      // A picture's y is its top, a text's y its baseline, with about 80% of the height above it.
      // A text of height 20 at y 50 spans 34 to 54, and with the reach 26 to 62.
      const upper = 'picture' in run ? y : y - height * 0.8;
      return (
        run.link !== undefined &&
        left >= x &&
        left < x + width &&
        top >= upper - LINK_REACH &&
        top < upper + height + LINK_REACH
      );
    })?.run.link;
  }

  /**
   * Alignment and leading are reset because the layout handles them for whole lines. What a run
   * leaves undefined comes from the control, but an explicit false for bold or italic holds.
   */
  private _lookOf(run?: Run): TextLook {
    if (!run) return this.look;
    const { look } = this;
    return {
      ...look,
      align: 'left',
      leading: 0,
      color: run.color ?? look.color,
      fontSize: run.size ?? look.fontSize,
      spacing: run.spacing ?? look.spacing,
      bold: run.bold ?? look.bold,
      italic: run.italic ?? look.italic,
    };
  }

  private _measure(run?: Run): Measured {
    const look = this._lookOf(run);
    const { ascent, descent } = fontMetrics(look);
    return { ascent, descent, width: (text) => widthOf(text, look) };
  }

  /**
   * A missing or zero side follows from the picture's proportions: one of 200 by 100 with height
   * 50 becomes 100 wide. Until the picture can be found, a square of the font size stands in for
   * it.
   */
  private _pictureSize({ picture, width, height }: PictureRun) {
    if (width && height) return { width, height };
    const { width: wide, height: high } = findSkin(picture) ?? {
      width: this.fontSize,
      height: this.fontSize,
    };
    if (height) return { width: (wide * height) / high, height };
    if (width) return { width, height: (high * width) / wide };
    return { width: wide, height: high };
  }
}

/** Makes or frees nodes until there are this many. */
function fit<T extends Container>(nodes: T[], count: number, make: () => T) {
  while (nodes.length < count) nodes.push(make());
  // Surplus nodes go from the end, and destroying one also takes it out of its parent.
  while (nodes.length > count) nodes.pop()?.destroy();
}

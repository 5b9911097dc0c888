import { assign } from '../../basics/assign';
import { build } from '../../engine/build';
import { Box } from '../../engine/controls/Box';
import { Handler } from '../../engine/Handler';
import { Pool } from '../../engine/Pool';
import { ease } from '../../engine/time/ease';
import { Tween } from '../../engine/time/Tween';
import { tipsUIUI } from '../../layouts/popupUI/tipsUIUI';
import type { StruckReward } from '../../protocol/records';
import { GoodsTypeEnum } from '../../protocol/things';
import { goods } from '../values/goods';
import { Tools } from '../values/Tools';

/** What a line of a toast tells: a text, or what was gained. */
export type Prompt = string | StruckReward;

/** Pixels from one line to the next, and the milliseconds that a line takes for them. */
export const LINE = 40;
export const LINE_TIME = 100;

const FADE_TIME = 1500;
const FADED = 0.6;

/** Leaves room for the icon. */
const ICON_SPACE = '\u00a0'.repeat(10);
/** The band is this much wider than its text, and never narrower than this. */
const BAND_MARGIN = 90;
const BAND_LEAST = 180;

const POOL = 'PromptText';

/** A toast: its lines rise one above the other, fade and are gone. */
export class PromptItemRender extends Box {
  /** How many lines it has. */
  count = 0;
  private _lines: Line[] = [];
  private _risen = 0;
  private _rising: Tween | undefined;

  /** Starts the toast. */
  show(prompts: readonly Prompt[]) {
    this.alpha = 1;
    this.count = prompts.length;
    this._risen = 0;
    this._lines = prompts.map(takeLine);
    this._lines.forEach((line, index) => {
      this.addChild(line).pos(-line.width / 2, index ? -LINE : 0);
      const rise = { y: -LINE * (index + 1) };
      Tween.to(line, rise, LINE_TIME * (index + 1), ease.linear, Handler.create(this, this._lineRisen));
    });
  }

  /** Makes room for newer toasts; a move that is still under way gives way to this one. */
  riseTo(y: number, duration: number) {
    this._rising?.clear();
    this._rising = Tween.to<PromptItemRender>(this, { y }, duration);
  }

  /** Keeps its place on the stage, though the column has moved up by this much. */
  stay(up: number) {
    this._rising?.clear();
    this.y += up;
  }

  /** Takes the toast away at once. */
  end(): this {
    Tween.clearAll(this);
    for (const line of this._lines) {
      Tween.clearAll(line);
      Pool.give(POOL, line.removeSelf());
    }
    this._lines = [];
    return this.removeSelf();
  }

  private _lineRisen() {
    if (++this._risen === this.count)
      Tween.to<PromptItemRender>(
        this,
        { alpha: FADED },
        FADE_TIME,
        ease.linear,
        Handler.create(this, this.end),
      );
  }
}

type Line = ReturnType<typeof makeLine>;

function makeLine() {
  const line = build(tipsUIUI);
  Tools.initialHtmlDiv(line.txt_content);
  assign(line.txt_content.style, {
    align: 'center',
    fontSize: 24,
    bold: true,
    stroke: 3,
    strokeColor: '#2a1420',
  });
  return line;
}

function takeLine(prompt: Prompt): Line {
  const line = Pool.take(POOL, makeLine);
  const { img_bg, img_cion, txt_content } = line;
  // Fragments of heroes have no icon of their own.
  const hasIcon = typeof prompt !== 'string' && prompt.type !== GoodsTypeEnum.GENERAL_DEBRIS;
  const text = typeof prompt === 'string' ? prompt : goods.label(prompt);
  txt_content.innerHTML = hasIcon ? ICON_SPACE + text : text;
  const { contextWidth } = txt_content;
  img_cion.skin = hasIcon ? goods.icon(prompt) : '';
  img_cion.x = (line.width - contextWidth) / 2;
  img_bg.width = Math.max(contextWidth + BAND_MARGIN, BAND_LEAST);
  img_bg.x = (line.width - img_bg.width) / 2;
  return line;
}

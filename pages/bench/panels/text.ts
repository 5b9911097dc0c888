/** Labels in every style, and rich text with links and pictures. */
import { build } from '../../../src/engine/build';
import { timer } from '../../../src/engine/time/time';
import type { Entry, KindProps } from '../../../src/formats/layout';
import type { Panel } from '../main';

/**
 * Chinese without spaces, full-width punctuation, brackets, a dash and Latin words in one string,
 * so that a wrapped label has to choose its breaks among all of them.
 */
const WORDS = '孙悟空踏着筋斗云，一路向西（十万八千里）。Level 99 warriors — 「金箍棒」在手，天下我有！';
/**
 * Three paragraphs parted by line feeds, and longer than either place that shows it: the label
 * with `overflow: 'scroll'` and the panel 80 high.
 */
const STORY =
  '很久以前，花果山顶有一块仙石，受天真地秀、日精月华，内育仙胞。一日迸裂，产一石卵，见风化作一个石猴，目运两道金光，射冲斗府。\n' +
  '那猴在山中，却会行走跳跃，食草木，饮涧泉，采山花，觅树果；与狼虫为伴，虎豹为群。\n' +
  '夜宿石崖之下，朝游峰洞之中。真是：山中无甲子，寒尽不知年。';

/**
 * Rich text with two kinds of link, a `span` with `href` and an `a`, and with an inline picture of
 * fixed size. The escaped tags and the lone `<` in `1 < 2` are there to be shown as characters,
 * not read as markup.
 */
const CHAT =
  '<font color="#6fc6ff">云中客</font>：我刚得到 <span href="5-1001"><font color="#ffa53d">[混元金斗]</font></span> ' +
  '<img src="publicUI/btn_gb.png" width="28" height="28"/> 谁要一起去 <a href="event:tower"><u>试炼塔</u></a> ?<br/>' +
  '<b>粗体</b>、<font size="30">大字</font>、<font size="18" color="#82fc58">小字</font>，' +
  '&lt;b&gt; 玩家写的标签 &lt;/b&gt; 与 1 < 2 照样显示。' +
  '<p align="center">居中的一行</p><p align="right">靠右的一行</p>';

/**
 * A label on a coloured ground of the same size, which makes padding, alignment and clipping
 * visible. The ground comes first so that it lies beneath. The given props are spread last and
 * win: the centred field gets font size 20 instead of 22.
 */
const field = (x: number, y: number, width: number, height: number, props: KindProps['Label']): Entry[] => [
  { type: 'Rect', props: { x, y, width, height, fillColor: '#f0ddb4' } },
  { type: 'Label', props: { x, y, width, height, fontSize: 22, color: '#6e3713', ...props } },
];

/**
 * Positions are fixed except where a size is known only after the build: `lb_unit` has no x,
 * `ground` no height and `lb_link` no y, and `open` fills them in. The first nine fields are a
 * grid of every `align` with every `valign`; right and bottom lands at x 20 + 2 * 230 = 480, y 16
 * + 2 * 58 = 132. The last labels run three to a row, so size 32, at index 7, stands at x 250, y
 * 1070. `as const` keeps the `var` names as literals, by which `open` picks the controls out of
 * the view.
 */
const textUI = {
  type: 'View',
  props: { width: 720, height: 1180 },
  child: [
    ...(['left', 'center', 'right'] as const).flatMap((align, across) =>
      (['top', 'middle', 'bottom'] as const).flatMap((valign, down) =>
        field(20 + across * 230, 16 + down * 58, 220, 50, {
          text: `${align} 文字`,
          align,
          valign,
          padding: '4,12',
        }),
      ),
    ),
    {
      type: 'Label',
      props: {
        text: '描边文字 Outline',
        x: 20,
        y: 196,
        fontSize: 34,
        color: '#ffe94d',
        stroke: 6,
        strokeColor: '#2a1420',
      },
    },
    {
      type: 'Label',
      props: { text: '下划线 underlined', x: 330, y: 204, fontSize: 24, color: '#82fc58', underline: true },
    },
    {
      type: 'Label',
      props: { var: 'lb_spaced', text: '字间距', x: 560, y: 204, fontSize: 24, color: '#fff6e0' },
    },
    ...field(20, 256, 330, 170, { text: WORDS, wordWrap: true, leading: 6, padding: '8,12' }),
    ...field(370, 256, 330, 80, { text: WORDS, overflow: 'hidden', valign: 'middle', padding: '0,12' }),
    ...field(370, 346, 330, 80, {
      text: WORDS,
      wordWrap: true,
      align: 'center',
      valign: 'middle',
      fontSize: 20,
      overflow: 'hidden',
    }),
    ...field(20, 440, 330, 150, {
      text: STORY,
      wordWrap: true,
      overflow: 'scroll',
      leading: 4,
      padding: '8,12',
    }),
    { type: 'Label', props: { var: 'lb_count', x: 370, y: 440, fontSize: 26, color: '#fff6e0' } },
    { type: 'Label', props: { var: 'lb_unit', text: '万', y: 440, fontSize: 26, color: '#f4c868' } },
    {
      type: 'Text',
      props: {
        var: 'txt_tall',
        text: WORDS,
        x: 370,
        y: 484,
        width: 330,
        wordWrap: true,
        fontSize: 20,
        color: '#fff6e0',
      },
    },
    { type: 'Rect', props: { var: 'ground', x: 20, y: 616, width: 680, fillColor: '#52294a' } },
    {
      type: 'HTMLDivElement',
      props: {
        var: 'txt_chat',
        innerHTML: CHAT,
        x: 36,
        y: 630,
        width: 648,
        fontSize: 24,
        color: '#fff6e0',
        leading: 8,
      },
    },
    { type: 'Label', props: { var: 'lb_link', x: 20, fontSize: 22, color: '#f4c868' } },
    {
      type: 'Panel',
      props: { var: 'panel_story', x: 20, y: 880, width: 680, height: 80, vScrollBarSkin: 'bar' },
      child: [
        { type: 'Text', props: { text: STORY, width: 660, wordWrap: true, fontSize: 20, color: '#fff6e0' } },
        { type: 'Button', props: { skin: 'publicUI/btn_gb.png', stateNum: 1, x: 300, y: 220 } },
      ],
    },
    ...[14, 16, 18, 20, 22, 24, 28, 32].map(
      (fontSize, index): Entry => ({
        type: 'Label',
        props: {
          text: `${fontSize} 金箍棒 Sharp`,
          x: 20 + (index % 3) * 230,
          y: 970 + Math.floor(index / 3) * 50,
          fontSize,
          color: '#fff6e0',
        },
      }),
    ),
  ],
} as const satisfies Entry;

export default {
  title: 'Text',
  hint: 'Styles, line breaks, rich text, links',
  open(box) {
    const view = build(textUI);
    const { lb_spaced, lb_count, lb_unit, txt_chat, lb_link, ground } = view;
    box.addChild(view);
    // Spacing is set on the finished label, which tries a change after the build as well.
    lb_spaced.letterSpacing = 8;
    // The chat starts 14 below the top of its ground, so 28 leaves the same margin beneath it. A
    // text 200 high gives a ground of 228.
    ground.height = txt_chat.contextHeight + 28;
    // Needs the height set just before: 616 + 228 + 10 puts the link line at 854. The story panel
    // stays at y 880, so a longer `CHAT` would push this line into it.
    lb_link.y = ground.y + ground.height + 10;
    lb_link.text = `The text is ${Math.round(txt_chat.contextWidth)} × ${Math.round(txt_chat.contextHeight)}`;
    // The address of a pressed link replaces the measured size in the same label.
    txt_chat.listen('link', lb_link, (address: string) => {
      lb_link.text = `Link: ${address}`;
    });
    // Gives the label a new text nearly every frame. The number wraps at 100,000, so a `timer.now`
    // of 700,007 shows 1, and the width shrinks from five digits to one.
    const count = () => {
      lb_count.text = Math.floor(timer.now / 7) % 100_000;
      // Must follow the new text, whose width it reads: a number 60 wide puts the unit at 370 + 60
      // + 3 = 433.
      lb_unit.x = lb_count.x + lb_count.textWidth + 3;
    };
    timer.frameLoop(1, lb_count, count);
    // Clearing takes the same owner and the same function as `frameLoop` got, which is why `count`
    // has a name.
    return () => timer.clear(lb_count, count);
  },
} satisfies Panel;

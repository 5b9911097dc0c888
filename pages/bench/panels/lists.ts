/** Lists of every kind: long, of uneven rows, sideways, endless, in pages, within each other, overlapping. */
import { build, layout } from '../../../src/engine/build';
import type { Box } from '../../../src/engine/controls/Box';
import type { Control } from '../../../src/engine/controls/Control';
import type { Label } from '../../../src/engine/controls/Label';
import type { List } from '../../../src/engine/controls/List';
import { Handler } from '../../../src/engine/Handler';
import { timer } from '../../../src/engine/time/time';
import type { Entry } from '../../../src/formats/layout';
import { choices } from '../choices';
import type { Panel } from '../main';

const ROWS = 10_000;
/** The showcase goes on from its start when its last cells, which repeat the first ones, are in view. */
const SHOWCASE = 7;
const IN_VIEW = 5;

const heading = { fontSize: 20, color: '#f4c868', bold: true } as const;
const text = { fontSize: 20, color: '#6e3713' } as const;

const row = (width: number, height: number, child: readonly Entry[]): Entry => ({
  type: 'Box',
  props: { renderType: 'render', width, height },
  child: [
    { type: 'Rect', props: { width, height, fillColor: '#f0ddb4' } },
    { type: 'Rect', props: { name: 'selectBox', width, height, fillColor: '#ffe894' } },
    ...child,
  ],
});

const cell: Entry = {
  type: 'Box',
  props: { renderType: 'render', width: 76, height: 76 },
  child: [
    { type: 'Rect', props: { name: 'ground', width: 76, height: 76, fillColor: '#52294a' } },
    {
      type: 'Label',
      props: {
        name: 'number',
        width: 76,
        height: 76,
        align: 'center',
        valign: 'middle',
        fontSize: 26,
        color: '#fff6e0',
        bold: true,
      },
    },
  ],
};

const listsUI = {
  type: 'View',
  props: { width: 720, height: 1180 },
  child: [
    { type: 'Label', props: { var: 'lb_state', x: 20, y: 8, ...heading } },
    {
      type: 'List',
      props: {
        var: 'list_long',
        x: 20,
        y: 44,
        width: 390,
        height: 470,
        repeatX: 1,
        spaceY: 6,
        vScrollBarSkin: ' ',
      },
      child: [
        row(390, 72, [
          { type: 'Label', props: { name: 'name', x: 16, y: 10, ...text, bold: true } },
          { type: 'Label', props: { name: 'time', x: 16, y: 38, ...text, color: '#8a5a34' } },
          {
            type: 'Button',
            props: {
              name: 'btn',
              skin: 'benchUI/btn_a.png',
              label: '挑战',
              x: 270,
              y: 12,
              width: 108,
              height: 48,
            },
          },
        ]),
      ],
    },
    {
      type: 'List',
      props: {
        var: 'list_talk',
        x: 426,
        y: 44,
        width: 274,
        height: 470,
        repeatX: 1,
        spaceY: 8,
        vScrollBarSkin: 'bar',
      },
      child: [
        {
          type: 'Text',
          props: {
            renderType: 'render',
            width: 274,
            height: 30,
            wordWrap: true,
            fontSize: 20,
            color: '#fff6e0',
          },
        },
      ],
    },

    { type: 'Label', props: { text: 'Showcase without end; pages', x: 20, y: 526, ...heading } },
    {
      type: 'List',
      props: {
        var: 'list_show',
        x: 20,
        y: 558,
        width: 412,
        height: 76,
        repeatY: 1,
        spaceX: 8,
        hScrollBarSkin: ' ',
      },
      child: [cell],
    },
    {
      type: 'List',
      props: {
        var: 'list_pages',
        x: 452,
        y: 558,
        width: 244,
        height: 76,
        repeatY: 1,
        spaceX: 8,
        hScrollBarSkin: ' ',
      },
      child: [cell],
    },

    { type: 'Label', props: { text: 'Lists in rows; rows that overlap', x: 20, y: 646, ...heading } },
    {
      type: 'List',
      props: {
        var: 'list_rows',
        x: 20,
        y: 678,
        width: 412,
        height: 330,
        repeatX: 1,
        spaceY: 6,
        vScrollBarSkin: ' ',
      },
      child: [
        row(412, 128, [
          { type: 'Label', props: { name: 'name', x: 12, y: 8, ...text } },
          {
            type: 'List',
            props: {
              name: 'inner',
              x: 12,
              y: 40,
              width: 388,
              height: 76,
              repeatY: 1,
              spaceX: 8,
              hScrollBarSkin: ' ',
            },
            child: [cell],
          },
        ]),
      ],
    },
    {
      type: 'List',
      props: {
        var: 'list_over',
        x: 452,
        y: 678,
        width: 244,
        height: 330,
        repeatX: 1,
        spaceY: -30,
        vScrollBarSkin: ' ',
      },
      child: [
        {
          type: 'Box',
          props: { renderType: 'render', width: 244, height: 110 },
          child: [
            { type: 'Rect', props: { name: 'ground', width: 244, height: 110 } },
            { type: 'Label', props: { name: 'number', x: 12, y: 10, fontSize: 26, color: '#ffffff' } },
          ],
        },
      ],
    },
  ],
} as const satisfies Entry;

/** A row with behaviour of its own, to be exchanged while the list is shown. */
class PlainRow extends layout({
  type: 'Box',
  props: { width: 390, height: 44 },
  child: [
    { type: 'Rect', props: { width: 390, height: 44, fillColor: '#3e86be' } },
    { type: 'Rect', props: { name: 'selectBox', width: 8, height: 44, fillColor: '#ffe894' } },
    {
      type: 'Label',
      props: { var: 'lb_name', x: 20, height: 44, valign: 'middle', fontSize: 22, color: '#ffffff' },
    },
  ],
}) {
  override get dataSource() {
    return super.dataSource;
  }

  override set dataSource(value: unknown) {
    super.dataSource = value;
    this.lb_name.text = `${value}`;
  }
}

const talk = [
  '云中客: 有人去试炼塔吗?',
  '小鹿: 等等我，先把今天的任务做完，再去领一次奖励，大概五分钟。',
  'Wanderer: I will be there as well, just one more fight and I am done for today.',
  '青岚: 好',
  '系统: 【金翅大鹏】已经被击败，参与战斗的玩家可以在邮件中领取奖励，请留意背包空间是否足够。',
];

export default {
  title: 'Lists',
  hint: '10,000 rows, uneven rows, showcases, pages',
  open(box: Box) {
    const view = build(listsUI);
    const { list_long, list_talk, list_show, list_pages, list_rows, list_over, lb_state } = view;
    box.addChild(view);
    let drawn = 0;
    let pressed = '';

    const names = Array.from({ length: ROWS }, (_, index) => `第${index + 1}名 云中客`);
    const template = list_long.itemRender;
    list_long.renderHandler = Handler.create(undefined, (cell: Control, index: number) => {
      drawn++;
      if (cell instanceof PlainRow) return;
      cell.getChildByName<Label>('name')!.text = names[index];
      const button = cell.getChildByName('btn')!;
      button.unlistenAll(list_long);
      button.listen('tap', list_long, () => {
        pressed = `, fought ${index}`;
      });
      countDown(cell, index);
    });
    const countDown = (cell: Control, index: number) => {
      const left = 3600 - ((Math.floor(timer.now / 1000) + index) % 3600);
      cell.getChildByName<Label>('time')!.text =
        `剩余 ${Math.floor(left / 60)}:${`${left % 60}`.padStart(2, '0')}`;
    };
    list_long.selectHandler = Handler.create(undefined, () => {});
    list_long.array = names;

    list_talk.renderHandler = Handler.create(undefined, (cell: Control) => {
      (cell as Label).text = `${cell.dataSource}`;
    });
    list_talk.array = Array.from({ length: 60 }, (_, index) => talk[(index * 7) % talk.length]);
    list_talk.scrollTo(list_talk.length);

    for (const list of [list_show, list_pages, list_over])
      list.renderHandler = Handler.create(undefined, drawNumber, []);
    const shown = Array.from({ length: SHOWCASE }, (_, index) => index + 1);
    list_show.array = [...shown, ...shown.slice(0, IN_VIEW)];
    list_pages.array = Array.from({ length: 12 }, (_, index) => index + 1);
    list_pages.paged = true;
    list_over.array = Array.from({ length: 40 }, (_, index) => index + 1);

    list_rows.renderHandler = Handler.create(undefined, (cell: Control, index: number) => {
      cell.getChildByName<Label>('name')!.text = `奖励 ${index + 1}`;
      const inner = cell.getChildByName<List<number>>('inner')!;
      inner.renderHandler = Handler.create(undefined, drawNumber, []);
      inner.array = Array.from({ length: 3 + ((index * 5) % 9) }, (_, at) => index * 10 + at);
    });
    list_rows.array = Array.from({ length: 30 });

    const step = () => {
      if (list_show.startIndex >= SHOWCASE) list_show.scrollTo(0);
      list_show.scrollTo(list_show.startIndex + 1, 1000);
    };
    const live = () => {
      for (const cell of list_long.cells)
        if (!(cell instanceof PlainRow)) countDown(cell, names.indexOf(`${cell.dataSource}`));
    };
    const tell = () => {
      const { selectedIndex, startIndex, cells } = list_long;
      lb_state.text = `Chosen ${selectedIndex}, first ${startIndex}, cells ${cells.length}, drawn ${drawn}${pressed}`;
    };
    timer.loop(2000, list_show, step);
    timer.loop(1000, list_long, live);
    timer.frameLoop(1, lb_state, tell);

    choices(box, 1030, {
      顶部: () => list_long.scrollTo(0),
      第5000行: () => list_long.scrollTo(5000),
      滑到底部: () => list_long.scrollTo(ROWS, 800),
      选第3行: () => {
        list_long.selectedIndex = 2;
      },
      不选: () => {
        list_long.selectedIndex = -1;
      },
      换行样: () => {
        list_long.itemRender = list_long.itemRender === template ? PlainRow : template;
      },
      说一句: () => {
        list_talk.array = [...list_talk.array, talk[list_talk.length % talk.length]];
        list_talk.scrollTo(list_talk.length, 300);
      },
      上一页: () => list_pages.scrollTo(list_pages.startIndex - 3, 300),
      下一页: () => list_pages.scrollTo(list_pages.startIndex + 3, 300),
    });
    return () => {
      timer.clear(list_show, step);
      timer.clear(list_long, live);
      timer.clear(lb_state, tell);
    };
  },
} satisfies Panel;

function drawNumber(cell: Control) {
  const number = Number(cell.dataSource);
  const hue = (number * 47) % 360;
  const ground = cell.getChildByName('ground') as Control & { fillColor: string };
  ground.fillColor = `hsl(${hue}, 45%, 38%)`;
  cell.getChildByName<Label>('number')!.text = number;
}

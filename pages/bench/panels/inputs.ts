/** Text fields, dragged things, keys, the wheel and the pointer's place. */
import { build } from '../../../src/engine/build';
import { Box } from '../../../src/engine/controls/Box';
import type { Control } from '../../../src/engine/controls/Control';
import { Drag } from '../../../src/engine/input/Drag';
import { device } from '../../../src/engine/input/device';
import { type Key, Keys } from '../../../src/engine/input/Keys';
import { pointer } from '../../../src/engine/input/pointer';
import { timer } from '../../../src/engine/time/time';
import type { Entry, KindProps } from '../../../src/formats/layout';
import { choices } from '../choices';
import type { Panel } from '../main';

const MOST_WORDS = 30;
const SLOT = 130;

const heading = { fontSize: 20, color: '#f4c868', bold: true } as const;
const note = { fontSize: 20, color: '#fff6e0' } as const;

/**
 * The type parameter keeps the literal name, so that build can offer the field under it. The given
 * props come last and win over the defaults.
 */
const field = <V extends string>(name: V, x: number, y: number, props: KindProps['TextInput']) =>
  ({
    type: 'TextInput',
    props: {
      var: name,
      skin: 'publicUI/name_role.png',
      sizeGrid: '19,24,19,24',
      x,
      y,
      width: 330,
      height: 50,
      padding: '0,16',
      fontSize: 22,
      color: '#ffffff',
      promptColor: '#b9a0b0',
      ...props,
    },
  }) as const;

/**
 * The var names are what open takes out of the built view, so a name changed here must change
 * there. The type is checked against Entry while the literals are kept, which the typed view
 * needs.
 */
const inputsUI = {
  type: 'View',
  props: { width: 720, height: 1180 },
  child: [
    { type: 'Label', props: { text: 'Text fields', x: 20, y: 12, ...heading } },
    field('ti_name', 20, 44, { prompt: '点击输入角色名', maxChars: 6 }),
    field('ti_word', 370, 44, { prompt: '密码', type: 'password' }),
    field('ti_count', 20, 106, { prompt: '数量', type: 'number', maxChars: 5, align: 'center' }),
    field('ti_hint', 370, 106, { text: '点击输入内容', stroke: 3 }),
    {
      type: 'Box',
      props: { var: 'box_bar', x: 20, y: 168, width: 330, height: 50 },
      child: [field('ti_chat', 0, 0, { prompt: '手机上会移到顶部' })],
    },
    {
      type: 'TextInput',
      props: {
        var: 'ti_long',
        skin: 'publicUI/name_role.png',
        sizeGrid: '19,24,19,24',
        x: 20,
        y: 230,
        width: 330,
        height: 130,
        padding: '10,16',
        fontSize: 22,
        leading: 4,
        color: '#ffffff',
        prompt: '多行公告',
      },
    },
    { type: 'Label', props: { var: 'lb_words', x: 20, y: 366, ...note } },
    {
      type: 'TextInput',
      props: {
        var: 'ti_turned',
        skin: 'publicUI/name_role.png',
        sizeGrid: '19,24,19,24',
        text: '歪着也能写',
        x: 400,
        y: 260,
        width: 200,
        height: 50,
        padding: '0,16',
        fontSize: 22,
        color: '#ffffff',
        rotation: 12,
        scaleX: 1.3,
        scaleY: 1.3,
      },
    },

    {
      type: 'Label',
      props: { text: 'Drag the cards: into a slot, along the rail', x: 20, y: 410, ...heading },
    },
    { type: 'Box', props: { var: 'box_slots', x: 20, y: 444 } },
    { type: 'Rect', props: { x: 20, y: 640, width: 680, height: 60, fillColor: '#52294a' } },
    {
      type: 'Rect',
      props: { var: 'rail', x: 20, y: 640, width: 120, height: 60, fillColor: '#f4c868' },
      child: [
        {
          type: 'Button',
          props: {
            var: 'btn_rail',
            skin: 'benchUI/btn_a.png',
            label: '车站',
            x: 10,
            y: 8,
            width: 100,
            height: 44,
          },
        },
      ],
    },

    { type: 'Label', props: { text: 'Keys, wheel, pointer', x: 20, y: 730, ...heading } },
    { type: 'Rect', props: { var: 'ground', x: 20, y: 764, width: 680, height: 200, fillColor: '#341a35' } },
    { type: 'Rect', props: { var: 'walker', x: 340, y: 844, width: 40, height: 40, fillColor: '#82fc58' } },
    { type: 'Label', props: { var: 'lb_tell', x: 32, y: 772, width: 656, wordWrap: true, ...note } },
  ],
} as const satisfies Entry;

export default {
  title: 'Input',
  hint: 'Text fields, drags, keys, wheel, pointer',
  open(box: Box) {
    const view = build(inputsUI);
    const {
      ti_hint,
      ti_chat,
      ti_long,
      lb_words,
      box_bar,
      box_slots,
      rail,
      btn_rail,
      ground,
      walker,
      lb_tell,
    } = view;
    box.addChild(view);

    // A field whose hint is its own text, as the login has it.
    const hint = ti_hint.text;
    // Entering empties the field; leaving it empty brings back the text it had when the panel was
    // opened.
    ti_hint.listen('focus', undefined, () => {
      ti_hint.text = '';
    });
    ti_hint.listen('blur', undefined, () => {
      if (!ti_hint.text) ti_hint.text = hint;
    });

    // Cut while typing, by what the letters count.
    ti_long.multiline = true;
    // Called on each change and once at the start, so that the label begins with (0/30). A text of
    // 35 is cut back to 30. The length counts UTF-16 units, so most emoji take two or more.
    const count = () => {
      ti_long.text = ti_long.text.slice(0, MOST_WORDS);
      lb_words.text = `(${ti_long.text.length}/${MOST_WORDS})`;
    };
    ti_long.listen('change', undefined, count);
    count();

    // On a phone the bar goes up while it is written in, to another container.
    ti_chat.listen('focus', undefined, () => {
      if (device.mobile) box.addChild(box_bar).pos(20, 0);
    });
    // Runs after every blur, moved or not, and puts the bar back to the place the layout gave it.
    ti_chat.listen('blur', undefined, () => view.addChild(box_bar).pos(20, 168));
    ti_chat.listen('confirm', undefined, () => {
      lb_tell.text = `Sent: ${ti_chat.text}`;
      // Emptied after the text has been read for the message.
      ti_chat.text = '';
    });

    fillSlots(view, box_slots);
    // A height of 0 holds the drag on the line y 640. The width is the track's 680 less the rail's
    // own 120, so x runs from 20 to 580.
    rail.listen('press', undefined, () => Drag.start(rail, { x: 20, y: 640, width: 560, height: 0 }));

    const tell = (what: string) => {
      lb_tell.text = what;
    };
    // Shows where the rail stands at the tap, so a drag before it can be checked by the number.
    btn_rail.listen('tap', undefined, () => tell(`Tapped at ${Math.round(rail.x)}`));
    ground.listen('wheel', undefined, (delta: number) => tell(`Wheel ${Math.round(delta)}`));
    ground.listen('move', undefined, () => {
      const { x, y } = pointer.on(ground);
      tell(`Pointer ${Math.round(x)}, ${Math.round(y)}`);
    });
    ground.mouseEnabled = true;
    // Held in a constant, as walk is, because closing has to name the very function that was
    // registered.
    const press = ({ code, alt }: Key) => tell(`${alt ? 'Alt + ' : ''}${code}`);
    Keys.onDown(view, press);
    const walk = () => {
      // Gives -1, 0 or 1; two opposite keys held together cancel out.
      const way = (less: string, more: string) => Number(Keys.isDown(more)) - Number(Keys.isDown(less));
      // The limits keep the whole square on the ground: 20 + 680 - 40 = 660 across and 764 + 200 -
      // 40 = 924 down. At x 658 a step of 6 to the right ends at 660.
      walker.x = Math.max(20, Math.min(660, walker.x + way('KeyA', 'KeyD') * 6));
      walker.y = Math.max(764, Math.min(924, walker.y + way('KeyW', 'KeyS') * 6));
    };
    // The step is taken per frame, so the walker's speed follows the frame rate.
    timer.frameLoop(1, walker, walk);

    choices(box, 990, {
      弹窗: () => showCover(box),
      手机: () => {
        // The device object is shared, so this holds for other panels too and stays after closing.
        // The chat field looks at it on its next focus.
        device.mobile = !device.mobile;
        tell(`Mobile: ${device.mobile}`);
      },
    });
    // The loop belongs to walker and the key listener to view; both are ended by the same owner
    // and function they were started with.
    return () => {
      timer.clear(walker, walk);
      Keys.offDown(view, press);
    };
  },
} satisfies Panel;

/** Three places and two cards: a card is lifted out of its place and dropped on another one. */
function fillSlots(view: Control, slots: Box) {
  // What lies in which slot, by index; undefined is an empty slot. A lifted card keeps its entry
  // here until it is dropped on another slot.
  const cards: (Control | undefined)[] = [];
  // Set from the press until the drop is settled. Whoever settles it, the slot or 'dragend',
  // clears it so that the other does nothing.
  let lifted: { card: Control; from: number } | undefined;

  // The one place that changes both the list and the picture, so the two agree. A card of 120 ×
  // 160 at 5, 5 sits centred in a slot of 130 × 170.
  const put = (card: Control, index: number) => {
    cards[index] = card;
    (slots.getChildAt(index) as Box).addChild(card).pos(5, 5);
  };
  // Five slots at a pitch of 137; the last runs from 548 to 678, inside the width of 680. They are
  // added in order, so getChildAt finds them by index.
  for (let index = 0; index < 5; index++) {
    const slot = slots.addChild(new Box());
    slot.name = `slot${index}`;
    slot.pos(index * (SLOT + 7), 0).size(SLOT, SLOT + 40);
    slot.drawing.rect(0, 0, SLOT, SLOT + 40, '#52294a');
    slot.listen('release', undefined, () => {
      // A drop on its own slot leaves lifted set, and 'dragend' then puts the card back. A drop
      // elsewhere counts only if 'release' comes before 'dragend'.
      if (!lifted || lifted.from === index) return;
      const other = cards[index];
      // The old place is emptied first and filled again only if the target was taken, which makes
      // it a swap. From slot 0 onto a card in slot 1, that card goes to 0 and the lifted one to 1;
      // onto an empty slot 3, slot 0 stays empty.
      cards[lifted.from] = undefined;
      if (other) put(other, lifted.from);
      put(lifted.card, index);
      lifted = undefined;
    });
  }
  ['#3e86be', '#dc4a38'].forEach((color, index) => {
    const card = new Box();
    card.name = `card${index}`;
    card.size(SLOT - 10, SLOT + 30).drawing.rect(0, 0, SLOT - 10, SLOT + 30, color);
    card.listen('press', undefined, () => {
      const { x, y } = pointer.on(view);
      // The slot is looked up now, so that a failed drop knows the way back.
      lifted = { card, from: cards.indexOf(card) };
      // Taken out of the slot into the view, so the place is reckoned in the view's measure. With
      // the pointer at 300, 500 the card goes to 240, 400: centred across, held 100 down its 160.
      view.addChild(card).pos(x - (SLOT - 10) / 2, y - 100);
      Drag.start(card);
    });
    card.listen('dragend', undefined, () => {
      // Still set here means that no other slot took the card, so it goes home.
      if (lifted) put(card, lifted.from);
      lifted = undefined;
    });
    // The two cards start in slots 0 and 1; the other three are empty.
    put(card, index);
  });
}

/** A pop-up over everything: a field under it shows its text, but can't be written in. */
function showCover(box: Box) {
  const cover = build({
    type: 'View',
    props: { name: 'cover', width: 720, height: 1180 },
    child: [
      { type: 'Rect', props: { width: 720, height: 1180, alpha: 0.5, fillColor: '#000000' } },
      { type: 'Rect', props: { x: 110, y: 20, width: 500, height: 260, fillColor: '#f0ddb4' } },
      { type: 'Label', props: { text: '点任意处关闭', x: 250, y: 130, fontSize: 30, color: '#6e3713' } },
    ],
  });
  // The second cover is the owner, so that destroy runs with the cover as its this.
  cover.listen('tap', cover, cover.destroy);
  // Added after the view and the buttons, so it lies over them.
  box.addChild(cover);
}

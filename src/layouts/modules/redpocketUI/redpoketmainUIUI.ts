/*
 * Lays out the red packet page: the packets to grab in a list, between the count of those already
 * taken and the player's own packets with the button to send one. The list repeats packetUI, and
 * shows a plate with a message when it has no packets.
 */
import {
  at,
  button,
  change,
  column,
  goldTitle,
  line,
  list,
  page,
  part,
  picture,
  row,
  stack,
  text,
  value,
  words,
} from '../../kit';

export const PACKET = { width: 196, height: 330 };

/**
 * The line is as wide as the packet, so caption and number stay centred together however many
 * digits the number has.
 */
const figures = <N extends string>(name: N, caption: string) =>
  line(
    { justify: 'center', width: PACKET.width, gap: 0 },
    words(caption, 'light', { fontSize: 20 }),
    text(name, 'light', { fontSize: 20 }),
  );

/**
 * The grab button and the mark of a packet already taken lie on the same spot, centred by (196 -
 * 96) / 2 = 50, so only one of them should be visible.
 */
export const packetUI = part(
  stack(
    { ...PACKET },
    picture('img_hbd', 'redpocketUI/img_hbd.png', PACKET.width, PACKET.height),
    at(12, 24, text('lb_name', 'light', { align: 'center', width: PACKET.width - 24 })),
    at(50, 72, picture('btn_q', 'redpocketUI/btn_qiang.png', 96)),
    at(50, 72, picture('img_yq', 'redpocketUI/img_bq.png', 96)),
    at(0, 182, figures('lb_ed', '额度：')),
    at(0, 214, figures('lb_rs', '人数：')),
    at(36, 254, change(button('btn_ckjl', '查看记录', 'second', 'small'), { width: 124 })),
  ),
);

export const redpoketmainUIUI = page(
  '红包',
  { scene: 'redpocketUI/street.jpg', gap: 14 },
  goldTitle('满城红包雨', 60),
  row(
    { ground: 'plate', height: 68, gap: 8, pad: [0, 8, 0, 20] },
    value('lb_lqcs', '已领取次数：', { role: 'light' }),
    words('提升VIP可增加领取次数', 'light', { fontSize: 20 }),
    button('btn_vip', 'VIP', 'second', 'small'),
  ),
  stack(
    list('list', packetUI, {
      gap: 14,
      empty: row({ ground: 'plate', width: 300, height: 64 }, words('暂时没有红包', 'lightName')),
    }),
  ),
  column(
    { ground: 'lacquer', gap: 0, pad: [12, 24, 16, 24] },
    row(value('lb_num', '我的红包：', { role: 'gold' }), button('btn_fhb', '发红包', 'grand', 'wide')),
    words('任意充值都可获得红包，抢夺红包可获得元宝！', 'light', { fontSize: 20, align: 'center' }),
  ),
);

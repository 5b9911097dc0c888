/**
 * The codes in a line of chat, "{0}" for a linked thing and "[07]" for a face, and the placeholders of notices. Each
 * text is read once from left to right, so that nothing that was put in is taken for a code.
 */
import { GeneralBaseVo } from '../../config/heroes';
import { MonsterBaseVo } from '../../config/world';
import { Tables } from '../../core/data/Tables';
import { GameConfig } from '../../core/GameConfig';
import { findGoods, type GoodsRecord, goods, goodsTxtColor } from '../../core/values/goods';
import { StringUtils } from '../../core/values/StringUtils';
import { qualityInk, qualityInkOnPaper } from '../../layouts/kit/look';
import type { StruckMallList } from '../../protocol/records';
import { GoodsTypeEnum } from '../../protocol/things';

/** Stands for a thing or a face that doesn't exist. */
const UNKNOWN = '*';
/** With a given size a line needn't wait for its faces, and stays whole when one fails. */
const FACE_SIZE = 40;

const linkable: readonly number[] = [
  GoodsTypeEnum.GENERAL,
  GoodsTypeEnum.ITEM,
  GoodsTypeEnum.GEMSTONE,
  GoodsTypeEnum.EQUIP,
];

export const faceSkin = (face: number): string => `${GameConfig.iconPath}face/${face}.png`;
export const faceCode = (face: number): string => `[${String(face).padStart(2, '0')}]`;

const colourOf = (record: GoodsRecord): string =>
  goodsTxtColor[record instanceof GeneralBaseVo ? record.star - 1 : record.quality] ?? goodsTxtColor[0];

/** A thing's name in brackets and in its colour. */
export function getGoodsName(type: number, id: number): string {
  if (!linkable.includes(type)) return '';
  const record = findGoods(type, id);
  return record ? StringUtils.color(`[${record.name}]`, colourOf(record)) : UNKNOWN;
}

export function getChatItemPath({ id: type, count: id }: StruckMallList): string {
  return type < 1 ? UNKNOWN : `<span href='${type}-${id}'>${getGoodsName(type, id)}</span>`;
}

/** The kind and id that a tapped link names. */
export function readLink(address: string): [type: number, id: number] {
  const [type, id] = address.split('-').map(Number);
  return [type, id];
}

/** A line as rich text. Its links take the places of the codes in their order, whatever the digits. */
export function readLine(text: string, links: readonly StruckMallList[], faces: number): string {
  let next = 0;
  return StringUtils.escape(text).replace(/\{\d+\}|\[(\d\d?)\d*\]/g, (code, digits?: string) => {
    if (digits === undefined) return next < links.length ? getChatItemPath(links[next++]) : code;
    const face = Number(digits);
    if (face < 1 || face > faces) return UNKNOWN;
    return `<img src='${faceSkin(face)}' width='${FACE_SIZE}' height='${FACE_SIZE}'></img>`;
  });
}

/** Puts codes in the places of the names of the picked things. One whose name was deleted is left out. */
export function writeLine(
  typed: string,
  picked: readonly StruckMallList[],
): { content: string; links: StruckMallList[] } {
  const found: { link: StruckMallList; from: number; to: number }[] = [];
  for (const link of picked) {
    const name = goods.name(link.id, link.count);
    const isTaken = (at: number) => found.some(({ from, to }) => at < to && at + name.length > from);
    let at = name ? typed.indexOf(name) : -1;
    while (at >= 0 && isTaken(at)) at = typed.indexOf(name, at + 1);
    if (at >= 0) found.push({ link, from: at, to: at + name.length });
  }
  found.sort((a, b) => a.from - b.from);
  // A typed "{1}" before a link would take the link's place: it gets wide braces.
  const before = (index: number) =>
    typed.slice(found[index - 1]?.to ?? 0, found[index].from).replace(/\{(\d+)\}/g, '｛$1｝');
  const coded = found.map((_, index) => `${before(index)}{${index}}`).join('');
  return { content: coded + typed.slice(found.at(-1)?.to ?? 0), links: found.map(({ link }) => link) };
}

/** A notice as rich text. `{item}` takes two parameters, id and kind; an unknown placeholder takes none. */
export function readNotice(template: string, parameters: string): string {
  const rest = parameters.split(',');
  return template.replace(/\{([^}]+)\}/g, (placeholder, word: string) => {
    if (word === 'str' || word === 'name') return StringUtils.escape(rest.shift() ?? '');
    if (word === 'boss') return Tables.byId(MonsterBaseVo).get(Number(rest.shift()))?.name ?? UNKNOWN;
    if (word !== 'item') return placeholder;
    const [id, type] = rest.splice(0, 2).map(Number);
    const record = findGoods(type, id);
    return record ? `<span style='color:${colourOf(record)}'>${record.name}</span>` : UNKNOWN;
  });
}

const channelsOf = (colour: string) => [1, 3, 5].map((at) => Number.parseInt(colour.slice(at, at + 2), 16));

function nearestInk(colour: string): string {
  const own = channelsOf(colour);
  const distances = qualityInk.map((other) =>
    Math.hypot(...channelsOf(other).map((part, index) => part - own[index])),
  );
  return qualityInkOnPaper[distances.indexOf(Math.min(...distances))];
}

/** Lines and notices are coloured for a dark ground. On parchment each colour gives way to the ink most like it. */
export const onPaper = (richText: string): string =>
  richText.replace(/<[^>]+>/g, (tag) => tag.replace(/#[\da-f]{6}/gi, nearestInk));

/** Everything that can lie in a bag, and where it comes from. */
import { text, u8, u16, u32 } from '../formats/kinds';
import { formatStrToGoods, type GoodsTriple } from '../protocol/things';
import { iconPath } from './folders';
import { table } from './table';

const itemFolders: Record<number, string> = { 1: 'general', 2: 'equipment' };

/** An item, a currency, or a fragment of a hero or equipment item. */
export class BaseItemVo extends table('item', {
  id: u16,
  name: text,
  /** 1 hero fragment, 2 equipment fragment, 3 item or currency, 6 red packet. */
  type: u8,
  icon: u16,
  des: text,
  get_path: text,
  tips_des: text,
  quality: u8,
  is_use: u8,
  /** How many fragments make a whole. */
  fuse_num: u8,
  fuse_item: text,
  price: u16,
  module: text,
  /** The package that it opens. */
  store: u16,
  melting: u16,
  use_type: u8,
}) {
  get skin(): string {
    return `${iconPath}${itemFolders[this.type] ?? 'prop'}/${this.icon}.png`;
  }

  get isFragment(): boolean {
    return this.type in itemFolders;
  }

  get isHeroFragment(): boolean {
    return this.type === 1;
  }
}

/** The fields of an equipment item that hold its main attribute, in the order of the attribute types 1 to 6. */
const mainAttributes = ['att', 'def', 'life', 'att_ratio', 'def_ratio', 'life_ratio'] as const;

export class EquipmentVo extends table('equipment', {
  id: u16,
  name: text,
  /** 1 weapon, 2 armour, 3 ring, 4 necklace. */
  pos: u8,
  lv: u8,
  quality: u8,
  hole: u8,
  icon: u16,
  des: text,
  get_path: text,
  att: u32,
  def: u32,
  life: u32,
  att_ratio: u16,
  def_ratio: u16,
  life_ratio: u16,
  melting: u16,
  tips_des: text,
  runes_hole: u8,
  runes_hole1: u8,
}) {
  get skin(): string {
    return `${iconPath}equipment/${this.icon}.png`;
  }

  /** The main attribute's value: the first that is not 0. */
  getValue(): number | undefined {
    return mainAttributes.map((name) => this[name]).find(Boolean);
  }

  /** The main attribute's type. */
  getNatureType(): number | undefined {
    return mainAttributes.findIndex((name) => this[name]) + 1 || undefined;
  }
}

export class GemstoneVo extends table('gemstone', {
  id: u16,
  name: text,
  /** 1 attack, 2 defence, 3 life, 4 critical hit, 5 critical resistance, 6 dodge, 7 hit. */
  type: u8,
  lv: u8,
  quality: u8,
  icon: u16,
  des: text,
  tips: text,
  get_path: text,
}) {
  get skin(): string {
    return `${iconPath}gemstone/${this.icon}.png`;
  }
}

/** How many gems of a level make one of the next. */
export class GemCompoundVo extends table('gemstone_spend', {
  id: u16,
  name: text,
  nextID: u16,
  lastID: u16,
  cost: u8,
}) {}

/** What a package holds: everything (`type` 1), or one thing of the player's choice. */
export class BasePackageVo extends table('package', {
  id: u16,
  package_name: text,
  type: u8,
  one_prop: text,
}) {
  #rewards: GoodsTriple[] | undefined;

  get isChoice(): boolean {
    return this.type > 1;
  }

  get rewards(): GoodsTriple[] {
    this.#rewards ??= formatStrToGoods(this.one_prop.split(',').map((piece) => piece.split('*')));
    return this.#rewards;
  }
}

/** A place where an item can be found, and the screen that leads there. */
export class DropPathVo extends table('drop_path', { id: u16, name: text, openModule: text }) {
  get hasScreen(): boolean {
    return this.openModule !== 'null' && this.openModule !== '-1';
  }
}

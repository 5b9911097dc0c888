/** The pages of a hero's details. An owned hero shows what it has reached; a mere record shows everything in grey. */
import { numbersIn } from '../../basics/numbers';
import type { GeneralBaseVo, KarmaVo } from '../../config/heroes';
import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { ClientSocket } from '../../core/net/ClientSocket';
import { rowOf, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { showAttributes, tintCard, tints } from '../../core/screens/show';
import type { UIBase } from '../../core/screens/UIBase';
import { NatureEnum } from '../../core/values/NatureEnum';
import { GoodsAddSmallRender } from '../../items/cells/forms';
import { showGoods } from '../../items/cells/strip';
import { GoodsModel } from '../../items/GoodsModel';
import type { GoodsValue } from '../../items/GoodsTool';
import {
  bondRowUI,
  effectRowUI,
  karmaUIUI,
  natureSkin,
  propertyUIUI,
  skillRowUI,
  soulRowUI,
  soulUIUI,
  talentRowUI,
  talentUIUI,
} from '../../layouts/generalUI/detailsUI/pages';
import { Rqst10900, Rspd10900, SoulForm } from '../../protocol/heroes';
import type { StruckGeneral } from '../../protocol/records';
import { GeneralModel } from '../GeneralModel';
import { bondsOf, noneText, type ShownBond, type ShownSkill, skillsOf } from '../showHero';
import { soulLines } from './soulLines';

/**
 * What DetailsScreen asks of a page. `flushData` runs when a page is shown and again when the open
 * page gets another hero, so it has to replace what the last call drew. Without `hero` only the
 * record is known.
 */
export interface DetailsPage extends UIBase {
  flushData(record: GeneralBaseVo, hero?: StruckGeneral): void;
}

const texts = { NOT_ACTIVE: 30, SKILL_KINDS: [38, 39], EFFECT: 40, TALENT: 42 };
/**
 * The rows of the second list; each number goes into the caption of its row.
 */
const EFFECTS = [1, 2];
/**
 * One talent for each level of `streng`, so the list has this length for every hero.
 */
const TALENTS = 15;
/**
 * The most heroes shown beside a bond.
 */
const PARTNERS = 3;
/** The attributes that have a sign of their own. */
const SIGNED = [
  NatureEnum.ATTACK,
  NatureEnum.DEF,
  NatureEnum.HP,
  NatureEnum.HIT_RATE,
  NatureEnum.DOAGE_RATE,
  NatureEnum.CRIT_RATE,
  NatureEnum.MIAN_BAO_RATE,
];

const SkillRow = rowOf(skillRowUI, (row, { kind, name, des, icon }: ShownSkill) => {
  row.img_icon.skin = icon;
  row.lb_skill1.text = kind;
  row.lb_name.text = name;
  row.txt_skill1.text = des;
});

const EffectRow = rowOf(effectRowUI, (row, number: number) => {
  row.lb_xg.text = LanguageManager.getLang(texts.EFFECT, number);
  row.txt_skill2.text = noneText();
});

/**
 * Draws attack, defence and HP at once from what is at hand. For an owned hero it then asks the
 * server, and the reply replaces these three with the full list.
 */
export class GeneralInfoAttr extends screen(propertyUIUI) {
  private readonly _skills = rows(this.view.list_skill, SkillRow);
  private readonly _effects = rows(this.view.list_skill2, EffectRow);
  /** The owned hero whose attributes are asked for. */
  private _id = '';

  override flushData(record: GeneralBaseVo, hero?: StruckGeneral) {
    // The values of the owned hero take precedence; the record's stand in when there is none.
    const { att, def, hp } = hero ?? record;
    showAttributes(this.view.list_sx, [
      [NatureEnum.ATTACK, att],
      [NatureEnum.DEF, def],
      [NatureEnum.HP, hp],
    ]);
    this._skills.array = skillsOf(record, texts.SKILL_KINDS);
    this._effects.array = EFFECTS;
    if (!hero) return this._closeUp();
    // Only the page of an owned hero ever hears the reply.
    ClientSocket.addRspd(Rspd10900, this, this.onRspd10900);
    // `_ask` reads this id, now and at each later change of the VIP level, so it is set before the
    // request.
    this._id = hero.id;
    // A higher VIP level makes the whole team stronger.
    this.hear(EventEnum.UPDATE_VIP, this._ask);
    this._ask();
  }

  private _ask() {
    new Rqst10900(this._id).send();
  }

  onRspd10900({ list }: Rspd10900) {
    showAttributes(this.view.list_sx, list);
  }

  /** A record has one line of attributes, and the skills move up to it. */
  private _closeUp() {
    const { box_sx, list_sx } = this.view;
    // The box ends where the first cell of the list ends: a list at 40 with a cell 30 high gives a
    // height of 70.
    box_sx.height = list_sx.y + list_sx.getChildAt(0).height;
  }
}

/**
 * A row may come without a bond; it then shows the text for none, no description and no goods.
 * Active bonds are gold, the others grey.
 */
const BondRow = rowOf(bondRowUI, (row, { bond, isActive }: ShownBond) => {
  row.lb_name.text = bond ? `【${bond.name}】` : noneText();
  row.txt_yy.text = bond?.des ?? '';
  row.img_jh.visible = isActive;
  row.gray = !isActive;
  tintCard(row.img_bg, isActive ? tints.GOLD : undefined);
  showGoods(row.spr_need, bond ? partnersOf(bond) : [], {
    form: GoodsAddSmallRender,
    align: 'right',
    gap: 6,
  });
});

/** The least piece of equipment that fulfils a bond, or the first few of its heroes, those in the team first. */
function partnersOf(bond: KarmaVo): GoodsValue[] {
  const model = GeneralModel.instance;
  const ids = numbersIn(bond.need);
  // Only the first id counts for equipment. Wrapping and flattening turns a missing entry into an
  // empty list and leaves a list of things as it is.
  if (bond.isEquipmentBond) return [GoodsModel.install.equipment.get(ids[0]) ?? []].flat();
  // Gives 1 or 0, so the subtraction below puts placed heroes first. Sorting is stable, so the
  // order of `need` holds among the others.
  const isPlaced = ({ id }: GeneralBaseVo) => Number(model.placed.some(({ goods_id }) => goods_id === id));
  const steps = ids.flatMap((id) => model.baseVos.get(id) ?? []).sort((a, b) => isPlaced(b) - isPlaced(a));
  // Steps of one line share `reborn`, and just the first of each line is kept. Since sorting came
  // before, that is the step in the team if there is one: A1, A2, B1 with A2 placed becomes A2,
  // A1, B1 and then A2, B1.
  return steps
    .filter(({ reborn }, index) => steps.findIndex((one) => one.reborn === reborn) === index)
    .slice(0, PARTNERS);
}

/** Effects come as finished words, which begin with their attribute's name. */
const signOf = (effect: string) =>
  natureSkin(SIGNED.find((type) => effect.startsWith(NatureEnum.getNameByType(type))) ?? 0);

export class GeneralInfoKarma extends screen(karmaUIUI) {
  private readonly _bonds = rows(this.view.list_yy, BondRow);

  override flushData(record: GeneralBaseVo, hero?: StruckGeneral) {
    this._bonds.array = bondsOf(record, hero);
  }
}

const TalentRow = rowOf(
  talentRowUI,
  (row, { tips, isReached }: { tips: string; isReached: boolean }, index) => {
    // Rows count from 0, the captions from 1.
    row.lb_name.text = LanguageManager.getLang(texts.TALENT, index + 1);
    row.txt_tf.text = tips;
    // A text that begins with none of the names in SIGNED gets the skin for 0.
    row.img_icon.skin = signOf(tips);
    tintCard(row.img_bg, isReached ? tints.GOLD : undefined);
    row.gray = !isReached;
  },
);

export class GeneralInfoStreng extends screen(talentUIUI) {
  private readonly _talents = rows(this.view.list_tf, TalentRow);

  override flushData({ talent }: GeneralBaseVo, hero?: StruckGeneral) {
    // The keys run from `talent` with _1 to `talent` with _15, and a missing entry leaves its text
    // empty. A hero with `streng` 4 has reached indexes 0 to 3, the first four rows; without a
    // hero the level counts as 0 and all rows are grey.
    this._talents.array = Array.from({ length: TALENTS }, (_, index) => ({
      tips: GeneralModel.instance.strengVos.get(`${talent}_${index + 1}`)?.tips ?? '',
      isReached: index < (hero?.streng ?? 0),
    }));
  }
}

const SoulRow = rowOf(soulRowUI, (row, line: string) => {
  row.img_icon.skin = signOf(line);
  row.txt_ys.text = line;
});

export class GeneralInfoSoul extends screen(soulUIUI) {
  private readonly _lines = rows(this.view.list_ys, SoulRow);

  override flushData(record: GeneralBaseVo, hero?: StruckGeneral) {
    // Without a hero the level is undefined, so `soulLines` takes its highest and shows what the
    // soul can become. A hero at level 0 keeps its 0, as a default parameter replaces only
    // undefined.
    const lines = soulLines(record, hero?.state ?? SoulForm.NONE, hero?.soul_lv);
    // When the level brings no effects, a single row with the text NOT_ACTIVE stands in for the
    // empty list.
    this._lines.array = lines.length ? lines : [LanguageManager.getLang(texts.NOT_ACTIVE)];
    this._lines.gray = !hero;
    // The picture needs an owned hero whose soul already has effects, while the list above keeps
    // its colours for any owned hero.
    this.view.img_soul.gray = !hero || !lines.length;
  }
}

/** What may look different on a page that is opened anew, though the open one has forgotten nothing. */

/** By the names around a control and its own. */
const exemptions: readonly (readonly [names: RegExp, why: string])[] = [
  // What was told of other people, and of the player among them, holds until the next opening.
  [/^(leaguemember|leaguelistI)UI (list_lb|lb_sl$)/, 'members and legions come and go'],
  [/^leaguememberUI applylistUIUI .* (lb_lv|fc_num|lb_zt)$/, 'applicants grow, and leave'],
  [/^(ranking|fightsoullist|fightsoullog|leaguelog)UI /, 'others rise, and do what a log tells'],
  [/^combineUI .* lb_zl$/, 'others grow stronger'],
  [/^chatUI chatmainUIUI (list_content|box_xy (input_nr|btn_fs))$/, 'others talk'],
  [/^chatUI (chatprivateUIUI .* lb_(zt|lv)|tab_btn item. img_dot)$/, 'partners grow, write and leave'],
  [/^ArenaRecordMediator /, 'others attack'],
  [/^friendsUI .* (lb_zx|lb_num|lb_lv|fc_num|list_xx)$/, 'friends grow, come and go'],
  [/^(redpocketpopUI |redpocketUI list( packetUI (lb_ed|lb_rs|btn_q))?$)/, 'others take their shares'],
  [/^givelistUIUI .* (lb_lv|fc_num)$/, 'friends grow'],
  [/^leaguemainUI (pgb_jd|lb_smgx)/, 'members donate'],
  [/^(LegionBossRank |leagueraidUI (pgb_hp|lb_rs|btn_zh|spr_card))/, 'members fight the boss'],
  [/^leaguewelfareUI (informationUIUI |list_lb( ending| chestRowUI lb_cs)?$)/, 'members open chests'],
  // What goes on by itself, or by chance.
  [/^leagueflagUI .*img_(qz|tt)$/, "a new legion's standard is picked by chance"],
  [/^bamenUI (lb_sy|box_xlsy pgb_jdt1)$/, 'a training goes on by itself'],
  [/^growupUI aptitudeUIUI btn_/, 'a refining goes on by itself'],
  [/^fivelinesboardUI (img_bg|box_btn) /, 'a walk goes on by itself, and pictures lie beyond the edge'],
  [/^searchUI searchUIUI btn_zm img_dot$/, 'a wait counts from its answer, however late that is'],
  // What belongs to the last tap.
  [/^growupUI aptitudeUIUI .* lb_bh$/, 'the last change stands there until the next'],
  [/^actlimitUI scratchUIUI spr_show /, 'the last prize stands there until the next'],
  [/^act(daily|limit)UI list$/, 'a page that has given all keeps its tab'],
  [/^forgingUI (inlay|runemain)UIUI box_btn/, 'a menu closes with whatever moves beneath it'],
  [/^officeUI box_(current box_(before|after)|maxed)/, 'a preview closes with whatever moves beneath it'],
  [/ box_cz\b/, 'a menu closes with whatever moves beneath it'],
  [/ btn_(zuo|you)$/, 'an arrow follows what the player has scrolled'],
];

const used = new Set<RegExp>();

export function isExempt(name: string): boolean {
  const found = exemptions.find(([names]) => names.test(name));
  if (found) used.add(found[0]);
  return !!found;
}

/** Those that have exempted nothing so far, in words. */
export const unusedExemptions = () =>
  exemptions.filter(([names]) => !used.has(names)).map(([names, why]) => `${names}: ${why}`);

/** Every table that the client asks for. One that nobody has filled yet stands in the archive without records. */
export const tableNames = `
activity arena_config arena_reward arms attradd base_fashion boss boss_reward buff chat_config city collect
combine_config combine_reward copy_shop_config defend defend_config drop_path eight_bamen eight_config eight_zhentu
encounter_config equipment equipment_config equipment_refine equipment_suit equipment_upgrade fellow_config
fightsoul_config fightsoul_reward fivelines fivelines_config fivelines_info fps fps_config function_open
function_prevrew game_config gemstone gemstone_spend general general_config general_culture general_karma
general_soul general_talent general_upgrade general_upstar handbook happyseven_challenge happyseven_shop
happyseven_welfare item kf_battle_config kf_boss league league_boss league_config league_shop league_skill
league_welfare mail_content map market_config market_equitment market_recovery market_return material
material_config material_res mind_config mind_promote module_mutex monster mounts mounts_config mounts_skill office
office_config open_otherreward open_rankreward open_total package pass platform_reward plot plot_config question
question_config question_lv question_unlock quick_battle radio_content ranking_config recharge recharge_pay
recharge_privilege recharge_reward recharge_vip recommend redbox redbox_config runes_config runes_quenching
search_config service_exchange service_mall service_reward service_sign service_special service_total shop shop_pub
skill soul soul_config soul_refine_probability soul_refine_spend stage_monster starmap starmap_config sutra talisman
talisman_config talisman_promote task_guide task_prompt task_thread tip title tower travel_config wings wings_config
wings_ruihua wings_skill xianfu_config xianfu_efficiency xianfu_output xianfu_total
`
  .trim()
  .split(/\s+/);

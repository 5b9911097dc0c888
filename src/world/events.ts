/** What the scene's events carry. */
import type { StruckIdList, StruckSceneUser } from '../protocol/records';
import type { Rspd10100, Rspd10102, Rspd10110, StruckSceneMon } from '../protocol/scene';
import type { ActionProxy } from './actors/ActionProxy';
import type { DropAvator } from './actors/DropAvator';
import type { MonsterAvatar } from './actors/MonsterAvatar';
import type { PlayerAvatar } from './actors/PlayerAvatar';

declare module '../core/screens/UIEnum' {
  interface ScreenData {
    ENCOUNTER: [player: PlayerAvatar];
  }
}

declare module '../core/EventEnum' {
  interface EventArgs {
    /** The model has the new map and empty tables; its figures follow. */
    MAP_CHANGE: [];
    LOAD_MAPDATA_COMPLETE: [];
    MY_PLAYER_INIT: [];

    ADD_PLAYER: [player: StruckSceneUser];
    REMOVE_PLAYER: [playerid: number];
    ADD_MONSTER: [monster: StruckSceneMon];
    REMOVE_MONSTER: [id: number];
    MONSTER_DIE: [id: number];
    PLAYER_MOVE: [walk: Rspd10100];
    MONSTER_MOVE: [walk: Rspd10102];
    UPDATE_MONSTER_HP: [id: number];
    UPDATE_MY_HP: [hp: number];
    RUNNING_INFO_UPDATE: [];

    ADD_DROP: [drop: StruckSceneMon];
    GET_DROP: [drop: DropAvator];
    /** `id` is the drop's kind. */
    REMOVE_DROP: [drop: StruckIdList];
    UPDATE_DROP_POS: [];
    SHOW_GOD_BORTH: [];

    UPDATE_BODY: [look: Rspd10110];
    UPDATE_MY_BODY: [look: Rspd10110];
    UPDATE_WING: [look: Rspd10110];
    UPDATE_MOUNT: [look: Rspd10110];
    UPDATE_RUNNING_STATE: [look: Rspd10110];
    UPDATE_TITLE: [playerid: number];
    TITLE_WEAR: [title: number];
    PLAYER_RENAME: [playerid: number];
    UPDATE_ROLE: [];
    /** 1 shows collecting, 0 gives it up. */
    COLLECT_UPDATE: [state: number];

    /** An encounter was closed without a challenge. */
    ENCOUNT_CANCEL_PK: [playerid: number];

    UPDATE_STAGE: [];
    UNREAL_UPDATE_WAVE: [lost?: boolean];
    UNREAL_ATTACK: [source: ActionProxy, target: ActionProxy, skill: number];
    UNREAL_MY_ATTACK: [targets: MonsterAvatar[], skill: number];
  }
}

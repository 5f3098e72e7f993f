/*
 * Lists by scene type what has to be ended along with the map: the automatic task, two windows, or
 * the team and its lists. A type without an entry gives undefined, which a lookup must allow for.
 */
import { App } from '#core/App';
import { neighbour } from '#core/neighbours';
import { request } from '#core/net/request';
import { Outgoing } from '#core/tables/messages';
import { UIConst } from '#core/tables/UIConst';
import { SceneType } from '../SceneType.ts';

const tasks = neighbour('taskBar', { autoTaskState: false });
const campaign = neighbour('campaign', {
  funnyCopyInfo: {} as { myTeamInfo?: object; teamList?: readonly object[] },
  funnyTeamListDict: {},
});
const operateTeam = request<[operation: number]>(Outgoing.FunnyCopyMsgProxy.teamOperation);

/** What else ends when the player walks out of a map of this kind. */
export const leaving: Partial<Record<number, () => void>> = {
  [SceneType.CHAPTER_BOSS]: () => {
    tasks.autoTaskState = false;
  },
  [SceneType.SECT_BATTLE]: () => {
    App.ui.close(UIConst.HARRYBOX);
    App.ui.close(UIConst.HARRYTOTAL);
  },
  [SceneType.ACTIVITY_TEAM]: () => {
    operateTeam(8);
    operateTeam(3);
    // The info object stays and loses only these two keys, while the dictionary below is replaced
    // by a new one.
    delete campaign.funnyCopyInfo.myTeamInfo;
    delete campaign.funnyCopyInfo.teamList;
    campaign.funnyTeamListDict = {};
  },
};

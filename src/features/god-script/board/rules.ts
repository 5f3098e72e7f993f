import { App } from '#core/App';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { MANUAL } from './GodScriptManager.ts';
import { isLit, links } from './links.ts';
import { isRewardWaiting } from './manualPopVo.ts';
import { isLevelReady, isTaskReady, levelTasks } from './tasks.ts';

/** In the order in which the door to the board asks them. Children have no say there. */
const ASKED = [
  ...['blastFurnaceBtn', 'polySpiritBtn', 'aSurnameBtn', 'battleBigBtn', 'zedlingBtn'],
  ...['marriageBtn', 'trialBtn', 'teacherBtn', 'totemBtn'],
].flatMap((name) => links.find(({ button }) => button === name) ?? []);

export const boardRules: Partial<RedPointRules> = {
  checkRiverModRedPoint: () =>
    SwitchHelps.openGodscript.isOpen() && App.godScript.godLv !== 0 && ASKED.some(isLit),
  checkManualRewardPoint: () =>
    App.privilege.checkTenPrivilege() && isRewardWaiting(App.godScript.manualInfo),
};

/** The next level waits: for a reward to be taken, or to be activated. */
export const isScriptDue = (): boolean =>
  SwitchHelps.openGodscript.isOpen() && (levelTasks().some(isTaskReady) || isLevelReady());

/** A task or a level of the manual has something to claim. Only the ten privileges remind of it. */
export const isManualDue = (): boolean =>
  App.privilege.checkTenPrivilege() && !!App.godScript.taskRedDict[MANUAL];

/*
 * Decides how far each call is and when something about the gods deserves a red point. phaseOf
 * derives the phase from the player's data, and the rules for calls build on it; the other rules
 * mostly ask canRaise whether a growth can go on. Small rules are combined into those for a god,
 * then for a page, then for the whole feature. They reach each other through RedPointUtils, and
 * nothing is stored here, so an answer is as fresh as the data behind it.
 */
import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { heldCount } from '#core/goods/held';
import { reachesNext } from '#core/growth/pointsProgress';
import { canRaise, player } from '#core/growth/raiseState';
import { MasterType } from '#core/tables/MasterType';
import type { UpgradeTemp } from '#core/tables/templates';
import type { TaskVO } from '#core/tasks/TaskVO';
import { anyRed } from '#redpoint/anyRed';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { calledGods, callGates } from '../core/calls.ts';
import { artifactOf, godTemplate } from '../core/gods.ts';
import { godCulture, godGear, godMasters, godSkill, godSteps, pieceOf } from '../core/growth/gods.ts';
import { listedGods } from '../core/lineup.ts';

const godOf = ({ tid }: Pick<UpgradeTemp, 'tid'>) => UpgradeTemplate.getSubTypeByTid(tid);
/**
 * The numbers of the gear pieces; pieceOf joins each with a god to get the key of his own piece.
 */
const PIECES = [1, 2, 3, 4, 5, 6];

/** How far the player is with a task of a call. Some count what lies in the bag. */
export const progressOf = ({ pro, taskTemplate }: TaskVO): number =>
  taskTemplate.p3 ? Math.min(heldCount(Number(taskTemplate.p3)), taskTemplate.maxValue) : pro;
/**
 * A task without an entry turns into NaN, which isn't above 0, so it counts as not taken.
 */
export const isTaken = ({ taskTemplate }: TaskVO): boolean =>
  Number(App.godwill.godwillTaskInfo[String(taskTemplate.p2)]) > 0;

/** How far a call is: its god is here, has answered, wants something done, or can be called now or later. */
export type CallPhase = 'here' | 'answered' | 'called' | 'open' | 'closed';

/**
 * The furthest stage is tested first, so a god at step 2 is 'here' even if his call state is also
 * above 0. Without an entry a comparison is false and the next stage is tried.
 */
export function phaseOf(call: number): CallPhase {
  const { godwill } = App;
  if (godwill.gwStepDic[call] > 0) return 'here';
  if (godwill.gwCallStateInfo[call] > 0) return 'answered';
  if (godwill.godwillCallInfo[call] > 0) return 'called';
  // One gate that fails keeps the call closed. With no gates at all, every gives true and the call
  // is open.
  return callGates(godwill, player, call).every(({ test }) => test()) ? 'open' : 'closed';
}

const templateOf = (god: number) => godTemplate(MasterType.GOD, god);

export const willRules: Partial<RedPointRules> = {
  // One god

  checkGodWillActivate: (template) => {
    const god = godOf(template);
    return canRaise(godSteps, god);
  },
  /** One gift more is no news; a whole grade is. */
  checkGodWillGroom: (template) => reachesNext(godCulture, godOf(template)),
  // Here the template is that of a gear piece, so godOf yields the number of the piece and not of
  // a god.
  checkGodWillEquip: (god, template) => canRaise(godGear, pieceOf(god, godOf(template))),
  // Without its popup there is nowhere to act on the point, so it stays off.
  checkGodWillMaster: (god) => App.ui.hasPopup('GodWillTipPopUi') && canRaise(godMasters, god),
  /** All that the page of the culture can do for a god who has come. */
  checkTopRed(template) {
    const god = godOf(template);
    const artifact = artifactOf(god);
    return (
      RedPointUtils.checkGodWillGroom(template) ||
      PIECES.some((piece) => canRaise(godGear, pieceOf(god, piece))) ||
      RedPointUtils.checkGodWillMaster(god) ||
      (!!artifact && App.godwill.gwStepDic[god] > 0 && RedPointUtils.checkGodArtifac(artifact))
    );
  },
  checkGodWillCond(god) {
    const { godwill } = App;
    // A god who hasn't come can't call for a place, nor can one for whom checkGodWillUp already
    // holds.
    if (!godwill.checkCond() || godwill.checkGodWillUp(god) || !(godwill.gwStepDic[god] > 0)) return false;
    const place = godwill.getNextBattlePos();
    // With the next place at VIP 4, grade 3 gives false and grade 4 true. A place that isn't in
    // the list costs infinity, which no grade reaches.
    return player.vip() >= (godwill.battlePlaces[place] ?? Number.POSITIVE_INFINITY);
  },
  checkGodWillSkillUp: () => canRaise(godSkill, 1),

  // Calls

  checkGodWillCallActive: (call) =>
    App.godwill.godwillCallInfo[call] > 0 &&
    App.godwill
      .getTaskList(call)
      .some((task) => !isTaken(task) && progressOf(task) >= task.taskTemplate.maxValue),
  // An open call is news in itself. A called one is news only once a task is done and not yet
  // taken, an answered one only when the step can be raised. 'here' and 'closed' give false.
  checkSingleGodWillCallPoint(template) {
    const call = godOf(template);
    const phase = phaseOf(call);
    if (phase === 'answered') return canRaise(godSteps, call);
    return phase === 'open' || (phase === 'called' && RedPointUtils.checkGodWillCallActive(call));
  },
  checkIGodWillCallPoint: () =>
    App.godwill.checkCond() &&
    calledGods().some((call) => {
      // A god without a template is passed over, since the rule needs a tid to work with.
      const template = templateOf(call);
      return !!template && RedPointUtils.checkSingleGodWillCallPoint(template);
    }),

  checkGodWillRedPoint: () =>
    App.godwill.checkCond() &&
    anyRed(
      () => groomCalls(),
      () => stepsCall(),
      () => battleCalls(),
      'checkArmorStepRed',
      'checkArmorGradeRed',
    )(),
};

/** Whether one of the pages of the gods has something to do. */
export const groomCalls = (): boolean =>
  listedGods().some(({ temp, grade }) =>
    grade ? RedPointUtils.checkTopRed(temp) : canRaise(godSteps, godOf(temp)),
  );
/**
 * Looks at gods who have come and at those who haven't: a first step counts like a later one.
 */
export const stepsCall = (): boolean => listedGods().some(({ subType }) => canRaise(godSteps, subType));
export const battleCalls = (): boolean =>
  RedPointUtils.checkGodWillSkillUp() ||
  listedGods().some(({ subType }) => RedPointUtils.checkGodWillCond(subType));

/*
 * Decides when the red points of the battle partners light up. The study rules read the progress
 * of partners who aren't owned yet through studyOf, while the equipment and master rules ask
 * canRaise. The page-wide rules test the gate first and then go through the partners with the
 * rules for a single one. They call each other through RedPointUtils, and nothing is stored here.
 */
import { App } from '#core/App';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { standing } from '#core/gates/standing';
import { canRaise } from '#core/growth/raiseState';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { piecesOf } from '../core/battlePartners.ts';
import { battleEquip, battleMaster } from '../core/growth/battle.ts';
import { mayChoose, partnerOf } from './battlers.ts';

const { PARTNER } = MasterType;

/** The study of a partner who isn't with the player yet: whether each of its tasks is done, and activated. */
function studyOf(partner: number): { isDone: boolean; isActive: boolean }[] {
  const { battleHimeStudyInfo, battleHimeActiveInfo } = App.imm.immBattleInfo;
  const isOwned = (App.imm.getImmInfoByType(PARTNER)?.sgradeDict[partner] ?? 0) > 0;
  // A partner without an entry lands here too, since undefined > 0 is false.
  if (isOwned || !(battleHimeStudyInfo[partner] > 0)) return [];
  return App.imm.getTaskList(partner).map(({ pro, taskTemplate }) => ({
    isDone: pro >= taskTemplate.maxValue,
    isActive: battleHimeActiveInfo[String(taskTemplate.p2)] > 0,
  }));
}

export const battleRules: Partial<RedPointRules> = {
  checkImmbattleTaskPoint: (partner) => studyOf(partner).some(({ isDone, isActive }) => isDone && !isActive),
  checkImmbattleTaskActive(partner) {
    const study = studyOf(partner);
    // On an empty list every() is true, so without the length test an owned partner would count as
    // ready to be activated.
    return study.length > 0 && study.every(({ isActive }) => isActive);
  },
  /** Her study can begin or go on, or she can be activated. */
  checkSingleImmBattleStudyPoint(template) {
    const partner = partnerOf(template);
    // A skin that has a grade needs no more study, so it gets no dot even if the study data still
    // lists it.
    if (!mayChoose(template) || App.imm.getSkinGrade(template.tid) > 0) return false;
    return (
      !(App.imm.immBattleInfo.battleHimeStudyInfo[partner] > 0) ||
      RedPointUtils.checkImmbattleTaskPoint(partner) ||
      RedPointUtils.checkImmbattleTaskActive(partner)
    );
  },
  checkImmBattleStudyPoint: () =>
    SwitchHelps.openImmBattle.isOpen() &&
    standing.godScript() >= StaticData.GODSCRIPT_BATTLE_LV &&
    Object.values(App.imm.getImmortalsBattleTemp()).some((partner) =>
      RedPointUtils.checkSingleImmBattleStudyPoint(partner),
    ),

  checkSingleImmbattleEquipPoint: (piece) => canRaise(battleEquip, piece),
  checkImmbattleMasterPoint: ({ p2 }) => canRaise(battleMaster, Number(p2)),
  checkSingleImmBattlePoint: (template) =>
    mayChoose(template) &&
    (RedPointUtils.checkImmbattleMasterPoint(template) ||
      piecesOf(template).some((piece) => RedPointUtils.checkSingleImmbattleEquipPoint(piece))),
  checkImmBattlePoint() {
    if (!SwitchHelps.openImmBattle.isOpen()) return false;
    // Before the information has arrived the list is empty, and both some() calls give false.
    const partners = App.imm.getImmInfoByType(PARTNER)?.upList[1] ?? [];
    return (
      partners.some(({ temp }) => RedPointUtils.checkSingleImmBattlePoint(temp)) ||
      (partners.some(({ grade }) => grade > 0) && RedPointUtils.ImmBattleRedPoint(PARTNER))
    );
  },
};

/*
 * Decides whether the entry to the role screen carries a red dot. It joins the checks of the
 * features behind that screen, so one that has something to do is enough. Checks come as a name,
 * as a name with its argument, or as a function where a condition has to be met first.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { standing } from '#core/gates/standing';
import { isopen } from '#core/gates/switches';
import { StaticData } from '#core/tables/StaticData';
import { anyRed } from '#redpoint/anyRed';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { RedPointUtils } from '#redpoint/RedPointUtils';

/** Where screens can't be used. */
const FIRST_RUN = 999;
/**
 * The same switch as for the door of the runes, so that no dot leads to a door that is shut.
 */
const RUNES = 1007;

/** The looks have their door on the role screen from a chapter on. Before it nobody could follow their dot. */
const anyOfLooks = anyRed(
  () => RedPointUtils.checkAppellRedPoint(TemplateManager.allTemplateData?.appelltemp ?? {}),
  'checkHeadRp',
  'checkHeadFrameEnter',
  ['checkUniqueRedPoint', 78],
  ['checkUniqueRedPoint', 249],
);

/**
 * The functions guard their checks: runes count only with their switch on, and looks only from
 * `TITLE_CH` on, the chapter in which their door appears.
 */
const anyOfRole = anyRed(
  'checkMoreEquipRedPoint',
  'checkSpeciaEquipRedPoint',
  'checkFashionRedPoint',
  'checkSuitEntranceRedHandler',
  'checkSuperSuitRedpoint',
  'checkAllRedPoint',
  ['checkArtifact', 41],
  ['checkArtifact', 45],
  () => isopen(RUNES) && RedPointUtils.checkRuneRedPoint(),
  ['allPinionRedHandler', 55],
  ['allPinionRedHandler', 54],
  () => standing.chapter() >= StaticData.TITLE_CH && anyOfLooks(),
  'checkKnightType',
  'checkFoodCanEat',
  'checkFoodCanLvUp',
  'checkSpiritRedpoint',
  'checkDarkFiveRed',
  'checkDevilEvoPageRedPoint',
  ['checkAdvanceStatusByType', 1],
  ['checkAdvanceStatusByType', 2],
  ['checkAdvanceStatusByType', 3],
  ['checkAdvanceStatusByType', 4],
  'checkBigSkillRedPoint',
  'checkBigSkillCultivateRedPoint',
  'checkAllSkillStarRedPoint',
  () => RedPointUtils.checkGatherPointByIndex(App.gather.getCurrentGatherSuitIndex()),
);

export const roleRules: Partial<RedPointRules> = {
  // The scene is compared first, so during the first run none of the checks is made.
  checkRoleRedPoint: () => App.scene.sceneType !== FIRST_RUN && anyOfRole(),
};

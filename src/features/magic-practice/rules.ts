/*
 * Decides when the magic practice is open and which of its parts show a red dot. Most rules ask
 * canRaise() about one growth, and the wider ones gather the narrower: layer, then stage, then the
 * whole feature behind its gates. They call each other through RedPointUtils instead of directly.
 * The dots of the rankings stand apart and depend on the ranking last received and on the worships
 * left today.
 */
import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { chapter, godScript } from '#core/gates/gates';
import { opener } from '#core/gates/opener';
import { canRaise } from '#core/growth/raiseState';
import type { RankVO } from '#core/ranks/records';
import { ConfigConst } from '#core/tables/ConfigConst';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import {
  layerGrades,
  layerPart,
  layersOf,
  mainPath,
  passivesOf,
  practicePills,
  practiceSkills,
  separating,
  stageLayers,
  WHOLE,
} from './growth.ts';
import { branchStages } from './MagicPracticeManager.ts';

/**
 * Both gates must let the player through. The condition for the dot below asks the same opener, so
 * door and dot cannot disagree.
 */
export const openPractice = opener(UIConst.MAGIC_PRACTICE, () => [
  chapter(StaticData.MAGIC_PRACITIVE),
  godScript(StaticData.GODSCRIPT_A_SURNAME_LV),
]);

/** Somebody in the ranking of a branch stage, with the looks worn there. */
export interface PracticeRank extends RankVO {
  /** The grade of the main path. */
  mxxx_1?: number;
  [look: `mxxx_${number}`]: number | undefined;
  /** How often others have worshipped them. */
  bwc?: number;
  /** Set once the player has done so today. */
  use?: number;
}

export const mostWorships = (): number =>
  parseNotation(TemplateManager.getConfigValue(ConfigConst.god_worship_count), 'number');
/**
 * Never below 0, even if more worships are counted than the configuration allows.
 */
export const worshipsLeft = (): number => Math.max(mostWorships() - App.skinManager.worshipNum, 0);

/**
 * Compared as strings, so a uid matches whether it comes as a number or as text.
 */
export const isOwn = ({ uid }: Pick<RankVO, 'uid'>): boolean => String(uid) === String(App.playerVo.uid);
/**
 * Rankings count from 1 in the order of the branch stages: stage 4 has rank_mxxxmain_1.
 */
export const rankKey = (stage: number): string => `rank_mxxxmain_${branchStages().indexOf(stage) + 1}`;

/** A passive skill of a layer waits to be learnt. */
export const isLessonDue = (stage: number, layer: number): boolean =>
  passivesOf(stage, layer).some((skill) => canRaise(practiceSkills, UpgradeTemplate.getSubTypeByTid(skill)));

export const practiceRules: Partial<RedPointRules> = {
  checkMPracticeSeparateRedPoint: () => canRaise(separating, WHOLE),
  checkMPracticePillRedPoint: () => canRaise(practicePills, WHOLE),
  checkMPracticeReikiRedPoint: () => canRaise(mainPath, WHOLE),
  checkMPraceiceTransmitRedPoint: () => (App.magicPractice.transmitInfo.rtn ?? 0) > 0,
  // The layer right after the last active one asks whether it can be activated. Any other asks
  // whether its grade can rise. With two layers active, layer 3 takes the first way.
  checkMPraceiceStageTypeRedPoint: (stage, layer) =>
    stageLayers.grade(App.magicPractice, stage) + 1 === layer
      ? canRaise(stageLayers, stage)
      : canRaise(layerGrades, layerPart(stage, layer)),
  checkMPraceiceStageRedPoint: (stage) =>
    layersOf(stage).some(
      (layer) => RedPointUtils.checkMPraceiceStageTypeRedPoint(stage, layer) || isLessonDue(stage, layer),
    ),
  checkMPracticeRedPoint: () =>
    openPractice.isOpen() &&
    (branchStages().some(RedPointUtils.checkMPraceiceStageRedPoint) ||
      RedPointUtils.checkMPracticeSeparateRedPoint() ||
      RedPointUtils.checkMPracticePillRedPoint() ||
      RedPointUtils.checkMPracticeReikiRedPoint() ||
      RedPointUtils.checkMPraceiceTransmitRedPoint()),
  // No dot without a loaded ranking, without worships left, after today's worship in this ranking,
  // or when the player leads it.
  checkGodMagicRankPoint(rank) {
    const first = App.rank.getData(rank)?.list[0] as PracticeRank | undefined;
    return !!first && worshipsLeft() > 0 && !first.use && !isOwn(first);
  },
  // Only the number of configured entries matters here, not their values.
  getMagicRankPoint: () => {
    const rankings = parseNotation(TemplateManager.getConfigValue(ConfigConst.GOD_RANKING_TYPE), 'numbers');
    return rankings.some((_, index) => RedPointUtils.checkGodMagicRankPoint(`rank_mxxxmain_${index + 1}`));
  },
};

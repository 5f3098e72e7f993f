import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { isFrameOpen } from '#core/gates/frameCheck';
import { isopen } from '#core/gates/switches';
import { amountsOf, enough } from '#core/goods/enough';
import { partsOf, templateOf } from '#core/growth/attributes';
import { canRaise } from '#core/growth/raiseState';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { UIConst } from '#core/tables/UIConst';
import { isAnyTabRed } from '#widgets/base/tabs';
import { artifactItems, artifactSkills, artifacts } from './artifacts/growth.ts';
import { PROTECTIONS, scoreTargets } from './rules.ts';

const SUMMON = 1069;

export const ARTIFACT_EVENTS = [
  GEvent.DRAGON_ARTIFACE_BIG,
  GEvent.DRAGON_ARTIFACE_SKILL,
  GEvent.DRAGON_ARTIFACE_SMALL,
  GEvent.GOODS_UPDATE,
];
export const MINE_EVENTS = [
  GEvent.DRAGON_CRAFT_INFO,
  GEvent.DRAGON_CRAFT_MINE_INFO,
  GEvent.DRAGON_CRAFT_ATTACK_COUNT,
  GEvent.DRAGON_CRAFT_SCORE_EVENT,
  GEvent.DRAGON_CRAFT_CHECK_TIME,
  GEvent.GOODS_UPDATE,
];

const checkArtifactsSmallRed = (item: number): boolean => canRaise(artifactItems, item);

/** All pieces stand above the skill; without `all` it is enough that one of them can rise. */
function checkArtifactsAdvanRed(artifact: number, all = false): boolean {
  const skill = templateOf(artifactSkills, Number(templateOf(artifacts, artifact)?.p2));
  if (!skill) return false;
  const { skillLv = 0 } = App.dragon._artifactsInfoDict[artifact] ?? {};
  const items = artifactSkills.members(Number(templateOf(artifacts, artifact)?.p2));
  const areAbove = items.every((item) => (App.dragon._artifactsItemDict[item] ?? 0) > skillLv);
  return areAbove || (!all && items.some(checkArtifactsSmallRed));
}

/** Of a kind, 0 for all. */
function checkArtifactsItemRed(master: number, kind: number): boolean {
  const growth = master === MasterType.DRAGON_ARTIFACT ? artifacts : artifactItems;
  return partsOf(growth).some((part) => {
    const template = templateOf(growth, part);
    if (!template || template.hide) return false;
    if (growth === artifactItems) return checkArtifactsSmallRed(part);
    return (!kind || Number(template.p1) === kind) && checkArtifactsAdvanRed(part);
  });
}

function checkArtifactsSummonRed(): boolean {
  const cost = TemplateManager.getConfigValue(ConfigConst.ARTIFACT_LOTTERY_COST);
  return isopen(SUMMON) && !!cost && enough(amountsOf(cost));
}

/** Somebody on the floor is about as strong as the player. Weaker ones don't drive him out, and much stronger ones do anyway. */
function isThreatened(): boolean {
  const { floor } = App.dragon.dragonMineInfo();
  return Object.values(App.dragon.stepAllInfo[floor] ?? {}).some(
    (other) =>
      !!other?.userid &&
      String(other.userid) !== String(App.playerVo.uid) &&
      (!other.fid || other.fid !== App.family.info.familyId) &&
      other.cap >= App.player.totalCap &&
      other.cap < App.player.totalCap * App.dragon.getCapCoe(),
  );
}

/** The player's mine lies open, it may be taken from him, and he has what the plainest protection costs. */
const checkMineProtect = (): boolean =>
  App.dragon.isWar &&
  App.dragon.holdsMine &&
  !App.dragon.dragonMineInfo().ptype &&
  enough(PROTECTIONS[0]) &&
  isThreatened();

const checkSingleReward = (score: number): boolean =>
  App.dragon.dragonMineInfo().dayscore >= score && !App.dragon.status.includes(score);

const checkScoreReward = (): boolean => scoreTargets().some(checkSingleReward);

/** There is a reward to claim or a mine to take. That one lies open calls nobody from elsewhere. */
export const callsToMines = (): boolean => checkScoreReward() || App.dragon.checkAutoDragon();

export const mineRules = {
  checkArtifactsSmallRed,
  checkArtifactsAdvanRed,
  checkArtifactsItemRed,
  checkArtifactsSummonRed,
  checkMineProtect,
  checkSingleReward,
  checkScoreReward,
  checkDragonAllRedPoint: (): boolean =>
    isFrameOpen(UIConst.DRAGON_CRAFT) && isAnyTabRed(UIConst.DRAGON_CRAFT),
};

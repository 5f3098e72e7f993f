/*
 * Decides when the towers show red dots. Both rules for a single tower first ask `isThere` and
 * then compare the cleared floors with `PAGE`: below 20 a challenge can call, from 20 on a sweep.
 * The rule for the whole tab tries both on each entry of the scene list.
 */
import { App } from '#core/App';
import { CondHelp } from '#core/gates/CondHelp';
import { StaticData } from '#core/tables/StaticData';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { towersBefore } from '../hub/towers.ts';
import { isListed } from './offers.ts';
import { clearedIn, isCounted, isSwept, powerOf, remainCount } from './rules.ts';
import { PAGE } from './scene.ts';

const { FIGHT_FERE_A_INDEX, FIGHT_FIRE_A_INDEX } = StaticData;

const cleared = (tower: number) => clearedIn(App.campaign.animalDatas, tower);

/**
 * Needs a scene row and its opening condition; the partners' tower also needs its fight map
 * enabled and its switch open.
 */
function isThere(tower: number): boolean {
  const boss = App.campaign.animalSceneList[tower - 1];
  const isOpen = tower !== FIGHT_FERE_A_INDEX || (App.campaign.checkFightMapEnable() && isListed(tower));
  return !!boss && isOpen && CondHelp.isReach(boss.con ?? 0, boss.conval ?? 0);
}

/** Whether the next floors of a tower wait for the player. From the twentieth on nobody is reminded. */
export function checkAnimalTowerChalRedPoint(tower: number): boolean {
  if (!isThere(tower) || cleared(tower) >= PAGE) return false;
  if (tower === FIGHT_FIRE_A_INDEX && !RedPointUtils.checkEmperorOpenRedPoint()) return false;
  // Goes down from the number `towersBefore` gives to 1; a result of 2 checks towers 2 and 1, and
  // 0 checks none.
  for (let before = towersBefore(tower); before > 0; before--) if (cleared(before) < PAGE) return false;
  const { animalBossDict, animalDatas, AnimslsVipCount } = App.campaign;
  if (isCounted(tower)) return remainCount(animalDatas, tower, AnimslsVipCount()) > 0;
  // Where nobody counts, whoever is too weak would be called all day.
  const next = animalBossDict[tower]?.[cleared(tower) + 1];
  // The partners' tower skips the comparison of power. Elsewhere a next floor without a boss row
  // counts as power 0.
  return tower === FIGHT_FERE_A_INDEX || App.player.totalCap >= powerOf(next);
}

export function checkAnimalTowerMopRedPoint(tower: number): boolean {
  return isThere(tower) && cleared(tower) >= PAGE && !isSwept(App.campaign.animalDatas, tower);
}

export const checkAnimalTowerRedPoint = (): boolean =>
  App.campaign.animalSceneList.some(
    (_, index) => checkAnimalTowerChalRedPoint(index + 1) || checkAnimalTowerMopRedPoint(index + 1),
  );

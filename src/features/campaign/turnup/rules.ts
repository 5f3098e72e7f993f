import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { gate, passes } from '#core/gates/passes';
import { standing } from '#core/gates/standing';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { DateUtil } from '#core/text/DateUtil';
import { enterMap } from '#scene/enterMap';
import type { CampVO } from '../state/CampVO.ts';
import { isGathering } from './hours.ts';
import { TURNUP_MAP } from './scene.ts';

/** The page of the boss screen. */
export const TURNUP_PAGE = 2;

/** The boss to fight now: the last one that the server marks, else the first. */
export function dueBoss(): CampVO | undefined {
  const { turnupBossList, turnupBossInfo } = App.campaign;
  return turnupBossList.findLast(({ tid }) => turnupBossInfo.getBossInfoById(tid)?.rban) ?? turnupBossList[0];
}

/** Whether a boss that is back is the one for the player to fight. */
export const isCallingBack = (tid: number): boolean =>
  dueBoss()?.tid === tid && App.campaign.turnupBossInfo.rbac > 0;

/** In their order: why a boss can't be fought now. `locked` are the seconds for which nobody may. */
function gatesOf(isDead: boolean, locked: number) {
  return [
    gate(() => standing.rebirth() > 0, 'turnupboss11'),
    gate(() => locked <= 0, 'turnupboss09', locked),
    gate(() => App.campaign.turnupBossInfo.rbac > 0, 'arena9'),
    gate(() => !isDead, 'turnupboss03'),
    gate(() => !isGathering(DateUtil.getTodaySecond()), 'turnupboss04'),
    gate(() => App.scene.sceneType !== TURNUP_MAP, 'turnupboss01'),
  ];
}

/** Leads the player to a boss, and afterwards back to its page. */
export function fightBoss(boss: CampVO, isDead: boolean, locked = 0): void {
  if (!passes(...gatesOf(isDead, locked)) || !App.scene.isCanSwitc(true)) return;
  App.campaign.turnupCurrTemp = boss;
  enterMap(boss.templateInfo?.mapid ?? 0, { back: [UIConst.BOSS, TURNUP_PAGE] });
}

/** Takes the player to the boss that is due, without a screen. */
export function AutoAtkTurnupBoss(): void {
  const boss = dueBoss();
  const state = boss && App.campaign.turnupBossInfo.getBossInfoById(boss.tid);
  if (!boss || !state) return;
  DispatcherManager.dispatch(GEvent.BOSS_DIE, TURNUP_PAGE);
  fightBoss(boss, !!state.die);
}

/** A boss that the player may fight stands there. */
export function checkTurnupBossRedPoint(): boolean {
  const { turnupBossInfo } = App.campaign;
  const state = turnupBossInfo.getBossInfoById(dueBoss()?.tid ?? 0);
  const locked = turnupBossInfo.rbkt - App.clock.serverSecond;
  return !!state && gatesOf(!!state.die, locked).every(({ test }) => test());
}

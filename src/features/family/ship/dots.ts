/*
 * Decides when the ship's buttons and tabs carry a red dot, and when fights are open. Each rule
 * reads the current state of App.family and answers yes or no without changing anything. The rules
 * for the ship's own screen first ask whether the player finds it open at all, and
 * checkWarShipPoint joins them into one for the tab.
 */
import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { CondHelp } from '#core/gates/CondHelp';
import { isopen } from '#core/gates/switches';
import { heldCount } from '#core/goods/held';
import { ConfigConst } from '#core/tables/ConfigConst';
import { StaticData } from '#core/tables/StaticData';
import { DateUtil } from '#core/text/DateUtil';
import { anyRed } from '#redpoint/anyRed';
import type { RedPointRules } from '#redpoint/RedPointRules';
import { shipTemplate } from '../state/rules.ts';
import { activationPrice, weekSteps } from './rules.ts';

const SHIPS = 1041;
const FIGHTS = 1088;
const DAY_REACHED = 6;

/** Whether the player finds the ship's screen open. */
const isOpen = () =>
  isopen(SHIPS) &&
  isopen(FIGHTS) &&
  CondHelp.isReach(DAY_REACHED, StaticData.BATTLESHIP_DAY) &&
  App.family.info.isJoin;

/** From when until when ships may fight today, in seconds of the server. */
export function fightHours(): { start: number; end: number } | undefined {
  // The config holds a start and a length. With 36000 and 7200 the fights run from 10:00 to 12:00
  // of the current day.
  const [first, length] = parseNotation(
    TemplateManager.getConfigValue(ConfigConst.BATTLESHIP_OPEN_TIME),
    'numbers',
  );
  // With fewer than two numbers there are no hours, and isFightTime then answers false.
  if (length === undefined) return undefined;
  const start = DateUtil.curDateZero() + first;
  return { start, end: start + length };
}

/**
 * True once the start has come and as long as the end has not.
 */
export function isFightTime(): boolean {
  const hours = fightHours();
  return !!hours && App.clock.hasCome(hours.start) && !App.clock.hasCome(hours.end);
}

/** What the player has to see to on his family's ship. */
export const shipRules = {
  // The price has to be above 0, since any stock, even none, would cover a price of 0.
  checkWarShipActivePoint: () => {
    const { shipInfo, isPower } = App.family;
    const { tid, count } = activationPrice();
    return isOpen() && isPower && !shipInfo.grade && count > 0 && heldCount(tid) >= count;
  },
  // Power is not asked for: every member who holds the goods may store them.
  checkWarShipStorePoint: () => {
    const { grade } = App.family.shipInfo;
    return isOpen() && grade > 0 && heldCount(Number(shipTemplate(grade)?.cost ?? 0)) > 0;
  },
  checkWarShipUpgradePoint: () => {
    const { shipInfo, isPower } = App.family;
    // Without a template both values are 0, and the test of grade against maxgrade then fails, so
    // no dot shows.
    const { maxgrade = 0, needgp = 0 } = shipTemplate(shipInfo.grade) ?? {};
    return isOpen() && isPower && shipInfo.grade > 0 && shipInfo.grade < maxgrade && shipInfo.gp >= needgp;
  },
  checkWarShipWeekPoint: () => {
    const { week_gp, status } = App.family.shipInfo;
    return isOpen() && weekSteps(week_gp, status).claimable.length > 0;
  },
  checkWarShipAwardPoint: () => isOpen() && App.family.shipInfo.awardCount > 0,
  checkWarShipPoint: anyRed(
    'checkWarShipActivePoint',
    'checkWarShipStorePoint',
    'checkWarShipUpgradePoint',
    'checkWarShipWeekPoint',
    'checkWarShipAwardPoint',
  ),
  /** A fight can begin now. */
  checkBattleshipRed: () =>
    isopen(FIGHTS) &&
    CondHelp.isReach(DAY_REACHED, StaticData.BATTLESHIP_DAY) &&
    App.family.isPower &&
    App.family.shipInfo.grade > 0 &&
    App.battleahip.atk_count > 0 &&
    isFightTime(),
} satisfies Partial<RedPointRules>;

/*
 * Describes both relics as records of one shape, so that pages and dots can work on either.
 * Whatever changes during play is a function that reads App when it is called, so a record itself
 * can stay fixed. callingOf turns such a record into what a called boss page follows, joining the
 * settings of the activity with the counts of the player.
 */
import type { Activity } from '#activities/Activity';
import type { Calling } from '#activities/called/CalledBossPage';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import type { BossTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { higherRelic, relic } from './activities.ts';
import { COMMON, HIGHER, type RelicKind } from './rules.ts';
import type { RelicBoss, RelicBosses, SouthRelicInfo } from './SouthRelicManager.ts';
import { SouthRelicMsgProxy } from './SouthRelicMsgProxy.ts';

/** One of the two relics, as pages and dots ask for it. */
export interface Relic {
  kind: RelicKind;
  frame: typeof UIConst.SOUTH_RELIC | typeof UIConst.SOUTH_RELIC_HIGHER;
  /** What lures them: a thing in `relic/`. */
  light: string;
  row: Activity;
  /**
   * It may give null, so whoever reads it needs a fallback, as callingOf has.
   */
  activity: () => FunnyVo | null;
  bonus: () => FunnyVo | null;
  info: () => SouthRelicInfo;
  bosses: () => RelicBosses;
  templates: () => readonly BossTemp[];
  /** Seconds until a challenge is back. */
  period: () => number;
  /** What keeps the second of the last call for help. */
  called: () => { helpTime: number };
  send: typeof SouthRelicMsgProxy.southRelicBoss;
}

const HIGHER_PERIOD = 7200;

export const common: Relic = {
  kind: COMMON,
  frame: UIConst.SOUTH_RELIC,
  light: 'lanterns',
  row: relic,
  activity: () => App.funny.southRelicBoss,
  bonus: () => App.funny.southRelicOp,
  info: () => App.southRelic.southRelicInfo,
  bosses: () => App.southRelic.bossInfo,
  templates: TemplateManager.getSouthRelicBossList,
  // A p2 that is missing, zero or no number gives way to 7200 seconds.
  period: () => Number(App.funny.southRelicBoss?.p2) || HIGHER_PERIOD,
  called: () => App.southRelic,
  send: SouthRelicMsgProxy.southRelicBoss,
};

export const higher: Relic = {
  kind: HIGHER,
  frame: UIConst.SOUTH_RELIC_HIGHER,
  light: 'furnace',
  row: higherRelic,
  activity: () => App.funny.southRelicHigher,
  bonus: () => App.funny.southRelicHigherOp,
  info: () => App.southRelic.higherInfo,
  // These bosses lie within the same record as the counts, while those of the common relic have
  // one of their own.
  bosses: () => App.southRelic.higherInfo.bossInfo,
  templates: TemplateManager.getSouthRelicHigherBossList,
  period: () => HIGHER_PERIOD,
  called: () => App.southRelic.higherInfo,
  send: SouthRelicMsgProxy.southRelicHigherInfo,
};

/** After these the counts or the bosses are others. */
export const RELIC_EVENTS = [GEvent.SOUTH_RELIC_PLAYER_INFO, GEvent.SOUTH_RELIC_INFO] as const;

/**
 * Both ids become strings first, so a number and a string of the same digits match.
 */
export const isOwn = ({ userId }: RelicBoss): boolean => String(userId) === String(App.playerVo.uid);

/** Seconds until the family can be called again; below 0 it can. */
export const untilCall = (relic: Relic): number =>
  relic.called().helpTime + StaticData.SOUTH_RELIC_CD - App.clock.serverSecond;

/** How its page follows it. */
export function callingOf(relic: Relic, refresh: () => void, buy: () => void): Calling {
  const { activity, info, period, bonus } = relic;
  // Without an activity, or with a value that is no number, this gives 0 rather than NaN.
  const setting = (name: 'p1' | 'p3' | 'p5') => Number(activity()?.[name]) || 0;
  return {
    ends: () => activity()?.endTime ?? 0,
    tries: {
      left: () => info().count,
      most: () => setting('p1'),
      // With p3 at 5 and two bought already, 3 are left.
      buyable: () => setting('p3') - info().buyCount,
      buys: () => setting('p3'),
      price: () => ({ tid: StaticData.TID_JADE_ID, count: setting('p5') }),
      buy,
      events: RELIC_EVENTS,
      full: 'southrelic15',
      soldOut: '304',
    },
    // A count that began at second 1000 with a period of 1800 ends at 2800.
    nextAt: () => info().time + period(),
    refresh,
    bonus,
  };
}

/*
 * Ties the hall into the game: its service, messages, activities, frame with three tabs, and the
 * entry in the top bar. Two questions drive the red points, whether a grade and whether a payout
 * waits to be claimed. Each lights its own tab, and both together light the entry.
 */
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { standing } from '#core/gates/standing';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { TopButtonType } from '#core/tables/TopButtonType';
import { UIConst } from '#core/tables/UIConst';
import { isSold } from '#platform/game/isSold';
import { anyRed } from '#redpoint/anyRed';
import { celebrity, celebrityRank, investFeat, investGrow, investLogin } from './activities.ts';
import { CelebrityManager } from './CelebrityManager.ts';
import { CelebrityMsgProxy } from './CelebrityMsgProxy.ts';
import { checkCelebrityInvestRedPoint, investments } from './payouts.ts';

declare module '#core/App' {
  interface Services {
    celebrity: CelebrityManager;
  }
}

/**
 * The tabs ask their rules again on these two, when activity records change.
 */
const events = [GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE];
const isGradeWaiting = () => App.funny.isLit(celebrity);
/**
 * Growth gives no record while its switch is closed, and the check takes that as nothing waiting.
 */
const isPayoutWaiting = () =>
  investments.some(({ record, reached }) => checkCelebrityInvestRedPoint(record(), reached()));

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkCelebrityAllRedPoint(): boolean;
    checkCelebrityInvestRedPoint(investment: object, reached: number): boolean;
  }
}

export default defineFeature({
  services: { celebrity: CelebrityManager },
  proxies: [CelebrityMsgProxy],
  activities: [celebrity, celebrityRank, investLogin, investFeat, investGrow],
  frames: { [UIConst.CELEBRITY]: () => import('./CelebrityFrame.ts') },
  tabs: {
    [UIConst.CELEBRITY]: [
      {
        id: 'CelebrityView',
        label: 'celebrity_grades',
        sign: 'medallist',
        // Where nothing is sold the tab still opens for a grade that waits, or what was earned
        // could not be fetched.
        gates: () => [{ test: () => isSold() || isGradeWaiting() }],
        // Pages and frame are imported on demand, so their code loads only when they are opened.
        view: () => import('./CelebrityView.ts'),
        dot: { rule: isGradeWaiting, events },
      },
      {
        id: 'CelebrityInvestView',
        label: 'celebrity_invest',
        sign: 'piggy-bank',
        view: () => import('./CelebrityInvestView.ts'),
        dot: { rule: isPayoutWaiting, events },
      },
      {
        id: 'CelebrityRankView',
        label: 'celebrity_ranking',
        sign: 'podium',
        // Has no such exception: nothing is claimed here, as prizes come by mail.
        gates: () => [{ test: isSold }],
        view: () => import('./CelebrityRankView.ts'),
      },
    ],
  },
  rules: {
    checkCelebrityAllRedPoint: anyRed(isGradeWaiting, isPayoutWaiting),
    // The rule is declared with a plain `object`, hence the cast; callers must pass an
    // investment's record.
    checkCelebrityInvestRedPoint: (investment, reached) =>
      checkCelebrityInvestRedPoint(investment as FunnyVo, reached),
  },
  entries: [
    {
      bar: 'top',
      type: TopButtonType.CELEBRITY,
      place: 840,
      label: 'celebrity_entry',
      open: () => SwitchHelps.openCelebrity(),
      show: () => standing.chapter() >= StaticData.CELEBRITY_CH,
      activity: celebrity,
      dot: 'checkCelebrityAllRedPoint',
    },
  ],
});

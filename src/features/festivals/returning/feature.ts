/*
 * Hangs the pages for returning players into the game: the service and its proxy, one frame with
 * six tabs, their red dots, and an entry in the top bar. The state lies in `App.goback.gobackVo`;
 * small rules read it afresh whenever they are asked, and the events listed beside them say when
 * to ask. `isReturnOpen` stands before the dots, the page that shares and the entry, so rewards
 * left over light nothing once it is false.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { GEvent } from '#core/tables/GEvent';
import { TopButtonType } from '#core/tables/TopButtonType';
import { isSold } from '#platform/game/isSold';
import { isAnyTabRed } from '#widgets/base/tabs';
import { GoBackManager } from './GoBackManager.ts';
import { GoBackMsgProxy, isReturnOpen } from './GoBackMsgProxy.ts';
import { boxSteps, chargeSteps, daySteps, hasPack } from './returns.ts';
import './parts.ts';

declare module '#core/App' {
  interface Services {
    goback: GoBackManager;
  }
}

const FRAME = 'GoBackFrame';

/** A dot that only lights while the player can do something about it. */
const lit = (rule: () => boolean, ...events: string[]) => ({
  rule: () => isReturnOpen() && rule(),
  events: [GEvent.GOBACK_INFO, ...events],
});

const hasDay = () => {
  const { gobackVo, getGoBackConfig } = App.goback;
  // Without a config the number of days falls back to 0, which makes no steps, and so no dot.
  return daySteps(getGoBackConfig[0] ?? 0, gobackVo).claimable.length > 0;
};

const hasTask = () => {
  const { gobackVo, gobackTask, getGoBackTaskConfig } = App.goback;
  // A finished task and a reached box wait separately: turning in the last finished task puts out
  // the first condition, but may light the second.
  return (
    gobackTask.some(({ taskOver }) => taskOver) ||
    boxSteps(getGoBackTaskConfig, gobackVo).claimable.length > 0
  );
};

const hasAmount = () => chargeSteps(App.goback.getGoBackCharge, App.goback.gobackVo).claimable.length > 0;

/**
 * Only packs with price 0 can light this dot. For pack 1 `hasPack` looks at bit 0 of `buy`, so a
 * `buy` of 1 puts it out.
 */
const hasPresent = () =>
  App.goback.getGoBackBuy.some(([index, price]) => !price && !hasPack(App.goback.gobackVo.buy, index));

/** Sharing brings something, and whoever says where to is sent a gift. */
const mayShare = () => {
  const { shared, gifted } = App.goback.gobackVo;
  return isReturnOpen() && App.share.canShare && !(shared && gifted);
};

const isLit = () => isReturnOpen() && isAnyTabRed(FRAME);

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkGoBackPoint(): boolean;
  }
}

export default defineFeature({
  services: { goback: GoBackManager },
  proxies: [GoBackMsgProxy],
  frames: { [FRAME]: () => import('./GoBackFrame.ts') },
  tabs: {
    [FRAME]: [
      {
        id: 'GoBackLoginView',
        label: 'returning_days',
        dot: lit(hasDay),
        view: () => import('./GoBackLoginView.ts'),
      },
      {
        id: 'GoBackTreasureView',
        label: 'returning_trail',
        view: () => import('./GoBackTreasureView.ts'),
        dot: lit(() => App.goback.gobackVo.digs > 0, GEvent.GOBACK_TREASURE),
      },
      {
        id: 'GoBackTaskView',
        label: 'returning_tasks',
        dot: lit(hasTask, GEvent.TASK_GOBACK_UPDATE),
        view: () => import('./GoBackTaskView.ts'),
      },
      {
        id: 'GoBackChargeView',
        label: 'returning_charge',
        // Where `isSold()` is false, the test still passes while an amount is claimable, so that a
        // reward already earned can be fetched.
        gates: () => [{ test: () => isSold() || hasAmount() }],
        dot: lit(hasAmount),
        view: () => import('./GoBackChargeView.ts'),
      },
      {
        id: 'GoBackBuyView',
        label: 'returning_packs',
        dot: lit(hasPresent),
        view: () => import('./GoBackBuyView.ts'),
      },
      {
        // It stays until both have come.
        id: 'GobackShareView',
        label: 'returning_share',
        gates: () => [{ test: mayShare }],
        view: () => import('../../sharing/hub/GobackShareView.ts'),
      },
    ],
  },
  boxes: Object.fromEntries(
    [539, 540, 541, 542].map((type) => [type, ({ id }) => GoBackMsgProxy.getTaskReward(id)]),
  ),
  rules: { checkGoBackPoint: isLit },
  entries: [
    {
      bar: 'top',
      type: TopButtonType.GOBACK,
      place: 590,
      label: 'returning_entry',
      open: () => App.ui.openMain(FRAME),
      show: isReturnOpen,
      dot: isLit,
      until: () => App.goback.gobackVo.end_time,
      events: [GEvent.GOBACK_INFO, GEvent.GOBACK_TREASURE, GEvent.TASK_GOBACK_UPDATE, GEvent.GOODS_UPDATE],
    },
  ],
});

/*
 * Hooks the senior bosses into the client: a tab of the camp's window, and the rules of their map,
 * which start from those of `mountains` and replace what differs. In the map each inspiration
 * counts 10 * 10 = 100 thousandths of extra damage.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { gate } from '#core/gates/passes';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { MonsterCampMsgProxy, SeniorOp } from '../MonsterCampMsgProxy.ts';
import { mountains } from '../maps.ts';
import { Camp, CampTab, seniorLimits } from '../rules.ts';
import { INSPIRED } from './rules.ts';

export default defineFeature({
  tabs: {
    [UIConst.MONSTER_CAMP]: [
      {
        id: 'SeniorVipView',
        index: CampTab.SENIOR,
        label: 'senior_title',
        view: () => import('./SeniorVipView.ts'),
        gates: () => [gate(() => App.monsterCamp.isOpenSenior())],
      },
    ],
  },
  maps: {
    [Camp.SENIOR]: {
      ...mountains,
      // What differs has to follow the spread, or the values of `mountains` would win.
      observer: () => import('../map/MapSeniorVipPvpObiter.ts'),
      sides: { ...mountains.sides, isFoe: () => true },
      dungeon: {
        // Percents as thousandths.
        hurtAdd: () => 10 * INSPIRED * App.monsterCamp.senior_vip_hurt,
        // The wait of 30 seconds equals `revival: 30` in the war row of world.ts, so change both
        // together.
        revival: () => ({
          wait: 30,
          waiting: 'pboss27',
          price: seniorLimits().revival,
          revive: () => MonsterCampMsgProxy.sendSeniorVip(SeniorOp.REVIVE),
        }),
      },
      contest: { ...mountains.contest, changed: GEvent.MONSCAMP_BELONG_UPDATE, families: undefined },
    },
  },
});

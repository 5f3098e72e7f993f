/*
 * Registers the kites with the game: the manager as a service, the message proxy, the growths, the
 * dot rules, and the frame with its two tabs. Each dot pairs a rule with the events that can
 * change its result. The tab in the soul frame joins both rules and both lists of events, so it
 * lights when either inner tab does.
 */
import { defineFeature } from '#core/contributions';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { soulTabs } from '../../soul/core/soulTabs.ts';
import { ControlSoulManager } from './ControlSoulManager.ts';
import { ControlSoulMsgProxy } from './ControlSoulMsgProxy.ts';
import { controlSoul } from './growth.ts';
import { doKitesCall, kiteRules } from './rules.ts';

declare module '#core/App' {
  interface Services {
    controlSoulManager: ControlSoulManager;
  }
}

const { GOODS_UPDATE, CS_PART_UPGRADE, CS_PART_STAR, CS_GROUP_UPGRADE, CS_DRAW } = GEvent;
/**
 * Goods are among the events because they pay for feeding and stars. A new condition in
 * doKitesCall needs its event here too.
 */
const build = {
  rule: doKitesCall,
  events: [GOODS_UPDATE, CS_PART_UPGRADE, CS_PART_STAR, CS_GROUP_UPGRADE],
};
/**
 * Listens to draws as well as goods, since the rule also looks at how many draws are left.
 */
const wind = { rule: () => RedPointUtils.checkControlSoulOneDraw(), events: [GOODS_UPDATE, CS_DRAW] };

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkControlSoulOneDraw(): boolean;
    checkControlSoulPart(subType: number): boolean;
    checkControlSoulPartStar(subType: number): boolean;
    checkControlSoulPartUpg(subType: number): boolean;
    checkControlSoulTenDraw(): boolean;
    checkControlSoulTop(subType: number): boolean;
  }
}

export default defineFeature({
  services: { controlSoulManager: ControlSoulManager },
  proxies: [ControlSoulMsgProxy],
  growth: {
    kiteLevels: controlSoul.levels,
    kiteStars: controlSoul.stars,
    soulKites: controlSoul.groups,
  },
  rules: kiteRules,
  goodsHomes: { 3895: 'ControlUpgradeView' },
  frames: { [UIConst.CONTORL_SOUL]: () => import('./ControlSoulFrame.ts') },
  tabs: {
    [UIConst.SOUL]: [
      {
        ...soulTabs.control,
        id: 'ControlSoulTab',
        dot: { rule: () => build.rule() || wind.rule(), events: [...build.events, CS_DRAW] },
      },
    ],
    [UIConst.CONTORL_SOUL]: [
      {
        id: 'ControlUpgradeView',
        index: 0,
        label: 'kites_build',
        dot: build,
        // The module of the view is loaded only when this function is called.
        view: () => import('./ControlUpgradeView.ts'),
      },
      {
        id: 'ControlDrawView',
        index: 1,
        label: 'kites_wind',
        dot: wind,
        view: () => import('./ControlDrawView.ts'),
      },
    ],
  },
});

/*
 * Registers the hijacking feature: its services, messages, growth, window with three tabs, red
 * dots and two kinds of map. The dot rules read the state held by App.hijacking and compare it
 * with prices and power, and the events listed beside a rule tell when it has to be asked again.
 * Both maps share the same settings for revival, sides and ownership of bosses and differ only in
 * their observer. Views and observers are imported on demand, so they load when first needed.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { goodsList } from '#core/data/goodsList';
import { TemplateManager } from '#core/data/TemplateManager';
import { enough } from '#core/goods/enough';
import { raiseState } from '#core/growth/raiseState';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { HijackingConst } from '#core/tables/HijackingConst';
import { UIConst } from '#core/tables/UIConst';
import { DateUtil } from '#core/text/DateUtil';
import type { MapRow } from '#scene/maps';
import { HIJACKING_SKILLS, hijackingSkills } from './growth.ts';
import { HijackingAndFChargeMng } from './HijackingAndFChargeMng.ts';
import { HijackingManager } from './HijackingManager.ts';
import { BELONG_STORED, HijackingMsgProxy } from './HijackingMsgProxy.ts';
import { levelTemplate, PVE_MAP, PVP_MAP } from './rules.ts';

/**
 * Tells the compiler about the two services under the same names by which defineFeature registers
 * them below. The names must agree, or App.hijacking would have a type but no value.
 */
declare module '#core/App' {
  interface Services {
    hijacking: HijackingManager;
    hjackAndFCharge: HijackingAndFChargeMng;
  }
}

function checkHjBtnRedPoint(): boolean {
  const { target } = App.hijacking;
  // At the highest level there is no further challenge, so no template is looked up and the dot
  // stays off.
  const template = target < HijackingConst.C_MAX_HJ_LEVEL ? levelTemplate(target) : undefined;
  // The dot needs a template, enough power and enough goods at once. A p8 that is no number
  // becomes NaN, which fails the comparison and keeps the dot off.
  return !!template && Number(template.p8) <= App.player.totalCap && enough(template.cost);
}

const checkHjSkillRedPoint = (index: number) =>
  raiseState(hijackingSkills, HIJACKING_SKILLS[index]).is === 'ready';

/** Nobody carries off the spoils of many bosses a day: the best hideout that is open calls. The first one takes a key. */
function checkHijackCampBoss(boss: number): boolean {
  const { hijacking } = App;
  // An id that is not in the list gives -1 here.
  const index = hijacking.getEnemyListDates().findIndex(({ tid }) => tid === boss);
  const isUp = hijacking.bossState(index)?.isUp ?? false;
  // Only one hideout can call at a time. With 60 stages climbed the test expects false, false,
  // true, false for the four bosses.
  const isWorthIt = index === hijacking.bestMap && isUp && hijacking.haulsLeft > 0;
  const price = TemplateManager.getConfigValue(ConfigConst.OVERCOME_DISASTER_BOSS_COST);
  // Behind the first hideout the price is not even looked at.
  return isWorthIt && (index > 0 || enough(price));
}

/**
 * Shared by both maps, each of which adds its own observer.
 */
const mapRow: Pick<MapRow, 'server' | 'bars' | 'dungeon'> = {
  server: true,
  bars: ['MainToolBar', 'BottomToolsBar'],
  dungeon: {
    // Prices and waiting time are read when somebody falls back on this, not while the module
    // loads.
    revival() {
      // Only the first item of the price is used. With an empty list, price and goods are
      // undefined.
      const [price] = goodsList(TemplateManager.getConfigValue(ConfigConst.REBORN_ITEM));
      // A missing or unreadable waiting time counts as 0.
      return {
        wait: Number(TemplateManager.getConfigValue(ConfigConst.REBORN_TIME)) || 0,
        waiting: 'pboss27',
        left: DateUtil.format1,
        price: price?.count,
        goods: price?.name,
        revive: HijackingMsgProxy.mapBuyBorn,
      };
    },
  },
};

const sides: MapRow['sides'] = {
  pause: 1000,
  events: {
    come: GEvent.HIJACKING_PLAYER_IN,
    leave: GEvent.HIJACKING_PLAYER_LEAVE,
    rise: GEvent.HIJACKING_CAMP_PLAYER,
    fall: GEvent.HIJACKING_DEAD_PLAYER,
    bosses: GEvent.HIJACKING_BOSS_UPDATE,
    hit: GEvent.HIJACKING_HP_UPDATE,
  },
  // deadTieme holds the server second of the fall, and 0 stands for being on one's feet. Both
  // callbacks are needed: without the one for rising, the player would still count as fallen.
  fell: () => {
    App.hijacking.deadTieme = App.clock.serverSecond;
  },
  rose: () => {
    App.hijacking.deadTieme = 0;
  },
};

const contest: MapRow['contest'] = {
  // A function, so that the owners are read afresh at each call instead of being fixed at load
  // time.
  belong: () => App.hijacking.curBelong,
  changed: BELONG_STORED,
  enemyChosen: GEvent.HIJACKING_ATTACK_PLAYER,
  bossChosen: GEvent.PALACE_BOSS_SELECTED,
};

/**
 * These match what the ladder rules read: goods for the cost, the climbed stages, and attributes
 * for the power. A rule that reads something new needs its event here, or the dot goes stale.
 */
const ladderEvents = [GEvent.GOODS_UPDATE, GEvent.HIJACKING_INFO, GEvent.PLAYER_ATTR_UPDATE];

declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkHjBtnRedPoint(): boolean;
    checkHijackCampBoss(boss: number): boolean;
    checkHjSkillRedPoint(index: number): boolean;
  }
}

export default defineFeature({
  services: { hijacking: HijackingManager, hjackAndFCharge: HijackingAndFChargeMng },
  proxies: [HijackingMsgProxy],
  growth: { hijackingSkills },
  frames: { [UIConst.HIJACKING]: () => import('./HijackingFrame.ts') },
  rules: { checkHjBtnRedPoint, checkHjSkillRedPoint, checkHijackCampBoss },
  tabs: {
    [UIConst.HIJACKING]: [
      {
        id: 'HijackingView',
        label: 'hijack_rank_tab',
        view: () => import('./HijackingView.ts'),
        dot: {
          // The tab shows a dot for the next challenge or for any skill that can rise; the skills
          // are asked only if the challenge is not ready.
          rule: () =>
            checkHjBtnRedPoint() || HIJACKING_SKILLS.some((_, index) => checkHjSkillRedPoint(index)),
          events: ladderEvents,
        },
      },
      {
        id: 'HijackingMapView',
        label: 'hijack_maps',
        view: () => import('./HijackingMapView.ts'),
        dot: {
          rule: () => App.hijacking.getEnemyListDates().some(({ tid }) => checkHijackCampBoss(tid)),
          events: [GEvent.HIJACKING_INFO, GEvent.HIJACK_BOSS_RELIFE, GEvent.GOODS_UPDATE],
        },
      },
      {
        id: 'HijackingGoodsView',
        label: 'hijack_boxes',
        view: () => import('./HijackingGoodsView.ts'),
        dot: {
          // Asks for the price of a single draw, so one key is enough for the dot.
          rule: () => enough(TemplateManager.getConfigValue(ConfigConst.HIJACKING_COST_1)),
          events: [GEvent.GOODS_UPDATE],
        },
      },
    ],
  },
  maps: {
    [PVE_MAP]: { ...mapRow, observer: () => import('./map/HijackingPveObiter.ts'), sides, contest },
    [PVP_MAP]: { ...mapRow, observer: () => import('./map/HijackingPvpObiter.ts'), sides, contest },
  },
});

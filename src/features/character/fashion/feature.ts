/*
 * Joins fashions and suits to the rest of the game: red points, growth, messages, the lesson, the
 * tab on the role screen and the entry in the top bar. The popup and the page are loaded only when
 * they are asked for.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { standing } from '#core/gates/standing';
import { partsOf } from '#core/growth/attributes';
import { canRaise } from '#core/growth/raiseState';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { TopButtonType } from '#core/tables/TopButtonType';
import type { UpgradeTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { Measure } from '#core/tasks/deeds';
import { way } from '#core/tasks/sample/ways';
import { roleTabs } from '../role/roleTabs.ts';
import { isCollecting, SuitMsgProxy } from './collection.ts';
import { fashions } from './fashions.ts';
import { NoviceNodeRoleSuitEquip } from './NoviceNodeRoleSuitEquip.ts';
import { fashionRules } from './rules.ts';
import { SUIT_EVENTS, suits } from './suits.ts';

/** The chapter from which on the road has all members of a suit. */
const SUITS_FROM = 8;

/**
 * True as soon as one fashion can be made or raised; it decides when the task about fashions can
 * be fulfilled on the role screen.
 */
const mayMake = () => partsOf(fashions.raise).some((fashion) => canRaise(fashions.raise, fashion));

/**
 * Adds the rules to the common interface, so that they can be called by name with the right
 * arguments.
 */
declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkOneFashionRedPoint(template: UpgradeTemp): boolean;
    checkOneSoulRedPoint(template: UpgradeTemp): boolean;
    checkSuitCollect(): boolean;
    checkSuitRedHandler(template: UpgradeTemp): boolean;
  }
}

export default defineFeature({
  looks: { fashions },
  rules: fashionRules,
  growth: {
    fashions: fashions.raise,
    fashionPills: fashions.soulPills,
    fashionPctPills: fashions.pctPills,
    suits,
  },
  // A function, so each call gives a new empty record and no two share their boxes.
  funny: () => ({ suitCollectInfo: {} }),
  proxies: [SuitMsgProxy],
  jumps: { [way.fashion]: () => App.ui.open(UIConst.ROLE, roleTabs.fashion.index) },
  guides: { ID_ROLE_SUIT_ARRAY: NoviceNodeRoleSuitEquip },
  fulfilments: { [Measure.FASHIONS]: { screen: UIConst.ROLE, when: mayMake } },
  popups: { CombinationPopUi: () => import('./CombinationPopUi.ts') },
  entries: [
    {
      bar: 'top',
      type: TopButtonType.VIP_SUIT,
      place: 370,
      label: 'fashion_suits',
      open: () => void App.ui.popupByName(null, 'CombinationPopUi'),
      // Hidden up to chapter 7 and shown from chapter 8 on.
      show: () => standing.chapter() >= SUITS_FROM,
      // The icon is one above VIP_SUIT during the collection and two above it afterwards. The turn
      // of the day is among the events below because it can change this.
      icon: () => TopButtonType.VIP_SUIT + (isCollecting() ? 1 : 2),
      dot: 'checkSuitEntranceRedHandler',
      events: [...SUIT_EVENTS, GEvent.GOODS_UPDATE, GEvent.SUIT_COLLECT_UPDATE, KsEvent.UPDATE_HOUR24],
    },
  ],
  tabs: {
    [UIConst.ROLE]: [{ ...roleTabs.fashion, id: 'FashionView', view: () => import('./FashionView.ts') }],
  },
});

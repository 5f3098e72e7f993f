/*
 * Registers the dark series with the game: its service, message proxy, looks, growths, red point
 * rules, frame and tabs. Nothing runs here by itself; the object is handed to defineFeature, and
 * the views are reached through import functions, so their code is loaded when one is called. Each
 * dot pairs a rule with the events after which its answer may differ, so a rule that comes to read
 * more state needs the matching event as well.
 */
import { defineFeature } from '#core/contributions';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { anyRed } from '#redpoint/anyRed';
import { nineTabs } from '../core/nineTabs.ts';
import { DarkMsgProxy } from './DarkMsgProxy.ts';
import { DarkSeriesManager } from './DarkSeriesManager.ts';
import { darkCloths, darkParts, darkSkills, darkSuits, darkWeapons, darkWings } from './growth.ts';
import { darkRules, isClothDue, isSeatDue, isSuitDue } from './rules.ts';

/**
 * Gives App.darkSeries its type; the service itself is supplied under the same name below.
 */
declare module '#core/App' {
  interface Services {
    darkSeries: DarkSeriesManager;
  }
}

const { DARK_EQUIP_RETURN, DARK_SKILL_RETURN, DARK_SUIT_RETURN } = GEvent;
const { FASHION_UPDATE, GOODS_UPDATE, IMM_INFO_UPDATE } = GEvent;

/**
 * Types only, so that callers can use these rules by name with the right argument.
 */
declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    darkFashionOneRedPoint(subType: number): boolean;
    darkFashionOneUpRedPoint(subType: number): boolean;
    darkFashionPartOneRedPoint(subType: number): boolean;
    darkSkillUpRedPoint(subType: number): boolean;
    darkSuitAllRedPoint(): boolean;
    darkWeaponRedPoint(subType: number): boolean;
    darkWingRedPoint(subType: number): boolean;
  }
}

export default defineFeature({
  services: { darkSeries: DarkSeriesManager },
  proxies: [DarkMsgProxy],
  looks: { darkCloths, darkWeapons, darkWings },
  growth: {
    darkCloths: darkCloths.raise,
    darkWeapons: darkWeapons.raise,
    darkWings: darkWings.raise,
    darkParts,
    darkSuits,
    darkSkills,
  },
  rules: darkRules,
  frames: { [UIConst.DARK_SUIT]: () => import('./DarkSuitFrame.ts') },
  tabs: {
    [UIConst.NINE_IMMORTAL]: [
      {
        ...nineTabs.cloths,
        dot: {
          rule: anyRed(isClothDue, 'darkSuitAllRedPoint', ['checkAdvanceStatusByType', 13]),
          events: [GOODS_UPDATE, DARK_EQUIP_RETURN, DARK_SUIT_RETURN, IMM_INFO_UPDATE, FASHION_UPDATE],
        },
        id: 'DarkClothView',
        // This tab joins the frame of the nine, whereas the two further down belong to the dark
        // suits' own frame.
        view: () => import('./DarkClothView.ts'),
      },
    ],
    [UIConst.DARK_SUIT]: [
      {
        id: 'DarkSuitView',
        label: 'dark_suits',
        // The tab's dot also listens for goods and looks, since a suit's members can be raised
        // from this page.
        view: () => import('./DarkSuitView.ts'),
        dot: {
          rule: isSuitDue,
          events: [GOODS_UPDATE, DARK_SUIT_RETURN, DARK_SKILL_RETURN, IMM_INFO_UPDATE, FASHION_UPDATE],
        },
      },
      {
        id: 'DarkBattleView',
        label: 'dark_fight',
        // Seats change with the answer about suits alone, so one event is enough for this dot.
        view: () => import('./DarkBattleView.ts'),
        dot: { rule: isSeatDue, events: [DARK_SUIT_RETURN] },
      },
    ],
  },
});

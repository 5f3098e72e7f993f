/*
 * Describes the hub's buttons as data: what each is called, what it opens, when it shows, and
 * which rule and events drive its dot. `FamilyFrame` passes both tables to `Doors`, and their keys
 * are the ids of buttons in the skin. The rooms are made from `familyTabs`, while the ventures are
 * written out, since they lead to screens of several features.
 */
import { App } from '#core/App';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { isopen } from '#core/gates/switches';
import { neighbour } from '#core/neighbours';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { type ScreenId, UIConst } from '#core/tables/UIConst';
import { DateUtil } from '#core/text/DateUtil';
import { type Door, toScreen } from '#hud/base/doors';
import { anyRed } from '#redpoint/anyRed';
import { MONSTER_FRAME } from '../../beasts/monsters/growth.ts';
import { HUNT_FRAME } from '../hunt/scene.ts';
import { familyTabs } from './familyTabs.ts';

/** The switch of the offerings. */
const OFFERINGS = 1191;
/** The screen of a feature to come, which has no name in `UIConst`. */
const OFFER = 'FamilyOfferFrame';

const hunt = neighbour('familyHunter', { isDue: (): boolean => false });

/**
 * A room is one tab of a shared screen: the treasury opens `FAMILY_FUNC` with index 1. The door
 * takes its rule and events from the tab itself, so both light up for the same reason.
 */
const toRoom = ({ index, label, dot }: (typeof familyTabs)[keyof typeof familyTabs]): Door => ({
  label,
  open: () => App.ui.openMain(UIConst.FAMILY_FUNC, index),
  dot: dot.rule,
  events: dot.events,
});

/** Behind gates, and only there once its screen is. */
const behind = (screen: ScreenId, open: () => void): Pick<Door, 'open' | 'show'> => ({
  // Asked anew at each call, not once at loading, so a screen that is registered later still gets
  // its door.
  show: () => App.uiset.isRegistered(screen),
  open,
});

/** The rooms of the house. */
export const rooms = {
  adminBtn: toRoom(familyTabs.members),
  treBtn: toRoom(familyTabs.treasury),
  larBtn: toRoom(familyTabs.altar),
  skillBtn: toRoom(familyTabs.skills),
} satisfies Record<string, Door>;

/** What the family does beyond its walls. */
export const ventures = {
  ghostBtn: {
    label: 'family_ghost',
    art: 'icons/sign/ghost.png',
    ...behind(UIConst.MONSTER, () => SwitchHelps.openFamilyBossFrame()),
    dot: 'checkFamilyGhostRed',
    events: [GEvent.FAMILY_GHOST_UPDATE],
  },
  battleshipBtn: {
    label: 'family_ship',
    art: 'icons/sign/galleon.png',
    ...behind(UIConst.BATTLESHIP, () => SwitchHelps.openBattleshipFrame()),
    dot: anyRed('checkBattleshipRed', 'checkWarShipPoint'),
    events: [
      GEvent.FAMILY_WAR_SHIP_INFO,
      GEvent.BATTLE_SHIP_AWARD,
      GEvent.BATTLESHIP_UPDATE,
      GEvent.GOODS_UPDATE,
    ],
  },
  familyMap: {
    label: 'family_hunt',
    art: 'icons/sign/bow-arrow.png',
    ...toScreen(HUNT_FRAME),
    // Wrapped in a function so that the neighbour is asked when the dot is worked out, not while
    // this table is being built.
    dot: () => hunt.isDue(),
    events: [GEvent.FAMILY_HUNTER_RED_POINT, GEvent.FAMILY_INFO_UPDATE],
  },
  goldRatBtn: {
    label: 'family_rat',
    art: 'icons/sign/rat.png',
    ...behind(UIConst.GOLD_RAT, () => SwitchHelps.openGoldRatFrame()),
    dot: 'checkGoldRatRedPoint',
    events: [GEvent.GOLD_RAT_UPDATE],
  },
  offerBtn: {
    label: 'family_offering',
    art: 'icons/sign/incense.png',
    // All three must hold, and the first that fails ends the question: the screen is registered,
    // the switch is on, and the day has come. The day itself counts: with a `FAMILY_OFFER_DAY` of
    // 5, day 4 hides the door and day 5 shows it.
    show: () =>
      App.uiset.isRegistered(OFFER) &&
      isopen(OFFERINGS) &&
      DateUtil.getDayNumber() >= StaticData.FAMILY_OFFER_DAY,
    open: () => App.ui.openMain(OFFER),
    dot: anyRed('checkOfferShopAll', 'checkCanOffer'),
    events: [GEvent.OFFER_SHOP_INFO, GEvent.OFFER_INFO, GEvent.FAMILY_INFO_UPDATE],
  },
  dragonBtn: {
    label: 'family_dragon',
    art: 'icons/sign/spiked-dragon-head.png',
    open: UIConst.DRAGON_CRAFT,
    dot: 'checkDragonAllRedPoint',
    events: [
      GEvent.DRAGON_CRAFT_ATTACK_COUNT,
      GEvent.DRAGON_CRAFT_INFO,
      GEvent.DRAGON_CRAFT_MINE_INFO,
      GEvent.DRAGON_ARTIFACE_BIG,
      GEvent.DRAGON_ARTIFACE_SKILL,
      GEvent.DRAGON_ARTIFACE_SMALL,
    ],
  },
  monsterBtn: {
    label: 'family_guests',
    art: 'icons/sign/paw-print.png',
    ...toScreen(MONSTER_FRAME),
    dot: 'checkMonsterPoint',
    events: [GEvent.MONSTER_GRADE_UPDATE, GEvent.MONSTER_STAR_UPDATE, GEvent.MONSTER_GROUP_UPDATE],
  },
} satisfies Record<string, Door>;

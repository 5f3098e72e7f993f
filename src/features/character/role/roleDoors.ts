/*
 * Describes the doors of the role screen as data: label, picture, what a tap opens, and where
 * needed when the door shows, what lights its dot and which events call for another look.
 * `toPopup` writes the opening and the showing of popups, and other doors name a screen or bring
 * functions. `roleDot` then folds the doors into one dot for the page, which counts a door only if
 * it is both there and lit. It also gathers their events, each once, so a new door with `events`
 * joins the page's dot without further work.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { isFrameOpen } from '#core/gates/frameCheck';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { standing } from '#core/gates/standing';
import { isopen } from '#core/gates/switches';
import { neighbour } from '#core/neighbours';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { type Door, isThere, toScreen } from '#hud/base/doors';
import { isLit } from '#hud/base/entries';
import { anyRed, type RedRule } from '#redpoint/anyRed';
import { RedPointUtils } from '#redpoint/RedPointUtils';

/**
 * The switch that `isopen` is asked about for runes. The rules of the red points use the same
 * number, and the two have to agree, or the dot and the door would follow different switches.
 */
const RUNES = 1007;

const gather = neighbour('gather', { getCurrentGatherSuitIndex: (): number => 0 });

/** The way to a popup over the role screen, which is there as soon as its feature is. */
export function toPopup(name: string, ...params: unknown[]): Pick<Door, 'open' | 'show'> {
  // Both are functions, so the popup is looked up when the door is drawn or tapped and not while
  // this table is built. `params` are kept until the tap: the two relic doors open the same popup,
  // one with 1 and the other with 2.
  return {
    show: () => App.ui.hasPopup(name),
    open: () => void App.ui.popupByName(UIConst.ROLE, name, ...params),
  };
}

/**
 * The templates may not be there yet when the rule runs; an empty table then takes their place.
 * Reading them inside the function also means that a later check sees them once they are loaded.
 */
const titles: RedRule = () =>
  RedPointUtils.checkAppellRedPoint(TemplateManager.allTemplateData?.appelltemp ?? {});
/**
 * One dot for three ways to grow a big skill; a single one of them is enough to light it.
 */
const bigSkills = anyRed(
  'checkBigSkillRedPoint',
  'checkBigSkillCultivateRedPoint',
  'checkAllSkillStarRedPoint',
);
/**
 * Asks for the current suit at each check. An index read once, up here, would go stale as soon as
 * the player moves on to another suit.
 */
const collection = () => RedPointUtils.checkGatherPointByIndex(gather.getCurrentGatherSuitIndex());

/** What grows a character beyond its gear, and the screens where it does. */
export const roleDoors = {
  meridianBtn: {
    label: 'role_meridians',
    art: 'role_json.meditation_png',
    open: UIConst.TENDONS,
    // The door appears in the chapter `TENDONS_CH` itself, not only after it.
    show: () => standing.chapter() >= StaticData.TENDONS_CH,
    // The fairy items have their door there.
    dot: anyRed('checkTendonsFrameRedPoint', 'checAllkWildTendonsRedPoint', 'checkAllRedPoint'),
    events: [
      GEvent.GOODS_UPDATE,
      GEvent.POINT_CHANGE,
      GEvent.TENDONS_GRADE_UPDATE,
      GEvent.WILD_TENDONS_UPDADE,
      GEvent.FAIRY_BATTLE_INFO,
    ],
  },
  titleBtn: {
    label: 'role_looks',
    art: 'role_json.crown_png',
    ...toScreen('PersonalFrame'),
    // Stands after the spread on purpose: in an object the later key wins, so this condition holds
    // whatever `toScreen` brings. Moved above the spread, it could be overwritten.
    show: () => standing.chapter() >= StaticData.TITLE_CH,
    dot: anyRed(
      titles,
      ['checkUniqueRedPoint', 78],
      ['checkUniqueRedPoint', 249],
      'checkHeadFrameEnter',
      'checkHeadRp',
    ),
    events: [GEvent.GOODS_UPDATE, GEvent.APPELL_INFO_UPDATE, GEvent.UPDATEHEAD_INFO],
  },
  gatherBtn: {
    label: 'role_collection',
    art: 'role_json.kimono_png',
    ...toPopup('GatherFramePopUi'),
    dot: collection,
    events: [GEvent.GATHER_INFO_UPDATE],
  },
  foodBtn: {
    label: 'role_food',
    art: 'role_json.noodles_png',
    ...toScreen('FoodFrame'),
    dot: anyRed('checkFoodCanEat', 'checkFoodCanLvUp'),
    events: [GEvent.GOODS_UPDATE, GEvent.EAT_FOOD_UPDATE, GEvent.EPICURE_UPDATE],
  },
  bigSkillBtn: {
    label: 'role_big_skills',
    art: 'role_json.magic_png',
    ...toScreen('BigSkillFrame'),
    dot: bigSkills,
    events: [
      GEvent.BIG_SKILL_NEW,
      GEvent.BIG_SKILL,
      GEvent.BIG_SKILL_STAR,
      GEvent.BIG_SKILL_CULTIVATE,
      GEvent.BIG_SKILL_PILL,
    ],
  },
  suitBtn: {
    label: 'role_suits',
    art: 'role_json.lamellar_png',
    ...toPopup('CombinationPopUi'),
    dot: 'checkSuitEntranceRedHandler',
    events: [GEvent.SUIT_UPDATE, GEvent.FASHION_UPDATE, GEvent.IMM_INFO_UPDATE, GEvent.SUIT_COLLECT_UPDATE],
  },
  godSuitBtn: {
    label: 'role_god_suit',
    art: 'role_json.breastplate_png',
    open: UIConst.SUPER_SUIT,
    dot: 'checkSuperSuitRedpoint',
  },
  runeBtn: {
    label: 'role_runes',
    art: 'role_json.rune_png',
    open: UIConst.RUNE,
    // Both have to agree: the switch of the feature and the check of its frame. The switch is
    // asked first, and the frame is not checked while it is off.
    show: () => isopen(RUNES) && isFrameOpen(UIConst.RUNE),
    dot: 'checkRuneRedPoint',
    events: [GEvent.GOODS_UPDATE, GEvent.RUNE_SYNTHESIS],
  },
  cpRingBtn: {
    label: 'role_couple',
    art: 'role_json.lovers_png',
    // Without a registered frame `checkOpenCP` is not asked at all, and the door stays away.
    show: () => App.uiset.isRegistered(UIConst.CPFRAME) && App.godScript.checkOpenCP(),
    open: () => SwitchHelps.openCP(),
  },
  prestigeBtn: {
    label: 'role_prestige',
    art: 'role_json.pagoda_png',
    // A function in place of a screen's name, since `SwitchHelps` does the opening here.
    open: () => SwitchHelps.openSect(),
    dot: 'checkPrestigeUpRedPoint',
    events: [GEvent.MARTIALT_INFO],
  },
  rankBtn: { label: 'role_ranking', art: 'role_json.podium_png', open: UIConst.RANK },
  otherEquipBtn: {
    label: 'role_knights',
    art: 'role_json.knight_png',
    open: UIConst.KNIGHT,
    dot: 'checkKnightType',
    events: [
      GEvent.COLL_KNIGHT_INFO_UPDATE,
      GEvent.KNIGHT_STAR_UPDATE,
      GEvent.KNIGHT_INFO_UPDATE,
      GEvent.KNIGHT_UPINFO_UPDATE,
      GEvent.KNIGHTTYPE_UPDATE,
    ],
  },
  lanternBtn: {
    label: 'role_lantern',
    art: 'role_json.lotus_png',
    ...toPopup('LotusLanternBuyPopUi'),
    dot: 'checkLotusLanternRedPoint',
    events: [GEvent.LOTUS_LANTERN],
  },
  specialEquipLeftItem: {
    label: 'role_left_relic',
    art: 'role_json.relic_1_png',
    ...toPopup('SpecialEquipPop', 1),
    dot: ['checkSpeciaEquipByType', 1],
    events: [GEvent.SPECIAL_EQUIP_UPDATE, GEvent.GOODS_UPDATE],
  },
  specialEquipRightItem: {
    label: 'role_right_relic',
    art: 'role_json.relic_2_png',
    ...toPopup('SpecialEquipPop', 2),
    dot: ['checkSpeciaEquipByType', 2],
    events: [GEvent.SPECIAL_EQUIP_UPDATE, GEvent.GOODS_UPDATE],
  },
} satisfies Record<string, Door>;

/**
 * Read as plain `Door`s, because `satisfies` keeps the exact shape of each entry, and some of them
 * have no `events` or `show`. The list is taken once, at loading. `GOODS_UPDATE` comes from many
 * of these doors, which is why their events pass through a `Set` below.
 */
const doors = Object.values<Door>(roleDoors);

/** The dot of the whole page: anything on it can be done now. */
export const roleDot = {
  rule: anyRed('checkMoreEquipRedPoint', 'checkDarkFiveRed', () =>
    doors.some((door) => isThere(door) && isLit(door)),
  ),
  events: [
    ...new Set([
      GEvent.GOODS_UPDATE,
      GEvent.LORD_UPG,
      GEvent.LORD_TOTAL,
      GEvent.LORD_STAR_EAT,
      ...doors.flatMap(({ events }) => events ?? []),
    ]),
  ],
};

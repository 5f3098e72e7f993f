/*
 * Ties each way to a screen to an ordered list of gates, and opens the screen once they let the
 * player through. Most ways are built by opener, which calls the gate function anew with the tab
 * asked for, so events and settings are read at that moment. A gate for one tab only leaves false
 * in the list for the others. The order matters: the first closed gate decides which notice the
 * player reads. Three ways are written out by hand because they enter a map, take a notify flag or
 * need a second argument for their gates.
 */
import { EVOLUTION_LEVEL } from '../companions/needs.ts';
import { contributedTable } from '../contributions.ts';
import { ConfigManager } from '../data/ConfigManager.ts';
import { parseNotation } from '../data/notation.ts';
import { TemplateManager } from '../data/TemplateManager.ts';
import { DispatcherManager } from '../events/DispatcherManager.ts';
import { neighbour } from '../neighbours.ts';
import { UIManager } from '../screens/UIManager.ts';
import { ConfigConst } from '../tables/ConfigConst.ts';
import { GEvent } from '../tables/GEvent.ts';
import { StaticData } from '../tables/StaticData.ts';
import { UIConst } from '../tables/UIConst.ts';
import { DateUtil } from '../text/DateUtil.ts';
import { StringUtil } from '../text/StringUtil.ts';
import type { TextKey } from '../text/TextTable.ts';
import { bossGates } from './bossGates.ts';
import { CondHelp } from './CondHelp.ts';
import { campaignGates } from './campaignGates.ts';
import { events } from './events.ts';
import { isFrameOpen } from './frameCheck.ts';
import {
  belowVip,
  chapter,
  day,
  godScript,
  inFamily,
  level,
  rebirth,
  rebirthTurn,
  redrawing,
  running,
  switchOn,
  vip,
  waivable,
} from './gates.ts';
import { gradeAndStep, levelIndex } from './hijackingLevel.ts';
import { isReduced } from './isReduced.ts';
import { opener } from './opener.ts';
import { type Gate, gate, passes, unless } from './passes.ts';
import { realmName } from './realmName.ts';
import { standing } from './standing.ts';
import { isopen } from './switches.ts';
import { topBar } from './topBar.ts';
import { waivers } from './waivers.ts';

interface Companion {
  /** The skin in use; set once the player owns the companion. */
  use?: number;
  /**
   * The pet screen needs at least one entry; an absent list and an empty one both keep it shut.
   */
  openSkinTypes?: readonly string[];
}

const companions = neighbour('imm', {
  getImmInfoByType: (_type: number): Companion | undefined => undefined,
  isOpenEvo: (_type: number): boolean => false,
});
const campaign = neighbour('campaign', {
  isAtkAnimal: (): boolean => false,
  animalDatas: { petTotalCap: 0 },
});
const skill = neighbour('skill', { tendonsCap: 0 });
const superSuit = neighbour('superSuit', { checkModuleOpen: (_module: number): boolean => true });
const darkSeries = neighbour('darkSeries', { isDarkSkill: false });
const rewardHall = neighbour('rewardHall', { isShowPrivilege: false, checkBank: false });
/**
 * Asked before the ways to the leisure map and the monster camp; a false answer stops both.
 */
const scene = neighbour('scene', { isCanSwitc: (): boolean => true, enter: (_mapId: number): void => {} });
const platform = neighbour('tavrelSDK', { wanbaSDK: { isTxVideo: (): boolean => false } });

/**
 * The numbers under which getImmInfoByType finds a companion; PET is also what isOpenEvo is asked
 * with.
 */
const PARTNER = 43;
const PET = 47;
const FIRE = 91;

/**
 * A missing record, a missing skin and a skin of 0 all count as not owned. The partner screen also
 * runs this test by itself to waive its chapter gate: whoever owns the partner skips the chapter,
 * and whoever doesn't reads about the chapter first and about the partner only once that is
 * reached.
 */
const owns = (companion: number, text: TextKey): Gate =>
  gate(() => !!companions.getImmInfoByType(companion)?.use, text);

/**
 * One setting feeds two screens: the flash takes its first number as the day and its second as the
 * realm, the fairyland takes the day alone. Without the setting the list is empty and each need
 * falls to 0.
 */
const hijackingOpen = () => ConfigManager.instance.getDataByName(ConfigConst.OVERCOME_DISASTER_OPEN) ?? [];
/**
 * The gates that both relic screens share. Each caller puts its event before them, and the higher
 * one adds its VIP grade and dark skill after them.
 */
const southRelic = () => {
  const settings = ConfigManager.instance.getDataByName(ConfigConst.SOUTH_RELIC_COMMON_NUM) ?? [];
  // Entry 4 is the fighting power and entry 3 the day; either becomes 0 when absent. The power is
  // read once, so the test and the notice use the same number.
  const power = settings[4] ?? 0;
  return [day(settings[3] ?? 0), gate(() => standing.power() >= power, 'southrelic43', power)];
};

/** What the flash transformation asks for. Its button shows only behind these. */
export function flashGates(): Gate[] {
  // Further numbers in the setting are ignored here: '1000,12,6' gives day 1000 and realm 12.
  const [openDay = 0, realm = 0] = hijackingOpen();
  // The notice receives the realm's name and also the VIP grade from which the realm no longer
  // counts.
  const realmReached = gate(
    () => standing.realm() >= realm,
    'child15',
    realmName(realm),
    StaticData.FLASH_VIP,
  );
  // The switch stands outside belowVip, so no VIP grade opens the flash while 1126 is off. With it
  // on, a player below FLASH_VIP on day 100 is stopped by a need of day 1000, and one at FLASH_VIP
  // passes both remaining gates.
  return [gate(() => isopen(1126)), ...belowVip(StaticData.FLASH_VIP, day(openDay), realmReached)];
}

/**
 * notify reaches only the switch test. The day and level gates carry their own texts, so passes
 * can tell those whatever notify says.
 */
function animalGates(notify: boolean): Gate[] {
  const setting = TemplateManager.getConfigValue(ConfigConst.DIVINE_BEAST_OPEN_CONDITION);
  // The first number is a day, the second a hijacking level that the player must have reached. A
  // number left out becomes 0.
  const [openDay = 0, serverLevel = 0] = parseNotation(setting, 'numbers');
  // The VIP grade waives the day and the level but not the switch. gradeAndStep yields two values,
  // which fill two places in the level's notice.
  return [
    gate(() => isopen(1167, notify)),
    ...belowVip(
      StaticData.GOD_BEAST_VIP,
      gate(() => DateUtil.getDayNumber2() >= openDay, 'role40_1', StringUtil.getNumString(openDay)),
      gate(() => standing.hijacking() >= serverLevel, 'hj_56', ...gradeAndStep(serverLevel)),
    ),
  ];
}

/** The ways to the screens that follow one pattern: gates in order, then the screen. */
export const openers = {
  openAnimalTower: opener(UIConst.TENDONS, () => [
    unless(() => skill.tendonsCap !== 0, godScript(StaticData.GODSCRIPT_TOTEM_LV)),
    waivable('getTuTengUpg', chapter(StaticData.TENDONS_CH, 'public065')),
  ]),
  openApprenticeShipframe: opener(UIConst.APPRENTICE_SHIP, () => [
    switchOn(1101, 'public032'),
    gate(waivers.getTeachAct),
    godScript(StaticData.GODSCRIPT_TEACHER_LV),
    chapter(StaticData.TEACH_CH, '502'),
  ]),
  openBattleshipFrame: opener(
    UIConst.BATTLESHIP,
    () => [switchOn(1041), day(StaticData.BATTLESHIP_DAY), switchOn(1088), inFamily],
    { tab: 0 },
  ),
  openBoss: opener(UIConst.BOSS, bossGates, { tab: 0 }),
  openCampaign: opener(UIConst.CAMPAIGN, campaignGates, { tab: 0 }),
  openCelebrity: opener(UIConst.CELEBRITY, () => [
    redrawing(running(events.celebrityVo)),
    day(StaticData.CELEBRITY_DAY),
    chapter(StaticData.CELEBRITY_CH),
  ]),
  openComposeFunnyFrame: opener(
    UIConst.COMPOSE_FUNNY,
    () => [
      chapter(StaticData.COMPOSE_FUNNY_CH, '502'),
      gate(() =>
        [
          events.composeSignVo,
          events.composeDirectBuyVo,
          events.composeLuckDrawVo,
          events.composeOptional,
          events.composeLuckRankVo,
          events.composeTarget[20178],
        ].some((event) => event?.isExist),
      ),
    ],
    { tab: 0, again: 'take' },
  ),
  openDemonsInvadeFrame: opener(
    UIConst.DEMONS_INVADE,
    () => {
      // An absent, empty or unreadable setting gives 0 or NaN and so falls back to day 15. A
      // setting of 0 does the same, so it can't stand for "from the start"; '20' gives day 20.
      const ringDay = Number(TemplateManager.getConfigValue(ConfigConst.RING_OPEN_TIME)) || 15;
      // The VIP grade waives the day alone; the switch and the family are asked of everyone, and
      // come first.
      return [switchOn(1150), inFamily, ...belowVip(StaticData.DEMON_VIP, day(ringDay))];
    },
    { tab: 0 },
  ),
  // The treasure of the day is what the day's recharge brings.
  openEvDayTreasure: opener(UIConst.VIP, () => [
    unless(
      () => isopen(1043) && DateUtil.getDayNumber2() >= StaticData.EVER_DAY_TREASURE,
      running(events.superTreasureVo),
    ),
    waivable('getFireFistsAct', chapter(StaticData.EVER_DAY_CH)),
  ]),
  openExclusiveframe: opener(UIConst.EXCLUSIVE, () => [
    switchOn(1180, 'public032'),
    day(StaticData.EXCLUSIVE_DAY),
    chapter(StaticData.EXCLUSIVE_CH, '502'),
  ]),
  openFairylandFrame: opener(
    UIConst.FAIRYLAND,
    () => [
      switchOn(1133),
      waivable('geFairylandAct', day(hijackingOpen()[0] ?? 0)),
      waivable('geFairylandAct', chapter(StaticData.FAIRYLAND_CH)),
    ],
    { tab: 0, again: 'reopen' },
  ),
  openFamilyBossFrame: opener(
    UIConst.MONSTER,
    () => [day(StaticData.FAMILY_GHOST_DAY), switchOn(1079), inFamily],
    { tab: 0 },
  ),
  openFereFrame: opener(
    UIConst.IMM_FERE,
    (tab) => [
      // The first partner comes with this chapter.
      unless(() => owns(PARTNER, 'mora15').test(), chapter(StaticData.IMM_FERE_CH, '502')),
      owns(PARTNER, 'mora15'),
      tab === 3 && day(StaticData.LINGZHUANG_OPENTIME),
      tab === 3 && rebirth(StaticData.IMM_FERE_SUIT_TU),
      tab === 1 && waivable('getImmfereAct', chapter(StaticData.IMM_FERE_CH, '502')),
    ],
    { tab: 0 },
  ),
  openFireFrame: opener(
    UIConst.IMM_FIRE,
    (tab) => [
      day(StaticData.FIRE_OPEN),
      waivable('getFireFistsAct', chapter(StaticData.FIRE_OPEN_CH, '502')),
      owns(FIRE, 'mora10'),
      tab === 4 && day(StaticData.EMPEROR_OPEN_DAY),
      tab === 4 && gate(() => !!contributedTable('rules').checkEmperorOpenRedPoint?.(), 'imm185'),
    ],
    { tab: 0 },
  ),
  openFlaash: opener(UIConst.FLASH, flashGates),
  openGodscript: opener(
    UIConst.GOD_SCRIPT,
    () => [switchOn(1102), chapter(StaticData.GODSCRIPT_OPEN_CHAPTER)],
    { tab: 0, again: 'take' },
  ),
  openGoldBean: opener(UIConst.GOLDBEAN, () => [
    redrawing(running(events.goldBeanVo)),
    chapter(StaticData.GOLDBEAN_OPEN),
  ]),
  openGoldRatFrame: opener(
    UIConst.GOLD_RAT,
    () => [chapter(StaticData.FAMILY_ON_PLAYER_CHATER), switchOn(1147), inFamily],
    { tab: 0 },
  ),
  openHandbookFrame: opener(
    UIConst.HANDBOOK,
    () => [waivable('getHandbookAct', chapter(StaticData.HANDBOOK_CH)), switchOn(1074)],
    { again: 'reopen', before: () => DispatcherManager.dispatch(GEvent.SKIP_TO_CLOSE) },
  ),
  openImmBattle: opener(UIConst.IMM_BATTLE, () => [
    switchOn(1091, 'public032'),
    waivable('getFightGirlAct', godScript(StaticData.GODSCRIPT_BATTLE_LV)),
  ]),
  // Ends in a change of map as well as a screen, which opener doesn't do, so the gates and the
  // steps after them are spelled out.
  openleisureHandler: (): void => {
    // The switch and the leave to change scene share one gate without a text; only the day gate
    // names its need.
    if (
      !passes(
        gate(() => isopen(1072) && scene.isCanSwitc()),
        day(StaticData.LEISURE_OPEN_DAY),
      )
    )
      return;
    // Looked up before anything closes, so a player for whom there is no map keeps his screens as
    // they are.
    const map = TemplateManager.getLeisureMap();
    if (!map) return;
    // Closing comes before the league screen is asked for, so that this call can't close it again.
    UIManager.instance.closeAll();
    UIManager.instance.enterMapOpenUI(Number(map.mapid), UIConst.LINGXIAO_LEAGUE, null, false);
    // Entered last, after the screen has been named for the same map number.
    scene.enter(Number(map.mapid));
  },
  openMonsterCamp: opener(
    UIConst.MONSTER_CAMP,
    () => [
      gate(() => scene.isCanSwitc()),
      switchOn(1049),
      waivable('getMonsterCampAct', chapter(StaticData.MONSTER_CAMP_OPEN_CHARTER)),
    ],
    { tab: 0 },
  ),
  openMythicalAni: Object.assign(
    (notify = false): void => {
      // Called without an argument, notify is false, so the switch test is asked with false here
      // too.
      if (passes(...animalGates(notify))) UIManager.instance.open(UIConst.MYTHICAL_ANI);
    },
    {
      // For callers that only want to know. It runs the bare tests, since passes would tell the
      // first closed gate, and it adds the screen's thresholds. If those are not met, the setting
      // isn't parsed at all.
      isOpen: (): boolean =>
        isFrameOpen(UIConst.MYTHICAL_ANI) && animalGates(false).every(({ test }) => test()),
    },
  ),
  openNineFrame: opener(
    UIConst.NINE_IMMORTAL,
    () => {
      // Maps the kind of a condition to the value it asks for. Without the setting the map is
      // empty, and the gate below stays shut, because some finds nothing in an empty list.
      const needs = TemplateManager.getConfigValue3<Record<string, number>>(ConfigConst.NINE_OPEN_COND) ?? {};
      // One finished condition is enough. Object keys are strings, hence the conversion before
      // isFinish gets the kind.
      const finished = () => Object.keys(needs).some((kind) => CondHelp.isFinish(Number(kind), needs[kind]));
      // The notice gets every value, not just the unfinished ones. Whole-number keys come in
      // ascending order however they were written: { 3: 50, 1: 80 } fills the places with 80, then
      // 50.
      return [switchOn(1059), gate(finished, 'nineimmortal14', ...Object.values(needs))];
    },
    { tab: 0 },
  ),
  openOptionalAllFrame: opener(UIConst.OPTIONAL_ALL, () => [
    gate(() => !!events.combPackVo?.isExist),
    day(StaticData.OPTIONAL_ALL_DAY),
    chapter(StaticData.OPTIONAL_ALL_CH, '502'),
  ]),
  openPetFrame: opener(
    UIConst.IMM_PET,
    (tab) => [
      chapter(StaticData.IMM_PET_CH, '502'),
      gate(() => !!companions.getImmInfoByType(PET)?.openSkinTypes?.length),
      tab === 1 && chapter(StaticData.PET_OPEN, '502'),
      tab === 3 && switchOn(1062),
      tab === 3 && unless(campaign.isAtkAnimal, godScript(StaticData.GODSCRIPT_TRIAK_LV)),
      tab === 3 && gate(() => companions.isOpenEvo(PET), 'immevo12', EVOLUTION_LEVEL),
      tab === 4 &&
        unless(
          () => campaign.animalDatas.petTotalCap >= StaticData.FANTAST_PET_OPEN,
          day(StaticData.GOD_PET_OPEN_DAY),
        ),
    ],
    { tab: 0 },
  ),
  openRewardHall: opener(
    UIConst.REWARDHALL,
    (tab) => [gate(() => isopen(24)), gate(() => rewardTabs[tab]?.() ?? true, '4')],
    { tab: 0 },
  ),
  openShareVideo: opener(
    UIConst.SHARE_VIDEO,
    () => [
      gate(() => StaticData.SHARE_VIDEO_GO || platform.wanbaSDK.isTxVideo()),
      level(StaticData.SHARE_VIDEO),
      redrawing(running(events.shareVideoInviteVo)),
    ],
    { tab: 0 },
  ),
  openShopFrame: opener(
    UIConst.SHOP,
    (tab) => [
      gate(topBar.checkShopTop, '4'),
      tab === 3 && gate(() => isopen(1065), '4'),
      tab === 5 && gate(() => !isReduced(), 'teamcopy11'),
      tab === 10 && gate(() => isopen(1170) && levelIndex(standing.hijacking()) >= 6, '4'),
    ],
    { tab: 0 },
  ),
  openSoaringTwoFrame: opener(UIConst.SOARINGTWO, () => [
    gate(
      () =>
        !StaticData.HIDE_RECHARGE &&
        standing.chapter() >= StaticData.SOARING_CH &&
        [events.soaringTwoVo, events.soaringTwoShopVo, events.soaringTwoBagVo].some(
          (event) => event?.isExist,
        ),
      'public036',
    ),
  ]),
  openSoulBoneFrame: opener(
    UIConst.SOUL_BONE,
    () => [switchOn(1068), chapter(StaticData.SOUL_OPEN_CH), day(StaticData.SOUL_BONE_DAY)],
    { tab: 0 },
  ),
  openSouthRelic: opener(UIConst.SOUTH_RELIC, () => [running(events.southRelicBoss), ...southRelic()]),
  openSouthRelicHigher: opener(UIConst.SOUTH_RELIC_HIGHER, () => [
    gate(() => !!events.southRelicHigher?.isExist, '4'),
    ...southRelic(),
    vip(StaticData.SOUTH_ELICH_HIGHER_VIP),
    gate(() => darkSeries.isDarkSkill, 'southrelic50'),
  ]),
  openStoreFrame: opener(
    UIConst.STORE,
    (tab) => [
      chapter(StaticData.STORE_CH),
      tab === 1 && chapter(StaticData.GEM_CH),
      tab === 2 && chapter(StaticData.STARUP_CH),
      tab === 5 && gate(() => isopen(1090, true)),
      tab === 5 && rebirth(StaticData.STORE_EVO_REVOLVE_GRADE),
      tab === 6 && gate(() => isopen(45, true)),
    ],
    { tab: 0 },
  ),
  // Written out because the gate of tab 0 depends on the module, while opener hands its gates
  // nothing but the tab.
  openSuperSuitFrame: (tab = 0, module = 0): void => {
    // The chapter is asked for on all tabs and comes first; at most one further gate joins it.
    // Tabs other than 0 don't test the module.
    const gates = [
      waivable('getFairySuitCam', chapter(StaticData.IMMORTAL_SUIT)),
      tab === 0 && gate(() => superSuit.checkModuleOpen(module)),
      tab === 1 && chapter(StaticData.GODSUIT_CH),
      tab === 2 && rebirthTurn(StaticData.DEVIL_OPEN_TURN_GRADE),
    ];
    // The module goes along on all tabs, as 0 when the caller gave none.
    if (passes(...gates)) UIManager.instance.open(UIConst.SUPER_SUIT, tab, module);
  },
  openSwordRaids: opener(
    UIConst.CAMPAIGN,
    () => [
      gate(() => isopen(6022), '4'),
      day(StaticData.SWORD_RAIDS_OPEN_DAY),
      rebirthTurn(StaticData.SWORD_RAIDS_OPEN_TURNCOUNT),
    ],
    { tab: 4 },
  ),
};

/** The tabs of the reward hall that are not always there. */
const rewardTabs: Record<number, () => boolean> = {
  // openRewardHall takes a tab without an entry here as present; one that answers false is refused
  // with text '4'. The table stands below openers, which works because it is read only when a gate
  // is tested, after the module has loaded.
  2: () => rewardHall.checkBank,
  // All four must hold. The double negation matters: an absent event would otherwise yield
  // undefined, which the `?? true` in openRewardHall turns into an open tab.
  8: () =>
    !StaticData.HIDE_RECHARGE &&
    standing.chapter() >= StaticData.TEN_PRIVILEGE_CHAPTER &&
    !!events.tenPrivilegeVo?.isExist &&
    rewardHall.isShowPrivilege,
  // Called through events at each ask, so a change in the answer counts at once.
  9: () => events.checkPeakPrivilegeOpen(),
  // The switch alone isn't enough; below the chapter the tab stays refused.
  15: () => isopen(1179) && standing.chapter() >= StaticData.FU_LI_GUAN_CHAPETER,
};

/*
 * Supplies what popups, frames and dialogs are opened with, so that they can be shown without the
 * play that would lead to them. Two tables give a record per registered name; the third holds
 * functions that open a dialog themselves. The values are wrapped in functions because many read
 * the state of App or the loaded templates, which must be there by the time of the call. Some
 * functions return nothing and write into App instead, and such a change outlasts the call.
 */
import { FunnyVo } from '#activities/FunnyVo';
import { tavrel } from '#boot/tavrel';
import { App } from '#core/App';
import { GoodsInfo } from '#core/data/GoodsInfo';
import { TemplateManager } from '#core/data/TemplateManager';
import { GObj } from '#core/GObj';
import { HelpType } from '#core/tables/HelpType';
import { MasterType } from '#core/tables/MasterType';
import { Language } from '#core/text/Language';
import { StringUtil } from '#core/text/StringUtil';
import type { BossNodeRecord } from '#scene/battle/records';
import { Alert } from '#widgets/dialogs/Alert';
import { AwardFrame } from '#widgets/dialogs/AwardFrame';
import { BoxFrame } from '#widgets/dialogs/BoxFrame';
import { LogView } from '#widgets/dialogs/LogView';
import { OutputAlert } from '#widgets/dialogs/OutputAlert';
import { ResultFrame } from '#widgets/results/ResultFrame';
import { CelebrityPopup } from '#widgets/tips/help/CelebrityPopup';
import { FamilyMapPopui } from '../src/features/family/hunt/FamilyMapPopui.ts';
import { devilSkills } from '../src/features/suits/devil/growth.ts';

/**
 * Takes the first stacks of the bag, or fewer if it holds fewer. Callers that read a field of the
 * first one need a bag that is not empty.
 */
const goods = (count: number) => App.goods.getGoodsListByBagType(1).slice(0, count);

const [MYSTERY_BOX, RED_BAG, REALM_BOX, BOOKMARK] = [500_100_004, 501_400_001, 500_700_001, 500_420_001];
/**
 * A single piece made on the spot, so the bag need not hold it.
 */
const one = (tid: number) => Object.assign(GObj.create(GoodsInfo), { tid, count: 1 });

/** Only the first parade in line shows. */
function firstParade(): object {
  // Keeps p6 of the monsters at odd places, 1, 3, 5 and so on; for the others the empty array
  // makes flatMap add nothing.
  const drift = App.monster.getAllmonster().flatMap(({ p6 }, index) => (index % 2 ? Number(p6) : []));
  const parade = { uid: 7, name: 'Bai Feng', sex: 1, head: 1, hfrm: 1, endTime: 0, drift };
  // Replaces the whole line, so that this parade is the first in it.
  App.monster.monsterParadeInfo = [parade];
  return parade;
}

/** A far player has offered all the gear that golden pieces are made of. */
function heroicSwords(): number {
  const [kind, turn, heroic] = [2001, 1, 6];
  // With these values the sum is 200,100,000 + 21,000 + 60 = 200,121,060.
  const tid = kind * 100_000 + (20 + turn) * 1000 + 10 * heroic;
  // The ids -1 to -4 keep the four pieces apart from each other and from stacks with positive ids.
  App.goods.changeStacks([1, 2, 3, 4].map((id) => ({ id: -id, tid, count: 1, btype: 1 })));
  // The step is the same turn that the tid was built from, so the two have to be changed together.
  App.store.currStoreVo = { step: turn, star: 1 };
  return kind;
}

/**
 * Undefined where the templates have no such entry for that master.
 */
const childOf = (master: number) => TemplateManager.upgradeTempCate.getTempByParams(master, 1, 1)?.tid;

/** The page's address names a zone, whose code players can read. */
const fromZone = () => {
  // A copy with one more field takes the place of the old parameters and stays there afterwards.
  // Nothing is returned, so no record is passed on.
  tavrel.urlParam = { ...tavrel.urlParam, zoneKey: 'demo' };
};

/** What popups are opened with that can't do without a record, by the names that features register. */
export const popupRecords: Record<string, () => unknown> = {
  // Falls back on an entry of the boss list while the help list is empty.
  ACDamageRankPopui: () => App.ac.helpList[0] ?? App.ac.bossInfo[1],
  ActiveCampPrePopui: () => App.ac.bossInfo[1],
  ActiveCampResultPopui: () => App.ac.bossInfo[1],
  AnimalsShowPopui: () => ({
    mt: MasterType.BEAST,
    st: 1,
    gr: 34,
    cap: 1500,
    multiNum: '60|12|7|0|140',
    skillStatus: '11100',
  }),
  ApprenticeShipInfoView: () => ({ uid: 1, userInfoMap: { name: 'Evening Bell', grade: 80, vip: 4 } }),
  // Undefined unless an archery activity with at least one bag is known.
  ArcheryPopui: () => App.funny.archeryVo?.bagList[0]?.id,
  ApprenticeShipPlayerInfoView: () => ({ userid: 1, name: 'Evening Bell', vip: 4, ds: 300 }),
  AttentionRewardXMPopUi: fromZone,
  AttrPopui: () => TemplateManager.upgradeTempCate.getTempByParams(MasterType.PET, 1, 1),
  BaoJianPopUi: () => MasterType.WEAPON,
  BossSuppressPopui: () => 1,
  CpTokenSkillView: () => MasterType.COUPLE_TOKEN_KIND,
  CpTokenUpStarView: () =>
    TemplateManager.upgradeTempCate.getTempByParams(MasterType.COUPLE_TOKEN_KIND, 1, 1),
  CastingSoulItemView: () => 1,
  ChildAttrPop: () => childOf(MasterType.CHILD_AGE),
  ChildSkillPop: () => childOf(MasterType.CHILD_SKILL),
  ChildTalentPop: () => childOf(MasterType.CHILD),
  ChildTipPopUI: () => ({ tid: childOf(MasterType.CHILD) }),
  DevilSuitInfoPopui: () => 1,
  DirectBuyPopUi: () => App.funny.directTriggerVo[0],
  DiscountGifView: () => App.funny.discountGifDic[0],
  EnchantPopUI: () => 1,
  EvoluUpPopUI: () => 1,
  FamiyThemePopui: () => 1,
  // Returns nothing: the record is laid into App.funny, as if an activity had brought it.
  FeedBackPopuiView: () => {
    const detail = 'Tell us what you think of the game.';
    App.funny.feedBackVo = Object.assign(new FunnyVo(), { detail, p4: '1,3' });
  },
  FamilyMapRewardPopui: () => {
    const found = goods(6).map(({ tid }, index) => ({ tid, count: index + 1 }));
    // Empties the array and fills it in place, so whoever already holds it sees the new rewards.
    // Their counts run from 1 to 6.
    App.familyHunter.rewardData.splice(0, Number.POSITIVE_INFINITY, ...found);
  },
  FamilyGhostAlertsPopUi: () => ({ content: Language.getString('rat_title') }),
  FamilyGhostInTipPopUi: () => ({ name: 'Evening Bell', head: 1, sex: 2, hfrm: 1 }),
  FuncNewOpenView: () => ({ type: MasterType.FASHION, name: goods(1)[0].name, quality: 4 }),
  FunnyCopyTeamPopui: () => 1,
  GoldRatOverPopUi: () => ({ name: Language.getString('rat_title'), attr: { lefthp: 1, maxhp: 3 } }),
  FamilyWarShipBigSkillPop: () => App.family.shipInfo,
  DemonsIPvpRankPopUi: () => 1,
  DemonsInvadeRankPopUi: () => 1,
  FairyLockAttrPopUI: () => App.fairyManager.items[0],
  FairySelectPopUI: () => 1,
  FairyTipsPopUi: () => App.fairyManager.items[0],
  GMOrderFrame: () => {
    const orders = ['Give goods', 'Set the chapter', 'Set the VIP grade', 'Heal', 'Send a mail to everybody'];
    // The place in the list serves as the id, from 0 to 4.
    App.chat.GmInfo = orders.map((name, id) => ({ id, name, script: '' }));
  },
  GodSuitUpgradePopUi: () => 2011,
  GodArtifactPopUI: () => TemplateManager.upgradeTempCate.getTempByParams(MasterType.GOD, 3, 1),
  GodWillBattleTip: () => ({ subType: 1, step: 2, sg: 1 }),
  GodWillTipPopUi: () => ({ skillType: 1 }),
  GoodsDetailsFrame: () => goods(1)[0],
  SoulUpSkillView: () => TemplateManager.upgradeTempCate.getTempByParams(MasterType.SOUL_FORCE_SKILL, 1, 1),
  HelpDescFrame: () => HelpType.ARCHERY_INFO,
  HarmonyArmorGradePopUI: () => 3,
  HarmonyArmorStepPopUI: () => 3,
  HigherUpsBehaviorPopUi: () => ({
    uid: 7,
    name: 'Evening Bell',
    head: 1,
    sex: 2,
    vip: 8,
    ActionType: 'noble_charge',
  }),
  ImmortalLifeView: () => MasterType.PET,
  ImmortalPctPillView: () => MasterType.PET,
  ImmortalSkinView: () => MasterType.PET,
  ImmorStarSkillPopui: () => {
    const [mainType, sonType] = [MasterType.PET, 1];
    const skin = App.imm.getImmInfoByType(mainType)?.stempDict[sonType];
    // The skin's p8 is parsed into rows, and the second value of the first row is taken, so the
    // attribute comes from the same skin that the record names.
    const [[, attrId]] = StringUtil.analysisConf2(String(skin?.p8));
    return { mainType, sonType, grade: 1, attrId };
  },
  KnightCardShow: () => ({
    mt: MasterType.KNIGHT_COLLECTION_CARD,
    st: 1,
    gr: 12,
    star: 2,
    cap: 900,
    pro: '3/6',
  }),
  MergeUpPopUI: () => 1,
  MonsterParadeView: firstParade,
  MonsterRewardPopui: () => goods(2),
  MysteryBoxFrame: () => one(MYSTERY_BOX),
  // The grade is reckoned from the player's own, two below it, so that the record fits whatever
  // role is playing.
  OfflineRevenueFrame: () => ({
    time: 30_725,
    grade: App.playerVo.grade - 2,
    isFirst: 1,
    gold: 480_000,
    gp: 96_000,
    stone: 36,
    gwz: 2,
    ic: 14,
  }),
  // The first red bag that the chat knows; without one the value is undefined.
  OpenRedBagFrame: () => Object.values(App.chat.redbagInfo.redBagList)[0],
  PlayerInfoAlert: () => ({ uid: App.playerVo.uid, name: App.playerVo.name }),
  RedBagFrame: () => one(RED_BAG),
  PrivilegePopUi: () => 'privilege_desc3_7',
  RewardsGoodsPopUi: () => goods(5),
  // Makes one object per piece, with the tid as its key and 2 as its value, up to 15 of them,
  // rather than one object for all.
  RewardsGoodsView: () => goods(15).map(({ tid }) => ({ [tid]: 2 })),
  SoulArmourRingPopUi: () => 1,
  SkillLearnPopui: () => TemplateManager.upgradeTempCate.getTempByParams(MasterType.ACTIVE_SKILL, 1, 1),
  SmeltingPopup: () => ({ exp: 1840, money: 52_000, str: 12, jade: 40 }),
  StoreUpPopUi: heroicSwords,
  TaleBookmarkPopUi: () => one(BOOKMARK),
  TaskGoPopUi: () => ({ 20: goods(3) }),
  TenPrivilegePrePopUi: () => 1,
  TurnUpBoxFrame: () => one(REALM_BOX),
  // The end lies 5000 seconds after the moment of the call, so the auction is still running when
  // the popup opens.
  VenDueBidPopUi: () => ({
    id: 1,
    tid: goods(1)[0].tid,
    count: 1,
    selleruid: 1,
    curruser: 2,
    startprice: 200,
    currprice: 260,
    price: 780,
    endtime: App.clock.serverSecond + 5000,
  }),
};

/**
 * Odd uids get sex 2 and even ones sex 1, so both appear on either side of the battle below.
 */
const sailor = (uid: number, name: string) => ({
  uid,
  name,
  sex: 1 + (uid % 2),
  head: 1,
  hfrm: 1,
  cap: 9000,
});

/** The same for frames. */
export const frameRecords: Record<string, () => unknown> = {
  AttentionRewardFrame: fromZone,
  // Hands over raw text and plain objects and lets the manager build the record from them. The
  // keys count from 1 on both sides, while the uids run from 1 to 4, so nobody fights on both.
  BattleshipCombatFrame: () =>
    App.battleahip.getASingleBattleVo({
      warProcess: '1,500,0|2,400,0|1,700,0|2,600,2|1,900,4',
      score: 70,
      win: 1,
      atkAttr: { grade: 3, hp: 4000, hd: 900 },
      defAttr: { grade: 2, hp: 2000, hd: 600 },
      atkFamily: { familyname: 'Nine Peaks', useBadge: 2 },
      atkPlayerList: { 1: sailor(1, 'Evening Bell'), 2: sailor(2, 'Amber Willow') },
      defFamily: { familyname: 'Plum Gate', useBadge: 1 },
      defPlayerList: { 1: sailor(3, 'Azure Pearl'), 2: sailor(4, 'Lunar Plum') },
    }),
  ResultsYmgFrame: () => {
    // The frame gets no record of its own: the goods and figures are set on the campaign, and the
    // array is refilled in place rather than replaced.
    const { goodsList } = App.campaign;
    goodsList.splice(0, goodsList.length, ...goods(6));
    Object.assign(App.campaign, { ymgPass: 24, ymgAvgPass: 20 });
    Object.assign(App.campaign, { ymgMvpName: 'Evening Bell', ymgMvpHead: 1, ymgMvpSex: 2 });
  },
};

/** Bosses of a map, each more wounded than the one before. */
const quarry = Object.fromEntries(
  [
    ['Bristle', 'boar_5'],
    ['Moss', 'bear_4'],
    ['Otter', 'boss_tiger_5'],
  ].map(([name, model], id) => [
    id,
    { id, name, model, attr: { lefthp: 100 - 50 * id, maxhp: 100 } } as unknown as BossNodeRecord,
  ]),
);

/** Something of another player's. */
const shown = (popup: string, mt: number) =>
  App.ui.popupByName(null, popup, { mt, st: 1, gr: 34, star: 2, cap: 12_000 }, 'Evening Bell');

/** Popups that screens open by their class, or with more than one value. */
export const dialogs: Record<string, () => unknown> = {
  Alert: () => Alert.show('Sell it?'),
  AwardFrame: () => GObj.create(AwardFrame).show(goods(3), 1),
  BoxFrame: () => GObj.create(BoxFrame).show(28, 2, 2, 1),
  // Three values follow the name, which a table with one record per popup could not carry.
  GodCardBuyPopUi: () =>
    App.ui.popupByName(null, 'GodCardBuyPopUi', 1, { total_fee: 3000 }, { total_fee: 19_800 }),
  ChatGoddessWarShow: () => shown('ChatGoddessWarShow', MasterType.GODDESS_BODY),
  ChatItemShow: () => shown('ChatItemShow', MasterType.FASHION),
  DevilEvoSkillPopui: () => {
    // Takes the first skill apart, as the popup is given its four fields one by one. An empty list
    // would make this line throw.
    const [{ part, id, from, attribute }] = devilSkills(1);
    App.ui.popupByName(null, 'DevilEvoSkillPopui', part, id, from, attribute);
  },
  CelebrityPopup: () => App.ui.popup(null, CelebrityPopup, 'Rules', 'Two fight, the third drinks tea.'),
  // The bosses go in through the constructor, before it is shown. There are three, with 100, 50
  // and 0 left out of 100.
  FamilyMapPopui: () => new FamilyMapPopui(quarry).show(),
  LogView: () => App.ui.popup(null, LogView),
  OutputAlert: () => OutputAlert.show(301_901_601, 3),
  ResultFrame: () => App.ui.popup(null, ResultFrame, { title: 'Victory', won: true, goods: goods(9) }),
};

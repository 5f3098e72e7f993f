/*
 * Declares, as types alone, the names and arguments under which red-dot rules are asked across
 * features. `RedPointUtils` gives its proxy this shape and looks a body up by the member's name,
 * so the key in a feature's `rules` has to match it. `anyRed` reads the parameter lists as well: a
 * rule that can do without arguments may be given as a bare name, another needs a tuple of name
 * and values.
 */
import type { GoodsInfo } from '#core/data/GoodsInfo';
import type { AppellTemp, Table } from '#core/tables/templates';

/**
 * The rules of red dots that others than their own feature ask, with what their callers pass. True shows the dot. A
 * feature brings the bodies in the field `rules`, and declares there what only it asks; until then a rule answers false.
 *
 * `line` is a line of companions: 31 mounts, 41 artifacts, 43 partners, 45 wings, 47 pets, 91 fire, 124 swords.
 * `master` and `subType` name a growth system and a part of it.
 */
export interface RedPointRules {
  // Shared screens

  checkEmperorOpenRedPoint(): boolean;

  // Character

  allPinionRedHandler(master: 54 | 55): boolean;
  checkAllSkillStarRedPoint(): boolean;
  /**
   * Callers pass an array or a whole table, so a body has to cope with both before it walks the
   * titles.
   */
  checkAppellRedPoint(titles: readonly AppellTemp[] | Table<AppellTemp>): boolean;
  /**
   * The argument is one of the lines above: 41 asks for artifacts, 45 for wings. As it is
   * required, `anyRed` takes `['checkArtifact', 41]` but not the bare name.
   */
  checkArtifact(line: 41 | 45): boolean;
  checkBigSkillCultivateRedPoint(): boolean;
  checkBigSkillRedPoint(): boolean;
  /**
   * `goodsRules` answers this from the main bag, and only while the box popup is up; otherwise a
   * box that is due lights nothing here.
   */
  checkCanUseGoods(): boolean;
  checkDarkFiveRed(): boolean;
  /**
   * Joins daily tasks and activity boxes in one answer, so a caller cannot tell which of them lit
   * the dot.
   */
  checkDayTaskRedPoint(): boolean;
  /**
   * Here 31 is passed as a master, although the same number stands for mounts where a parameter is
   * called `line`.
   */
  checkFashionAndMountPctRedPoint(master: 24 | 31): boolean;
  checkFashionRedPoint(): boolean;
  /**
   * A body has to handle an undefined `kind`: `anyRed` accepts the bare name and then passes no
   * value.
   */
  checkFoodCanEat(kind?: number): boolean;
  checkFoodCanLvUp(): boolean;
  /**
   * The type lets every number through. A body that throws on an unknown index leaves the dot
   * dark, and only the first failure of the rule is logged.
   */
  checkGatherPointByIndex(index: number): boolean;
  /**
   * Separate from `checkHeadRp`: a look that lights that rule can leave this one dark, so an entry
   * that covers both has to ask both.
   */
  checkHeadFrameEnter(): boolean;
  checkHeadRp(): boolean;
  /**
   * `goodsRules` walks the equipment parts and stops at the first for which the search finds
   * something, so a lit dot does not say how many there are.
   */
  checkMoreEquipRedPoint(): boolean;
  checkMountRedPoint(): boolean;
  /**
   * Open to every line, where `checkArtifact` names two: the compiler does not catch a number
   * outside the list at the top.
   */
  checkPctPill(line: number): boolean;
  checkRevolveLifeRedPoint(): boolean;
  checkRoleRedPoint(): boolean;
  checkRuneRedPoint(): boolean;
  /**
   * `skillRules` joins this from two rules: first whether a spare skill deserves a slot, then
   * whether a skill can be raised. The second is not asked when the first is lit.
   */
  checkSkillRedPoint(): boolean;
  checkSpeciaEquipByType(type: 1 | 2): boolean;
  checkSpeciaEquipRedPoint(): boolean;
  checkSpiritRedpoint(): boolean;
  checkSuitEntranceRedHandler(): boolean;
  checkSuperSuitRedpoint(): boolean;
  checkTendonsFrameRedPoint(): boolean;
  /**
   * The union holds typed callers to these four masters; a fifth has to be added here before it
   * can be asked for.
   */
  checkUniqueRedPoint(master: 62 | 63 | 78 | 249): boolean;
  treasureWeap(): boolean;
  treasureWing(): boolean;

  // Campaign

  checkAnimalTowerRedPoint(): boolean;
  checkCampaignRedPoint(): boolean;
  checkDailyRedpoint(kind: 2 | 10): boolean;
  /**
   * Asks about one item. In `anyRed` the item would be fixed when the joined rule is built, not
   * when it is asked, so a changing item needs a function of one's own.
   */
  checkMoreByGoods(rune: GoodsInfo): boolean;
  checkPrestigeUpRedPoint(): boolean;
  checkSetGoldRune(): boolean;

  // Bars and entry buttons

  allCpRedHandler(): boolean;
  checkAchievementPoint(): boolean;
  checkHallGifts(): boolean;
  checkCanOffer(): boolean;
  checkComposeFTRedPoint(): boolean;
  checkComposeLuckPoint(): boolean;
  checkComposeSignedPoint(): boolean;
  checkCumulaRechargeRp(): boolean;
  checkDarkCaveInvitePoint(): boolean;
  checkDragonShop(): boolean;
  /**
   * The argument is either 7 or left out, so a body has two cases to tell apart.
   */
  checkEmailAnnex(kind?: 7): boolean;
  /**
   * Also rule 1 of `RedManager`, which asks it without arguments on registration and again after
   * goods and exclusive-info updates. A body must therefore find all it needs by itself.
   */
  checkExclusiveRed(): boolean;
  checkFairyJadeRedPoint(): boolean;
  checkFindBack(): boolean;
  checkFreeGiftRedPoint(): boolean;
  checkGodRankRedPoint(): boolean;
  checkGodSpiritInvitePoint(): boolean;
  checkGodWillRedPoint(): boolean;
  checkLuckyEggsRedPoint(): boolean;
  checkMaEnterRed(): boolean;
  checkMartialArt(): boolean;
  checkMergeAreaFreeGift(): boolean;
  checkMini188(): boolean;
  checkNewSecure(): boolean;
  checkNineLogoRedpoint(): boolean;
  checkOfferShopAll(): boolean;
  checkOneYuanRP(): boolean;
  checkPeakPrivilegeRedPoint(): boolean;
  checkPrivilegeRedPoint(): boolean;
  checkRewardRedPoint(): boolean;
  checkShopRedPoint(): boolean;
  checkSoaringTwoRew(): boolean;
  checkTenPrivilegePoint(): boolean;
  checkTenYuanOpen(): boolean;
  checkTurnupRedPoint(): boolean;
  checkTurnUpTaskAchieveRedPoint(): boolean;
  exchangeDataRedPoint(): boolean;
  goldEggsRedPoint(): boolean;
  upgradeRedPoint(master: 42 | 46): boolean;

  // Tasks, goals and rankings

  checkTenYuanRedPoint(): boolean;
  checkTimeGiftRedPoint(): boolean;
  godsTreasuryRedPoint(): boolean;

  // Equipment forge

  checkCastSoulRedPoint(): boolean;
  checkCombineRedPoint(): boolean;
  checkComposeiteByType(subType: number): boolean;
  checkDevilEvoPageRedPoint(): boolean;
  checkDevilSkillRedPoint(type: number): boolean;
  checkDevilUpgradeRedpoint(): boolean;
  checkEvoluMaster(): boolean;
  checkForgeRedPoint(): boolean;
  checkGemOneKeyMerge(): boolean;
  checkGemRedPoint(): boolean;
  /**
   * Only `single` may be left out: `anyRed` needs at least the name and a part.
   */
  checkgodSuitCast(part: number, single?: boolean): boolean;
  checkIntensifyRedPoint(): boolean;
  /** A slot, and one of its holes or all. */
  checkOneGemRedPoint(slot: number, hole?: number): boolean;
  checkResolveColorEqui(): boolean;
  checkSoulRedPoint(kind: 1 | 2 | 3): boolean;
  checkStoreEvoRp(): boolean;
  checkStoreRedHandler(): boolean;
  checkStoreRedPoint(): boolean;
  checkStoreUpRedPoint(): boolean;
  checkUpstarRedPoint(): boolean;
  /** Takes the key of a master. */
  updateRedHandler(master: string, phase?: number): boolean;

  // Immortal companions

  checkAdvanceStatusByType(type: number): boolean;
  /**
   * The name tells no feature, yet all bodies are looked up in one table by name alone, so a
   * second feature must not bring another `checkCanUpgrade`.
   */
  checkCanUpgrade(): boolean;
  checkCanUsePill(): boolean;
  checkEvoPageRp(line: number): boolean;
  checkFetterRedPoint(line: number): boolean;
  checkFireCanUpgrade(): boolean;
  checkFireCanUsePill(): boolean;
  checkGodPetMergeRp(): boolean;
  checkGodPetRp(): boolean;
  checkHallowsTogBtn(): boolean;
  checkImmAdvancedRedPointByType(line: number): boolean;
  checkImmBattlePoint(): boolean;
  checkImmBattleStudyPoint(): boolean;
  checkImmLifePoint(line: number): boolean;
  checkImmortalPillRedPointByType(line: number): boolean;
  checkImmortalRedPoint(): boolean;
  checkImmortalSkinRedPointByType(line: number): boolean;
  checkImmSkill2(line: number, second: number): boolean;
  checkPetCanUpgrade(): boolean;
  checkPetCanUsePill(): boolean;
  checkPetSkinCanActivate(): boolean;
  checkSkinActiated(line: number, kind: number): boolean;
  /**
   * Null is allowed for `subType` so that `all` can be given without a part, as in
   * `checkSkinUpgrade(31, null, true)`. A body has to take null and undefined alike.
   */
  checkSkinUpgrade(line: number, subType?: number | null, all?: boolean): boolean;
  ImmBattleRedPoint(line: number): boolean;

  // Soul, runes and talismans

  checkCombatTalismenPoint(): boolean;
  checkCurrSoulAndAllSoulRingRedPoint(index: number): boolean;
  checkCurrSoulForceAndAllPillRedPoint(index: number): boolean;
  checkCurrSoulForceAndAllSkillRedPoint(index: number): boolean;
  checkCurrSoulForceUpgradeRedPoint(index: number): boolean;
  checkCurrSoulFuseRedPoint(index: number): boolean;
  checkRuneBagItemRedPoint(rune: GoodsInfo, open1: number, open2: number): boolean;
  checkSmeltingRedPoint(): boolean;
  checkSoulArmourAdvanceRedPoint(): boolean;
  checkSoulArmourEvolveRedPoint(): boolean;
  checkSoulBoneGradePoint(): boolean;
  checkSoulBoneGroupPoint(): boolean;
  checkSoulBoneStagePoint(): boolean;
  checkSoulBoneStorePoint(): boolean;
  checkSoulEvoAllRedPoint(): boolean;
  checkSoulGuideUpResPoint(): boolean;
  checkSoulRingAdvanceRedPoint(): boolean;
  checkSoulSuitAdvanceRedPoint(): boolean;
  checkSoulSuitRedPoint(): boolean;
  checkSoulUpAllRedPoint(): boolean;

  // Flash, god will and skins

  checAllkWildTendonsRedPoint(): boolean;
  /** A memory of the forms can be woken or raised. */
  checkAbhijnana(): boolean;
  checkApprenticePoint(): boolean;
  checkChildRedPoint(): boolean;
  checkFlashMainSkill(): boolean;
  checkFlashRedPoint(): boolean;
  checkFlashTraUpRedPoint(): boolean;
  checkFlashUpOneRedPoint(subType: number): boolean;
  checkGodArtifac(subType: number): boolean;
  checkGodScriptBlastRedPoint(): boolean;
  checkGodWillMaster(type: number): boolean;
  checkHandBookItemRed(type: number): boolean;
  checkMPracticeRedPoint(): boolean;
  checkNineRankRedPoint(master: number): boolean;
  checkPolySpiritRedPoint(): boolean;
  checkRiverModRedPoint(): boolean;
  checkSwordPage(): boolean;

  // Beasts and collections

  checkAllRedPoint(): boolean;
  checkAnimalsEnterRedPoint(): boolean;

  // Marriage, mentoring and children

  checkMarryGift(): boolean;

  // Guild and sect

  checkApplyRedPoint(): boolean;
  checkBattleshipRed(): boolean;
  checkFamilyGhostRed(): boolean;
  checkFamilyRedPoint(): boolean;
  checkFamilyUpgrade(): boolean;
  checkFamilyWelfare(): boolean;
  checkHarryDayReward(): boolean;
  checkMartialHeadRedPoint(): boolean;
  checkProvokeAward(): boolean;
  checkWarShipPoint(): boolean;
  checkWorship(): boolean;
  sectProvoke(): boolean;

  // PvP arenas and leagues

  checkPavilion(): boolean;
  checkYaoChiIcon(): boolean;

  // Cross-server wars

  // Field bosses, PvE events and seasons

  checkArmorGradeRed(): boolean;
  checkArmorStepRed(): boolean;
  checkAuctionRedPoint(): boolean;
  checkHarmonyBoss(): boolean;
  /**
   * The capital letter is part of the key. A body brought as `checkSeasonBossFightPoint` would not
   * be found, and the answer would stay false without a warning.
   */
  CheckSeasonBossFightPoint(season: number): boolean;
  CheckSeasonBossFunnyPoint(season: number): boolean;
  checkSeasonCopyRedPoint(): boolean;
  CheckSeasonFunnyPoint(season: number): boolean;
  checkSeasonLoginRedPoint(): boolean;
  checkSeasonShopRedPoint(): boolean;
  checkSeasonSignRed(): boolean;
  checkSeasonTaskRedPoint(): boolean;
  checkSeasonTopBtnRed(): boolean;
  CheckSeasonWarReward(season: number): boolean;
  /**
   * `entry` is typed merely as an object, so a body has to narrow it before it reads a field.
   */
  getSeasonTaskLeftRedByType(type: number, entry: object): boolean;
  /**
   * Answers a number, not a dot. `isRed` compares with true, so inside `anyRed` even an answer of
   * 3 lights nothing.
   */
  haveFinshNum(status: number): number;

  // Shops, auction, VIP and privileges

  extremeDataIsOpen(): boolean;
  extremeDataRedPoint(): boolean;
  GodShopIsOpen(): boolean;
  checkTenPrivilegeChildPoint(): boolean;

  // Activity hall and purchase events

  checkActivityEntryRed(): boolean;
  checkHarmonyShipRedPoint(entry?: number): boolean;
  checkHmDrawTreasureRp(): boolean;
  checkLotusLanternRedPoint(): boolean;
  checkOnlineRedpoint(): boolean;
  checkOptionalAllVoRed(activity: object): boolean;
  checkOptionalGemSelRed(activity: object, group?: number): boolean;
  checkPayTaskRedPoint(): boolean;
  checkSeasonRankRedPoint(): boolean;

  // Lotteries and draws

  // Festivals, carnivals and mini-games

  limitPackRedPoint(type: number): boolean;

  // Parts of other rules

  checkAllAwakeBtn(): boolean;
  /**
   * When one rule asks another through `RedPointUtils`, a failure is caught at the inner one: that
   * part counts as dark, and the joining rule goes on to its next part.
   */
  checkAwakeAllPart(): boolean;
  checkDragonAllRedPoint(): boolean;
  checkFamilylarUpgradeRedPoint(): boolean;
  checkFamilylarWeekRewardRedPoint(): boolean;
  checkFlashAllRedPoint(): boolean;
  checkFlashTalAllSkill(): boolean;
  checkFlashTraAllSkill(): boolean;
  checkFlashUpAllRedPoint(): boolean;
  checkGoldRatRedPoint(): boolean;
  checkKnightType(): boolean;
  checkMonsterPoint(): boolean;
  checkNineCond(): boolean;
  checkZedlinCanUpgrade(): boolean;
  /**
   * A helper for other rules. Without a body, or after a failure, it gives false in spite of its
   * type, and a comparison such as `minNum(list) < 5` then reads that as 0.
   */
  minNum(list: readonly number[]): number;
}

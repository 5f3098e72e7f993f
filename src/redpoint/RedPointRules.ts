import type { GoodsInfo } from '#core/data/GoodsInfo';
import type { AppellTemp, ShopTemp, Table, UpgradeTemp } from '#core/tables/templates';

/**
 * Every rule that lights a red dot, with what its callers pass. True shows the dot. A feature brings the bodies of its
 * own in the field `rules`; until then a rule answers false.
 *
 * `line` is a line of companions: 31 mounts, 41 artifacts, 43 partners, 45 wings, 47 pets, 91 fire, 124 swords.
 * `master` and `subType` name a growth system and a part of it.
 */
export interface RedPointRules {
  // Shared screens

  checkBubbleRp(id: number): boolean;
  checkEmperorOpenRedPoint(): boolean;
  checkHeadPageRp(page: 1 | 2 | 3 | 4): boolean;
  checkHeadUpgrade(subType: number): boolean;
  checkHFrameUp(subType: number): boolean;
  checkThemeUp(subType: number): boolean;

  // Character

  allPinionRedHandler(master: 54 | 55): boolean;
  checkActSkillUpgrade(): boolean;
  checkActSkillWith(): boolean;
  checkAllSkillStarRedPoint(): boolean;
  checkAppellActive(title: AppellTemp): boolean;
  checkAppellRedPoint(titles: readonly AppellTemp[] | Table<AppellTemp>): boolean;
  checkAppellUpgrade(title: AppellTemp): boolean;
  checkArtifact(line: 41 | 45): boolean;
  checkBigSkillCultivateRedPoint(): boolean;
  checkBigSkillGoodsRedPoint(tid: number): boolean;
  checkBigSkillisActivateRedPoint(all?: boolean, subType?: number): boolean;
  checkBigSkillRedPoint(): boolean;
  checkBigSkillRedPoint1(grade: number, goods: number): boolean;
  checkBigSkillSoul1RedPoint(): boolean;
  checkBigSkillSoul2RedPoint(): boolean;
  checkCanUseGoods(): boolean;
  checkDarkFiveRed(): boolean;
  checkDayTaskRedPoint(): boolean;
  checkEightTrigramsToggleBtn(): boolean;
  checkEncircleCanAdvanced(): boolean;
  checkEncircleCanUpgrade(): boolean;
  checkFashionAndMountPctRedPoint(master: 24 | 31): boolean;
  checkFashionRedPoint(): boolean;
  checkFoodAuto(): boolean;
  checkFoodCanEat(kind?: number): boolean;
  checkFoodCanLvUp(): boolean;
  checkGatherPointByIndex(index: number): boolean;
  checkHeadFrameEnter(): boolean;
  checkHeadRp(): boolean;
  checkMoreEquipRedPoint(): boolean;
  checkMountRedPoint(): boolean;
  CheckNewVipShopRedpoint(): boolean;
  checkOneFashionRedPoint(template: UpgradeTemp): boolean;
  checkOneFragmentCanCompose(goods: GoodsInfo): boolean;
  checkOneMountRedPoint(template: UpgradeTemp): boolean;
  checkOneSoulRedPoint(template: UpgradeTemp): boolean;
  checkOneTendonsFramePoint(record: object): boolean;
  checkPasSkillByTemp(template: UpgradeTemp): boolean;
  checkPctPill(line: number): boolean;
  checkRevolveLifeRedPoint(): boolean;
  checkRoleRedPoint(): boolean;
  checkRuneRedPoint(): boolean;
  checkSkillAllRedPoint(): boolean;
  checkSkillCultivateRedPoint(subType: number): boolean;
  checkSkillRedPoint(): boolean;
  checkSpeciaEquipByType(type: 1 | 2): boolean;
  checkSpeciaEquipRedPoint(): boolean;
  checkSpiritRedpoint(): boolean;
  checkSuitCollect(): boolean;
  checkSuitEntranceRedHandler(): boolean;
  checkSuitRedHandler(template: UpgradeTemp): boolean;
  checkSuperSuitRedpoint(): boolean;
  checkTendonsFrameRedPoint(): boolean;
  checkUniqueRedPoint(master: 62 | 63 | 78 | 249): boolean;
  checkVIPShopRedPoint(): boolean;
  mountRedHandler(group: UpgradeTemp): boolean;
  treasureWeap(): boolean;
  treasureWing(): boolean;

  // Campaign

  allcheckMoreByGoods(): boolean;
  checkAnimalTowerChalRedPoint(tower: number): boolean;
  checkAnimalTowerMopRedPoint(tower: number): boolean;
  checkAnimalTowerRedPoint(): boolean;
  checkBossRedPoint(kind?: 0 | 1 | 2 | 3): boolean;
  checkCampaignRedPoint(): boolean;
  checkDailyRedpoint(kind: 2 | 10): boolean;
  checkDarkCaveRedPoint(): boolean;
  checkDemonTowwerAwardRedPoint(): boolean;
  checkDemonTowwerRedPoint(): boolean;
  checkFairySuitCamChallengePoint(): boolean;
  checkFairySuitCamNextChapter(): boolean;
  checkFairySuitCamRidePoint(): boolean;
  checkGodSpiritChallengePoint(): boolean;
  checkMonterRecord(): boolean;
  checkMoreByGoods(rune: GoodsInfo): boolean;
  checkPetAndFerePoint(index: number): boolean;
  checkPrestigeUpRedPoint(): boolean;
  checkPsRedPoint(): boolean;
  checkSetGoldRune(): boolean;
  checkShuraBossRedPoint(): boolean;
  checkSwordWipe(): boolean;
  checkTaskExorcismRedPoint(): boolean;
  checkTeamYmg(): boolean;
  checkTurnupBossRedPoint(): boolean;
  checkVipBossRedPoint(): boolean;
  eggShopRedPoint(): boolean;
  shellEggRedPoint(): boolean;

  // Bars and entry buttons

  allCpRedHandler(): boolean;
  checExclusiveShop(): boolean;
  checkAccredit(): boolean;
  checkAchievementPoint(): boolean;
  checkActiveBuyRedPoint(): boolean;
  checkActiveCall(): boolean;
  checkActiveHelpRedPoint(): boolean;
  checkAllMousePveLuck(): boolean;
  checkArcheryRed(): boolean;
  checkAwardUpdateHandler(): boolean;
  checkHallGifts(): boolean;
  checkBigShotRp(): boolean;
  checkBlueDay(): boolean;
  checkBlueGrade(): boolean;
  checkBlueNewbie(): boolean;
  checkCallGodPoint(): boolean;
  checkCanOffer(): boolean;
  checkCelebrityAllRedPoint(): boolean;
  checkCharmRankRedPoint(): boolean;
  checkComposeFTRedPoint(): boolean;
  checkComposeLuckPoint(): boolean;
  checkComposeSignedPoint(): boolean;
  checkContinueLandRedPoint(): boolean;
  checkCumulaRechargeRp(): boolean;
  checkDarkCaveInvitePoint(): boolean;
  checkDaySignDwRedPoint(): boolean;
  checkDaySignRedPoint(): boolean;
  checkDiaryPoint(): boolean;
  checkDragonShop(): boolean;
  checkEliminateRedPoint(): boolean;
  checkEmailAnnex(kind?: 7): boolean;
  checkExclusiveRed(): boolean;
  checkExpPropRedPoint(): boolean;
  CheckFairyHonourRedPoint(): boolean;
  checkFairyJadeRedPoint(): boolean;
  checkFightPurchase(): boolean;
  checkFindBack(): boolean;
  checkFiveFishRedPoint(): boolean;
  checkFlashSaleRed(): boolean;
  checkFreeGiftRedPoint(): boolean;
  checkGoBackPoint(): boolean;
  checkGodHelpRedPoint(): boolean;
  checkGodLuckRedpoint(): boolean;
  checkGodLuckStepRedpoint(): boolean;
  checkGodRankRedPoint(): boolean;
  checkGodSpiritInvitePoint(): boolean;
  checkGodWillRedPoint(): boolean;
  checkGoldBeanRed(): boolean;
  checkGroupPurchaseRedPoint(): boolean;
  checkHolidayGroupBuy(): boolean;
  checkHoliDayRecycle(): boolean;
  checkHoliDayTurnTable(): boolean;
  checkIGodWillCallPoint(): boolean;
  checkInsideRechargeRedPoint(): boolean;
  checkLianChongRedPoint(): boolean;
  checkLuckyEggsRedPoint(): boolean;
  checkMaEnterRed(): boolean;
  checkMartialArt(): boolean;
  checkMergeAreaFreeGift(): boolean;
  checkMini188(): boolean;
  checkMoraTopBtn(): boolean;
  checkNewSecure(): boolean;
  checkNineLogoRedpoint(): boolean;
  checkNTRRp(activity: object): boolean;
  checkOfferShopAll(): boolean;
  checkOneYuanRP(): boolean;
  checkOnlineDwRedPoint(): boolean;
  checkOnlinePacksRedPoint(): boolean;
  checkOnlineTimeRedPoint(): boolean;
  checkOptionalBuyRed(): boolean;
  checkOptionalGemRed(): boolean;
  checkOptionalGrandRed(activity: object): boolean;
  checkPeakPrivilegeRedPoint(): boolean;
  checkPrivilegeBuyRewardRedPoint(): boolean;
  checkPrivilegeBuyTaskRedPoint(): boolean;
  checkPrivilegeRedPoint(): boolean;
  checkQQHallDay(): boolean;
  checkQQHallGrade(): boolean;
  checkQQHallNewbie(): boolean;
  checkQQRedBag(): boolean;
  checkRechargeGiftEntrance(): boolean;
  checkRedEnvelope(): boolean;
  checkRedPacketRain(activity: object): boolean;
  checkRevelryHarry(): boolean;
  checkRewardRedPoint(): boolean;
  checkSealOfGodsRed(): boolean;
  checkSevenDayDwHandler(): boolean;
  checkSevenDaysImmRed(activity: object): boolean;
  checkSevenLoginDwRedPoint(): boolean;
  checkSevenLoginRedPoint(): boolean;
  checkShareDayRedPoint(): boolean;
  checkShareDogzRedPoint(): boolean;
  checkShareTaskRedPoint(): boolean;
  checkShareVideo(): boolean;
  checkShiFangPoint(): boolean;
  checkShopRedPoint(): boolean;
  checkSnowmanRedpoint(): boolean;
  checkSoaringTwoRew(): boolean;
  checkSouthRelicHigherPoint(): boolean;
  checkSouthRelicPoint(): boolean;
  checkSummerPartyPoint(): boolean;
  checkTaskExorcismPop(): boolean;
  checkTelAuth(): boolean;
  checkTenPrivilegePoint(): boolean;
  checkTenYuanOpen(): boolean;
  checkTheStars(): boolean;
  checkTheStarsServerTask(): boolean;
  checkTheStarsShopPoint(activity: object): boolean;
  checkTheStarsTask(activity: object): boolean;
  checkTurnBrandRedPoint(): boolean;
  checkTurnupRedPoint(): boolean;
  checkTurnUpTaskAchieveRedPoint(): boolean;
  checkValuePack(): boolean;
  checkWealthStoneRedPoint(): boolean;
  checkWorkFunnyPage(activity: object): boolean;
  checkWorkRp(): boolean;
  checkYokaPoint(activity: object): boolean;
  exchangeDataRedPoint(): boolean;
  fightDrawRedPoint(): boolean;
  funnyCopyFastAllRedPoint(): boolean;
  funnyCopyFightRedPoint(): boolean;
  funnyCopyLuckRedPoint(): boolean;
  goldEggsRedPoint(): boolean;
  upgradeRedPoint(master: 42 | 46): boolean;
  wanbaPriRedPoint(): boolean;

  // Tasks, goals and rankings

  checkAchievementRewardPoint(): boolean;
  checkCelebrityInvestRedPoint(investment: object, reached: number): boolean;
  checkSoaringRew(): boolean;
  checkTenYuanRedPoint(): boolean;
  checkTimeGiftRedPoint(): boolean;
  godsTreasuryIsOpen(): boolean;
  godsTreasuryRedPoint(): boolean;
  shopDataItemRedPoint(item: ShopTemp, goods: number): boolean;

  // Equipment forge

  checkAllgodSuitCast(): boolean;
  checkAllUpStoreRedPoint(tab: number, part: number): boolean;
  checkCastSoulRedPoint(): boolean;
  checkCombineRedPoint(): boolean;
  checkComposeiteByType(subType: number): boolean;
  CheckCompoundRedPoint(index: number): boolean;
  checkDevilEvoItemRedpoint(subType: number): boolean;
  checkDevilEvoPageRedPoint(): boolean;
  checkDevilEvoRedpoint(type: number): boolean;
  checkDevilSkillRedPoint(type: number): boolean;
  checkDevilUpgradeRedpoint(): boolean;
  checkEvoluMaster(): boolean;
  checkForgeRedPoint(): boolean;
  checkGemOneKeyMerge(): boolean;
  checkGemRedPoint(): boolean;
  checkGodCombineRedPoint(): boolean;
  checkGodPartRedPoint(subType: number): boolean;
  checkgodSuitCast(part: number, single?: boolean): boolean;
  checkIntensifyRedPoint(): boolean;
  /** A slot, and one of its holes or all. */
  checkOneGemRedPoint(slot: number, hole?: number): boolean;
  checkOnekeyDevilEvoRedpoint(): boolean;
  checkOneKeyUpstarRP(): boolean;
  checkPerfectUpstar(star: number): boolean;
  checkResolveColorEqui(): boolean;
  checkSoulRedPoint(kind: 1 | 2 | 3): boolean;
  checkStoreEvoMasRp(): boolean;
  checkStoreEvoRp(): boolean;
  checkStoreRedHandler(): boolean;
  checkStoreRedPoint(): boolean;
  checkStoreUpRedPoint(): boolean;
  checkStoreUpStarRedPoint(step: number, star: number): boolean;
  checkStoreUpStepRedPoint(step: number): boolean;
  checkUpstarRedPoint(): boolean;
  hasCanUpgradeGem(gem: GoodsInfo): boolean;
  perfectUpstarRedPoint(star: number): boolean;
  /** Takes the key of a master. */
  updateRedHandler(master: string, phase?: number): boolean;

  // Immortal companions

  checkActJian(array: number): boolean;
  checkAdvanceStatusByType(type: number): boolean;
  checkArtifactItem(line: number, subType: number, goods: number): boolean;
  checkArtifactsAdvanRed(subType: number, all?: boolean): boolean;
  checkArtifactsItemRed(master: 134 | 135, kind: number): boolean;
  checkArtifactsSummonRed(): boolean;
  checkArtifactUpgrade(line: number, subType: number, goods: number): boolean;
  checkAwallow(line: number, subType: number): boolean;
  checkCanUpgrade(): boolean;
  checkCanUsePill(): boolean;
  checkEvoPageRp(line: number): boolean;
  checkFetterRedPoint(line: number): boolean;
  checkFireCanUpgrade(): boolean;
  checkFireCanUsePill(): boolean;
  checkFireSkinCanActivate(): boolean;
  checkFrieEquip(subType: number): boolean;
  checkGodPet(all: boolean): boolean;
  checkGodPetEquipTemp(template: UpgradeTemp): boolean;
  checkGodPetItemRp(template: UpgradeTemp): boolean;
  checkGodPetMergeRp(): boolean;
  checkGodPetRp(): boolean;
  checkGodPetSkill(skin?: UpgradeTemp): boolean;
  checkGodPetSkillRedPoint(): boolean;
  checkHallowsTogBtn(): boolean;
  checkImmAdvancedRedPointByType(line: number): boolean;
  checkImmbattleMasterPoint(template: UpgradeTemp): boolean;
  checkImmBattlePoint(): boolean;
  checkImmBattleStudyPoint(): boolean;
  checkImmbattleTaskActive(subType: number): boolean;
  checkImmbattleTaskPoint(subType: number): boolean;
  checkImmLifeFerePoint(): boolean;
  checkImmLifePetPoint(): boolean;
  checkImmLifePoint(line: number): boolean;
  checkImmLifeTogPoint(line: number, subType: number, stage: number): boolean;
  checkImmortalPillRedPointByType(line: number): boolean;
  checkImmortalRedPoint(): boolean;
  checkImmortalSkinRedPointByType(line: number): boolean;
  checkImmortalSuitRedPoint(): boolean;
  checkImmSkill1(line: number, slot: number, skill: UpgradeTemp): boolean;
  checkImmSkill2(line: number, second: number): boolean;
  checkImmSkinRedpoint(line: number, skins: readonly UpgradeTemp[]): boolean;
  /** Takes the master type of the arrays, and one of them. */
  checkJianItemRedPoint(master: number, array: number): boolean;
  checkJianOpenRedPoint(array: number): boolean;
  checkJianRedPoint(master: 192 | 193): boolean;
  checkMasterGrade(): boolean;
  checkMoraRed1PointByIndex(index: 1 | 2 | 3): boolean;
  checkMoraRed1PointBySubType(subType: number): boolean;
  checkMoraRedPoint(floor: number): boolean;
  checkPetCanUpgrade(): boolean;
  checkPetCanUsePill(): boolean;
  checkPetSkinCanActivate(): boolean;
  checkSingleImmbattleEquipPoint(subType: number): boolean;
  checkSingleImmBattlePoint(template: UpgradeTemp): boolean;
  checkSingleImmBattleStudyPoint(template: UpgradeTemp): boolean;
  checkSingleTreasureWeapPoint(treasure: UpgradeTemp): boolean;
  checkSkinActiated(line: number, kind: number): boolean;
  checkSkinCanActiate(): boolean;
  checkSkinUpgrade(line: number, subType?: number | null, all?: boolean): boolean;
  checkSpiritStarRedpoint(subType: number): boolean;
  checkSpiritUpAllRedPoint(): boolean;
  checkSpiritUpOneRedPoint(subType: number): boolean;
  checkSpiritUpRedpoint(): boolean;
  checkWeaponCanUpgrade(): boolean;
  checkWingCanUpgrade(): boolean;
  checkZedingOpen(): boolean;
  ImmBattleOneRedPoint(index: number, line: number): boolean;
  ImmBattleRedPoint(line: number): boolean;
  mergePetItemRedpoint(template: UpgradeTemp): boolean;

  // Soul, runes and talismans

  checkCombatTalismenGradePoint(): boolean;
  checkCombatTalismenPoint(): boolean;
  checkCurrSoulAndAllSoulRingRedPoint(index: number): boolean;
  checkCurrSoulAndCurrSoulRingRedPoint(soul: number, slot: number): boolean;
  checkCurrSoulForceAndAllPillRedPoint(index: number): boolean;
  checkCurrSoulForceAndAllSkillRedPoint(index: number): boolean;
  checkCurrSoulForceAndCurrPillRedPoint(soul: number, pill: number): boolean;
  checkCurrSoulForceUpgradeRedPoint(index: number): boolean;
  checkCurrSoulFuseRedPoint(index: number): boolean;
  checkOneTalismanAuxType(index: number): boolean;
  checkRuneBagItemRedPoint(rune: GoodsInfo, open1: number, open2: number): boolean;
  checkRuneChips(): boolean;
  checkSingleCombatTalentSkillPoint(template: UpgradeTemp): boolean;
  checkSingleSoulBoneGradePoint(template: UpgradeTemp): boolean;
  checkSingleSoulBoneStagePoint(template: UpgradeTemp): boolean;
  checkSmeltingRedPoint(): boolean;
  checkSoulArmourAdvanceRedPoint(): boolean;
  checkSoulArmourEvolveRedPoint(): boolean;
  checkSoulBoneGradePoint(): boolean;
  checkSoulBoneGradePointByQua(bones: readonly UpgradeTemp[]): boolean;
  checkSoulBoneGroupPoint(): boolean;
  checkSoulBoneSingleGroup(template: UpgradeTemp): boolean;
  checkSoulBoneStagePoint(): boolean;
  checkSoulBoneStagePointByQua(bones: readonly UpgradeTemp[]): boolean;
  checkSoulBoneStorePoint(): boolean;
  checkSoulEvoAllRedPoint(): boolean;
  checkSoulEvoOneRedPoint(type: number): boolean;
  checkSoulGuideUpResPoint(): boolean;
  checkSoulRingAdvanceRedPoint(): boolean;
  checkSoulRingSontypeRedPoint(subType: number): boolean;
  checkSoulSuitAdvanceRedPoint(): boolean;
  checkSoulSuitRedPoint(): boolean;
  checkSoulUpAllRedPoint(): boolean;
  checkSoulUpOneRedPoint(subType: number): boolean;
  checkSpiritEquipRedpoint(subType: number): boolean;
  checkSpiritSuitEquipRedpoint(subType: number, flag?: 1): boolean;
  checkSpiritSuitRedpoint(subType: number): boolean;
  checkTalismanAuxByTemp(template: UpgradeTemp): boolean;
  checkTalismanAuxStartByTemp(template: UpgradeTemp): boolean;
  checkTalismanLegend(): boolean;

  // Flash, god will and skins

  checAllkWildTendonsRedPoint(): boolean;
  /** A memory of the forms can be woken or raised. */
  checkAbhijnana(): boolean;
  checkApprenticePoint(): boolean;
  checkAwakeRedPoint(subType: number): boolean;
  checkBlastDoRedPoint(): boolean;
  checkBlastHelpRedPoint(): boolean;
  checkChildRedPoint(): boolean;
  checkFlashMainSkill(): boolean;
  checkFlashOneRedPoint(subType: number): boolean;
  checkFlashRedPoint(): boolean;
  checkFlashTalOneSkill(subType: number, index: number): boolean;
  checkFlashTraOneSkill(subType: number): boolean;
  checkFlashTraUpRedPoint(): boolean;
  checkFlashUpOneRedPoint(subType: number): boolean;
  checkGodArtifac(subType: number): boolean;
  checkGodItemRedPoint(subType: number): boolean;
  checkGodMagicRankPoint(rank: string): boolean;
  checkGodScriptBlastItemRedPoint(subType: number): boolean;
  checkGodScriptBlastRedPoint(): boolean;
  checkGodWillActivate(template: UpgradeTemp): boolean;
  checkGodWillCallActive(subType: number): boolean;
  checkGodWillCond(subType: number): boolean;
  checkGodWillEquip(type: number, template: UpgradeTemp): boolean;
  checkGodWillGroom(template: UpgradeTemp): boolean;
  checkGodWillMaster(type: number): boolean;
  checkGodWillSkillUp(): boolean;
  checkHandBookItemRed(type: number): boolean;
  checkHandBookSkillRed(subType: number): boolean;
  checkKnifeByTemp(template: UpgradeTemp): boolean;
  checkManualRewardPoint(): boolean;
  checkMPraceiceStageRedPoint(step: number): boolean;
  checkMPraceiceStageTypeRedPoint(stage: number, grade: number): boolean;
  checkMPracticePillRedPoint(): boolean;
  checkMPracticeRedPoint(): boolean;
  checkMPracticeReikiRedPoint(): boolean;
  checkMPracticeSeparateRedPoint(): boolean;
  checkNineRankRedPoint(master: number): boolean;
  checkNineRedPointByTemp(template: UpgradeTemp): boolean;
  checkNineStepRedPoint(): boolean;
  checkOneRankRedPoint(template: UpgradeTemp): boolean;
  checkPolySpiritRedPoint(): boolean;
  checkRiverModRedPoint(): boolean;
  checkSingleGodWillCallPoint(template: UpgradeTemp): boolean;
  checkSwordPage(): boolean;
  checktBlastItemDoRedPoint(template: UpgradeTemp): boolean;
  checkTenMountActive(template: UpgradeTemp): boolean;
  checkTenMountDan(mount: UpgradeTemp, pill: 1 | 2): boolean;
  checkTenmountEquip(template: UpgradeTemp): boolean;
  checkTenmountSkillRp(): boolean;
  checkTopRed(template: UpgradeTemp): boolean;
  checkWingByTemp(template: UpgradeTemp): boolean;
  darkFashionOneRedPoint(subType: number): boolean;
  darkFashionOneUpRedPoint(subType: number): boolean;
  darkFashionPartOneRedPoint(subType: number): boolean;
  darkSkillUpRedPoint(subType: number): boolean;
  darkSuitAllRedPoint(): boolean;
  darkWeaponRedPoint(subType: number): boolean;
  darkWingRedPoint(subType: number): boolean;
  getMagicRankPoint(): boolean;
  knifeSkillRedPoint(): boolean;
  knifeTalentByTemp(template: UpgradeTemp): boolean;
  wingSkillRedPoint(): boolean;
  wingTalentByTemp(template: UpgradeTemp): boolean;

  // Beasts and collections

  checkAllRedPoint(): boolean;
  checkAncestorRed(kind: 1 | 2): boolean;
  checkAnimalsEnterRedPoint(): boolean;
  checkAnimalsSkillRedPoint(beast: number, skill: number): boolean;
  checkCollKnightOneRedPoint(kind: 1 | 2, master: number): boolean;
  checkControlSoulOneDraw(): boolean;
  checkControlSoulPart(subType: number): boolean;
  checkControlSoulPartStar(subType: number): boolean;
  checkControlSoulPartUpg(subType: number): boolean;
  checkControlSoulTenDraw(): boolean;
  checkControlSoulTop(subType: number): boolean;
  checkDiffFirstTogRed(): boolean;
  checkDiffSecondTogRed(): boolean;
  checkDiffUpgRed(subType: number): boolean;
  checkEightTrigramsPart(subType: number): boolean;
  checkEightTrigramsPartStar(subType: number): boolean;
  checkEightTrigramsPartUpg(subType: number): boolean;
  checkEightTrigramsTop(subType: number): boolean;
  checkExclusiveItemRed(type: number): boolean;
  checkHjBtnRedPoint(): boolean;
  checkKnightByTemp(template: UpgradeTemp): boolean;
  checkKnightStartUpByTemp(template: UpgradeTemp): boolean;
  checkMaPartRed(subType: number): boolean;
  checkMaTopRed(subType: number): boolean;
  checkMonsterOne(subType: number): boolean;
  checkMonsterTypeGroup(type: number): boolean;
  checkMonsterTypeUp(type: number): boolean;
  checkMonsterUpGrade(subType: number): boolean;
  checkOnceBondsRedPoint(template: UpgradeTemp): boolean;
  checkOneKinghtType(index: number): boolean;
  checkPeakComplateRed(): boolean;
  checkSingleStarRedHandlere(template: UpgradeTemp): boolean;
  checkSingleUpgradeRedHandlere(template: UpgradeTemp): boolean;
  checkSoulArmourOneAdvanceRedPoint(subType: number): boolean;
  checkSoulArmourOneEvolveRedPoint(subType: number): boolean;
  checkStoreEvoRpByType(subType: number): boolean;
  checkUpgradeRed(subType: number): boolean;
  checkWildTendonsRedPoint(subType: number): boolean;
  diamondRed(goods: GoodsInfo): boolean;
  encircleUpGradeRedPoint(
    lists: Record<string, UpgradeTemp[]>,
    keys: readonly (number | string)[],
    index: number,
  ): boolean;
  hundunItemRedPoint(subType: number): boolean;
  lordOfEatRedPoint(subType: number): boolean;
  lordOfItemRedPoint(subType: number): boolean;
  lordOfPartRedPoint(subType: number): boolean;
  lordOfRingTogRedPoint(): boolean;
  lordOfSkillActivate(subType: number): boolean;
  lordOfTotalRedPoint(subType: number): boolean;
  lordOfUpgBtnRedPoint(kind: 1): boolean;

  // Marriage, mentoring and children

  checkAllChildAgeRedPoint(): boolean;
  checkAllChildGrowUpRedPoint(subType: number): boolean;
  checkAllChildSkillRedPoint(): boolean;
  checkAllChildUpGradeRedPoint(): boolean;
  checkAllCpTokenLvUpRedPoint(): boolean;
  checkAllCpTokenRedPoint(): boolean;
  checkAllGoddessWarAllRedPoint(): boolean;
  checkApprenticeGradutePoint(): boolean;
  checkApprenticeTaskPoint(): boolean;
  checkCanChildBorn2RedPoint(): boolean;
  checkChildAgeRedPoint(subType: number): boolean;
  checkChildSkillUpRedPoint(subType: number): boolean;
  checkCpArenaRedPoint(): boolean;
  checkGoddess(subType: number): boolean;
  checkGoddessEquip(subType: number): boolean;
  checkGoddessSkill(subType: number): boolean;
  checkMarryGift(): boolean;
  checkOfferShopByType(type: number): boolean;
  checkOneCpTokenRedPoint(subType: number): boolean;
  checkRingSkillRedPoint(ring: UpgradeTemp, index: number): boolean;
  checkTeacherScorePoint(record: object): boolean;
  checkTenPrivilegeChildPoint(): boolean;

  // Guild and sect

  checkApplyRedPoint(): boolean;
  checkBattleshipRed(): boolean;
  checkCrossArena(): boolean;
  checkDemonsInvadePvpRedPoint(): boolean;
  checkDonation(): boolean;
  checkFairylandRedPoint(): boolean;
  checkFairylandTaskRedPoint(): boolean;
  checkFamilyGhostRed(): boolean;
  checkFamilyRedPoint(): boolean;
  checkFamilySkillRedPoint(): boolean;
  checkFamilyUpgrade(): boolean;
  checkFamilyWelfare(): boolean;
  checkHarryDayReward(): boolean;
  checkMartialHeadRedPoint(): boolean;
  checkProvokeAward(): boolean;
  checkWarShipActivePoint(): boolean;
  checkWarShipAwardPoint(): boolean;
  checkWarShipPoint(): boolean;
  checkWarShipStorePoint(): boolean;
  checkWarShipUpgradePoint(): boolean;
  checkWarShipWeekPoint(): boolean;
  checkWorship(): boolean;
  sectProvoke(): boolean;

  // PvP arenas and leagues

  checkGoddessWarAllRedPoint(subType: number): boolean;
  checkPavilion(): boolean;
  checkWhshenRedPoint(): boolean;
  checkWushenChallenge(): boolean;
  checkYaoChiIcon(): boolean;
  checkZhenBaoRedPoint(): boolean;

  // Cross-server wars

  checkHijackCampBoss(boss: number): boolean;
  checkHjSkillRedPoint(index: number): boolean;
  checkMineProtect(): boolean;
  checkScoreReward(): boolean;
  checkSingleReward(score: number): boolean;

  // Field bosses, PvE events and seasons

  checkArmorGradeByTemp(template: UpgradeTemp): boolean;
  checkArmorGradeRed(): boolean;
  checkArmorGradeSuitRed(): boolean;
  checkArmorReward(record: object): boolean;
  checkArmorStepByTemp(template: UpgradeTemp): boolean;
  checkArmorStepRed(): boolean;
  checkArmorStepSuitRed(): boolean;
  CheckAskFairyRedPoint(): boolean;
  checkAuctionRedPoint(): boolean;
  checkDemonRaidClearFrame(): boolean;
  checkHarmonyBoss(): boolean;
  checkHarmonyOffLineRP(): boolean;
  CheckSeasonBossFightPoint(season: number): boolean;
  CheckSeasonBossFunnyPoint(season: number): boolean;
  checkSeasonBossRedpoint(): boolean;
  checkSeasonCopyRedPoint(): boolean;
  CheckSeasonFunnyPoint(season: number): boolean;
  checkSeasonLoginRedPoint(): boolean;
  checkSeasonShopRedPoint(): boolean;
  checkSeasonSignRed(): boolean;
  checkSeasonTaskRedPoint(): boolean;
  checkSeasonTopBtnRed(): boolean;
  CheckSeasonWarReward(season: number): boolean;
  checkSouthChallengeBtnRed(): boolean;
  checkSouthrelicShopPoint(): boolean;
  getSeasonTaskLeftRedByType(type: number, entry: object): boolean;
  haveFinshNum(status: number): number;

  // Shops, auction, VIP and privileges

  bindphone188(): boolean;
  checkBlackShopRedPoint(): boolean;
  checkFamilyShopRedPoint(): boolean;
  checkFloatWin(): boolean;
  checkGoldPrivilegeRedPoint(): boolean;
  checkPalaceBoss(): boolean;
  checkPurplePrivilegeRedPoint(): boolean;
  checkRedPrivilegeRedPoint(): boolean;
  checkSecure(): boolean;
  checkShareShopRedPoint(): boolean;
  checkSingleAuction(record: object): boolean;
  checkSingleDayRp(): boolean;
  checkVipShopBtnRedPoint(vip: number): boolean;
  extremeDataIsOpen(): boolean;
  extremeDataRedPoint(): boolean;
  GodShopIsOpen(): boolean;
  GodShopRedPoint(): boolean;
  integralShopRedPoint(): boolean;

  // Activity hall and purchase events

  checkActivityEntryPoint(type: number): boolean;
  checkActivityEntryRed(): boolean;
  checkArmorGiftRed(): boolean;
  checkBigShotBagRp(bag: object): boolean;
  checkCollectGoodFortune(): boolean;
  checkCumulaRedPoint(bag: object): boolean;
  checkFightPurchaseBag(): boolean;
  checkFuDevilRepoint(): boolean;
  checkFuDevilRepoint2(): boolean;
  checkHarmonyShipRedPoint(entry?: number): boolean;
  checkHmDrawTreasureRp(): boolean;
  checkLotusLanternRedPoint(): boolean;
  checkMousePveLuck(copy: number): boolean;
  checkNTRByBvoRp(bag: object): boolean;
  checkOnlineRedpoint(): boolean;
  checkOptionalAllRed(): boolean;
  checkOptionalAllVoRed(activity: object): boolean;
  checkOptionalGemSelRed(activity: object, group?: number): boolean;
  checkPayTaskRedPoint(): boolean;
  checkPrivilegeBuyTaskItemRedPoint(record: object): boolean;
  checkSeasonRankRedPoint(): boolean;
  checkWorkItemRp(bag: object): boolean;
  funnyCopyFastOneRedPoint(mode: 0 | 1): boolean;

  // Lotteries and draws

  checkSouthrelicLuckPoint(): boolean;
  checkTalismanPoint(type: 1 | 2 | 3): boolean;

  // Festivals, carnivals and mini-games

  checkAllSkinsCollect(): boolean;
  checkArcheryTaskRed(): boolean;
  checkChargeGift(): boolean;
  checkHolidayRed(): boolean;
  checkLimitShopPoint(): boolean;
  checkLoginDayRedPoint(bags: readonly object[]): boolean;
  checkLoginRedPoint(activity: object): boolean;
  checkPacksRedPoint(): boolean;
  checkRevelry(): boolean;
  checkRevelryBossAwardCount(boss: number): boolean;
  checkRevelryBossRedPoint(): boolean;
  checkRevelryEquipCollect(): boolean;
  checkRevelryFristKill(): boolean;
  checkRevelryGodSuitCollect(): boolean;
  checkRevelryJadeRedPoint(): boolean;
  checkRevelryMartail(): boolean;
  checkRevelryPointRedPoint(): boolean;
  checkRevelryTresureRedPoint(): boolean;
  checkRevelryUpgrade(): boolean;
  checkSealOfGodsOneRed(activity: object): boolean;
  checkSkinsCollect(subType: number): boolean;
  checkSnowmanActive(): boolean;
  checkSnowmanGift(): boolean;
  checkSnowmanGroupBuy(): boolean;
  checkSnowRewardBox(index: number): boolean;
  checkSoaringTwoDiscount(): boolean;
  checkSoaringTwoPack(): boolean;
  limitPackRedPoint(type: number): boolean;

  // Parts of other rules

  checkAllAwakeBtn(): boolean;
  checkAnimalsUpgRedPoint(subType: number): boolean;
  checkArtifactsSmallRed(id: number): boolean;
  checkAwakeAllPart(): boolean;
  checkChildUpGradeRedPoint(subType: number): boolean;
  checkCombatBigSkillPoint(): boolean;
  checkCombatPctPillPoint(): boolean;
  checkCombatPillPoint(): boolean;
  checkCombatTalentPoint(): boolean;
  checkCombatTalismenSkinPoint(): boolean;
  checkDragonAllRedPoint(): boolean;
  checkFamilylarRedPoint(): boolean;
  checkFamilylarUpgradeRedPoint(): boolean;
  checkFamilylarWeekRewardRedPoint(): boolean;
  checkFamilySecret(tell: boolean): boolean;
  checkFamilyTaskRedPoint(): boolean;
  checkFlashAllRedPoint(): boolean;
  checkFlashTalAllSkill(): boolean;
  checkFlashTraAllSkill(): boolean;
  checkFlashUpAllRedPoint(): boolean;
  checkGoldRatRedPoint(): boolean;
  checkHallowSkillRed(subType: number): boolean;
  checkHallowSmallRed(item: number): boolean;
  checkImmAdvanRedPointByParams(master: number, star: number, grade: number): boolean;
  checkImmortalRedPointByType(line: number): boolean;
  checkImmSkill3(): boolean;
  /** Takes the master type of the arrays, a place, and the skin that stands there; 0 for nobody. */
  checkJianSonRedPoint(master: number, place: number, skin: number): boolean;
  checkKnightType(): boolean;
  checkMonsterPoint(): boolean;
  checkMPraceiceTransmitRedPoint(): boolean;
  checkNineCond(): boolean;
  checkStudentScorePoint(): boolean;
  checkSwordBigReward(): boolean;
  checkSwordEnter(): boolean;
  checkZedlinCanUpgrade(): boolean;
  checkZedlingCanUsePill(): boolean;
  checkZedlingSkinCanActivate(): boolean;
  hadBatterTenMountEquip(slot: number, worn?: object): boolean;
  hasHighGradeGem(held: readonly object[], inlaid: readonly object[], part: number, slot: number): boolean;
  minNum(list: readonly number[]): number;
}

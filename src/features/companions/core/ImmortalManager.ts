import { App } from '#core/App';
import { COMPANION_TYPES, familyOf, LINES, typeOfFamily, typeOfSkins } from '#core/companions/lines';
import { EVOLUTION_LEVEL, needSkillLevel } from '#core/companions/needs';
import { starsOf } from '#core/companions/stars';
import { TemplateManager } from '#core/data/TemplateManager';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { GObj } from '#core/GObj';
import { neighbour } from '#core/neighbours';
import { instanceOf } from '#core/services';
import { ImmortalSonType } from '#core/tables/ImmortalSonType';
import { MasterType } from '#core/tables/MasterType';
import type { UpgradeTemp } from '#core/tables/templates';
import { getImmJIan, getImmJianObj, getImmJianVo, ImmJianArr, updateJIanStatus } from './arrays.ts';
import {
  getImmBattleCap,
  getImmortalsBattleTemp,
  getLastBattleIsActive,
  getTaskList,
} from './battlePartners.ts';
import { getImmlifeCap, getImmlifeStatus } from './bonds.ts';
import { SKIN_LIMIT, skinLimit, starLimit } from './growth/lines.ts';
import { ImmortalVO } from './ImmortalVO.ts';
import type { ImmotalUpVo } from './ImmotalUpVo.ts';
import { getAttrAdd, getPctPillInfo } from './percent.ts';
import { ImmortalBattleVo, ImmortalLifeVo } from './records.ts';
import { evolvedModel, SpiritEvoIsMatch } from './spirits.ts';
import { atWork, powerAtWork, workCond } from './work.ts';

type Grades = Record<string, number | undefined>;
type Numbers = Record<string, number>;

const UNKNOWN = -1;
/** So many pets at work wake the skill of a god pet. */
const PETS_FOR_SKILL = 4;
const MODELS = 2;
const EVOLUTIONS = 7;
const FLOORS = 3;

const soul = neighbour('soul', { soulGuideInfo: { gradeDic: {} as Grades } });
const bones = neighbour('soulBone', { soulBoneInfo: { gradeCapDic: {} as Grades } });
const handbook = neighbour('handbook', { getCardGrade: (_card: number): number => 0 });
const knights = neighbour('knight', { collKnightInfo: {} as Grades });
const gods = neighbour('godwill', { gwStepDic: {} as Grades });
const children = neighbour('child', { childInfo: {} as { skinUpGradeInfo?: Grades } });

/** Grades that other features keep, by the master type of what is raised. */
const elsewhere: Readonly<Record<number, ((subType: number) => number | undefined) | undefined>> = {
  [MasterType.SOUL_GUIDE]: (guide) => soul.soulGuideInfo.gradeDic[guide],
  [MasterType.SOUL_BONE]: (bone) => bones.soulBoneInfo.gradeCapDic[bone],
  [MasterType.HANDBOOK_CARD]: (card) => handbook.getCardGrade(card),
  [MasterType.KNIGHT_COLLECTION_CARD]: (card) => knights.collKnightInfo[card],
  [MasterType.GOD_STEP]: (god) => gods.gwStepDic[god],
  [MasterType.CHILD]: (skin) => children.childInfo.skinUpGradeInfo?.[skin],
};

/** The companions of the player, and what is worn and ridden. */
export class ImmortalManager {
  static get instance(): ImmortalManager {
    return instanceOf(ImmortalManager);
  }

  /** By companion type; one without skins in the templates has no record. */
  readonly _immInfoDict: Record<number, ImmortalVO | undefined> = {};
  /** The names that the player has given, by companion type and skin: `47_3`. */
  readonly _immRenameDict: Record<string, string | undefined> = {};

  // Fighting power, for activities that reward it
  fashionCaps = 0;
  get artifactCaps(): number {
    return this._immInfoDict[MasterType.WEAPON]?.cap ?? 0;
  }
  get wingsCaps(): number {
    return this._immInfoDict[MasterType.WINGS]?.cap ?? 0;
  }

  readonly immLifeInfo = GObj.create(ImmortalLifeVo);

  // Partners who fight by themselves
  readonly immBattleInfo = GObj.create(ImmortalBattleVo);
  /** By place at work, who is there; by partner, her power; and the power of those who are free, the highest first. */
  fereWork: Numbers = {};
  fereCapDict: Numbers = {};
  fereCapNot: number[] = [];

  // Pets
  /** The skill of the pet in use; 0 for an ordinary one. */
  curPetSkill = 0;
  godPetWork: Numbers = {};
  petCapDict: Numbers = {};
  petCapNot: number[] = [];
  /** The god pet whose power the pet in use shares. */
  hadPetMerge = 0;
  /** By slot the grades of the god pets' equipment, its power, and under 1 the grade of its master. */
  godPetGradeinfo: Numbers = {};
  godPetCap = 0;
  godPetMaster: Numbers = {};
  godPetSkillGrade: Numbers = {};

  // Arrays of zedlings and of flames: by array its places and its power, by skin where it stands and its power
  _jianDict: Record<string, Numbers> = {};
  _jianIonfoDict: Numbers = {};
  _jianCapDict: Numbers = {};
  _zedlingCapDict: Numbers = {};
  _jianCap = 0;
  _emperorFireDict: Record<string, Numbers> = {};
  _emperorFireIonfoDict: Numbers = {};
  _emperorFireLvDict: Numbers = {};
  _emperorFireCapDict: Numbers = {};
  _fireCapDict: Numbers = {};
  _emperorFireCap = 0;
  /** The stage in which the flame goes into battle. */
  _emperorFireLv = 0;
  _emperorFireTime = 0;

  // Flames: equipment, its master under 1, and the guessing game
  fireEquipDict: Numbers = {};
  fireMasterDict: Numbers = {};
  fireMoraInfo: Numbers = { fireCatch: 0, fireCatchBought: 0, result: 0, time: 0 };

  treasureWeapInfo: Numbers = {};
  treasureWingInfo: Numbers = {};
  tenmountSkillGrade = 0;
  /** How far the spirits have evolved, by the kind of their evolution. */
  spiritEvoDict: Numbers = {};

  /** The one whose skill is in use; 0 for ordinary partners. */
  get curFereSkill(): number {
    const { use = 0 } = this._immInfoDict[MasterType.PARTNER] ?? {};
    return familyOf(MasterType.PARTNER, use) === ImmortalSonType.FERE_FIGHT ? use : 0;
  }

  readonly getAttrAdd = getAttrAdd;
  readonly getPctPillInfo = getPctPillInfo;
  readonly getNeedGrade = needSkillLevel;
  readonly getImmlifeCap = getImmlifeCap;
  readonly getImmlifeStatus = getImmlifeStatus;
  readonly getImmortalsBattleTemp = getImmortalsBattleTemp;
  readonly getLastBattleIsActive = getLastBattleIsActive;
  readonly getTaskList = getTaskList;
  readonly getImmBattleCap = getImmBattleCap;
  readonly ImmJianArr = ImmJianArr;
  readonly getImmJianObj = getImmJianObj;
  readonly getImmJianVo = getImmJianVo;
  readonly updateJIanStatus = updateJIanStatus;
  readonly workCond = workCond;
  readonly SpiritEvoIsMatch = SpiritEvoIsMatch;
  readonly getImmSonType = familyOf;
  readonly datasSort = UpgradeTemplate.sortHandler;

  private starLimit = SKIN_LIMIT;
  private readonly families: Record<number, UpgradeTemp[] | undefined> = {};

  init(): void {
    for (const type of COMPANION_TYPES) {
      const hasSkins = !!TemplateManager.upgradeTempCate?.getSubTempByMasType(LINES[type]?.skins ?? 0);
      if (hasSkins) this._immInfoDict[type] = new ImmortalVO(type);
    }
    this._jianDict = getImmJIan(MasterType.ZEDLING_JIAN_ARRAY);
    this._emperorFireDict = getImmJIan(MasterType.FIRE_ARRAY);
    this.immMaxUpLv = this.updateImmMaxUpLv(App.player.revolveLifeInfo.grade);
  }

  /** How far the rebirths let skins rise. */
  get immMaxUpLv(): number {
    return this.starLimit;
  }
  set immMaxUpLv(limit: number) {
    if (limit === this.starLimit) return;
    this.starLimit = limit;
    for (const line of Object.values(this._immInfoDict))
      for (const skin of line?.skins.all ?? []) skin.updateStatus();
  }

  // Lines and their skins

  /** By a companion type, or by the master type of its skins. */
  getImmInfoByType(type: number): ImmortalVO | undefined {
    return this._immInfoDict[type] ?? this._immInfoDict[typeOfSkins(type)];
  }

  getImmSkillInfoByType(type: number): ImmortalVO | undefined {
    return this.getImmInfoByType(type);
  }

  getImmTypeBySkinType(master: number): number {
    return typeOfSkins(master);
  }

  /** The first templates of a family's skins, in the order of their sub types. */
  getSkinUpgradeTemp(family: number): UpgradeTemp[] {
    const type = typeOfFamily(family);
    this.families[family] ??= Object.entries(this._immInfoDict[type]?.stempDict ?? {}).flatMap(
      ([skin, temp]) => (temp && familyOf(type, Number(skin)) === family ? temp : []),
    );
    return this.families[family];
  }

  /** The skins that can advance. */
  getUpgradetemps(type: number): UpgradeTemp[] | undefined {
    const { FERE, PET, PET_EVO, FIRE, SWORD } = ImmortalSonType;
    if (type === MasterType.PET && this.isOpenEvo(type))
      return [...this.getSkinUpgradeTemp(PET), ...this.getSkinUpgradeTemp(PET_EVO)];
    const family = [FERE, PET, FIRE, SWORD].find((one) => typeOfFamily(one) === type);
    return family && this.getSkinUpgradeTemp(family);
  }

  /** How many skins of a family the server has told of. */
  getActiveImmCount(family: number): number {
    const type = typeOfFamily(family);
    const told = this._immInfoDict[type]?.openSkinTypes ?? [];
    return told.filter((skin) => familyOf(type, Number(skin)) === family).length;
  }

  getActiveImmsCount(first: number, second: number): number {
    return this.getActiveImmCount(first) + this.getActiveImmCount(second);
  }

  /** How many skins of a line the player owns. */
  getCurHaveNum(type: number): number {
    return Object.values(this._immInfoDict[type]?.sgradeDict ?? {}).filter((grade) => grade > 0).length;
  }

  /** The stars of all ordinary skins together. */
  getTotalStarLv(type: number): number {
    return starsOf(type, this._immInfoDict[type]?.sgradeDict ?? {});
  }

  /** A skin that isn't shown until the player owns it, or its goods. */
  hideImm(type: number, skin: number): boolean {
    return this._immInfoDict[type]?.upDict[skin]?.hide ?? false;
  }

  /** A companion that has come so far can evolve, and partners can fight by themselves. */
  isOpenEvo(type: number): boolean {
    return (this._immInfoDict[type]?.grade ?? 0) >= EVOLUTION_LEVEL;
  }

  /** Whether there are stars for a skin. */
  isOpenStar(_type: number, { maxgrade = 0 }: UpgradeTemp): boolean {
    return maxgrade > 1;
  }

  /** Whether the stars of the spirits list one. */
  isDisplay({ tid }: UpgradeTemp): boolean {
    return !this.hideImm(MasterType.SPIRIT, UpgradeTemplate.getSubTypeByTid(tid));
  }

  getNewName(type: number, skin: number): string | undefined {
    return this._immRenameDict[`${type}_${skin}`];
  }

  // How a skin looks

  /** The place of its model among those of its template: 1 and 2 after its great evolutions. */
  getImmEvoStatus(type: number, skin: number): number {
    const line = this._immInfoDict[type];
    const isDone = (node: string) => !!line?.evoNode[skin]?.[node]?.isFinish;
    return fieldOf(line?.stempDict[skin], EVOLUTIONS).findLastIndex(isDone) + 1;
  }

  /** Its model: as the bond with the player has changed it, or else its evolution. */
  getImmAvatar(type: number, skin: number): string | undefined {
    const temp = this._immInfoDict[type]?.stempDict[skin];
    const evolved = temp && evolvedModel(temp, (kind) => this.getSpiritEvoLv(kind));
    if (evolved) return evolved;
    const models = fieldOf(temp, MODELS);
    const bond = models.length > 1 ? this.getImmlifeStatus(type, skin) : 0;
    return models[bond || this.getImmEvoStatus(type, skin)];
  }

  // Grades

  /** The grade of a skin by the id of one of its templates; 0 while it isn't owned. */
  getSkinGrade(tid: number): number {
    const line = this._immInfoDict[typeOfSkins(UpgradeTemplate.getMasterTypeByTid(tid))];
    return line?.sgradeDict[UpgradeTemplate.getSubTypeByTid(tid)] ?? 0;
  }

  setSkinGrade(tid: number, grade: number): void {
    const line = this._immInfoDict[typeOfSkins(UpgradeTemplate.getMasterTypeByTid(tid))];
    const skin = UpgradeTemplate.getSubTypeByTid(tid);
    if (!line?.upDict[skin]) return;
    line.sgradeDict[skin] = grade;
    line.upDict[skin].grade = grade;
  }

  /** The grade of anything that is activated and raised as skins are; −1 for what isn't. */
  getUpgradeGrade(tid: number): number {
    const master = UpgradeTemplate.getMasterTypeByTid(tid);
    if (typeOfSkins(master)) return this.getSkinGrade(tid);
    const grade = elsewhere[master];
    return grade ? (grade(UpgradeTemplate.getSubTypeByTid(tid)) ?? 0) : UNKNOWN;
  }

  /** How far skins may rise at a rebirth grade. */
  updateImmMaxUpLv(rebirth: number): number {
    return skinLimit(rebirth);
  }

  /** The highest grade that skins of a master type can have for now. */
  getStarLimit(master: number): number {
    return starLimit(master, App.player.revolveLifeInfo.grade);
  }

  /** The star that a skin has reached. */
  getStartGrade(type: number, skin: number): number {
    return this._immInfoDict[type]?.sgradeDict[skin] ?? 0;
  }

  /** How far a skin has advanced, which wakes a skill each time. */
  getWakeGrade(type: number, skin: number): number {
    return this._immInfoDict[type]?.advanceDict[skin] ?? 0;
  }

  getWaketemp(type: number, skin: number, grade: number): UpgradeTemp | undefined {
    const star = this._immInfoDict[type]?.stempDict[skin]?.star ?? 0;
    return TemplateManager.upgradeTempCate?.getTempByParams(LINES[type]?.advance ?? 0, star, grade);
  }

  getSpiritEvoLv(kind: number): number {
    return this.spiritEvoDict[kind] ?? 0;
  }

  // Power

  /** The power of a skin, with what it has advanced; nothing where the templates lack. */
  getImmCap(type: number, skin: number): number | undefined {
    const line = this._immInfoDict[type];
    const star = line?.stempDict[skin]?.star ?? 0;
    if (!line?.stempDict[skin]) return 0;
    const grade = Math.min(this.getWakeGrade(type, skin), star) || 1;
    const attributes = this.getWaketemp(type, skin, grade)?.attrid ?? 0;
    const power = TemplateManager.getAttriTempsById(attributes)?.p1;
    return power === undefined ? undefined : (line.scapDict[skin] ?? 0) + power;
  }

  /** The power of a pet with one more star, or as many more; of the one in use when none is named. */
  getFirstChargeNLCap(skin?: number, more = 1): number {
    const { use = 0, stempDict = {} } = this._immInfoDict[MasterType.PET] ?? {};
    const pet = skin ?? use;
    const first = TemplateManager.getAttriTempsById((stempDict[pet]?.attrid ?? 0) + 1)?.p1 ?? 0;
    return first * (Math.max(this.getStartGrade(MasterType.PET, pet), skin ? 1 : 0) + more);
  }

  // Those at work

  get fereWorkCount(): number {
    return atWork(this.fereWork).length;
  }

  get fereWorkCap(): number {
    return powerAtWork(this.fereWork, this.fereCapDict);
  }

  petWorkCount(): number {
    return atWork(this.godPetWork).length;
  }

  getWorkPetCap(): number {
    return powerAtWork(this.godPetWork, this.petCapDict);
  }

  /** Finds the skill of the pet in use anew: god pets have one while enough others work for them. */
  updateCurPetSkill(): void {
    const { use = 0, stempDict = {} } = this._immInfoDict[MasterType.PET] ?? {};
    const family = use && familyOf(MasterType.PET, use);
    if (family === ImmortalSonType.PET) this.curPetSkill = 0;
    if (family === ImmortalSonType.PET_EVO) this.curPetSkill = this.getImmEvoPetSkill(use);
    if (family === ImmortalSonType.PET_GOD)
      this.curPetSkill = this.petWorkCount() < PETS_FOR_SKILL ? 0 : Number(stempDict[use]?.p2) || 0;
  }

  /** An evolving pet brings its own skill once it has changed for the first time. */
  getImmEvoPetSkill(skin: number): number {
    return this.getImmEvoStatus(MasterType.PET, skin) ? skin : 0;
  }

  // The towers that ask for companions

  /** Partners who fight by themselves open the partners' tower. */
  checkPetFereActivity(): number {
    const partners = this.getSkinUpgradeTemp(ImmortalSonType.FERE_FIGHT);
    return partners.filter(({ tid }) => this.getSkinGrade(tid) > 0).length;
  }

  /** The flames' tower sells to those who have one. */
  isAnimalsBuy(): boolean {
    return !!this._immInfoDict[MasterType.FIRE]?.use;
  }

  /** The flames of a floor of the guessing game. */
  getMoraTempInfoByIndex(floor: number): UpgradeTemp[] | undefined {
    if (floor < 1 || floor > FLOORS) return undefined;
    const flames = TemplateManager.upgradeTempCate?.getSubTempByMasType(MasterType.FIRE_GUESSING) ?? {};
    return Object.values(flames).flatMap(({ 1: temp }) => (temp && Number(temp.p1) === floor ? temp : []));
  }

  // Orders of lists

  /** First those that can rise, then those that can be activated. */
  sortUp(a: ImmotalUpVo, b: ImmotalUpVo): number {
    return Number(b.isUpRed) - Number(a.isUpRed) || Number(b.isRed) - Number(a.isRed);
  }

  /** The same, and then those that can eat a pill. */
  sortUpA(a: ImmotalUpVo, b: ImmotalUpVo): number {
    return (
      Number(b.isUpRed) - Number(a.isUpRed) ||
      Number(b.isRed) - Number(a.isRed) ||
      Number(b.isAllRed) - Number(a.isAllRed)
    );
  }

  /** Keeps the numbers of held goods that skins are raised with. */
  goodsCounted(tids: ReadonlySet<number>): void {
    for (const line of Object.values(this._immInfoDict)) line?.skins.count(tids);
  }

  // What the records of the lines hold, for those who ask by line

  get _immFereAdvanceDict(): Numbers {
    return this._immInfoDict[MasterType.PARTNER]?.advanceDict ?? {};
  }
  get _immPetAdvanceDict(): Numbers {
    return this._immInfoDict[MasterType.PET]?.advanceDict ?? {};
  }
  get _immFirtAdvanceDict(): Numbers {
    return this._immInfoDict[MasterType.FIRE]?.advanceDict ?? {};
  }
  get _immZedlingAdvanceDict(): Numbers {
    return this._immInfoDict[MasterType.ZEDLING]?.advanceDict ?? {};
  }
  get _immFereFettersGrade(): number {
    return this._immInfoDict[MasterType.PARTNER]?.fetter ?? 0;
  }
  get _immPetFettersGrade(): number {
    return this._immInfoDict[MasterType.PET]?.fetter ?? 0;
  }
  get _immFirtFettersGrade(): number {
    return this._immInfoDict[MasterType.FIRE]?.fetter ?? 0;
  }
  get _immZedlingFettersGrade(): number {
    return this._immInfoDict[MasterType.ZEDLING]?.fetter ?? 0;
  }
}

/** A field of a skin's `p5`, whose entries stand between commas. */
function fieldOf(temp: UpgradeTemp | undefined, index: number): string[] {
  const text = String(temp?.p5 ?? '').split('|')[index];
  return text ? text.split(',') : [];
}

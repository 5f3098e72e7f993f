import { App } from '#core/App';
import { LINES, skinsIn, stepOf, typeOfSkins } from '#core/companions/lines';
import { TemplateManager } from '#core/data/TemplateManager';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { isopen } from '#core/gates/switches';
import { lookBy } from '#core/growth/Look';
import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';
import type { AttrTemp, UpgradeTemp } from '#core/tables/templates';
import type { GreatState, LookOwner, Numbers } from './greatState.ts';
import { calNineCap, calTenMountCap } from './powers.ts';
import { isUnlocked } from './talents.ts';

const { WEAPON_SKIN, WING_SKIN, MOUNT } = MasterType;

/** The steps of the lines. Others name the knives as band 1 of the weapons, and the evil wings as band 0 of the wings. */
const stepOfBand = (band: number) => band + 1;
const KNIVES = 1;

const [KNIFE_SWITCH, WING_SWITCH] = [1099, 1100];

/** Every further look in a slot counts a little less. */
const PLACED = 0.9;

/** The great looks: nine immortals, demon knives, evil wings and ten mounts. Their grades are with the companions. */
export class SkinManager implements GreatState {
  ksgrade = 0;
  ewgrade = 0;
  knifeTalentDic: Numbers = {};
  wingTalentDic: Numbers = {};
  weaponSetDic: Numbers = {};
  wingSetDic: Numbers = {};
  mediansDic: Numbers = {};
  mountsnum1: Numbers = {};
  mountsnum2: Numbers = {};
  nineWcount: Numbers = {};
  tenMountkWcount: Numbers = {};

  // Rankings: by look its owners, the first place first; by look a bit for each place that the player has worshipped;
  // and the worships left today.
  nineRankDic: Record<string, LookOwner[] | undefined> = {};
  nineHavedWorship: Numbers = {};
  nineWc = 0;
  tenMountkRankDic: Record<string, LookOwner[] | undefined> = {};
  tenMountHavedWorship: Numbers = {};
  tenMountkWc = 0;
  /** Those made in the ranking of magic practice. */
  worshipNum = 0;

  /** The camp of the ten mounts: its master, and what the player has done in the fight that goes on. */
  tenMountCampinfo = {
    count: 0,
    masterAward: 0,
    masterId: 0 as number | string,
    masterCount: 0,
    masterCap: 0,
    damage: 0,
    stage: [] as number[],
    masterMsg: { name: '', b: 'clothes_haijun' as number | string, m: 'mount_wuxian', sex: 1 },
  };

  /** Whoever fights reads it with the companions. */
  get tenmountSkillGrade(): number {
    return App.imm.tenmountSkillGrade;
  }
  set tenmountSkillGrade(grade: number) {
    App.imm.tenmountSkillGrade = grade;
  }

  // Lines

  readonly getSkinType = typeOfSkins;
  readonly getDivSubTypeNum = stepOf;
  readonly calNineCap = calNineCap;
  readonly calTenMountCap = calTenMountCap;

  getSkinInfo(master: number) {
    return App.imm.getImmInfoByType(typeOfSkins(master));
  }

  /** The first sub type of a great line. */
  getDivSubType(master: number, index = 0): number {
    return (LINES[typeOfSkins(master)]?.steps?.()[index] ?? Number.POSITIVE_INFINITY) + 1;
  }

  /** The templates of a great line, by sub type. */
  getNineImmortalsTemp(master: number, band = 0): Record<number, UpgradeTemp> {
    const templates = this.getSkinInfo(master)?.stempDict ?? {};
    return Object.fromEntries(
      skinsIn(master, stepOfBand(band)).flatMap((one) => {
        const template = templates[one];
        return template ? [[one, template]] : [];
      }),
    );
  }

  /** How many of a line the player has; without a band, of all of its master type. */
  getDemonKnifeCount(master: number, band?: number): number {
    const type = typeOfSkins(master);
    return Object.entries(this.getSkinInfo(master)?.sgradeDict ?? {}).filter(
      ([one, grade]) => grade > 0 && (band === undefined || stepOf(type, Number(one)) === stepOfBand(band)),
    ).length;
  }

  getTenMountCount(): number {
    return this.getDemonKnifeCount(MOUNT, 0);
  }

  isOpenByKnife(): boolean {
    return isopen(KNIFE_SWITCH) && SwitchHelps.openNineFrame.isOpen();
  }

  isOpenWing(): boolean {
    return isopen(WING_SWITCH) && SwitchHelps.openNineFrame.isOpen();
  }

  checkTenMounOpen(): boolean {
    return SwitchHelps.openNineFrame.isOpen();
  }

  // Talents and their slots

  isLockFromKnife(talents: number, _master: number, talent: number): boolean {
    return isUnlocked(this, talents, talent);
  }

  /** What the player may place: ordinary looks, or with the band 0 those of the nine immortals. */
  getSubTypes(master: number, band = -1): number[] {
    const grades = this.getSkinInfo(master)?.sgradeDict ?? {};
    return skinsIn(master, stepOfBand(band)).filter((one) => grades[one] > 0);
  }

  /** What lies in the slots. */
  getListByDic(master: number): number[] {
    return Object.values(master === WING_SKIN ? this.wingSetDic : this.weaponSetDic).filter(Boolean);
  }

  // Power

  /** The power of any look, whatever its line. */
  calSingleCap(master: number, one: number): number {
    return one < this.getDivSubType(master)
      ? this.calSkinSingleCap(master, one)
      : this.calXianSingleCap(master, one);
  }

  calSkinSingleCap(master: number, one: number): number {
    const look = lookBy(master);
    return look ? look.power(look.state(), one) : 0;
  }

  calXianSingleCap(master: number, one: number): number {
    const info = this.getSkinInfo(master);
    const given = this.attributesOf(master, one);
    // One that sleeps is worth what it will give.
    const grade = info?.sgradeDict[one] || 1;
    if (master === MOUNT)
      return calTenMountCap(
        given,
        grade,
        this.tenMountkWcount[one],
        this.mountsnum1[one],
        this.mountsnum2[one],
      );
    // Knives and wings are not worshipped.
    if (master !== WEAPON_SKIN || one >= this.getDivSubType(master, KNIVES)) return (given?.p1 ?? 0) * grade;
    return calNineCap(given, grade, this.nineWcount[one], this.mediansDic[one]);
  }

  /** What ordinary weapons in the slots add to the strikes of the knives. */
  calWeaponCap(master: number): number {
    return this.placed(master, 0).reduce((sum, one) => sum + this.calSkinSingleCap(master, one) ** PLACED, 0);
  }

  calWingCap(master: number): number {
    return this.calWeaponCap(master);
  }

  /** What immortals in the slots add to them. */
  calXianCap(master: number): number {
    return this.placed(master, 1).reduce((sum, one) => sum + this.calXianSingleCap(master, one) ** PLACED, 0);
  }

  // Medicines, rankings and worships, by line

  getMediasDic(master: number): Numbers {
    return master === MOUNT ? this.mountsnum1 : this.mediansDic;
  }

  getMountDanCount(kind: 1 | 2, mount: number): number {
    return (kind === 1 ? this.mountsnum1 : this.mountsnum2)[mount] ?? 0;
  }

  rankDic(master: number): Record<string, LookOwner[] | undefined> {
    return master === MOUNT ? this.tenMountkRankDic : this.nineRankDic;
  }

  wc(master: number): number {
    return master === MOUNT ? this.tenMountkWc : this.nineWc;
  }

  havedWorship(master: number): Numbers {
    return master === MOUNT ? this.tenMountHavedWorship : this.nineHavedWorship;
  }

  sendWorshipInfo(master: number, one: number, uid: number | string, place: number): void {
    App.socket.sendArgs(Outgoing.ImmortalMsgProxy.sendWorshipInfo, master, one, uid, place);
  }

  private attributesOf(master: number, one: number): AttrTemp | undefined {
    const { attrid = -1 } = this.getSkinInfo(master)?.stempDict[one] ?? {};
    return TemplateManager.getAttriTempsById(attrid + 1);
  }

  /** What lies in the slots of a line's step. */
  private placed(master: number, step: number): number[] {
    return this.getListByDic(master).filter((one) => stepOf(typeOfSkins(master), one) === step);
  }
}

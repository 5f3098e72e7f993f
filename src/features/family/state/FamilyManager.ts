import { App } from '#core/App';
import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
import { TemplateManager } from '#core/data/TemplateManager';
import { msgTip } from '#core/globals';
import { instanceOf } from '#core/services';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { DAY_SECONDS } from '#core/time/dayStart';
import { FamilyInfo } from './FamilyInfo.ts';
import { FamilyLarInfo } from './FamilyLarInfo.ts';
import { FamilyWarShipInfo } from './FamilyWarShipInfo.ts';
import { type OfferInfo, waresByLine } from './offerings.ts';
import { type Applicant, type FamilyEntry, Office } from './protocol.ts';
import { emblemTemplate, gradeTemplate, nameFault, shipTemplate } from './rules.ts';

/** The bag of weekly rewards is named in the previews. */
const WEEKLY = 'FAMILY_WEEK_REWARD';
/** Seconds for which a list of members is good. */
const FRESH = 30;
const HOUR = 3600;
const WEEK = 7 * DAY_SECONDS;

/** The screens of the house, and of what its members do together. */
const HOUSE: readonly string[] = [
  UIConst.FAMILY,
  UIConst.FAMILY_FUNC,
  UIConst.MONSTER,
  UIConst.BATTLESHIP,
  UIConst.BATTLESHIP_COMBAT,
  UIConst.GOLD_RAT,
  'FamilyObiterFrame',
  'FamilyOfferFrame',
];

/** The player's family: the players' guild. */
export class FamilyManager {
  readonly info = new FamilyInfo();
  readonly larInfo = new FamilyLarInfo();
  readonly shipInfo = new FamilyWarShipInfo();

  /** Families that take members. */
  applyList: FamilyEntry[] = [];
  /** Players who would like to join this one. */
  requestList: Applicant[] = [];
  /** When the members were last asked for. */
  requestMemberTime = 0;
  /** Levels of the family skills. */
  readonly familySkillInfo: Record<number, number | undefined> = {};
  /** Until then the family has already fought the devil of the monster camp. */
  monsterCampTime = 0;

  /** What the offering shop has, by the systems of its goods, and how the offerings stand. */
  offerShopList = waresByLine([]);
  familyOfferInfo: OfferInfo | undefined;

  static get instance(): FamilyManager {
    return instanceOf(FamilyManager);
  }

  /** Whoever is sent away, or has gone by another screen, finds all of it closed. */
  closeHouse(): void {
    for (const screen of HOUSE) {
      if (App.ui.hasUI(screen)) App.ui.close(screen, false);
      App.ui.forgetWaysTo(screen);
    }
  }

  /** The player may act for the family. */
  get isPower(): boolean {
    return this.info.isJoin && this.info.jobType >= Office.DEPUTY;
  }

  /** The weekly rewards in their order; each entry begins with the contribution that it takes. */
  get weekRewardList(): string[] {
    return TemplateManager.getConfigValue(WEEKLY).split(',').filter(Boolean);
  }

  /** An emblem that comes with the family's grade, and can't be bought. */
  isLevelEmblem(id: number): boolean {
    return !emblemTemplate(id)?.cost;
  }

  getMaxMemberCountByGrade(grade: number): number {
    return Number(gradeTemplate(grade)?.p1 ?? 0);
  }

  /** The experience that the war ship needs for its next grade. */
  getUpgradeConsume(): number {
    return shipTemplate(this.shipInfo.grade)?.needgp ?? 0;
  }

  /** How many seats its deck has. */
  getFamilyWarShipConfig(): number {
    return Number(shipTemplate(this.shipInfo.grade)?.p1 ?? 0);
  }

  /** How long ago a second lies, roughly. */
  getOfflineTime(time: number): string {
    const passed = Math.max(0, App.clock.serverSecond - time);
    if (passed < HOUR) return Language.getString('family_minutes_ago', Math.floor(passed / 60));
    if (passed < DAY_SECONDS) return Language.getString('family_hours_ago', Math.floor(passed / HOUR));
    return Language.getString('family_days_ago', Math.floor(Math.min(passed, WEEK) / DAY_SECONDS));
  }

  /** Whether a family can have this name; if not, the player reads why. */
  checkFamilyName(name: string): boolean {
    const fault = nameFault(name);
    if (fault) msgTip(Language.getString(fault));
    return !fault;
  }

  /** For every screen that shows members, as it opens: screens in quick succession share a request. */
  refreshMembers(): void {
    const { memberList, membersNum } = this.info;
    const now = App.clock.serverSecond;
    if (memberList.length === membersNum && now - this.requestMemberTime <= FRESH) return;
    this.requestMemberTime = now;
    CommonMsgProxy.getUiData('family_member_list');
  }
}

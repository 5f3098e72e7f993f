/*
 * Runs the page of the three leading seats and the contest for the first of them. Server data in
 * App.martialArt arrives through events and is drawn by updateState and updateTries, while a
 * heartbeat moves the two countdowns. Challenges start from a tap or, with the automatic mode on,
 * from a timer that goOn sets; both ways end in __challengeHandler. The automatic mode is kept in
 * App.martialArt.info.autoState and not in the page, so it outlives the page that a fight may
 * close.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { gate, passes } from '#core/gates/passes';
import { msgTip } from '#core/globals';
import { keepNew } from '#core/ranks/askRank';
import { LayerManager } from '#core/screens/LayerManager';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { AttributeUtil } from '#core/text/AttributeUtil';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { later } from '#core/time/later';
import { type Button, type DisplayObject, Events, type Label, parseMarkup, type ToggleButton } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseUI } from '#widgets/base/BaseUI';
import { dots, showDot } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import { MartialArtMsgProxy } from '../state/MartialArtMsgProxy.ts';
import { MorePurchases } from '../state/MorePurchases.ts';
import { DUTIES, Seat } from '../state/protocol.ts';
import { SEAT_PRICE, SEAT_TRIES } from '../state/rules.ts';
import { isInTime } from './gates.ts';
import { LeaderMatchFrame } from './LeaderMatchFrame.ts';
import type { LeaderSeat } from './LeaderSeat.ts';
import './parts.ts';

/** Milliseconds until the next fight begins by itself. */
const PAUSE = 3000;
/**
 * Both are in seconds, like the server clock, whereas PAUSE is in milliseconds.
 */
const DAY = 86_400;
const HOUR = 3600;
const COMMA = ', ';
/** What the first two places bring as long as their titles say nothing else: power, and experience in percent. */
const USUAL = [
  [25_000, 15],
  [15_000, 7.5],
] as const;

/** The seats of a sect's head and of the two behind him, and the fights for them. */
export class MartialArtLeaderFrame extends BaseUI {
  declare rankLab: Label;
  declare rankBtn: Button;
  declare btnGroup: DisplayObject;
  declare wealthBtn: Button;
  declare discipleBtn: Button;
  declare factionBtn: Button;
  declare appellDescLab_1: Label;
  declare appellDescLab_2: Label;
  declare startLab: Label;
  declare otherGroup: DisplayObject;
  declare challengeBtn: Button;
  declare numLab: Label;
  declare addBtn: Button;
  declare timeLab: Label;
  declare autoBtn: ToggleButton;
  declare member_1: LeaderSeat;
  declare member_2: LeaderSeat;
  declare member_3: LeaderSeat;
  /**
   * The status of the seats as updateState last read it; updatePeriod and __challengeHandler rely
   * on it.
   */
  private state: number = Seat.VACANT;
  /**
   * Cancels the pending automatic challenge. It does nothing at first, so that goOn can call it
   * without asking whether a wait exists.
   */
  private stopWaiting = () => {};

  constructor(id = '') {
    super(id);
    this.horizontalCenter = this.verticalCenter = 0;
  }

  override initEvent(): void {
    const popup = (name: string) => () => void App.ui.popupByName(UIConst.LEADER, name);
    this.onTap(this.rankBtn, popup('MartialArtHeadFightFrame'));
    this.onTap(this.wealthBtn, popup('MartialArtWealthFrame'));
    this.onTap(this.discipleBtn, popup('IntoDiscipleFrame'));
    this.onTap(this.factionBtn, () => App.ui.openMain(UIConst.MARTIALARTSELF));
    this.onTap(this.challengeBtn, this.__challengeHandler);
    // Another try is sold only in time, below the full number of tries and to whoever has enough
    // jade. The conditions are functions, so they read the current values when they are asked.
    const more = new MorePurchases(this, {
      question: () => Language.getString('martialart67', SEAT_PRICE),
      before: [isInTime, gate(() => App.martialArt.info.duty_chall < SEAT_TRIES, 'arena7')],
      gates: [gate(() => App.playerVo.fjade >= SEAT_PRICE, 'moneyType6')],
      buy: MartialArtMsgProxy.buyMatch,
    });
    this.onTap(this.addBtn, () => more.ask());
    this.autoBtn.addEventListener(Events.CHANGE, this.__autoHandler, this);
    dots(this, {
      on: this.challengeBtn,
      rule: RedPointUtils.checkMartialHeadRedPoint,
      events: [GEvent.MARTIALT_INFO, GEvent.MARTIALT_LIST],
    });
    this.listen(GEvent.MARTIALT_INFO, this.updateTries);
    this.listen([GEvent.MARTIALT_LIST, GEvent.DUTY_RAND_INFO], this.updateState);
    this.listen(KsEvent.HEARTBEAT, this.__heartbeatHandler);
    // Whoever has looked in during a fight comes back to the page that is open already.
    this.listen(GEvent.SCENE_SWITCH, this.goOn);
  }

  override initData(): void {
    MartialArtMsgProxy.members();
    keepNew(this, MartialArtMsgProxy.factionDutyRank);
    // The checkbox follows the stored mode, which may still be on from before the last fight.
    this.autoBtn.selected = App.martialArt.info.autoState;
    this.updateTries();
    this.updateState();
    this.updatePeriod();
    this.goOn();
  }

  /** By themselves challenges follow each other. Whoever looks in during a fight goes on with that one. */
  private goOn(): void {
    // The old wait ends before anything else is decided. Without this, switching the mode on twice
    // within three seconds would leave two timers and start two searches.
    this.stopWaiting();
    // No wait begins on the map of the fight itself; the next SCENE_SWITCH calls this method
    // again.
    if (!App.martialArt.info.autoState || App.scene.mapId === StaticData.MIRROR_MAP_ID) return;
    showPart(this.challengeBtn, false);
    this.stopWaiting = later(this, PAUSE, () => {
      // The mode can be switched off during the pause. That does not cancel the timer, so the flag
      // is asked again here.
      if (App.martialArt.info.autoState) this.__challengeHandler();
    });
  }

  // How the seats stand

  private updateState(): void {
    const { memberList } = App.martialArt;
    const { status, myrank, dumap, mids } = memberList;
    // A status that is missing or 0 counts as vacant.
    this.state = status || Seat.VACANT;
    const isContest = this.state === Seat.CONTEST;
    for (const [place, label] of [this.appellDescLab_1, this.appellDescLab_2].entries())
      label.textFlow = parseMarkup(bonusOf(place));
    if (isContest) this.rankLab.text = Language.getString('rank0', myrank || Language.getString('public042'));
    showPart(this.rankBtn, isContest);
    showPart(this.otherGroup, isContest);
    showPart(this.btnGroup, this.state === Seat.HELD);
    // The dot calls the head to share out spoils: it needs a won war and at least one box left.
    showDot(this.wealthBtn, App.martialArt.isHead && !!memberList.win && memberList.assetc > 0);
    const members = Object.values(mids);
    // The holder of a place is found through its duty: DUTIES gives the key, dumap the uid and
    // mids the member. Uids are compared as text, so a number and the same number as a string
    // match. If nobody is found, the seat is shown as vacant, still with its title.
    for (const [place, seat] of [this.member_1, this.member_2, this.member_3].entries())
      seat.show(
        members.find((member) => String(member?.uid) === String(dumap[DUTIES[place]])),
        App.martialArt.titleOf(place),
      );
    this.updatePeriod();
  }

  private updatePeriod(): void {
    const left = Math.max(0, App.martialArt.memberList.dutytime - App.clock.serverSecond);
    // With 93,784 seconds left this gives 1 day, 2 hours and 3 minutes. Outside a contest the
    // label then shows days and hours; below one day, as with 7,384 seconds, it shows 2 hours and
    // 3 minutes.
    const [days, hours] = [Math.floor(left / DAY), Math.floor((left % DAY) / HOUR)];
    const minutes = Math.floor((left % HOUR) / 60);
    if (this.state === Seat.CONTEST) this.startLab.text = Language.getString('martialart79', hours, minutes);
    else if (days >= 1) this.startLab.text = Language.getString('martialart68', days, hours);
    else this.startLab.text = Language.getString('martialart69', hours, minutes);
  }

  // Tries come back one by one

  private updateTries(): void {
    this.updateCount();
    this.updateWait();
  }

  private updateCount(): void {
    const { duty_chall } = App.martialArt.info;
    const text = Language.getString('teamcopy32', this.numLab.textColor, `${duty_chall}/${SEAT_TRIES}`);
    this.numLab.textFlow = parseMarkup(text);
    // The countdown to the next try makes sense only while tries are missing.
    showPart(this.timeLab, duty_chall < SEAT_TRIES);
  }

  private updateWait(): void {
    const { info } = App.martialArt;
    // With all tries there, no time is counted and duty_time stays untouched.
    if (info.duty_chall >= SEAT_TRIES) return;
    // duty_time is the server second from which the current try is counted.
    const left = info.duty_time + StaticData.MARTIALT_LEADER_TIME - App.clock.serverSecond;
    this.timeLab.textFlow = Language.getFlow('arena6', DateUtil.format2(Math.max(0, left)));
    if (left > 0) return;
    // The client adds the try itself instead of waiting for the server. duty_time moves on by one
    // whole period and not to the present, so no time is lost: if a period were 600 seconds, a
    // start at 1000 seen at 1650 would become 1600, with 550 left. Each call gives back at most
    // one try; several overdue ones follow with the next heartbeats.
    info.duty_chall++;
    info.duty_time += StaticData.MARTIALT_LEADER_TIME;
    this.updateCount();
  }

  private __heartbeatHandler(): void {
    this.updateWait();
    this.updatePeriod();
  }

  // Fights

  private __autoHandler(): void {
    App.martialArt.info.autoState = this.autoBtn.selected;
    // Switching on begins with the pause and hides the challenge button; switching off brings the
    // button back.
    if (this.autoBtn.selected) this.goOn();
    else showPart(this.challengeBtn, true);
  }

  private stopAuto(): void {
    // The checkbox and the stored flag are set together, as goOn and the timer ask only the flag.
    this.autoBtn.selected = App.martialArt.info.autoState = false;
    showPart(this.challengeBtn, true);
  }

  private __challengeHandler(): void {
    // Called by the button and by the timer.
    if (this.disposed) return;
    // Outside the contest, or in its last seconds, a further automatic challenge would be
    // pointless, so the mode ends too.
    if (this.state !== Seat.CONTEST || !passes(isInTime)) {
      this.stopAuto();
      return;
    }
    // The automatic mode stays on here, unlike in the other refusals, so a later change of scene
    // can start the wait again.
    if (!App.scene.isCanSwitc()) return;
    // Checked before the search, so that nobody looks for an opponent without a try left.
    if (App.martialArt.info.duty_chall <= 0) {
      msgTip(Language.getString('arena9'));
      this.stopAuto();
      return;
    }
    LayerManager.instance.addToLayer(
      new LeaderMatchFrame(),
      LayerManager.STAGE_TOP,
      LayerManager.BLCAK_BLOCKGOUND,
    );
  }
}

/** What the title of a place brings. */
function bonusOf(place: number): string {
  // Only places 0 and 1 have an entry in USUAL; the first gives 25,000 and 15.
  const [power, share] = USUAL[place];
  const title = TemplateManager.getAppellTempById(App.martialArt.titleOf(place));
  // Without a title, an attrid or a template for it, both usual values are shown.
  const given = title?.attrid && TemplateManager.getAttriTempsById(title.attrid);
  const usual = Language.getString('martialart65', share);
  if (!given) return Language.getString('martialart70', power) + COMMA + usual;
  // The power comes from p1 of the template, the experience from its line gpimprate. If only that
  // line is missing, the usual share stands beside the power of the title.
  const lines = AttributeUtil.getAttrAsObjArrayByAttrId(Number(title.attrid)) ?? [];
  const lesson = lines.find(({ attrKey }) => attrKey === 'gpimprate');
  const bonus = lesson ? Language.getString('441', Language.getString('attr30'), lesson.attrValue) : usual;
  // The fraction is cut off, and a p1 that is no number counts as 0.
  return Language.getString('martialart70', Math.trunc(Number(given.p1) || 0)) + COMMA + bonus;
}

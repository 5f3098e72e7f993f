/*
 * Turns the player's picks into a publishing request and paints whatever state his bounty is in.
 * What the server has confirmed is read through `tvo` and outranks the local picks `chosen` and
 * `pvo`, so the getters for template, count and power look there first. A change of kind clears
 * the picks, then initData repaints from those getters; a new count or a change of points repaints
 * just the offer. Requests leave through sendOnce, and PAYTASK_UPDATE leads back to initData. The
 * heartbeat covers what the clock alone changes: the start and end of the publishing hours.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { type Gate, gate, passes } from '#core/gates/passes';
import { standing } from '#core/gates/standing';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import type { BountyTemp } from '#core/tables/templates';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import type { TextKey } from '#core/text/TextTable';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  type EngineEvent,
  Events,
  type Group,
  type ItemEvent,
  type Label,
  type List,
  type TextInput,
  type ToggleButton,
} from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import type { TimeLabel } from '#widgets/base/TimeLabel';
import type { GalleryLook } from '#widgets/bodies/GalleryCell';
import { Alert } from '#widgets/dialogs/Alert';
import type { CountPicker } from '#widgets/dialogs/CountPicker';
import { setScene } from '#widgets/figure/SceneView';
import type { SeatPlayer } from '#widgets/teams/PlayerSeat';
import { type Bounty, endOf, isBeforeOpening, Kind, openingDay, rebirthFor, Work } from './bounties.ts';
import { PayTaskMsgProxy } from './PayTaskMsgProxy.ts';
import { SetTaskItem } from './SetTaskItem.ts';

const ANSWERS = [GEvent.PAYTASK_UPDATE, GEvent.PAYTASK_UPDATE_ITEM];
/**
 * The order carries meaning: `kind` is the selected index plus one, so these rows must follow the
 * numbers of `Kind`, with the fight (3) at index 2.
 */
const KINDS = [
  { key: 'paytask05', relic: 'mask', quality: 4 },
  { key: 'paytask06', relic: 'bag', quality: 2 },
  { key: 'paytask07', relic: 'swords', quality: 6 },
] as const;
const NOTHING = '--';
/** A name with its server before it: S12.Name. */
const FULL_NAME = /^s[1-9]\d*\./i;
/** Seconds between two searches. */
const SEARCH_PAUSE = 1;
/** As long as no template says otherwise. */
const COUNTS = [1, 100] as const;

/** Publishes a bounty, one of each kind at a time, and takes it back as long as nobody has taken it. */
export class SetTaskView extends BaseUI {
  /**
   * These names match the ids in the skin SetTaskView. `declare` keeps TypeScript from emitting
   * fields for them, so the class itself puts no undefined over a part.
   */
  declare kindList: List;
  declare stopLab: Label;
  declare typeLab: Label;
  declare tempBtn: ToggleButton;
  declare tempGroup: Group;
  declare tempList: List;
  declare countTitleLab: Label;
  declare countPicker: CountPicker;
  declare nameGroup: Group;
  declare nameInput: TextInput;
  declare searchBtn: Button;
  declare powerLab: Label;
  declare descLab: Label;
  declare noteLab: DisplayObject;
  /** Shown once the bounty is on the board. */
  declare takerGroup: DisplayObject;
  declare takerLab: Label;
  declare timeLab: TimeLabel;
  declare priceLab: Label;
  declare setBtn: Button;
  declare setImg: DisplayObject;
  declare takenImg: DisplayObject;
  /** What the player has chosen, and whom. */
  private chosen: BountyTemp | undefined;
  private pvo: SeatPlayer | undefined;
  /** Why nothing can be published, as it was shown last. */
  private stop = '';

  private get kind(): number {
    return this.kindList.selectedIndex + 1;
  }

  /** The player's bounty of this kind. */
  private get tvo(): Partial<Bounty> {
    return App.paytask.getOneMyTaskByType(this.kind);
  }

  /**
   * A published bounty decides the template; the local pick counts while `tvo` has no tid.
   */
  private get temp(): BountyTemp | undefined {
    const { tid } = this.tvo;
    return tid ? TemplateManager.getBoYoTempsById(tid) : this.chosen;
  }

  /**
   * A published count wins; missing or 0, it falls through to 1 for a fight and to the picker
   * otherwise.
   */
  private get count(): number {
    return this.tvo.c || (this.kind === Kind.FIGHT ? 1 : this.countPicker.selectedCount);
  }

  /**
   * Without a template this is 0, which showOffer treats as nothing to offer. With an `fj` of 30
   * and a count of 4 it is 120.
   */
  private get price(): number {
    return (this.temp?.fj ?? 0) * this.count;
  }

  override initView(): void {
    this.kindList.dataProvider = new ArrayCollection<GalleryLook>(
      KINDS.map(({ key, ...look }) => ({ ...look, name: Language.getString(key) })),
    );
    this.tempList.itemRenderer = SetTaskItem;
    this.nameInput.prompt = Language.getString('bounty_name', App.playerVo.ssite);
    this.beginAnew();
  }

  override initEvent(): void {
    this.kindList.addEventListener(Events.CHANGE, this.__kindHandler, this);
    this.tempBtn.addEventListener(Events.CHANGE, this.initData, this);
    this.tempList.addEventListener(Events.CHANGING, this.__choosingHandler, this);
    this.tempList.addEventListener(Events.ITEM_TAP, this.__chosenHandler, this);
    this.countPicker.addEventListener(Events.CHANGE, this.showOffer, this);
    this.nameInput.addEventListener(Events.CHANGE, this.__nameHandler, this);
    this.searchBtn.addEventListener(Events.TOUCH_TAP, this.__searchHandler, this);
    this.setBtn.addEventListener(Events.TOUCH_TAP, this.__setHandler, this);
    this.listen(GEvent.PAYTASK_UPDATE, this.initData);
    this.listen(GEvent.PAYTASK_UPDATE_C, this.__targetHandler);
    this.listen(GEvent.POINT_CHANGE, this.showOffer);
    // The hour can close or open publishing while no message arrives. Comparing with the reason
    // shown last keeps the button from being repainted at each beat.
    this.listen(KsEvent.HEARTBEAT, () => {
      if (this.stopText !== this.stop) this.showButton();
    });
  }

  override initData(): void {
    const { tvo, temp, kind } = this;
    const isFight = kind === Kind.FIGHT;
    const isFree = !tvo.tid;
    this.typeLab.text = Language.getString(isFight ? 'paytask15' : 'paytask10');
    this.countTitleLab.text = Language.getString(
      isFight ? 'paytask25' : kind === Kind.ACT ? 'paytask24' : 'paytask11',
    );
    this.tempBtn.visible = !isFight;
    this.countPicker.visible = !isFight && !!temp;
    this.countTitleLab.visible = !!temp;
    this.nameGroup.visible = this.powerLab.visible = isFight;
    this.tempGroup.visible = !isFight && isFree && this.tempBtn.selected;
    this.tempBtn.enabled = isFree;
    // Once published, count and name merely show what the server holds, so they take no touches
    // until the bounty is gone.
    for (const part of [this.countPicker, this.nameGroup]) part.touchEnabled = part.touchChildren = isFree;
    this.tempBtn.label = temp?.title ?? Language.getString('bounty_choose');
    if (tvo.tid) this.showPublished(tvo, temp);
    this.showTaker(tvo, temp);
    this.showOffer();
    this.showButton();
  }

  /**
   * takeTemplate puts the count back to the template's minimum, so the published count has to be
   * written after it: with a minimum of 1 and `c` of 10 the picker goes to 1, then to 10.
   */
  private showPublished({ c = 1, kname = '' }: Partial<Bounty>, temp: BountyTemp | undefined): void {
    this.takeTemplate(temp);
    this.countPicker.selectedCount = c;
    this.nameInput.text = kname;
    this.tempBtn.selected = false;
  }

  /**
   * A published target's power comes before that of the player just searched for; 0 means that
   * there is no target yet.
   */
  private get targetPower(): number {
    return this.tvo.kcap ?? this.pvo?.cap ?? 0;
  }

  private showTaker(tvo: Partial<Bounty>, temp: BountyTemp | undefined): void {
    const hasTarget = this.kind !== Kind.FIGHT || this.targetPower > 0;
    this.powerLab.text = hasTarget
      ? Language.getString('magic_practice19', NumberUtil.goodsCount(this.targetPower))
      : NOTHING;
    this.takerGroup.visible = !!tvo.tid;
    this.noteLab.visible = !tvo.tid;
    this.takerLab.text = tvo.rname || NOTHING;
    // A countdown may still run from an earlier state and would write over the text set below, so
    // it is halted first.
    this.timeLab.halt();
    // Three cases: nothing to time, the full span while nobody has taken the bounty, and a
    // countdown once somebody has. Taken at second 1000 with an `exp` of 3600, it runs to 4600.
    if (!temp || !hasTarget) this.timeLab.text = NOTHING;
    else if (!tvo.ruid) this.timeLab.text = DateUtil.format1(temp.exp);
    else this.timeLab.countTo(endOf(tvo as Bounty, temp), { over: 'paytask47', format: DateUtil.format1 });
  }

  /** What is asked for, and for how much. */
  private showOffer(): void {
    const { price, temp, kind } = this;
    const hasTarget = kind !== Kind.FIGHT || this.targetPower > 0;
    this.priceLab.text = hasTarget && price ? String(price) : NOTHING;
    // In the state 'later' the button still answers taps, and __setHandler then tells what is
    // missing. A published bounty keeps the normal look, since the button then withdraws it.
    this.setBtn.skinState = this.tvo.lt || (hasTarget && price) ? undefined : 'later';
    this.priceLab.textColor = price <= App.playerVo.fjade ? Color.G : Color.C;
    const about = kind === Kind.FIGHT ? (this.tvo.kname ?? this.pvo?.name) : this.count;
    this.descLab.text = temp && about ? temp.desc.replace('{}', String(about)) : '';
  }

  /** What the hour and the player's own bounty let him do. */
  private showButton(): void {
    const { tvo } = this;
    const { taskInfo } = App.paytask;
    const stop = this.stopText;
    this.stop = stop;
    // A reason to stop hides the button only while nothing is published, so a waiting bounty can
    // be withdrawn after hours. One that is taken hides it at any hour.
    const isShown = !(stop && !tvo.lt) && !tvo.ruid;
    this.stopLab.text = stop && Language.getString(stop);
    this.setBtn.visible = isShown;
    this.setBtn.label = Language.getString(tvo.lt ? 'Cp18' : 'Cp19');
    this.takenImg.visible = !!tvo.ruid;
    this.setImg.visible = !!tvo.lt;
    const left = taskInfo.bsc ?? 0;
    setScene(this, { note: Language.getString('bounty_to_publish'), value: left });
  }

  /**
   * The empty string means that publishing is open. If the configuration has no `stoptime`, the
   * comparison with undefined is false and the day has no end of publishing.
   */
  private get stopText(): TextKey | '' {
    const { conDict } = App.paytask;
    if (isBeforeOpening(App.clock.serverSecond, conDict)) return 'paytask48';
    return App.clock.todaySecond >= conDict.stoptime ? 'paytask49' : '';
  }

  // What the player chooses

  /** Nothing of what was chosen for another kind holds here. A fight is always the same. */
  private beginAnew(): void {
    // A fight takes its first template at once because its list stays hidden. Other kinds start
    // without one and with the list open. Nothing is painted here, so a caller follows up with
    // initData.
    const templates = Object.values(App.paytask.templatesOf(this.kind));
    this.takeTemplate(this.kind === Kind.FIGHT ? templates[0] : undefined);
    this.pvo = undefined;
    this.nameInput.text = '';
    this.tempBtn.selected = true;
    this.tempList.dataProvider = new ArrayCollection(templates);
    this.tempList.selectedIndex = -1;
  }

  private __kindHandler(): void {
    this.beginAnew();
    this.initData();
  }

  /**
   * CHANGING carries the index about to be selected. Cancelling it leaves the former selection in
   * place, and __chosenHandler relies on that to recognise a refused row.
   */
  private __choosingHandler(event: EngineEvent<number>): void {
    const temp = this.tempList.dataProvider?.getItemAt(event.data) as BountyTemp;
    const isOpen = passes(
      gate(() => standing.rebirth() >= rebirthFor(temp), 'food15'),
      gate(() => DateUtil.getDayNumber() >= openingDay(temp), 'paytask46'),
    );
    if (!isOpen) event.preventDefault();
  }

  private __chosenHandler({ item, itemIndex }: ItemEvent): void {
    const temp = item as BountyTemp;
    // It was refused.
    if (itemIndex !== this.tempList.selectedIndex) return;
    // Closing the list comes after the check above, so a refusal leaves it open for another pick.
    // Tapping the template already chosen keeps the count the player has set.
    this.tempBtn.selected = false;
    if (temp !== this.chosen) this.takeTemplate(temp);
    this.initData();
  }

  /**
   * The count is taken from the new minimum, so the bounds are written first. Without a template
   * they are 1 and 100, and the count becomes 1.
   */
  private takeTemplate(temp: BountyTemp | undefined): void {
    this.chosen = temp;
    [this.countPicker.minCount, this.countPicker.maxCount] = temp ? [temp.minc, temp.maxc] : COUNTS;
    this.countPicker.selectedCount = this.countPicker.minCount;
  }

  /** Another name is another player. */
  private __nameHandler(): void {
    if (!this.pvo || this.nameInput.text === this.pvo.name) return;
    this.pvo = undefined;
    this.initData();
  }

  private __targetHandler(player: SeatPlayer): void {
    // The answer can come after the player has gone to another kind or has published; it must not
    // change the picks then.
    if (this.kind !== Kind.FIGHT || this.tvo.tid) return;
    this.pvo = player;
    this.nameInput.text = player.name;
    this.initData();
  }

  private __searchHandler(): void {
    const { temp, nameInput } = this;
    const name = nameInput.text.trim();
    const { name: own, ssite } = App.playerVo;
    // The first gate that refuses gives the notice, so the order matters: an empty name is
    // reported as empty and not as incomplete. "S1.Mei" has the full form, "Mei" has not. The
    // player's own name is refused with and without its server.
    const mayAsk = passes(
      gate(() => !this.tvo.name),
      gate(() => name !== '', 'paytask27'),
      gate(() => FULL_NAME.test(name), 'apprentice48'),
      gate(() => name !== own && name !== ssite + own, 'paytask30'),
    );
    if (!mayAsk || !temp) return;
    const search = () => PayTaskMsgProxy.checkTask(1, null, { id: temp.tid, n: name });
    sendOnce(this.searchBtn, search, ANSWERS, { seconds: SEARCH_PAUSE });
  }

  // To publish, and to take back

  private __setHandler(): void {
    // One button does both jobs. Withdrawing is decided before the gates, so neither the hour nor
    // a lack of jade hinders it. The closing message appears only if sendOnce reports that the
    // request went out.
    const { tvo, temp } = this;
    const { id, lt, ruid } = tvo;
    if (!temp) msgTip(Language.getString('paytask26'));
    else if (id !== undefined && lt && !ruid)
      Alert.show2({
        text: Language.getString('paytask31'),
        confirmCall: () => this.send(() => PayTaskMsgProxy.setTask(2, null, null, { id })),
      });
    else if (passes(...this.publishingGates(temp)) && this.send(() => this.publish(temp)))
      msgTip(Language.getString('chat39'));
  }

  /**
   * Gates that do not concern this kind are false in the list. Jade that equals the price is
   * enough: with a price of 120, 119 is refused and 120 passes.
   */
  private publishingGates(temp: BountyTemp): (Gate | false)[] {
    const { kind, pvo, nameInput } = this;
    const { conDict, taskInfo } = App.paytask;
    const { serverSecond, todaySecond } = App.clock;
    const isFight = kind === Kind.FIGHT;
    const isOver = todaySecond > conDict.stoptime || isBeforeOpening(serverSecond, conDict);
    return [
      gate(() => !isOver, 'paytask33'),
      gate(() => !!taskInfo.bsc, 'evdaytreasure07'),
      gate(() => (App.playerVo.fjade || 0) >= this.price, 'moneyType6'),
      gate(() => (taskInfo.bsc ?? 0) > 0, 'paytask45'),
      kind === Kind.ACT &&
        temp.p4 === Work.TALES &&
        gate(() => this.count <= App.campaign.taleNum, 'paytask_tips38'),
      isFight && gate(() => !!pvo, 'paytask28'),
      isFight && gate(() => nameInput.text !== '', 'paytask27'),
      isFight && gate(() => nameInput.text !== App.playerVo.name, 'paytask34'),
    ];
  }

  /**
   * The third argument changes its meaning: a fight sends the price along with the target's uid,
   * the other kinds send the count.
   */
  private publish({ tid }: BountyTemp): void {
    const { pvo, price, count } = this;
    if (this.kind === Kind.FIGHT && pvo) PayTaskMsgProxy.setTask(1, tid, price, { uid: pvo.uid });
    else PayTaskMsgProxy.setTask(1, tid, count);
  }

  /**
   * The result tells whether the request was sent; a second tap before the answer sends nothing.
   */
  private send(request: () => void): boolean {
    return sendOnce(this, request, ANSWERS);
  }
}

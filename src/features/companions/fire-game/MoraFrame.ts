/*
 * Runs the window in which the player guesses hands against a flame until it is fond enough to be
 * claimed. Choosing a floor loads its games, choosing a game draws its flame, and each guess goes
 * to the server, whose answer arrives as FIREMORA_INFO in App.imm.fireMoraInfo. Two values tie a
 * guess to its answer: `hand`, which is 0 when none is under way, and `result`, set to OPEN before
 * sending. A normal answer is held back for a moment while the flame shuffles its hands, then
 * finishGuess shows it and clears the hand.
 */
import { App } from '#core/App';
import { companionBy } from '#core/companions/Companion';
import { TemplateManager } from '#core/data/TemplateManager';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { msgTip } from '#core/globals';
import { isWaiting, sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { GuideConst } from '#core/tables/GuideConst';
import { MasterType } from '#core/tables/MasterType';
import { StaticData } from '#core/tables/StaticData';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { later } from '#core/time/later';
import {
  ArrayCollection,
  type Button,
  type EngineEvent,
  Events,
  type Image,
  type Label,
  type List,
  type ProgressBar,
  type ToggleButton,
  ToggleButtonGroup,
} from '#engine';
import { motion } from '#engine/motion/motion';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import type { TimeLabel } from '#widgets/base/TimeLabel';
import { Alert } from '#widgets/dialogs/Alert';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import { figureOf } from '#widgets/growth/looks/figureOf';
import { CelebrityPopup } from '#widgets/tips/help/CelebrityPopup';
import { guide } from '../../character/skills/guide.ts';
import { ImmortalMsgProxy } from '../core/ImmortalMsgProxy.ts';
import { flameOf } from './flameOf.ts';
import { BUY_PRICE, buysADay, FLOORS, type FlameGame, floorPower, Guess, MORE_A_DAY } from './games.ts';
import './MoraGoodsItem.ts';
import './MoraResultView.ts';
import type { MoraResultView } from './MoraResultView.ts';
import { canGuess, feelOf, gamesOn, hasAllStars, isFloorOpen, isTaught } from './rules.ts';

/** The hands of the game, and the fourth way, which always wins. */
const [FIST, SCISSORS, CLOTH, SURE] = [1, 2, 3, 4];
/**
 * The sure way has no picture of its own, so SURE must be exchanged for FIST before anything is
 * looked up here or in the two tables below.
 */
const HANDS: Readonly<Record<number, string>> = {
  [FIST]: 'relic/hand-fist.png',
  [SCISSORS]: 'relic/hand-scissors.png',
  [CLOTH]: 'relic/hand-cloth.png',
};
/** What the flame shows against each hand, when the player wins and when it does. */
const BEATEN: Readonly<Record<number, number>> = { [FIST]: SCISSORS, [SCISSORS]: CLOTH, [CLOTH]: FIST };
const BEATING: Readonly<Record<number, number>> = { [FIST]: CLOTH, [SCISSORS]: FIST, [CLOTH]: SCISSORS };

const WON = 1;
/** No answer has come yet. */
const OPEN = -1;
/** What players see of the catches, whatever the most of them is. */
const SHOWN_MOST = 10;
/** Frames for which the flame keeps a hand while it makes up its mind. */
const SHUFFLE = 6;
/** Milliseconds from an answer to what it brings, and for which that is to be read. */
const SUSPENSE = 500;
const RESULT = 1200;
const GOLD = 100_201_601;
const JADE = 101_201_601;
const { FIRE } = MasterType;
const { STEP_1, STEP_2, STEP_3, TYPE_FIRE, ID_FIRE } = GuideConst;

/** Fist, scissors, cloth against a flame: whoever wins often enough takes it along. */
export class MoraFrame extends BaseUI {
  /**
   * These parts are declared for their types only. As ordinary fields they could be reset to
   * undefined once the base constructor returns, losing what has been assigned by then.
   */
  declare firstFloorBtn: ToggleButton;
  declare secondFloorBtn: ToggleButton;
  declare thirdlyFloorBtn: ToggleButton;
  declare itemList: List;
  declare descTxt: Label;
  declare feelTxt: Label;
  declare feelBar: ProgressBar;
  declare heartImg: Image;
  declare ownImg: Image;
  declare flameImg: Image;
  declare nameTxt: Label;
  declare preName: Label;
  declare versusLab: Label;
  declare resultView: MoraResultView;
  declare fistBtn: Button;
  declare scissorBtn: Button;
  declare clothBtn: Button;
  declare certainlyWinBtn: Button;
  declare moraBtn: Button;
  declare addBtn: Button;
  declare helpBtn: Button;
  declare catchTxt: Label;
  declare recoverTxt: TimeLabel;
  declare expendTxt1: CostLine;
  declare expendTxt2: CostLine;

  private readonly toggles = new ToggleButtonGroup();
  private readonly games = new ArrayCollection<FlameGame>([]);
  /** The hand that the player has shown; 0 while nobody guesses. */
  private hand = 0;
  /**
   * Runs on from guess to guess without a reset, since only its place in the cycle of hands
   * matters.
   */
  private frames = 0;
  /**
   * Both stop functions begin as empty ones and are replaced by what later() returns, so they can
   * be called at any time, with or without a timer running.
   */
  private stopSuspense = () => {};
  private stopResult = () => {};
  /** The flames of the lesson are on show. */
  private wasTaught = false;

  constructor(id = 'MoraFrame') {
    super(id);
    this.horizontalCenter = this.verticalCenter = 0;
  }

  override initView(): void {
    this.itemList.dataProvider = this.games;
    this.nameTxt.text = Language.getString('mora12');
    this.showResult(false);
    for (const button of this.floorBtns) this.toggles.addToggleButton(button);
  }

  override initEvent(): void {
    // CHANGING comes before the switch and can still refuse it; CHANGE comes after it and loads
    // the floor.
    this.toggles.addEventListener(Events.CHANGING, this.__floorChangingHandler, this);
    this.toggles.addEventListener(Events.CHANGE, this.__floorHandler, this);
    this.itemList.addEventListener(Events.CHANGE, this.__selectedHandler, this);
    const taps: [Button, () => void][] = [
      [this.fistBtn, () => this.guess(FIST)],
      [this.scissorBtn, () => this.guess(SCISSORS)],
      [this.clothBtn, () => this.guess(CLOTH)],
      [this.certainlyWinBtn, () => this.guess(SURE)],
      [this.moraBtn, () => this.claim()],
      [this.addBtn, () => this.__addHandler()],
      [this.helpBtn, () => this.__helpHandler()],
    ];
    for (const [button, act] of taps) button.addEventListener(Events.TOUCH_TAP, act);
    this.listen(GEvent.FIREMORA_INFO, this.__infoHandler);
    this.listen(GEvent.IMM_INFO_UPDATE, this.__flamesHandler);
    this.listen(GEvent.POINT_CHANGE, this.updateDots);
    App.enterFrame.registeEnterFrame(this.__enterFrameHandler, this);
  }

  override initData(): void {
    // The time to the next guess has gone on since it was last told.
    if (this.catches < StaticData.FIRE_MORE_MAX) ImmortalMsgProxy.sendImmFireMoraTime();
    if (isTaught()) guide.do(ID_FIRE);
    // Loading the games hangs on this choice through __floorHandler, so the listeners of initEvent
    // have to be in place before.
    this.toggles.selectedIndex = 0;
  }

  /**
   * The question and the frame handler are held outside this window, so both are taken back here;
   * otherwise they could still call a closed window.
   */
  override removeEvent(): void {
    Alert.hide(this.__buyHandler, this);
    App.enterFrame.unRegisteEnterFrame(this.__enterFrameHandler, this);
    this.toggles.dispose();
  }

  private get floorBtns(): ToggleButton[] {
    return [this.firstFloorBtn, this.secondFloorBtn, this.thirdlyFloorBtn];
  }

  private get floor(): number {
    // Falls back to the first floor while no toggle is chosen.
    return FLOORS[this.toggles.selectedIndex] ?? FLOORS[0];
  }

  private get game(): FlameGame | undefined {
    return this.games.getItemAt(this.itemList.selectedIndex);
  }

  private get catches(): number {
    return App.imm.fireMoraInfo.fireCatch ?? 0;
  }

  // Floors and flames

  private __floorChangingHandler(event: EngineEvent<number>): void {
    const floor = FLOORS[event.data];
    // During the lesson only the first floor may be chosen, whatever the player's power; after it,
    // power decides. A refused switch leaves the former toggle chosen and names the power that the
    // floor asks for.
    if (isTaught() ? floor === FLOORS[0] : isFloorOpen(floor)) return;
    event.preventDefault();
    msgTip(Language.getString('mora_floor_closed', NumberUtil.grouped(floorPower(floor))));
  }

  /** The first flame ends the lesson; stronger ones open further floors. */
  private __flamesHandler(): void {
    // The end of the lesson can change which games the floor offers, so the list is loaded again.
    // In other cases the choice stays and only dots and words are renewed.
    if (this.wasTaught && !isTaught()) this.__floorHandler();
    else {
      this.updateDots();
      this.describe();
    }
  }

  private __floorHandler(): void {
    // Remembered together with the list it belongs to, so that __flamesHandler can notice the
    // lesson ending later.
    this.wasTaught = isTaught();
    this.games.replaceAll(gamesOn(this.floor));
    this.itemList.selectedIndex = 0;
    // Called directly because the index may have been 0 before as well, and the new game must be
    // drawn even without a change event.
    this.__selectedHandler();
  }

  private __selectedHandler(): void {
    const { game } = this;
    const row = companionBy(FIRE);
    const flame = game && flameOf(game);
    if (!flame || !row) return;
    // A flame already held shows the power it has in the player's line. Any other shows the figure
    // from its goods template, or 0 if there is none.
    const held = App.imm.getSkinGrade(flame.tid) > 0;
    setScene(this, {
      name: flame.name,
      note: Language.getString(held ? 'power_held' : 'power_preview'),
      value: held
        ? row.power(row.state(), UpgradeTemplate.getSubTypeByTid(flame.tid))
        : Number(TemplateManager.getGoodsTempsById(game.goods)?.p2) || 0,
      figure: figureOf(row, flame),
    });
    this.preName.text = flame.name ?? '';
    this.describe();
    this.updateView();
  }

  /** A flame that is there already comes as a star. */
  private describe(): void {
    const { game } = this;
    const flame = game && flameOf(game);
    const isOwned = !!flame && App.imm.getSkinGrade(flame.tid) > 0;
    const owned = game && hasAllStars(game) ? 'mora_complete' : 'mora_owned';
    this.descTxt.text = Language.getString(isOwned ? owned : 'mora1');
  }

  private updateDots(): void {
    for (const [index, button] of this.floorBtns.entries()) {
      const floor = FLOORS[index];
      showDot(
        button,
        RedPointUtils.checkMoraRedPoint(floor) || RedPointUtils.checkMoraRed1PointByIndex(floor),
      );
    }
    // One answer for all three hands, since they cost the same; the sure way gets no dot.
    const mayGuess = !!this.game && canGuess(this.game);
    for (const hand of [this.fistBtn, this.scissorBtn, this.clothBtn]) showDot(hand, mayGuess);
  }

  /** Draws how things stand with the chosen flame. */
  private updateView(): void {
    const { game, catches } = this;
    if (!game) return;
    const { need, subType, point, jade } = game;
    const feel = feelOf(subType);
    const isFond = feel >= need;
    this.feelTxt.text = Language.getString('public022', feel, need);
    // Percent of the feeling needed, capped at full: 3 of 4 gives 75, and 5 of 4 gives 100, not
    // 125.
    this.feelBar.value = (100 * Math.min(feel, need)) / need;
    this.catchTxt.text = Language.getString('mora2', catches, SHOWN_MOST);
    this.expendTxt1.cost = { tid: GOLD, count: point };
    this.expendTxt2.cost = { tid: JADE, count: jade };
    this.updateDots();
    showPart(this.moraBtn, isFond);
    // The sure win is offered while it has a price, the flame is not yet fond and it can still
    // gain a star. Once it is fond, the claim button takes over.
    const isSold = jade > 0 && !isFond && !hasAllStars(game);
    for (const part of [this.certainlyWinBtn, this.expendTxt2]) showPart(part, isSold);
    showDot(this.moraBtn, RedPointUtils.checkMoraRed1PointBySubType(subType));
    if (isTaught()) this.teach(feel, need);
  }

  /**
   * The feeling itself tells the step: 0 points to the fist, 1 to the scissors, the full need to
   * the claim button, and values between show nothing. Steps 2 and 3 stay apart only if the
   * lesson's flame needs more than 1.
   */
  private teach(feel: number, need: number): void {
    const words = Language.getString('guid59');
    if (feel === 0) guide.execute(TYPE_FIRE, STEP_1, this.fistBtn, words);
    if (feel === 1) guide.execute(TYPE_FIRE, STEP_2, this.scissorBtn, words);
    if (feel === need) guide.execute(TYPE_FIRE, STEP_3, this.moraBtn, words);
  }

  /** Until the next guess comes back. */
  private updateTime(): void {
    const isFull = this.catches >= StaticData.FIRE_MORE_MAX;
    showPart(this.recoverTxt, !isFull);
    // Stops the former countdown before the checks, so that none runs on when the guesses are full
    // or no time is given.
    this.recoverTxt.halt();
    const { time = 0 } = App.imm.fireMoraInfo;
    if (isFull || time <= 0) return;
    // `time` is what is left, in seconds, so it is added to the server's present second to get the
    // moment of the end. With 90 left at second 1000, the label counts to 1090.
    this.recoverTxt.countTo(App.clock.serverSecond + time, {
      left: 'martialart28',
      format: DateUtil.format1,
      // The client does not add the guess itself but asks the server; the next FIREMORA_INFO
      // brings the new number and starts another countdown.
      onEnd: () => ImmortalMsgProxy.sendImmFireMoraTime(),
    });
  }

  // A guess

  private guess(hand: number): void {
    const { game, floor } = this;
    // Taps are ignored while an answer is due, so one guess cannot overwrite the hand of another.
    if (!game || isWaiting(this)) return;
    // A flame that is fond enough has to be claimed, so no further guess is spent on it.
    if (feelOf(game.subType) >= game.need) {
      msgTip(Language.getString('mora14', flameOf(game)?.name ?? ''));
      return;
    }
    if (hasAllStars(game)) {
      msgTip(Language.getString('mora_complete'));
      return;
    }
    // An earlier answer may still be held in suspense. It is settled first, because `result` is
    // about to be overwritten, and then its view is cleared at once to make room for the new
    // guess.
    this.finishGuess();
    this.hideResult();
    // Without guesses left the player is offered more, or told why not. `hand` stays 0 here, so
    // the answer to this request merely redraws the view and is not shown as a result.
    if (this.catches <= 0) {
      this.__addHandler();
      ImmortalMsgProxy.sendImmFireMoraY(game.subType, floor, Guess.ASK);
      return;
    }
    const isSure = hand === SURE;
    const { point, fjade } = App.playerVo;
    // The sure way is paid from `fjade`, a shown hand from `point`. If the purse falls short,
    // nothing is sent and the recharge window opens.
    if (isSure ? fjade < game.jade : point < game.point) {
      msgTip(Language.getString(isSure ? 'moneyType6' : 'public017'));
      SwitchHelps.openRecharge();
      return;
    }
    // Must be set before sending: it lets __infoHandler tell the answer to this guess from other
    // news that arrives by the same event.
    App.imm.fireMoraInfo.result = OPEN;
    this.hand = hand;
    this.ownImg.source = HANDS[isSure ? FIST : hand];
    const mode = isSure ? Guess.SURE : Guess.HAND;
    // Marks this window as waiting until FIREMORA_INFO comes, which is what isWaiting(this) reads
    // in guess() and in the frame handler.
    sendOnce(this, () => ImmortalMsgProxy.sendImmFireMoraY(game.subType, floor, mode), GEvent.FIREMORA_INFO);
  }

  /** While the flame makes up its mind, it tries one hand after the other. */
  private __enterFrameHandler(): void {
    if (!this.hand || this.hand === SURE) return;
    // A guess that nobody has answered is forgotten.
    if (!isWaiting(this) && App.imm.fireMoraInfo.result === OPEN) this.hand = 0;
    this.frames += App.enterFrame.steps;
    // The picture changes every 6 frames: 0 to 5 show the fist, 6 to 11 the scissors, 12 to 17 the
    // cloth, and 18 the fist again.
    this.flameImg.source = HANDS[1 + (Math.floor(this.frames / SHUFFLE) % CLOTH)];
  }

  private __infoHandler(): void {
    this.updateTime();
    // News without a guess, or without its result, is drawn at once. A sure win needs no suspense.
    // For a shown hand the redraw waits too, or the feeling bar would give the result away. If
    // more news comes in that time, another timer starts, but finishGuess clears the hand, so the
    // result is shown only once.
    if (!this.hand || App.imm.fireMoraInfo.result === OPEN) this.updateView();
    else if (this.hand === SURE) this.finishGuess();
    else this.stopSuspense = later(this, SUSPENSE, () => this.finishGuess());
  }

  /** Shows what a guess has brought, if its answer is there and not yet to be seen. */
  private finishGuess(): void {
    this.stopSuspense();
    // The hand is read before it is cleared. Without a hand, a game or an answer this ends
    // quietly, which is why guess() may call it every time.
    const { hand, game } = this;
    const { result } = App.imm.fireMoraInfo;
    this.hand = 0;
    if (!hand || !game || result === OPEN) return;
    const shown = hand === SURE ? FIST : hand;
    // Any result other than WON is drawn as a defeat. With the fist shown, a win puts up scissors
    // and a defeat cloth.
    this.flameImg.source = HANDS[(result === WON ? BEATEN : BEATING)[shown]];
    this.showSultView();
    this.updateView();
    if (result === WON) motion.come(this.heartImg, { x: 60, y: 90, scale: 2 }, { ms: 300 });
  }

  private showSultView(): void {
    this.showResult(true);
    this.resultView.show();
    this.stopResult = later(this, RESULT, () => this.hideResult());
  }

  private hideResult(): void {
    // Cancels the timer as well, since one left over from an earlier result would close the next
    // one too soon.
    this.stopResult();
    this.showResult(false);
  }

  private showResult(shown: boolean): void {
    // The result and the versus label take turns: exactly one of them is visible.
    this.resultView.visible = shown;
    this.versusLab.visible = !shown;
  }

  /** Takes the flame along that has made up its mind. */
  private claim(): void {
    const { game } = this;
    if (!game) return;
    // Waits under the button and not under the window, so a claim under way does not make guess()
    // ignore taps.
    sendOnce(this.moraBtn, () => ImmortalMsgProxy.sendImmFireMoraClaim(game.subType), GEvent.FIREMORA_INFO);
  }

  // More guesses

  private get purchases(): { left: number; limit: number } {
    const { vipInfo } = App.vip;
    // The limit depends on the VIP grade. With a limit of 5 and 2 bought, 3 are left.
    const limit = buysADay(App.vip.getPrivilegeByVipGrade(vipInfo.vipGrade)[MORE_A_DAY]);
    return { limit, left: limit - (App.imm.fireMoraInfo.fireCatchBought ?? 0) };
  }

  /** Why nobody buys more now. */
  private get refusal(): '304' | 'mora9' | undefined {
    // Used-up purchases are named first, even when the guesses are full as well.
    if (this.purchases.left <= 0) return '304';
    return this.catches >= StaticData.FIRE_MORE_MAX ? 'mora9' : undefined;
  }

  private __addHandler(): void {
    const { refusal } = this;
    if (refusal) msgTip(Language.getString(refusal));
    else this.askToBuy();
  }

  private askToBuy(): void {
    const { left, limit } = this.purchases;
    const question = Language.getString('mora8', BUY_PRICE, left, limit);
    // Fills the eight optional places of Alert.show that are not needed here, so that the refresh
    // handler lands in its own. The number of nulls must match that signature.
    const usual = [null, null, null, null, null, null, null, null] as const;
    Alert.show(question, null, null, this.__buyHandler, this, ...usual, this.__refreshAlertHandler);
  }

  /** The guesses have changed while the player thinks about more of them. */
  private __refreshAlertHandler(): void {
    // Closes the question once buying is no longer possible; otherwise asks again with the numbers
    // as they are now.
    if (this.refusal) Alert.hide(this.__buyHandler, this);
    else this.askToBuy();
  }

  private __buyHandler(): void {
    // Checked once more, because guesses may have come back while the question was open. The
    // message about success appears only if sendOnce has really sent, so a second tap during the
    // wait brings none.
    const { refusal } = this;
    if (refusal) msgTip(Language.getString(refusal));
    else if (App.playerVo.fjade < BUY_PRICE) msgTip(Language.getString('moneyType6'));
    else if (sendOnce(this.addBtn, () => ImmortalMsgProxy.sendImmFireMoraBuyCount(), GEvent.FIREMORA_INFO))
      msgTip(Language.getString('campaign2'));
  }

  private __helpHandler(): void {
    const title = Language.getString('mora_title');
    App.ui.popup(this.id, CelebrityPopup, title, Language.getPattern('mora_rules'));
  }
}

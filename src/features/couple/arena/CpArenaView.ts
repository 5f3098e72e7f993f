/*
 * Shows the main screen of the couples' arena and sends the player's taps as messages. What the
 * server answers is read from App.cpArena once an update event arrives; the view itself keeps the
 * rows of the list and three flags. From marriage, the field ir and the weekly window, updateState
 * picks one of four faces: the rivals, the button to enter, the wait for the opening, or the way
 * to the wall. Between two messages the heartbeat moves the clocks on and changes the face when
 * the window opens or closes.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import type { RankVO } from '#core/ranks/records';
import { GEvent } from '#core/tables/GEvent';
import { HelpType } from '#core/tables/HelpType';
import { KsEvent } from '#core/tables/KsEvent';
import { RankType } from '#core/tables/RankType';
import { UIConst } from '#core/tables/UIConst';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  type Image,
  type Label,
  type List,
  parseMarkup,
} from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { dots } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import { Alert } from '#widgets/dialogs/Alert';
import { showPart } from '#widgets/dialogs/showPart';
import { withTry } from '#widgets/fights/Tries';
import type { TriesView } from '#widgets/fights/TriesView';
import { figureOfPlayer } from '#widgets/figure/ownFigure';
import type { SubjectView } from '#widgets/figure/SubjectView';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import { CelebrityPopup } from '#widgets/tips/help/CelebrityPopup';
import { HelpDescFrame } from '#widgets/tips/help/HelpDescFrame';
import { CpArenaDanPopUi } from './CpArenaDanPopUi.ts';
import { CpArenaMsgProxy } from './CpArenaMsgProxy.ts';
import { CpArenaRankPopUi } from './CpArenaRankPopUi.ts';
import { askPage } from './CpArenaRankView.ts';
import { isDanDue } from './isDue.ts';
import type { Rivals } from './records.ts';
import {
  DAN_BOX,
  danScores,
  Op,
  type Refusal,
  readParams,
  refusals,
  triesNow,
  untilOpening,
} from './rules.ts';
import { tries } from './tries.ts';

/**
 * Given to sendOnce as the events that answer a request. The code update belongs here because a
 * refusal is an answer, too.
 */
const ANSWERS = [GEvent.CP_ARENA_INFO_UPDATE, GEvent.CP_ARENA_LIST_UPDATE, GEvent.CP_ARENA_CODE_UPDATE];
/** Stands there until a couple has entered, and while the player has nobody to enter with. */
const GATE = 'cparena_bgicon1';
const ALONE = 'cparena_bgicon2';

/** The arena of couples: whom the own one can challenge, or what it waits for. */
export class CpArenaView extends BaseUI {
  declare rankBtn: Button;
  declare rewardBtn: Button;
  declare ruleBtn: Button;
  declare helpBtn: Button;
  /** The couples to challenge, and all that goes with them. */
  declare listGroup: DisplayObject;
  declare rivalList: List;
  declare triesView: TriesView;
  declare nextLab: Label;
  declare refreshLab: Label;
  declare refreshBtn: Button;
  declare fightBtn: Button;
  /** What stands in their place: a button, or a word about the time. */
  declare waitGroup: DisplayObject;
  declare bgImg: Image;
  /** In its place while the arena is closed: the couple that has won the last week. */
  declare championsGroup: DisplayObject;
  declare championView1: SubjectView;
  declare championView2: SubjectView;
  declare championsLab: Label;
  declare waitLab: Label;
  declare timeLab: Label;
  declare goBtn: Button;
  declare wallBtn: Button;
  /** While nobody can enter: what the next dan brings, and the way to more strength. */
  declare prizeGroup: DisplayObject;
  declare prizeLab: Label;
  declare prizeList: PreviewList;
  declare tokenBtn: Button;
  /**
   * Bound to the list once in initView, so updateList refills this collection in place instead of
   * handing over a new one.
   */
  private readonly rivals = new ArrayCollection<Rivals>();
  private readonly params = readParams();
  /**
   * True when the ranking page names both champions; with half a couple the ordinary picture and
   * text stay.
   */
  private hasChampions = false;
  /** Whoever has the list before him keeps it past the closing time. */
  private isOpen = false;
  /** The next look for other rivals costs nothing. */
  private isFree = false;

  override initView(): void {
    this.rivalList.dataProvider = this.rivals;
    this.triesView.show(tries, 'martialart27');
  }

  override initEvent(): void {
    this.onTap(this.helpBtn, () => App.ui.popup(UIConst.CPFRAME, HelpDescFrame, HelpType.CP_ARENA_DESC));
    this.onTap(this.ruleBtn, this.__ruleHandler);
    this.onTap(this.rankBtn, () => App.ui.popup(UIConst.CPFRAME, CpArenaRankPopUi));
    this.onTap(this.rewardBtn, () => App.ui.popup(UIConst.CPFRAME, CpArenaDanPopUi));
    this.onTap(this.refreshBtn, this.__refreshHandler);
    this.onTap(this.goBtn, () => this.send(Op.ENTER));
    this.onTap(this.wallBtn, () => App.ui.openMain(UIConst.CP_WALLFRAME));
    this.onTap(this.fightBtn, this.__fightHandler);
    this.onTap(this.tokenBtn, () => App.ui.open('CpTokenView'));
    const events = [GEvent.CP_ARENA_INFO_UPDATE];
    // A function, not a value, so that each call counts the tries left at that moment.
    const canFight = () => tries.left() > 0;
    dots(
      this,
      { on: this.rewardBtn, rule: isDanDue, events },
      { on: this.goBtn, rule: canFight, events },
      { on: this.fightBtn, rule: canFight, events },
    );
    this.listen([GEvent.CP_ARENA_INFO_UPDATE, GEvent.CP_CPINFO], this.__infoHandler);
    this.listen(GEvent.CP_ARENA_LIST_UPDATE, this.updateList);
    // The page may come without a record. Two empty objects then stand for the champions, and
    // showChampions finds no names in them.
    askPage(this, RankType.COUPLES_SPORT_RANK, 0, (record) =>
      this.showChampions(record?.cpRole1 ?? {}, record?.cpRole2 ?? {}),
    );
    this.listen(GEvent.CP_ARENA_CODE_UPDATE, this.__codeHandler);
    this.listen(KsEvent.HEARTBEAT, this.__heartbeatHandler);
  }

  /**
   * Draws what App.cpArena already holds before it asks for the state, so the screen has a face
   * while the answer is on its way. That answer comes back through __infoHandler.
   */
  override initData(): void {
    this.__infoHandler();
    this.updateList();
    CpArenaMsgProxy.sendCpArenaOp(Op.STATE);
  }

  /**
   * Passes on what sendOnce returns; __refreshHandler shows its message only when this is true.
   */
  private send(op: Op): boolean {
    return sendOnce(this, () => CpArenaMsgProxy.sendCpArenaOp(op), ANSWERS);
  }

  // What there is to do

  /** The window of the week follows each message. */
  private __infoHandler(): void {
    // Strictly below zero: at the very second of the opening the count is 0, and the gate is still
    // shut. The flag has to be set before updateState reads it.
    this.isOpen = this.untilOpening < 0;
    this.updateState();
    this.__heartbeatHandler();
  }

  /** Before the first message nothing is open. */
  private get untilOpening(): number {
    // Negative while the arena is open. If the window runs from hour 20 to hour 22 after t, hour
    // 21 gives -3600, and hour 23 gives a week less three hours. Without t, Infinity counts as
    // closed. The bare name untilOpening below is the imported function, not this getter.
    const { t } = App.cpArena.info;
    return t ? untilOpening(t, App.clock.serverSecond) : Number.POSITIVE_INFINITY;
  }

  /**
   * Unmarried players get wallBtn whatever the window says. Married ones get the list if ir is set
   * and the arena is open, goBtn if it is open without ir, and the time, the prize and tokenBtn if
   * it is closed. The champions take the place of bgImg and waitLab only in that last case.
   */
  private updateState(): void {
    const { ir } = App.cpArena.info;
    const { isMarried } = App.cp;
    const isFighting = isMarried && !!ir && this.isOpen;
    showPart(this.listGroup, isFighting);
    showPart(this.waitGroup, !isFighting);
    showPart(this.wallBtn, !isMarried);
    showPart(this.goBtn, isMarried && !ir && this.isOpen);
    const isClosed = isMarried && !this.isOpen;
    for (const part of [this.timeLab, this.prizeGroup, this.tokenBtn]) showPart(part, isClosed);
    if (isClosed) this.showPrize();
    const isHonoured = isClosed && this.hasChampions;
    showPart(this.championsGroup, isHonoured);
    showPart(this.bgImg, !isHonoured);
    showPart(this.waitLab, !isHonoured);
    this.bgImg.source = IconManager.getCpRingIconById(isMarried ? GATE : ALONE);
    this.waitLab.text = Language.getString(
      isMarried ? (ir && !this.isOpen ? 'CpArena30' : 'cp_arena_welcome') : 'cp_arena_alone',
    );
  }

  /**
   * Runs whenever the ranking page arrives, perhaps long after the first drawing, so it ends with
   * updateState, which reads hasChampions.
   */
  private showChampions(one: Partial<RankVO>, other: Partial<RankVO>): void {
    this.hasChampions = !!one.name && !!other.name;
    this.championView1.show({ figure: figureOfPlayer(one) });
    this.championView2.show({ figure: figureOfPlayer(other) });
    this.championsLab.text = [one.name, other.name].join('\n');
    this.updateState();
  }

  private showPrize(): void {
    const { cpArena } = App;
    // The level serves as a zero-based index of the next dan, while the boxes count from 1. With
    // five scores the index stops at 4 and the box at 5, so whoever has reached the top still sees
    // the last dan.
    const next = Math.min(cpArena.getScoreDanLv(cpArena.info.mypoint), danScores().length - 1);
    this.prizeLab.text = Language.getString('cp_arena_prize', cpArena.getDanName(next));
    this.prizeList.goods = TemplateManager.getPreviewGInfo(DAN_BOX, next + 1);
  }

  private __heartbeatHandler(): void {
    const left = this.untilOpening;
    if (left >= 0) {
      // Infinity, the value before the first message, can't be written as a time; the empty string
      // then leaves the label blank.
      const time = Number.isFinite(left) ? DateUtil.formatDateBySec4(left) : '';
      this.timeLab.text = time && Language.getString('CpArena9', time);
      // Nobody is called to a gate that has closed.
      if (this.isOpen && !App.cpArena.info.ir) {
        // With ir set the flag stays true here, and the list stays until the next info message
        // recomputes it in __infoHandler.
        this.isOpen = false;
        this.updateState();
      }
      return;
    }
    // The window has opened since the last message: the count has gone from 0 to -1, and the face
    // changes without asking the server.
    if (!this.isOpen) {
      this.isOpen = true;
      this.updateState();
    }
    if (App.cpArena.info.ir) this.updateTimes(App.clock.serverSecond);
  }

  private updateTimes(now: number): void {
    const { info } = App.cpArena;
    const next = triesNow(info, now).left;
    this.nextLab.text = next ? Language.getString('martialart28', DateUtil.format1(next)) : '';
    this.triesView.update();
    // Free strictly after the wait is over. With ft 1000 and a freeTime of 600, second 1599 shows
    // one second left, 1600 shows zero, and 1601 is free. The flag is kept so that a tap on
    // refreshBtn does what the label says.
    const free = info.ft + this.params.freeTime - now;
    this.isFree = free < 0;
    const text = this.isFree
      ? Language.getString('CpArena1')
      : Language.getString('CpArena21', DateUtil.format1(free));
    this.refreshLab.textFlow = parseMarkup(text);
  }

  // The rivals

  private updateList(): void {
    const { cpDict } = App.cpArena;
    // Each record is copied before it gets its index, so the ones in cpDict stay as they are. Key
    // 0 becomes number 1.
    this.rivals.replaceAll(Object.keys(cpDict).map((key) => ({ ...cpDict[key], index: Number(key) + 1 })));
  }

  private __fightHandler(): void {
    // Without a selection the index finds nothing, and the tap has no effect.
    const rivals = this.rivals.source[this.rivalList.selectedIndex];
    if (!rivals || !App.scene.isCanSwitc()) return;
    // SCENE_SWITCH joins the answers because a fight that begins leads to another map.
    withTry(this, tries, () =>
      sendOnce(this, () => CpArenaMsgProxy.sendCpArenaFight(rivals.id), [...ANSWERS, GEvent.SCENE_SWITCH]),
    );
  }

  private __refreshHandler(): void {
    if (this.isFree) {
      if (this.send(Op.REFRESH)) msgTip(Language.getString('togethergift11'));
      return;
    }
    Alert.show2({
      text: Language.getString('CpArena10', App.cpArena.getRefreshMoney()),
      confirmCall: () => {
        // Jade and price are read again at the moment of consent, as both may have changed while
        // the dialog stood open.
        if (App.playerVo.fjade < App.cpArena.getRefreshMoney()) msgTip(Language.getString('moneyType6'));
        else if (this.send(Op.PAY_REFRESH)) msgTip(Language.getString('togethergift11'));
      },
    });
  }

  private __codeHandler(): void {
    // A code without an entry in refusals passes silently.
    const key = refusals[App.cpArena.code as Refusal];
    if (key) msgTip(Language.getString(key));
  }

  private __ruleHandler(): void {
    const { solo, couple } = this.params;
    const { mypoint, cpoint } = App.cpArena.info;
    const text = Language.getString('CpArena23', solo, couple, mypoint, cpoint);
    App.ui.popup(UIConst.CPFRAME, CelebrityPopup, Language.getString('CpArena22'), text);
  }
}

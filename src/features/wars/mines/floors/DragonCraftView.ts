/*
 * Shows the floors of the mines, the mines of the chosen floor, the attacks left and the leader of
 * the week, and opens the popups around them. Choosing a floor, by tap or by event, runs through
 * updateFloor, which refills the list of mines and then calls updateView; news from the server
 * calls updateView alone. The view keeps only copies of what App.dragon holds, and updateView
 * renews them. Floors and mines count from one in the data but from zero in the lists, so most
 * steps between the two add or take away one.
 */
import { App } from '#core/App';
import { msgTip } from '#core/globals';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { RankType } from '#core/tables/RankType';
import type { UpgradeTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  Events,
  type Label,
  type List,
  parseMarkup,
} from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseUI } from '#widgets/base/BaseUI';
import { dots, showDot } from '#widgets/base/dots';
import type { HeadCell } from '#widgets/base/HeadCell';
import type { TimeLabel } from '#widgets/base/TimeLabel';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import { CelebrityPopup } from '#widgets/tips/help/CelebrityPopup';
import { DragonMsgProxy } from '../DragonMsgProxy.ts';
import { type DragonMineVo, MINE_FOUND, type Miner, MineState } from '../protocol.ts';
import { DragonLogPopUI } from '../ranks/DragonLogPopUI.ts';
import { DragonRankPopUI } from '../ranks/DragonRankPopUI.ts';
import { MINE_EVENTS } from '../redPoints.ts';
import { floors, isSuper, minesOf } from '../rules.ts';
import { buyAttack } from './buyAttack.ts';
import { DragonFindAnimationPopUI } from './DragonFindAnimationPopUI.ts';
import { DragonKInfoPopUi } from './DragonKInfoPopUi.ts';
import { DragonLandPopUi } from './DragonLandPopUi.ts';
import { DragonMineNonePopUI } from './DragonMineNonePopUI.ts';
import { DragonMinePopUI } from './DragonMinePopUI.ts';

const { DRAGON_CRAFT } = UIConst;
/**
 * Land events of another kind leave the chosen floor as it is.
 */
const KIND_OF_LAND = 1;

/** A mine of a floor. */
export interface FloorMine {
  dragondata: UpgradeTemp;
  /**
   * The number of the floor, counted from one.
   */
  step: number;
}

/** The floors of the mines, and who digs there. */
export class DragonCraftView extends BaseUI {
  declare stepList: List;
  declare quaList: List;
  declare timeLabel: TimeLabel;
  declare seizeLabel: Label;
  declare fcLabel: Label;
  declare fpLabel: Label;
  declare firstGroup: DisplayObject;
  declare headIcon: HeadCell;
  declare nameLabel: Label;
  declare capLabel: Label;
  declare scoreLabel: Label;
  declare fnameLabel: Label;
  declare noneLabel: Label;
  declare onkeyBtn: Button;
  declare famillyBtn: Button;
  declare logBtn: Button;
  declare mineBtn: Button;
  declare rankBtn: Button;
  declare infoBtn: Button;
  declare addBtn: Button;
  /**
   * Attacks left, as updateView last saw them. They decide between searching and buying.
   */
  private buyc = 0;
  /**
   * Read at creation already, since initData needs the floor before any event has come.
   */
  private dragonMyInfo: DragonMineVo = App.dragon.dragonMineInfo();
  private readonly stepData = new ArrayCollection<number>();
  private readonly quaData = new ArrayCollection<FloorMine>();

  /**
   * The lists are tied to their collections once; later changes only replace what the collections
   * hold.
   */
  override initView(): void {
    this.stepData.replaceAll(floors());
    this.stepList.dataProvider = this.stepData;
    this.quaList.dataProvider = this.quaData;
  }

  override initEvent(): void {
    this.onTap(this.onkeyBtn, this.__onkeyFindKuangHandler);
    this.onTap(this.famillyBtn, this.__famillyLandHandler);
    this.onTap(this.logBtn, this.__seizeLogHandler);
    this.onTap(this.mineBtn, this.__mineKuangHandler);
    this.onTap(this.rankBtn, this.__rankHandler);
    this.onTap(this.infoBtn, this.__infoHandler);
    this.onTap(this.addBtn, this.__addChangeHandler);
    // Creation happens once, but coming into sight can happen again, so countdown and request hang
    // on this event.
    this.addEventListener(Events.ADDED_TO_STAGE, this.shown, this);
    this.stepList.addEventListener(Events.CHANGE, this.updateFloor, this);
    this.quaList.addEventListener(Events.ITEM_TAP, () =>
      this.__quaChangeHandler(this.quaList.selectedItem as FloorMine),
    );
    // The mines of a floor stay the same whatever happens to their holders, so the list is not
    // refilled and its selection survives. The ranking event is there for the leader.
    this.listen([...MINE_EVENTS, GEvent.GENERAL_RANK_UPDATE], this.updateView);
    this.listen(GEvent.DRAGON_LAND_EVENT, (kind: number, floor: number) => {
      if (kind === KIND_OF_LAND) this.select(floor);
    });
    // Both numbers count from one. Floor 2 with index 3 becomes minesOf(2)[2], and the popup gets
    // 1 as its floor. Selecting first makes the list behind the popup show the right floor.
    this.listen(MINE_FOUND, ({ floor, index }: { floor: number; index: number }) => {
      this.select(floor);
      App.ui.popup(DRAGON_CRAFT, DragonKInfoPopUi, null, minesOf(floor)[index - 1], floor - 1);
    });
    dots(
      this,
      { on: this.rankBtn, rule: () => RedPointUtils.checkScoreReward(), events: MINE_EVENTS },
      { on: this.mineBtn, rule: () => RedPointUtils.checkMineProtect(), events: MINE_EVENTS },
      { on: this.onkeyBtn, rule: () => App.dragon.checkAutoDragon(), events: MINE_EVENTS },
    );
  }

  /** Opens on the floor of the player's own mine. */
  override initData(): void {
    setScene(this, { name: '', note: '', value: '', beast: 'dragon' });
    // Without a mine the floor is 0 or missing, and the first floor opens.
    this.select(this.dragonMyInfo.floor || 1);
  }

  /** Each time that it comes into sight. A seizure that was asked for begins at once. */
  private shown(): void {
    const [, end] = App.dragon.today;
    this.timeLabel.countTo(end, { left: 'dragoncraft53', over: 'dragoncraft50' });
    DragonMsgProxy.askFloors();
    // Set by the offer that led here, which had checked beforehand whether a seizure was due.
    if (App.dragon.autoDragon) this.find();
  }

  /**
   * With nothing selected the list reports -1, which counts as the first floor here.
   */
  private get currIndex(): number {
    return Math.max(this.stepList.selectedIndex, 0);
  }

  /**
   * Takes a floor counted from one. It refreshes directly and does not wait for the list to report
   * the change.
   */
  private select(floor: number): void {
    this.stepList.selectedIndex = floor - 1;
    this.updateFloor();
  }

  private updateFloor(): void {
    const step = this.currIndex + 1;
    // Each mine carries its floor along, so a tap on it needs no second look at the list of
    // floors.
    this.quaData.replaceAll(minesOf(step).map((dragondata) => ({ dragondata, step })));
    this.updateView();
  }

  private updateView(): void {
    // Events may arrive before the labels exist.
    if (!this.initFinish) return;
    const { dragon } = App;
    this.buyc = dragon.buyc;
    this.dragonMyInfo = dragon.dragonMineInfo();
    // Missing as long as nothing is known of the family on this floor; both lines are then
    // emptied, so that those of the previous floor do not linger.
    const family = dragon.stepInfo[this.currIndex + 1];
    const rich = (label: Label, text: string) => {
      label.textFlow = parseMarkup(text);
    };
    rich(this.fcLabel, family ? Language.getString('dragoncraft18', family.fcount || 0) : '');
    // Kept in tenths: 35 is shown as 3.5.
    rich(this.fpLabel, family ? Language.getString('dragoncraft19', (family.fprofit || 0) / 10) : '');
    const colour = this.buyc > 0 ? Color.DQ1_S : Color.C_S;
    rich(
      this.seizeLabel,
      Language.getString('dragoncraft21', colour, this.buyc, dragon.getValueFromConfig(1)),
    );
    this.updateLeader();
  }

  private updateLeader(): void {
    // Without a ranking, or with an empty one, first is undefined, and the hint takes the place of
    // the leader.
    const [first] = (App.rank.getGeneralRankByType(RankType.CROSS_DRGRON_WEEK)?.rank ?? []) as Miner[];
    this.headIcon.showPlayer(first);
    showPart(this.firstGroup, !!first);
    this.noneLabel.text = first ? '' : Language.getString('rank10');
    // The labels keep their old texts, but the group around them is hidden by now.
    if (!first) return;
    this.nameLabel.text = Language.getString('public020', first.name);
    this.capLabel.text = Language.getString('public018', NumberUtil.goodsCount(first.cap ?? 0));
    this.scoreLabel.text = Language.getString('dragoncraft23', first.score || 0);
    this.fnameLabel.text = first.fname ? Language.getString('dragoncraft24', first.fname) : '';
  }

  /**
   * The order of the cases counts. The player's own mine comes first and opens its own popup, then
   * a closed super mine gives only a hint, and anything else shows its details, with the floor
   * counted from zero.
   */
  private __quaChangeHandler({ dragondata, step }: FloorMine): void {
    const index = this.quaList.selectedIndex + 1;
    const record = App.dragon.stepAllInfo[step]?.[index];
    // Compared as text, so a number and a string with the same digits match. A mine without a
    // record yields the word undefined, which matches no numeric id.
    const isOwn = String(record?.userid) === String(App.playerVo.uid);
    if (isOwn && App.dragon.holdsMine) App.ui.popup(DRAGON_CRAFT, DragonMinePopUI);
    else if (isSuper(dragondata) && record?.state === MineState.CLOSED)
      msgTip(Language.getString('dragoncraft44'));
    else App.ui.popup(DRAGON_CRAFT, DragonKInfoPopUi, null, dragondata, this.currIndex);
  }

  /**
   * Nothing happens while the scene forbids a change. With no attack left, the tap leads to buying
   * one instead.
   */
  private __onkeyFindKuangHandler(): void {
    if (!App.scene.isCanSwitc()) return;
    if (this.buyc > 0) this.find();
    else buyAttack(this);
  }

  /** What calls for it has been heard. */
  private find(): void {
    // The dot goes out at once, without waiting for the next event to check its rule.
    showDot(this.onkeyBtn, false);
    App.ui.popup(DRAGON_CRAFT, DragonFindAnimationPopUI);
  }

  /**
   * Without a family there is no land to show, so a hint appears instead.
   */
  private __famillyLandHandler(): void {
    if (App.family.info.isJoin) App.ui.popup(DRAGON_CRAFT, DragonLandPopUi);
    else msgTip(Language.getString('dragoncraft52'));
  }

  private __seizeLogHandler(): void {
    App.ui.popup(DRAGON_CRAFT, DragonLogPopUI);
  }

  private __mineKuangHandler(): void {
    // The same test as for a tap on a mine in the list, so both ways lead to the same popup.
    if (App.dragon.holdsMine) App.ui.popup(DRAGON_CRAFT, DragonMinePopUI);
    else App.ui.popup(DRAGON_CRAFT, DragonMineNonePopUI);
  }

  private __rankHandler(): void {
    App.ui.popup(DRAGON_CRAFT, DragonRankPopUI);
  }

  private __infoHandler(): void {
    App.ui.popup(
      DRAGON_CRAFT,
      CelebrityPopup,
      Language.getString('mines_title'),
      Language.getString('mines_rules'),
    );
  }

  private __addChangeHandler(): void {
    // The limit is the number shown beside the attacks left. With 6 of 6 no more can be bought,
    // with 5 of 6 buying is offered.
    if (this.buyc >= App.dragon.getValueFromConfig(1)) msgTip(Language.getString('dragoncraft41'));
    else buyAttack(this);
  }
}

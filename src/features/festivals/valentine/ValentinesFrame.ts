/*
 * Shows the dice board and turns the server's news into movement on it. A throw goes out through
 * the message proxy, whose info event brings the new layer, position and face. The run control
 * then spins and walks, and its closing event leads to the telling of the prize. The run control
 * holds where the player is shown, while the shared board state holds where the server has him,
 * and the two may differ until a walk ends. Its play flag bars another throw meanwhile.
 */
import { closeWhenOver } from '#activities/closeWhenOver';
import { countToEnd } from '#activities/countToEnd';
import { SummerPartyBoxPopUi } from '#activities/SummerPartyBoxPopUi';
import { words } from '#activities/words';
import { App } from '#core/App';
import { goodsList } from '#core/data/goodsList';
import { GObj } from '#core/GObj';
import { gate, passes } from '#core/gates/passes';
import { HELD_EVENTS, heldCount } from '#core/goods/held';
import { sendOnce } from '#core/net/sendOnce';
import { BitmapNumberType } from '#core/tables/BitmapNumberType';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { UIConst } from '#core/tables/UIConst';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import {
  type Button,
  type DisplayObject,
  Ease,
  type Group,
  type Image,
  type Label,
  motion,
  parseMarkup,
  Tween,
} from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { OutputAlert } from '#widgets/dialogs/OutputAlert';
import { showPart } from '#widgets/dialogs/showPart';
import { NumberView } from '#widgets/effects/NumberView';
import { ownFigure } from '#widgets/figure/ownFigure';
import type { SubjectView } from '#widgets/figure/SubjectView';
import { showPrizes } from '#widgets/prizes/showPrizes';
import { tellWon } from '#widgets/prizes/tellWon';
import { CelebrityPopup } from '#widgets/tips/help/CelebrityPopup';
import { canThrow, DICE, isAtGate, isFinished, valentines, valentinesReward } from './activities.ts';
import { AT_GATE, CELLS, gatePrize, MAX_LAYER, STEPS } from './board.ts';
import { landOf } from './lands.ts';
import { ValentinesAlert } from './ValentinesAlert.ts';
import { ValentinesGrid } from './ValentinesGrid.ts';
import { ValentinesMsgProxy } from './ValentinesMsgProxy.ts';
import { ValentinesRewardFrame } from './ValentinesRewardFrame.ts';
import { ValentinesRunControl } from './ValentinesRunControl.ts';
import { ValentinesSortFrame } from './ValentinesSortFrame.ts';

/** Where the player's feet are on a cell, and how long a step takes for the eye. */
const FEET = { x: 35, y: 62 };
const STEP_MS = 100;

/** A board of several layers: dice lead the player up the road, and what lies where he stops is his. */
export class ValentinesFrame extends BaseUI {
  declare back: Image;
  declare gridGroup: Group;
  declare pointer: DisplayObject;
  declare shine: DisplayObject;
  declare token: SubjectView;
  declare layerGroup: Group;
  declare leftTimeTxt: Label;
  declare costTxt: Label;
  declare countTxt: Label;
  declare endLab: DisplayObject;
  declare turnBack: Button;
  declare morePlayBtn: Button;
  declare outputBtn: Button;
  declare rankBtn: Button;
  declare rewardBtn: Button;
  declare rulesBtn: Button;
  /**
   * In the order of the board's cells: index 0 is the start, without goods, and index STEPS is the
   * last cell with its sign. Positions from the server are used as indexes here.
   */
  private readonly grids: ValentinesGrid[] = [];
  private readonly layerView = new NumberView();
  private run!: ValentinesRunControl;
  /**
   * Zero until the first layout. As the server's layer starts at 1, this forces that layout, and
   * it also makes the token appear in place without a glide.
   */
  private shownLayer = 0;
  /** A throw was sent, and what it has brought is still to be told; and its face. */
  private isThrown = false;
  /**
   * Kept apart from the shared roll, which later news can overwrite while the hand still spins.
   */
  private rolled = 0;

  override initView(): void {
    for (const [place, [x, y]] of CELLS.entries()) {
      const grid = Object.assign(new ValentinesGrid(), { x, y, index: place + 1 });
      grid.entered = () => this.moveToken(x + FEET.x, y + FEET.y);
      this.grids.push(this.gridGroup.addChild(grid));
    }
    // Layers count from 1 and the split list from 0, so layer 2 shows the second entry.
    this.grids[STEPS].asked = () => {
      const { bigpreview, layer } = App.valentines.valentinesVo;
      GObj.create(SummerPartyBoxPopUi).show(goodsList(bigpreview.split(';')[layer - 1]));
    };
    this.layerGroup.addChild(this.layerView);
    this.token.show({ figure: ownFigure() });
    this.run = new ValentinesRunControl(this.grids, this.pointer, this.shine);
  }

  override initEvent(): void {
    closeWhenOver(this, valentines);
    const { run, turnBack, morePlayBtn, outputBtn, rankBtn, rewardBtn } = this;
    this.onTap(turnBack, this.__rollHandler);
    this.onTap(morePlayBtn, () => {
      // The popup gets the same run control, so a throw sent from there is seen by the info
      // handler here.
      if (this.canRoll()) App.ui.popup(UIConst.VALENTINES, ValentinesAlert, null, run);
    });
    this.onTap(outputBtn, () => {
      // Nobody pays for dice that he can't throw.
      if (this.isOpen()) OutputAlert.show(DICE, 1);
    });
    this.onTap(rankBtn, () => App.ui.popup(UIConst.VALENTINES, ValentinesSortFrame));
    this.onTap(rewardBtn, () => App.ui.popup(UIConst.VALENTINES, ValentinesRewardFrame));
    this.onTap(this.rulesBtn, () => {
      const { describe, detail } = App.funny.getValentinesFunny() ?? {};
      App.ui.popup(null, CelebrityPopup, words(describe), words(detail));
    });
    this.listen(GEvent.VALENTINES_INFO, this.__infoHandler);
    this.listen([...HELD_EVENTS, GEvent.FUNNY_USER_UPDATE], this.showDice);
    // The run control sends this when a walk ends. A layout without a throw on show calls the same
    // handler directly.
    this.listen(GEvent.FIND_IMM_PLAY_COMPLETEED, this.__walkedHandler);
    // Whatever the lost server had in hand, it tells where the player stands.
    this.listen(KsEvent.GAME_RECONNECTION, () => {
      // An answer lost with the connection would leave the flag set and bar all further throws. A
      // movement under way is left alone, since its last step clears the flag.
      if (!run.isMoving) run.isPlay = false;
    });
  }

  override initData(): void {
    // Must come before the refresh: with a leftover face the layout would stop early and not
    // record where the player is shown.
    App.valentines.valentinesVo.roll = 0;
    this.refreshView();
    const endOf = () => App.funny.getValentinesFunny()?.endTime;
    countToEnd(this, endOf, (seconds) => {
      const time = DateUtil.formatDateBySec4(seconds);
      this.leftTimeTxt.textFlow = parseMarkup(
        seconds > 0 ? Language.getString('purchase03', time) : Language.getString('public035'),
      );
      if (seconds <= 0) this.showDice();
    });
  }

  override removeEvent(): void {
    // The run control is registered for every frame, so it has to be disposed of here, or it would
    // go on driving cells of a closed board.
    Tween.removeTweens(this.token);
    this.run.dispose();
  }

  private refreshView(): void {
    const { run, shownLayer } = this;
    const { valentinesVo: vo } = App.valentines;
    // Only a new layer is laid out. Within a layer the walk itself marks the cells.
    if (vo.layer !== shownLayer) this.layOut();
    // The words for several throws wait until there is a position above 0. Positions beyond the
    // last cell are told as STEPS.
    if (!run.isZentia || vo.position <= 0) return;
    App.msgtip.show(Language.getString('valentines18', vo.layer, Math.min(vo.position, STEPS)));
    run.isZentia = false;
  }

  /** Lays out a layer. While a throw is on show, the player stays where he is until the walk takes him on. */
  private layOut(): void {
    const { run, grids, back } = this;
    const { layer, position, preview, roll } = App.valentines.valentinesVo;
    const isLast = layer >= MAX_LAYER;
    run.rest(1);
    this.showDice();
    const goods = preview.split('|');
    // The start cell has no entry in the preview, so cell 3 takes the goods at index 2. Missing
    // entries become empty strings.
    for (const [place, grid] of grids.slice(0, STEPS).entries()) {
      if (place) grid.goodsStr = goods[place - 1] ?? '';
      // At position 0 all these cells are fresh, and the start cell draws the token to itself
      // unless a throw is on show.
      if (!position) grid.reset(!place && !run.isPlay);
      else if (!run.isPlay && place) {
        // At position 4, cells 1 to 3 turn pale as passed, cell 4 is hit and pulls the token
        // there, and those from 5 on are fresh.
        if (place > position) grid.reset();
        else grid.isHit = place === position;
      }
    }
    grids[0].sign = 'relic/rose.png';
    grids[STEPS].sign = `relic/${isLast ? 'standard-gate' : 'gift'}.png`;
    if (isLast && position >= AT_GATE) grids[STEPS].isHit = true;
    else grids[STEPS].reset();
    this.shownLayer = layer;
    this.layerView.setNumber(layer, BitmapNumberType.VALENTINES_NUM);
    back.source = landOf(layer);
    // With a face still to be shown, the last shown place must stay as it was, because the walk
    // starts from it. Otherwise the player already stands there, and the records are brought level
    // so that no walk follows.
    if (roll) return;
    this.__walkedHandler();
    run.lastPosition = position;
    run.lastLayer = layer;
  }

  /** What a throw takes, and whether there is one left. */
  private showDice(): void {
    const { turnBack, morePlayBtn, rewardBtn, endLab } = this;
    const held = heldCount(DICE);
    const isOver = isFinished();
    const isOn = !isOver && !App.funny.getValentinesFunny()?.isExpired;
    this.costTxt.text = Language.getString(isAtGate() ? 'valentines_gate_help' : 'valentines_cost');
    this.countTxt.text = Language.getString('valentines_count', held);
    turnBack.label = Language.getString(isAtGate() ? 'valentines_gate' : 'valentines_roll');
    showPart(endLab, isOver);
    for (const part of [turnBack, this.costTxt]) showPart(part, isOn);
    // The last throw stands for itself.
    showPart(morePlayBtn, isOn && !isAtGate());
    showDot(turnBack, canThrow());
    showDot(rewardBtn, App.funny.isLit(valentinesReward));
  }

  private moveToken(x: number, y: number): void {
    // The former glide is removed first, or it would pull the token away from its new place. A
    // glide is used only during a movement that can be seen.
    const { token, run, shownLayer } = this;
    Tween.removeTweens(token);
    if (shownLayer && run.isMoving && motion.isSeen) Tween.get(token).to({ x, y }, STEP_MS, Ease.sineInOut);
    else Object.assign(token, { x, y });
  }

  /** There is still something to throw for. */
  private isOpen(): boolean {
    // The first gate fails when there is no record, no bag or no time left. The second fails once
    // the board is finished.
    const record = App.funny.getValentinesFunny();
    return passes(
      gate(() => !!record?.bagList.length && record.residueTime > 0, 'public035'),
      gate(() => !isFinished(), 'valentines13'),
    );
  }

  private canRoll(): boolean {
    // The checks run in this order so that dice are offered only to someone who could throw them
    // now.
    if (!this.isOpen() || !passes(gate(() => !this.run.isPlay, 'platform6'))) return false;
    if (heldCount(DICE) > 0) return true;
    OutputAlert.show(DICE, 1);
    return false;
  }

  private __rollHandler(): void {
    const { run } = this;
    if (!this.canRoll()) return;
    // The check above has already made sure that there is a first bag.
    const [bag] = App.funny.getValentinesFunny()?.bagList ?? [];
    // The flags are set only when the request really went out. Otherwise no answer would come to
    // clear them.
    if (!sendOnce(run, () => ValentinesMsgProxy.sendRoll('', bag.id, 1), GEvent.VALENTINES_INFO)) return;
    run.isPlay = this.isThrown = true;
    run.isZentia = false;
  }

  private __infoHandler(): void {
    const { run } = this;
    const { valentinesVo: vo } = App.valentines;
    // News counts as an answer only while a throw is asked for and nothing moves yet.
    const isAsked = run.isPlay && !run.isMoving;
    // A face that nobody waits for is no news.
    if (!isAsked && !run.isMoving) vo.roll = 0;
    this.refreshView();
    // News during a movement starts no second one. If the hand still spins, the walk after it
    // reads the newest place anyway.
    if (run.isMoving) return;
    if (isAsked && vo.roll) {
      this.isThrown = true;
      this.rolled = vo.roll;
      run.play();
    } else this.catchUp();
  }

  /** Walks to where the server has the player, if that is elsewhere. */
  private catchUp(): void {
    const { run } = this;
    const { layer, position } = App.valentines.valentinesVo;
    // If the player is already shown where the server has him, the flag is cleared and the next
    // throw is free.
    run.isPlay = run.lastLayer !== layer || run.lastPosition !== position;
    if (run.isPlay) run.walkTo(layer, position);
    else this.isThrown = false;
  }

  /** The player stands: what lay there is his. */
  private __walkedHandler(): void {
    // Both values are read before they are cleared below, so a prize is told once and a second
    // call stays silent.
    const { isThrown, rolled, grids } = this;
    const { valentinesVo: vo } = App.valentines;
    this.rolled = vo.roll = 0;
    this.isThrown = false;
    this.showDice();
    if (!isThrown) return;
    // A finished board with a face pays the prize of that face. Otherwise only cells from 1 to
    // STEPS - 1 are told, since the start and the last cell carry signs instead of goods.
    if (isFinished() && rolled) showPrizes(goodsList(gatePrize(rolled)), UIConst.VALENTINES);
    else if (vo.position > 0 && vo.position < STEPS) tellWon(goodsList(grids[vo.position].goodsStr));
  }
}

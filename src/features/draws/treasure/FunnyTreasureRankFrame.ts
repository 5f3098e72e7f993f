/*
 * Shows a player's standing in one draw and hands out the rewards for points. `draw` takes the
 * activity's id and type, which decide the draw data and the rankings used everywhere else. From
 * there two paths run side by side: `showLadder` repaints the upper part whenever the draw or a
 * box changes, and `showRanking` swaps the lower part whenever a tab is chosen. A claim sends its
 * request and leaves the repainting to the event that follows.
 */
import type { DrawData } from '#activities/draws/DrawData';
import { DrawRankView } from '#activities/draws/DrawRankView';
import { ladderPrize } from '#activities/draws/ladder';
import { App } from '#core/App';
import { CommonMsgProxy } from '#core/common/CommonMsgProxy';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { TemplateManager } from '#core/data/TemplateManager';
import { msgTip } from '#core/globals';
import { sendOnce } from '#core/net/sendOnce';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import {
  type Button,
  type DisplayObject,
  Events,
  type Group,
  type Label,
  type ToggleButton,
  ToggleButtonGroup,
} from '#engine';
import { showDot } from '#widgets/base/dots';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';
import { withBagRoom } from '#widgets/dialogs/withBagRoom';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import { rankingsOf } from './activities.ts';

/**
 * How far the player is in a draw: the next reward for points above, and below it the places of players and of servers.
 * It opens with the id and the type of the activity.
 */
export class FunnyTreasureRankFrame extends PopUI {
  /** What the next reward needs, and what it is. */
  declare descTxt: Label;
  /**
   * Filled from `prizes`, which `claim` uses again.
   */
  declare previewList: PreviewList;
  /**
   * Shares its place with `getedImg`; `showLadder` shows one of the two.
   */
  declare getBtn: Button;
  declare getedImg: DisplayObject;
  /**
   * Hidden where there is no prize for servers; the ranking of players then stands alone.
   */
  declare tabRow: Group;
  declare personalBtn: ToggleButton;
  declare areaBtn: ToggleButton;
  declare viewGroup: Group;
  /**
   * Its index is also the index into `rankings` and `views`: 0 for players, 1 for servers.
   */
  private readonly toggles = new ToggleButtonGroup();
  /**
   * Made when a tab is first opened and then kept, so going back to a tab does not build or fill
   * it again.
   */
  private readonly views: (DrawRankView | undefined)[] = [];
  /**
   * What the reward shown now consists of, kept so that `claim` can check for room in the bag.
   */
  private prizes: readonly GoodsInfo[] = [];
  private funnyType = 0;
  private funnyId: number | undefined;

  protected override draw(funnyId?: unknown, funnyType?: unknown): void {
    this.funnyId = Number(funnyId) || undefined;
    this.funnyType = Number(funnyType) || 0;
    // The event belongs to the draw, so it is known only once the type is.
    if (this.draws) this.listen(this.draws.rules.event, this.showLadder);
    if (!this.draws) return;
    // Servers race where that has prizes.
    const [, areas] = this.rankings;
    // The server tab depends on prizes being there at this moment, not just on a ranking being
    // listed.
    showPart(this.tabRow, !!areas?.prizes?.());
    this.showLadder();
    // `showRanking` runs from the CHANGE event alone, so this is what opens the first ranking. The
    // listener from `initEvent` has to be in place by then.
    this.toggles.selectedIndex = 0;
  }

  override initEvent(): void {
    const { toggles, personalBtn, areaBtn, getBtn } = this;
    // The order sets the index of each button and must match the order in `rankingsOf`.
    for (const button of [personalBtn, areaBtn]) toggles.addToggleButton(button);
    toggles.addEventListener(Events.CHANGE, this.showRanking, this);
    getBtn.addEventListener(Events.TOUCH_TAP, this.claim, this);
    this.listen(GEvent.STAGE_BOX_STATE_UPDATE, this.showLadder);
  }

  override dispose(): void {
    if (this.destory) return;
    // Views of tabs not chosen have been taken off the stage and hang on no parent, so they are
    // disposed of one by one, before the frame itself.
    for (const view of this.views) view?.dispose();
    this.toggles.dispose();
    super.dispose();
  }

  private get draws(): DrawData | undefined {
    return App.funny.drawsOf(this.funnyType);
  }

  private get rankings() {
    // A draw without rankings, like the mill, gets an empty list, and `showRanking` then stops
    // early.
    return rankingsOf[this.funnyType] ?? [];
  }

  private showRanking(): void {
    const { views, rankings, viewGroup } = this;
    const index = this.toggles.selectedIndex;
    const ranking = rankings[index];
    if (!ranking) return;
    const view = views[index] ?? Object.assign(new DrawRankView(), { left: 0, right: 0, top: 0, bottom: 0 });
    for (const other of views) if (other !== view) other?.removeFromParent();
    viewGroup.addChild(view);
    // Filled just once. The missing entry in `views` marks the first time, so it may be stored
    // only after this line.
    if (!views[index]) view.show({ ...ranking, activity: this.funnyId });
    views[index] = view;
  }

  private showLadder(): void {
    const { draws, descTxt, previewList, getBtn, getedImg } = this;
    const { next, value = 0 } = draws?.ladder ?? {};
    // Without a next reward the upper part keeps what it last showed.
    if (!draws || !next) return;
    const { need, state } = next;
    // The colour tells whether the points suffice: with 50 needed, 49 gives `Color.C` and 50 gives
    // `Color.B`.
    const colour = value >= need ? Color.B : Color.C;
    descTxt.textFlow = Language.getFlow('funny19', need, colour, value, need);
    this.prizes = TemplateManager.getPreviewGInfoByKey(ladderPrize(draws.rules, need));
    previewList.goods = this.prizes;
    // Three cases: claimed shows the note, claimable the button with a dot, and anything else the
    // button without one, whose tap ends in a hint.
    showPart(getedImg, state === 'claimed');
    showPart(getBtn, state !== 'claimed');
    showDot(getBtn, state === 'claimable');
  }

  private claim(): void {
    const { draws } = this;
    const { next } = draws?.ladder ?? {};
    const kind = draws?.rules.ladder?.kind;
    if (!next || kind === undefined) return;
    if (next.state !== 'claimable') {
      msgTip(Language.getString('406'));
      return;
    }
    // The request counts rewards from one, so index 0 is sent as 1.
    const send = () => CommonMsgProxy.receiveStageBoxReward(kind, next.index + 1);
    // The event awaited here is the one `initEvent` listens to, and so the next reward appears.
    withBagRoom(this.prizes, () => void sendOnce(this, send, GEvent.STAGE_BOX_STATE_UPDATE));
  }
}

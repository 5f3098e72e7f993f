/*
 * Lists the players of the ladder in two tabs, this server and all servers, and tells the player's
 * own place. currRankType is the state that the rest goes by: showTab sets it, asks for a newer
 * list if the known one is too old, and draws at once what is there. The answer arrives through
 * RANK_UPDATE_DATA and leads to updateList again. In the tab of all servers the second button
 * group picks which slice of the list is shown.
 */
import { App } from '#core/App';
import { msgTip } from '#core/globals';
import { askIfOlder } from '#core/net/askIfOlder';
import { RankMsgProxy } from '#core/ranks/RankMsgProxy';
import type { RankListVO } from '#core/ranks/records';
import { GEvent } from '#core/tables/GEvent';
import { RankType } from '#core/tables/RankType';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  Events,
  type Image,
  type Label,
  type List,
  type Scroller,
  type ToggleButton,
  ToggleButtonGroup,
} from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { BoxFrame } from '#widgets/dialogs/BoxFrame';
import { showPart } from '#widgets/dialogs/showPart';
import type { RankPlace } from '#widgets/goals/RankRow';
import { ArenaMsgProxy } from '../ArenaMsgProxy.ts';
import { GROUP_SIZE, GROUPS, STAGE_BOX, stageAt, stageIcon, stagePreview } from '../rules.ts';

const showReward = (stage: number) => new BoxFrame().show(STAGE_BOX, 1, 1, stagePreview(stage));

/** How all stand on the ladder: those of this server, or those of all, in the groups that they would have in the finals. */
export class CrossArenaRankFrame extends PopUI {
  declare titleLab: Label;
  declare serviceBtn: ToggleButton;
  declare crosserviceBtn: ToggleButton;
  declare groupGroup: DisplayObject;
  declare groupBtn_1: ToggleButton;
  declare groupBtn_2: ToggleButton;
  declare groupBtn_3: ToggleButton;
  declare rankScroller: Scroller;
  declare rankList: List;
  declare rankingLab: Label;
  declare stageIcon: Image;
  declare boxBtn: Button;
  declare lasttimeBtn: Button;
  private readonly btnGroup = new ToggleButtonGroup();
  private readonly groupMgr = new ToggleButtonGroup();
  private readonly datas = new ArrayCollection<RankPlace>();
  /**
   * currRank and isCross both derive from this, so changing it switches the data and the grouping
   * together.
   */
  private currRankType: string = RankType.cross_arena_rank;

  private get currRank(): RankListVO | undefined {
    return App.rank.getData(this.currRankType);
  }

  private get isCross(): boolean {
    return this.currRankType === RankType.cross_arena_server_rank;
  }

  override initView(): void {
    this.rankList.dataProvider = this.datas;
    // The order of adding matters: showTab takes index 1 for the tab of all servers, and
    // updateList counts groups by the index of their button.
    for (const button of [this.serviceBtn, this.crosserviceBtn]) this.btnGroup.addToggleButton(button);
    for (const button of [this.groupBtn_1, this.groupBtn_2, this.groupBtn_3])
      this.groupMgr.addToggleButton(button);
    this.stageIcon.source = stageIcon(App.arena.crossArenaVo.stage);
  }

  override initEvent(): void {
    this.btnGroup.addEventListener(Events.CHANGE, this.showTab, this);
    this.groupMgr.addEventListener(Events.CHANGE, this.updateList, this);
    this.boxBtn.addEventListener(Events.TOUCH_TAP, () => showReward(App.arena.crossArenaVo.stage));
    this.lasttimeBtn.addEventListener(Events.TOUCH_TAP, () => {
      // The first period has no earlier one whose best could be shown.
      if (App.arena.crossArenaVo.period > 1) App.arena.showTop();
      else msgTip(Language.getString('ladder_no_top'));
    });
    this.listen(GEvent.RANK_UPDATE_DATA, ({ type }: RankListVO) => {
      // A list of the other tab may arrive late; it must not reset the scroll position of the one
      // on view.
      if (type === this.currRankType) this.updateList();
    });
  }

  override initData(): void {
    this.groupMgr.selectedIndex = 0;
    this.btnGroup.selectedIndex = 0;
  }

  override dispose(): void {
    if (this.disposed) return;
    this.btnGroup.dispose();
    this.groupMgr.dispose();
    super.dispose();
  }

  private showTab(): void {
    const isCross = this.btnGroup.selectedIndex === 1;
    const type = isCross ? RankType.cross_arena_server_rank : RankType.cross_arena_rank;
    // Set before the lines below, as currRank and updateList read it; otherwise the age of the
    // other tab's list would be checked.
    this.currRankType = type;
    this.titleLab.text = Language.getString(isCross ? 'crossarena2' : 'crossarena1');
    showPart(this.groupGroup, isCross);
    askIfOlder(this.currRank?.rtime, () =>
      isCross ? ArenaMsgProxy.crossArenaCrossRank(type) : RankMsgProxy.getRankList(type),
    );
    this.updateList();
  }

  private updateList(): void {
    const { list = [], order = 0 } = this.currRank ?? {};
    // How many places lie before the chosen group. With groups of 16, the second starts at 16, so
    // rank 17 is shown as place 1.
    const first = this.isCross ? GROUP_SIZE * this.groupMgr.selectedIndex : 0;
    const shown = this.isCross ? list.slice(first, first + GROUP_SIZE) : list;
    this.rankScroller.scrollV = 0;
    this.datas.replaceAll(
      shown.map((player) => ({
        place: player.rank - first,
        player,
        value: String(player.score),
        // Goes by the stage that this player's score has reached, not by the stage of whoever
        // taps.
        box: () => showReward(stageAt(player.score)),
      })),
    );
    this.rankingLab.text = Language.getString('rank0', this.placeOf(order));
  }

  /** "Group B-1" for place 17 of all. Whoever is behind the last group has no place there. */
  private placeOf(order: number): string | number {
    // An order of 0 means no place and would give group -1 here, so the next line catches it
    // before the group is used.
    const group = Math.floor((order - 1) / GROUP_SIZE);
    if (!order || (this.isCross && group >= GROUPS)) return Language.getString('public042');
    if (!this.isCross) return order;
    // Groups count from 0 and their names start at crossarena46: with groups of 16, place 17 is in
    // group 1, named by crossarena47, at (16 % 16) + 1 = 1.
    return `${Language.getString(`crossarena${46 + group}`)}-${((order - 1) % GROUP_SIZE) + 1}`;
  }
}

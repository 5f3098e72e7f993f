/*
 * Shows the titles group by group, with the player's figure and total power beside them. The
 * groups are cut once from the shared templates, while the visible list is worked out anew from
 * the chosen group, the bag and the channel, then sorted into one lasting collection. Server news
 * changes the templates in place, so the events only have to refresh dots, the worn title and, if
 * a title has come or gone, the list. Buttons and groups share their index, which ties the bar to
 * the data.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { later } from '#core/time/later';
import {
  ArrayCollection,
  Events,
  type Group,
  type Label,
  type List,
  type Scroller,
  ToggleButton,
  ToggleButtonGroup,
} from '#engine';
import { openSdk } from '#platform/game/openSdk';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { fadeEnds } from '#widgets/base/fadeEnds';
import type { PowerView } from '#widgets/base/PowerView';
import type { AppellIcon } from '#widgets/figure/AppellIcon';
import { ownFigure } from '#widgets/figure/ownFigure';
import type { SubjectView } from '#widgets/figure/SubjectView';
import { AppellItem, type ListedTitle } from './AppellItem.ts';
import { isActive, isListed, sorted } from './AppellManager.ts';

/** How much of a neighbour shows beside the chosen group. */
const MARGIN = 24;

/**
 * The delay before the chosen group's button is scrolled into view.
 */
const ROWS_READY = 50;

const GROUPS = [1, 2, 3, 4, 5, 6, 7] as const;

/** All titles in seven groups, and the player under the one that is worn. */
export class AppellView extends BaseUI {
  declare ownView: SubjectView;
  declare titleIcon: AppellIcon;
  declare nameLab: Label;
  declare fightView: PowerView;
  declare groupScroller: Scroller;
  declare groupBar: Group;
  declare titleScroller: Scroller;
  declare titleList: List;
  private readonly groupButtons = new ToggleButtonGroup();
  /**
   * One collection for the life of the view: its content is replaced, so the list keeps its data
   * provider.
   */
  private readonly shown = new ArrayCollection<ListedTitle>([]);
  private groups: ListedTitle[][] = [];

  override initView(): void {
    this.titleList.itemRenderer = AppellItem;
    this.titleList.dataProvider = this.shown;
    const { all } = App.appell;
    // The templates outlive this view, so rows left open last time are folded here.
    for (const title of all as ListedTitle[]) title.showOrHide = false;
    // Only closed titles are left out at this point. Secret ones stay in and are filtered by
    // listed, because they can become visible later.
    this.groups = GROUPS.map((group) => all.filter(({ showgroup, isopen }) => isopen && showgroup === group));
    for (const group of GROUPS) {
      // The last one is there only where somebody has something to put into it.
      if (group === GROUPS.at(-1) && !all.some(({ showgroup = 0 }) => showgroup >= group)) break;
      const button = this.groupBar.addChild(new ToggleButton());
      Object.assign(button, { kind: 'choice', label: Language.getString(`titles_group_${group}`) });
      this.groupButtons.addToggleButton(button);
    }
  }

  override initEvent(): void {
    fadeEnds(this.groupScroller, MARGIN / 2);
    this.groupButtons.addEventListener(Events.CHANGE, this.updateList, this);
    // The list is rebuilt only when the number of visible titles differs, since updateList scrolls
    // back to the top. Otherwise the rows redraw themselves and the player keeps the place.
    this.listen([GEvent.GOODS_UPDATE, GEvent.APPELL_INFO_UPDATE], () => {
      this.updateDots();
      // Goods may bring a title that was kept secret.
      if (this.listed.length !== this.shown.source.length) this.updateList();
    });
    this.listen([GEvent.WEAR_APPELL_CHANGE, GEvent.APPELL_INFO_UPDATE], this.updateWorn);
  }

  /** Begins where there is something to do, or else with the worn title or one to wear. */
  override initData(): void {
    const { apid } = App.playerVo;
    const ready = this.groups.findIndex((titles) => RedPointUtils.checkAppellRedPoint(titles));
    const worn = this.groups.findIndex((titles) => titles.some(({ tid }) => tid === apid));
    const owned = this.groups.findIndex((titles) => titles.some(isActive));
    // findIndex gives -1 for no match, and 0 is a proper group, hence the test for at least 0.
    // With -1, 2 and 0 the view opens on index 2; with three times -1 it opens on the first group.
    this.groupButtons.selectedIndex = [ready, worn, owned].find((group) => group >= 0) ?? 0;
    later(this, ROWS_READY, () => this.revealGroup());
    this.updateList();
    this.updateDots();
    this.updateWorn();
  }

  override dispose(): void {
    // Lets a second call pass without disposing the button group again.
    if (this.destory) return;
    this.groupButtons.dispose();
    super.dispose();
  }

  /** The titles of the chosen group that the player may see. */
  private get listed(): ListedTitle[] {
    const channel = openSdk().getSN();
    // Worked out on each call, as goods in the bag can make a title visible. An index without a
    // group gives an empty list.
    return (this.groups[this.groupButtons.selectedIndex] ?? []).filter((title) => isListed(title, channel));
  }

  private updateList(): void {
    // A scroll still running would carry on from the top, so it is stopped before the position is
    // reset.
    this.titleScroller.stopAnimation();
    this.titleScroller.scrollV = 0;
    // sorted returns a new array, so the order within the groups stays as it was.
    this.shown.replaceAll(sorted(this.listed, App.playerVo.apid));
  }

  /** There are more groups than fit side by side. */
  private revealGroup(): void {
    const { groupScroller, groupBar } = this;
    // The button's x and width are read next and must come from a finished layout.
    this.stage?.layoutNow();
    const { x = 0, width = 0 } = groupBar.getChildAt(this.groupButtons.selectedIndex) ?? {};
    // Brings the right edge of the button and a margin into view. A button at 500, 100 wide, in a
    // scroller of 400 gives 500 + 100 + 24 - 400 = 224. One that already fits gives a negative
    // number, which becomes 0.
    groupScroller.scrollH = Math.max(x + width + MARGIN - groupScroller.width, 0);
  }

  private updateDots(): void {
    // The bar may have one button fewer than there are groups, but only the last can be lacking,
    // so the indexes still agree.
    for (const [index, button] of this.groupBar.children.entries())
      showDot(button, RedPointUtils.checkAppellRedPoint(this.groups[index]));
  }

  private updateWorn(): void {
    const { apid, apgrade, name } = App.playerVo;
    this.ownView.show({ figure: ownFigure() });
    // As in the rows, a missing or zero grade is drawn as grade 1.
    this.titleIcon.setData(apid, apgrade || 1);
    this.nameLab.text = name;
    this.fightView.update(App.appell.totalCap);
  }
}

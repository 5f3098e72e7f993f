/*
 * Shows the player against somebody else, one row for each compared value. RankAlert puts the
 * given rows into a collection that feeds the list, and each RankAlertItem fills its texts and
 * sizes its bar by barWidth. Only the own bar is scaled; the other one is just shown or hidden.
 */
import { NumberUtil } from '#core/text/NumberUtil';
import { ArrayCollection, type DisplayObject, type Label, type List } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { PopUI } from '#widgets/base/PopUI';

/** The player beside somebody else. */
export interface Comparison {
  desc: string;
  iconImg: string;
  myname: string;
  rankData: number;
  oname: string;
  otherData: number;
}

/** Compares the player with others, in bars. */
export class RankAlert extends PopUI {
  declare compareList: List;
  private readonly rows = new ArrayCollection<Comparison>();

  protected override draw(rows?: unknown): void {
    // Without rows the list is emptied, so none of an earlier comparison stay.
    this.rows.replaceAll((rows as Comparison[] | undefined) ?? []);
  }

  override initView(): void {
    this.compareList.itemRenderer = RankAlertItem;
    this.compareList.dataProvider = this.rows;
  }
}

/** The own bar is full a little before it has as much as the other one, and is seen unless there is nothing. */
const FULL = 224;
const MOST = 174;
const LEAST_PERCENT = 5;

export class RankAlertItem extends BaseItemRenderer<Comparison | undefined> {
  declare iconImg: ImageIcon;
  declare descLab: Label;
  declare myNameLab: Label;
  declare myValueLab: Label;
  declare myBar: DisplayObject;
  declare otherNameLab: Label;
  declare otherValueLab: Label;
  declare otherBar: DisplayObject;

  protected override draw({ desc, iconImg, myname, rankData, oname, otherData }: Comparison): void {
    this.iconImg.source = iconImg;
    this.descLab.text = desc;
    this.myNameLab.text = myname;
    this.myValueLab.text = NumberUtil.goodsCount(rankData);
    this.otherNameLab.text = oname;
    this.otherValueLab.text = NumberUtil.goodsCount(otherData);
    this.myBar.width = barWidth(rankData, otherData);
    this.myBar.visible = rankData > 0;
    this.otherBar.visible = otherData > 0;
    // A tie counts as ahead.
    this.skinState = rankData >= otherData ? 'ahead' : undefined;
  }
}

/**
 * Scales the own value against the other: 50 to 100 gives 112, and 80 to 100 gives 179, cut to
 * 174. Below 5 percent the width is held at 11.2. If only the other value is 0, the quotient is
 * infinite and the bar takes 174.
 */
export function barWidth(own: number, other: number): number {
  // Also keeps 0 / 0, which is NaN, out of the reckoning.
  if (!own) return 0;
  const isShort = Math.floor((own / other) * 100) < LEAST_PERCENT;
  return Math.min(MOST, isShort ? (FULL * LEAST_PERCENT) / 100 : Math.floor((own / other) * FULL));
}

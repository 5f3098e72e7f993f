import { App } from '#core/App';
import { BitmapNumberType } from '#core/tables/BitmapNumberType';
import { Color } from '#core/tables/Color';
import { escapeMarkup } from '#core/text/escapeMarkup';
import { Language } from '#core/text/Language';
import type { TextKey } from '#core/text/TextTable';
import { type DisplayObject, Events, type Label, parseMarkup } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import type { HeadCell } from '#widgets/base/HeadCell';
import { showPart } from '#widgets/dialogs/showPart';
import type { NumberView } from '#widgets/effects/NumberView';
import { type CharmEntry, CharmList } from './records.ts';

const DIGIT_GAP = -4;

/** Somebody who gave roses to the first one, or how many such a place asks for. A tap on the head shows the card. */
export class CharmRankFansItem extends BaseItemRenderer<CharmEntry | undefined> {
  declare headCell: HeadCell;
  declare vipGroup: DisplayObject;
  declare vipView: NumberView;
  declare nameLab: Label;
  /** The list whose places it shows, and the key of what counts there. */
  protected readonly ranking: number = CharmList.FANS;
  protected readonly counts: TextKey = 'charm1';

  override initEvent(): void {
    this.headCell.addEventListener(
      Events.TOUCH_TAP,
      () => this.data && App.rank.showPlayerDetailsInfo(this.data),
    );
  }

  /** For the name, and for what counts. */
  protected colorsFor(type?: number): readonly [name: number, score: string] {
    return type === 1 ? [Color.F, Color.s2bff21] : [Color.Q1, Color.Q1_S];
  }

  protected override draw({
    head = 0,
    hfrm = 1,
    sex,
    vip,
    name,
    score = 0,
    rank,
    p1,
    colorType,
  }: CharmEntry): void {
    const [nameColor, scoreColor] = this.colorsFor(colorType);
    this.headCell.setData(Number(head), 1, hfrm, 1, sex);
    showPart(this.vipGroup, !!vip);
    if (vip) this.vipView.setNumber(vip, BitmapNumberType.VIP_TYPE, DIGIT_GAP);
    const need = () => App.charm.getRankScore(rank, this.ranking);
    const line = name
      ? `<font color='${scoreColor}'>${Language.getString(this.counts, score)}</font>`
      : Language.getString('charm30', scoreColor, need(), p1 ? '' : '\n');
    this.nameLab.textColor = nameColor;
    this.nameLab.textFlow = parseMarkup(
      `${name ? escapeMarkup(name) : Language.getString('rank10')}\n${line}`,
    );
  }
}

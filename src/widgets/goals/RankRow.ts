import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import type { RankVO } from '#core/ranks/records';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Image, type Label, type List } from '#engine';
import { BaseItemRenderer } from '../base/BaseItemRenderer.ts';

/** A place of a ranking. */
export interface RankPlace {
  place: number;
  /** Whoever holds it; nobody while it is vacant. */
  player?: Pick<RankVO, 'name' | 'blueInfo'>;
  /** What counts, in words. */
  value?: string;
  /** What the place brings. */
  goods?: readonly GoodsInfo[];
}

const MEDALS = 3;

/** A place, who holds it and with what, and what it brings. */
export class RankRow extends BaseItemRenderer<RankPlace | undefined> {
  declare rankImg: Image;
  declare rankLab: Label;
  declare nameLab: Label;
  declare valueLab: Label;
  declare goodsList: List;

  override initView(): void {
    App.tavrelSDK.qqhallSDK.initBlueGroup(this.nameLab);
  }

  override removeEvent(): void {
    App.tavrelSDK.qqhallSDK.disposeBlueGroup(this.nameLab);
  }

  override dataChanged(): void {
    if (!this.initFinish || !this.data) return;
    const { place, player, value = '', goods = [] } = this.data;
    const hasMedal = place <= MEDALS;
    this.rankImg.source = hasMedal ? `core_json.core_rank_${place}_png` : null;
    this.rankLab.text = hasMedal ? '' : String(place);
    this.skinState = player ? undefined : 'vacant';
    this.nameLab.text = player ? Language.getString('public020', player.name) : Language.getString('rank10');
    this.valueLab.text = player ? value : '';
    this.goodsList.dataProvider = new ArrayCollection([...goods]);
    App.tavrelSDK.qqhallSDK.updateBlueGroup(this.nameLab, player?.blueInfo);
  }
}

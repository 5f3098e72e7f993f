/*
 * Lists what a boss of one level leaves, first for its owner and then for each tier of places.
 * draw prepares a title and a key for each row, and the row looks up its goods by that key.
 */
import { TemplateManager } from '#core/data/TemplateManager';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Label, type List } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { PopUI } from '#widgets/base/PopUI';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import { OWNER, placesOfTiers, type RelicKind, spoilsKey } from './rules.ts';

interface Tier {
  currType: string;
  title: string;
}

/** What a boss of some level leaves to whom. */
export class SouthRelicRwardPrePopUI extends PopUI {
  declare tierList: List;
  private readonly tiers = new ArrayCollection<Tier>();

  protected override draw(level?: number, kind?: RelicKind): void {
    if (!level || !kind) return;
    // A tier from 2 to 5 is titled with `2–5`, one that starts and ends at 1 with a plain `1`.
    const titles = placesOfTiers().map(([first, last]) =>
      Language.getString('relic_places', first === last ? first : `${first}–${last}`),
    );
    // The order matters, since the index is added to OWNER: the owner comes first with OWNER
    // itself, the first tier has OWNER + 1.
    this.tiers.replaceAll(
      [Language.getString('relic_owner'), ...titles].map((title, index) => ({
        title,
        currType: spoilsKey(kind, level, OWNER + index),
      })),
    );
  }

  override initView(): void {
    this.tierList.dataProvider = this.tiers;
  }
}

export class SouthRelicRewardPreItem extends BaseItemRenderer<Tier | undefined> {
  declare titleLab: Label;
  declare rewardList: PreviewList;

  protected override draw(data: Tier): void {
    this.titleLab.text = data.title;
    this.rewardList.goods = TemplateManager.getPreviewGInfoByKey(data.currType);
  }
}

/*
 * Fills a popup from the single item record handed to draw: name, picture, power, title ground and
 * two blocks of attribute lines. The lines come from the details helpers and are joined into one
 * text for each label.
 */
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { GoodsQuality } from '#core/data/GoodsQuality';
import { Language } from '#core/text/Language';
import type { Image, Label } from '#engine';
import { HtmlUtil } from '#widgets/base/HtmlUtil';
import { PopUI } from '#widgets/base/PopUI';
import type { BaseItemView } from '#widgets/goods/BaseItemView';
import { baseLines, randomLines } from './details.ts';

/** From this quality on the tips have a title of their own. */
const GREAT = 8;

/** All about one fairy item, also about one that somebody else sells. */
export class FairyTipsPopUi extends PopUI {
  declare quaImg: Image;
  declare itemIcon: BaseItemView;
  declare nameLabel: Label;
  declare capLabel: Label;
  declare currAttrLab: Label;
  declare nextAttrLab: Label;

  protected override draw(item: GoodsInfo): void {
    if (!item) return;
    const { quality, templateInfo } = item;
    this.nameLabel.text = templateInfo?.name ?? '';
    this.nameLabel.textColor = GoodsQuality.getColorByQuality(quality);
    // A missing or unreadable p4 becomes 0, and then the label stays empty instead of showing a
    // zero.
    const power = Number(item.p4) || 0;
    this.capLabel.text = power ? Language.getString('public018', power) : '';
    this.itemIcon.data = item;
    // Quality 7 takes the ordinary title and quality 8 the fairy one. The content definition
    // splits its frame names at the same number.
    this.quaImg.source =
      quality >= GREAT
        ? `framehd_json.frame_tips_fairytitle_${quality}_png`
        : `framehd_json.frame_tips_title_${quality}_png`;
    const base = baseLines(item);
    if (base.length) this.currAttrLab.textFlow = HtmlUtil.getHtmlFlow(written(base));
    this.nextAttrLab.textFlow = HtmlUtil.getHtmlFlow(written(randomLines(item)));
  }
}

/**
 * The last line gets a break too; an empty list gives an empty text.
 */
const written = (lines: readonly string[]) => lines.map((line) => `${line}\n`).join('');

/*
 * Shows in a popup what each kind of house may hold. The popup makes one row per kind, with its
 * goods still as a text; the row's renderer turns that text into a goods list and sets its own
 * height to fit.
 */
import { App } from '#core/App';
import { goodsList } from '#core/data/goodsList';
import { TemplateManager } from '#core/data/TemplateManager';
import { ConfigConst } from '#core/tables/ConfigConst';
import { Language } from '#core/text/Language';
import { ArrayCollection, type DisplayObject, type Label, type List } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { PopUI } from '#widgets/base/PopUI';
import { House } from './goods.ts';

interface Preview {
  name: string;
  /** Goods as a text. */
  reward: string;
}

/** What the houses of both kinds may hold. */
export class TheStarsPreviewPop extends PopUI {
  declare itemList: List;

  override initData(): void {
    const { theStarsVo } = App.funny;
    if (!theStarsVo) return;
    // The key joins the prefix, p4 of the record and the kind, just as content.ts builds it, so
    // both must change together. An unknown key gives an empty row.
    const row = (name: string, kind: number): Preview => ({
      name,
      reward:
        TemplateManager.getPreviewByKey(`${ConfigConst.THESTARS_PREVIEW}${theStarsVo.p4}_${kind}`) ?? '',
    });
    this.itemList.dataProvider = new ArrayCollection([
      row(Language.getString('star_golden'), House.GOLDEN),
      row(Language.getString('star_plain'), House.PLAIN),
    ]);
  }
}

const IN_LINE = 5;
const [LINE, MARGIN, HEADING] = [80, 15, 38];

export class TheStarsPreviewItem extends BaseItemRenderer<Preview | null> {
  declare txt_name: Label;
  declare img_bg: DisplayObject;
  declare goodsList: List;

  override dataChanged(): void {
    const { data, initFinish } = this;
    if (!initFinish || !data) return;
    const goods = goodsList(data.reward);
    this.txt_name.text = data.name;
    this.goodsList.dataProvider = new ArrayCollection(goods);
    // Seven goods need two lines: 80 × 2 + 15 = 175 for the background, and 213 for the row with
    // its heading.
    this.img_bg.height = LINE * Math.ceil(goods.length / IN_LINE) + MARGIN;
    this.height = this.img_bg.height + HEADING;
  }
}

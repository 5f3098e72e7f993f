/*
 * Dresses three figures in suits from the configuration and names the points and days that go with
 * them. Texts and icons are set once in initView; the figures are drawn by showSuits, on opening
 * and again at each VIP_INFO_UPDATE. The button leads to the VIP screen and closes this one.
 */
import { App } from '#core/App';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { type Button, Events, type Image, type Label } from '#engine';
import { IconManager } from '#widgets/base/IconManager';
import { PopUI } from '#widgets/base/PopUI';
import { figureOfPlayer } from '#widgets/figure/ownFigure';
import type { SubjectView } from '#widgets/figure/SubjectView';

/** Goods that dress somebody. */
interface Suit {
  /**
   * These are ids of goods, not models. A part left out is looked up as id 0.
   */
  weapon?: number;
  clothes?: number;
  wing?: number;
}

/** The model that goods put on somebody; nothing keeps what is worn. */
const modelOf = (tid = 0): string => TemplateManager.getGoodsTempsById(tid)?.p7?.split(',')[1] ?? '';

/** Three suits that VIPs can wear, on three figures. */
export class VippreView extends PopUI {
  declare getVipBtn: Button;
  declare capImg1: Image;
  declare capImg2: Image;
  declare capImg3: Image;
  declare tipImg1: Image;
  declare tipImg2: Image;
  declare tipTxt: Label;
  declare figure1: SubjectView;
  declare figure2: SubjectView;
  declare figure3: SubjectView;

  override initView(): void {
    // The order in the configuration matters: points first, then days.
    const [points, days] = parseNotation(
      TemplateManager.getConfigValue(ConfigConst.VIP_FASHION_CON),
      'numbers',
    );
    this.getVipBtn.label = Language.getString('430');
    this.tipTxt.text = Language.getString('bt_vip_tip_1', points, days);
    // The icons are numbered from 1, the entries from 0. Number 1 gives the first sign in the
    // feature's list.
    for (const [index, image] of [this.capImg1, this.capImg2, this.capImg3].entries())
      image.source = IconManager.getVipFashionIcon(index + 1);
    for (const [index, image] of [this.tipImg1, this.tipImg2].entries())
      image.source = IconManager.getVipTipIcon(index + 1);
  }

  override initEvent(): void {
    this.getVipBtn.addEventListener(Events.TOUCH_TAP, () => {
      App.ui.open(UIConst.VIP);
      this.__closeHandler();
    });
    this.listen(GEvent.VIP_INFO_UPDATE, this.showSuits);
  }

  override initData(): void {
    this.showSuits();
  }

  private showSuits(): void {
    const suits = TemplateManager.getConfigValue3<Record<string, Suit>>(ConfigConst.VIP_FASHION_SHOW);
    const { sex } = App.playerVo;
    for (const [index, view] of [this.figure1, this.figure2, this.figure3].entries()) {
      // Suits are keyed 1 to 3. One that is missing becomes an empty object, so its figure is
      // still drawn.
      const { weapon, clothes, wing }: Suit = suits?.[index + 1] ?? {};
      // Each model is the second part of p7 between commas: from "x,y" it is y. If the goods or
      // that part is missing, the model is an empty string. The sex is the player's own, so the
      // suits appear on a figure like theirs.
      view.show({
        figure: figureOfPlayer({ sex, b: modelOf(clothes), w: modelOf(weapon), wing: modelOf(wing) }),
      });
    }
  }
}

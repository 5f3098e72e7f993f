/*
 * Shows the god piece of the chosen slot, or the one that could be made for it, and sends the
 * request to make it. The slot comes from equipType, and pieceRecipe turns it into product,
 * material and gates for both drawing and making. A piece already worn decides most of the view:
 * it replaces the product, hides the cost and swaps the making button for the suit button. A
 * change in the bag of god pieces redraws everything.
 */
import { App } from '#core/App';
import { GoodsInfo } from '#core/data/GoodsInfo';
import { GObj } from '#core/GObj';
import { areOpen } from '#core/gates/passes';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { standing } from '#core/gates/standing';
import { msgTip } from '#core/globals';
import { Bag } from '#core/goods/bags';
import { GOODS_TAKEN } from '#core/goods/held';
import { sendOnce } from '#core/net/sendOnce';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { SoundIds } from '#core/tables/SoundIds';
import { StaticData } from '#core/tables/StaticData';
import { AttributeUtil } from '#core/text/AttributeUtil';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label } from '#engine';
import { showDot } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { canPay } from '#widgets/dialogs/canPay';
import { OutputAlert } from '#widgets/dialogs/OutputAlert';
import { showPart } from '#widgets/dialogs/showPart';
import type { CellLook, GrowthCell } from '#widgets/growth/GrowthCell';
import { GoodsMsgProxy } from '../../character/goods/GoodsMsgProxy.ts';
import { pieceRecipe } from '../core/pieceRecipe.ts';
import { slotName } from '../core/slots.ts';
import { ForgeView } from '../ForgeView.ts';
import { DevelopEquipPreviewFrame } from '../gems/DevelopEquipPreviewFrame.ts';
import { canCompose, TO_COLOUR } from './rules.ts';

/** Its tab among the suits. */
const GOD_SUIT = 1;

/** The god piece that the player wears beside a slot. */
const godPiece = (slot: number): GoodsInfo | undefined =>
  App.goods.getGoodsListByBagAndType(Bag.COLOR_EQUIPMENT, slot + TO_COLOUR)[0];

/** The one that would be made for it. */
function firstPiece(slot: number): GoodsInfo | undefined {
  const { product } = pieceRecipe(slot);
  // The piece exists only for showing: apart from the template id nothing is set on it here.
  // Without a product the result is undefined, and the tap opens no preview.
  return product && Object.assign(GObj.create(GoodsInfo), { tid: product.tid });
}

/** Makes the first god piece for the chosen slot. What is there already shows alone. */
export class CompositeView extends ForgeView {
  declare pieceCell: GrowthCell;
  declare nameLab: Label;
  declare stepLab: Label;
  declare attrLab: Label;
  declare needLab: Label;
  declare costLine: CostLine;
  declare seeBtn: Button;
  declare composeBtn: Button;
  declare suitBtn: Button;

  override initEvent(): void {
    this.pieceCell.addEventListener(Events.TOUCH_TAP, () => {
      const piece = godPiece(this.equipType) ?? firstPiece(this.equipType);
      if (piece) GObj.create(DevelopEquipPreviewFrame).show(this.equipType + TO_COLOUR, piece);
    });
    this.seeBtn.addEventListener(Events.TOUCH_TAP, () => OutputAlert.show(StaticData.TID_GOD_FRAGMENT, 1));
    this.composeBtn.addEventListener(Events.TOUCH_TAP, this.compose, this);
    this.suitBtn.addEventListener(Events.TOUCH_TAP, () => SwitchHelps.openSuperSuitFrame(GOD_SUIT));
    // The piece that a request brings arrives through this event, which then turns the view from
    // offer to worn.
    this.listen(GEvent.COLOR_EQUIP_BAG_UPDATE, this.redraw);
  }

  protected override updateView(): void {
    const slot = this.equipType;
    const worn = godPiece(slot);
    const { product, material, gates } = pieceRecipe(slot);
    // A worn piece without a template falls back to the product, so the cell still has something
    // to draw.
    const piece = worn?.templateInfo ?? product;
    // The level that the product asks for. A missing or non-numeric p3 becomes 0, which leaves the
    // line about it empty.
    const level = Number(product?.p3) || 0;
    this.pieceCell.look = piece
      ? { icon: IconManager.getGoodsIconURL(piece.icon), quality: piece.qua, locked: !worn }
      : {};
    this.nameLab.text = piece?.name ?? slotName(slot);
    this.stepLab.text = piece ? Language.getString('skill020', piece.step ?? 0) : '';
    this.attrLab.text = piece?.p1 ? AttributeUtil.getAttrAsStringByAttrId(Number(piece.p1)) : '';
    this.needLab.text = worn
      ? Language.getString('store105')
      : level
        ? Language.getString('store107', level)
        : '';
    // Colour B stands for met, by wearing the piece or by reaching the level, and D for not yet:
    // with 80 asked, a player at 79 sees D and one at 80 sees B.
    this.needLab.textColor = worn || level <= standing.level() ? Color.B : Color.D;
    this.costLine.cost = worn ? undefined : material;
    if (!areOpen(...gates)) this.composeBtn.skinState = 'later';
    showPart(this.composeBtn, !worn);
    showPart(this.suitBtn, !!worn);
    showDot(this.composeBtn, canCompose(slot));
  }

  /**
   * The first closed gate answers before anything else is looked at, then a piece already worn,
   * and only then the price. A slot without a recipe does nothing.
   */
  private compose(): void {
    const { recipe, material, gates } = pieceRecipe(this.equipType);
    const closed = gates.find(({ test }) => !test());
    if (closed) closed.refuse?.();
    else if (godPiece(this.equipType)) msgTip(Language.getString('store105'));
    else if (recipe && canPay(material)) {
      const ask = () => GoodsMsgProxy.sendMulticolorCompose(recipe.tid);
      // The sound belongs to a request that was really sent, so a tap that sendOnce turns down
      // stays silent.
      if (sendOnce(this, ask, GOODS_TAKEN)) App.sound.playEffect(SoundIds.STORE);
    }
  }

  /**
   * Sums the whole bag of god pieces, not just the chosen slot. With none worn it is 0.
   */
  override get power(): number {
    const worn = App.goods.getGoodsListByBagType(Bag.COLOR_EQUIPMENT);
    return worn.reduce((sum, piece) => sum + App.goods.getEquipTotalFight(piece), 0);
  }

  override slotLook(slot: number): Pick<CellLook, 'grade' | 'dot'> {
    // A step of 0 or none shows no grade, while step 3 shows +3.
    const step = godPiece(slot)?.templateInfo?.step;
    return { grade: step ? `+${step}` : '', dot: canCompose(slot) };
  }
}

/*
 * Shows one gem with its values and buttons, or the gem that merging would make of it, depending
 * on itemType. Setting data stores the gem and redraws the view, and showButtons then decides what
 * can be done. Taps lead to ask, either directly or through the check in merge, and ask sends a
 * single request that is tied to GEM_UPDATE. The slot and hole must be set from outside, as
 * GemFrame does, before a request can name the right place.
 */
import { App } from '#core/App';
import { GoodsInfo } from '#core/data/GoodsInfo';
import { GoodsQuality } from '#core/data/GoodsQuality';
import { GObj } from '#core/GObj';
import { Bag } from '#core/goods/bags';
import { heldCount } from '#core/goods/held';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { AttributeUtil } from '#core/text/AttributeUtil';
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, type Label, parseMarkup } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { canPay } from '#widgets/dialogs/canPay';
import { showPart } from '#widgets/dialogs/showPart';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';
import { GemOp } from '../core/operations.ts';
import { StoreMsgProxy } from '../core/StoreMsgProxy.ts';
import { slotNumber } from '../core/slots.ts';
import { canMerge, gemIn, MERGED, mergedGem } from './gems.ts';

/** Shows the gem itself; every other kind shows what it becomes. */
const ITSELF = 1;

/** A gem in full, with what can be done with it; or the gem that merging makes of it. */
export class GemUpgradeView extends BaseUI {
  declare gemItem: GoodsItemView;
  declare nameLab: Label;
  declare fightLab: Label;
  declare attrLab1: Label;
  declare attrLab2: Label;
  declare tagLab: Label;
  declare inlaidLab: DisplayObject;
  declare removeBtn: Button;
  declare insertBtn: Button;
  declare composeBtn: Button;
  declare oneKeyComposeBtn: Button;
  /** The hole that it is about. */
  slot = 0;
  hole = 0;
  /**
   * GemFrame sets this to 2 on its right-hand view, which makes that one a preview without
   * buttons.
   */
  itemType = ITSELF;
  private currGoods: GoodsInfo | undefined;
  /**
   * One object for the life of the view; only its tid is rewritten when the gem changes.
   */
  private readonly nextGoods = GObj.create(GoodsInfo);

  /**
   * May be set before the skin is ready. The gem is kept, although initData then returns without
   * drawing.
   */
  set data(gem: GoodsInfo | undefined) {
    this.currGoods = gem;
    this.initData();
  }

  override initEvent(): void {
    const { INLAY, REMOVE, MERGE, MERGE_UP } = GemOp;
    this.onTap(this.insertBtn, () => this.ask(INLAY));
    this.onTap(this.removeBtn, () => this.ask(REMOVE));
    this.onTap(this.composeBtn, () => this.merge(MERGE));
    this.onTap(this.oneKeyComposeBtn, () => this.merge(MERGE_UP));
  }

  override initData(): void {
    if (!this.initFinish) return;
    this.nextGoods.tid = mergedGem(this.currGoods?.tid ?? 0);
    // nextGoods exists even when there is nothing to merge into, so the lines below ask for the
    // template, not the gem, to tell whether there is something to show.
    const gem = this.itemType === ITSELF ? this.currGoods : this.nextGoods;
    const template = gem?.templateInfo;
    // The two main attributes come from p1 and the tag from p4. If the lookup gives nothing, the
    // empty array leaves them undefined and line returns an empty text.
    const [first, second] = AttributeUtil.getAttrAsObjArrayByAttrId(Number(template?.p1)) ?? [];
    const [tag] = AttributeUtil.getAttrAsObjArrayByAttrId(Number(template?.p4)) ?? [];
    const line = (attribute: typeof first | undefined) =>
      attribute ? Language.getString('store113', attribute.attrName, attribute.attrValue) : '';
    this.gemItem.data = template ? (gem ?? null) : null;
    this.nameLab.text = template ? gem.name : '--';
    this.nameLab.textColor = GoodsQuality.getColorByQuality(template ? gem.quality : 1);
    this.fightLab.text = template ? Language.getString('public018', Number(template.p2) || 0) : '--';
    this.attrLab1.textFlow = parseMarkup(template ? line(first) : '--');
    this.attrLab2.textFlow = parseMarkup(template ? line(second) : '--');
    this.tagLab.text = line(tag);
    // Hidden only for a gem with a single attribute. With no gem the line stays, to hold its
    // dashes.
    showPart(this.attrLab2, !template || !!second);
    this.showButtons();
  }

  /**
   * Looks at currGoods even in the preview, since a merged gem that doesn't exist yet lies in no
   * bag.
   */
  private get isInlaid(): boolean {
    return this.currGoods?.btype === Bag.GEMS;
  }

  private showButtons(): void {
    // Left undefined in the preview, which hides all four buttons and the mark at one stroke.
    const gem = this.itemType === ITSELF ? this.currGoods : undefined;
    const mayMerge = !!gem && mergedGem(gem.tid) > 0;
    this.inlaidLab.visible = !!gem && this.isInlaid;
    const inlaid = App.goods.getGoodsListByBagType(Bag.GEMS);
    // A gem with the same tid as the one in the hole can't be inserted, as the swap would change
    // nothing. A spare copy of the inlaid gem therefore has no insert button.
    showPart(this.insertBtn, !!gem && gem.tid !== gemIn(inlaid, this.slot, this.hole)?.tid);
    showDot(this.insertBtn, !!gem && RedPointUtils.hasHighGradeGem([gem], inlaid, this.slot, this.hole));
    showPart(this.removeBtn, !!gem && this.isInlaid);
    showPart(this.composeBtn, mayMerge);
    showPart(this.oneKeyComposeBtn, mayMerge);
    for (const button of [this.composeBtn, this.oneKeyComposeBtn])
      showDot(button, !!gem && RedPointUtils.hasCanUpgradeGem(gem));
  }

  /**
   * Both kinds of merging pass the same check. canPay is asked only after canMerge has said no.
   */
  private merge(op: typeof GemOp.MERGE | typeof GemOp.MERGE_UP): void {
    const gem = this.currGoods;
    if (!gem) return;
    // An inlaid gem is itself one of the MERGED that are needed, so the bag has to supply one
    // less.
    const need = { tid: gem.tid, count: this.isInlaid ? MERGED - 1 : MERGED };
    if (canMerge(gem, heldCount) || canPay(need)) this.ask(op);
  }

  private ask(op: (typeof GemOp)[keyof typeof GemOp]): void {
    const { currGoods, slot, hole, isInlaid } = this;
    if (!currGoods) return;
    // The place is sent when the gem sits in the hole or is to go there. Merging a gem from the
    // bag concerns no hole, so it sends 0 and 0.
    const place = isInlaid || op === GemOp.INLAY ? [slotNumber(slot), hole] : [0, 0];
    sendOnce(this, () => StoreMsgProxy.sendGem(op, place[0], place[1], currGoods.tid), GEvent.GEM_UPDATE, {
      isQuick: true,
    });
  }
}

/*
 * Shows one stack of boxes with its contents, condition, price and sources, and uses as many as
 * the count picker says. The drawing fills everything once; after that a change of the picker
 * refreshes the condition, and a change of goods refreshes the counts as well. A tap on the button
 * goes through the keys first, then the condition or price, and then one of four ways: the mystery
 * popup, a title, a choice or plain use. The goods, the picks and the choice number are shared by
 * all these steps, so nothing works before the drawing.
 */
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { GoodsQuality } from '#core/data/GoodsQuality';
import { GoodsTemplate } from '#core/data/GoodsTemplate';
import { TemplateManager } from '#core/data/TemplateManager';
import { GObj } from '#core/GObj';
import { CondHelp } from '#core/gates/CondHelp';
import { isReduced } from '#core/gates/isReduced';
import { realmName } from '#core/gates/realmName';
import { msgTip } from '#core/globals';
import { choicesOf, keyOf, priceOf } from '#core/goods/boxKind';
import { isBoxDue, passesBox } from '#core/goods/canOpenBox';
import { grownPreview } from '#core/goods/grownGoods';
import { heldCount } from '#core/goods/held';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { MaxLevel } from '#core/tables/MaxLevel';
import type { ItemTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  Events,
  type Group,
  type Label,
  type List,
  parseMarkup,
} from '#engine';
import { showDot } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { PopUI } from '#widgets/base/PopUI';
import type { CountPicker } from '#widgets/dialogs/CountPicker';
import { canPay } from '#widgets/dialogs/canPay';
import { OutputAlert } from '#widgets/dialogs/OutputAlert';
import { OutputItem } from '#widgets/dialogs/OutputItem';
import { showPart } from '#widgets/dialogs/showPart';
import type { SellView } from '#widgets/goods/details/SellView';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';
import { Picks } from '#widgets/goods/Picks';
import { GoodsMsgProxy } from '../goods/GoodsMsgProxy.ts';
import { GoodsChoiceItem } from './GoodsChoiceItem.ts';

/** A kind of condition. */
const REALM = 2;

/** Opens boxes: what is in them, what they ask for, and how many at once. */
export class TreasureBoxFrame extends PopUI {
  declare titleLab: Label;
  declare goodsItem: GoodsItemView;
  declare ownedLab: Label;
  declare descLab: Label;
  /** What is in it. A title's scroll holds nothing but its words. */
  declare contentCard: DisplayObject;
  declare previewList: List;
  declare choiceList: List;
  declare condLab: Label;
  declare costGroup: DisplayObject;
  declare costIcon: ImageIcon;
  declare costLab: Label;
  declare countPicker: CountPicker;
  declare useBtn: Button;
  declare sellView: SellView;
  declare sourceGroup: DisplayObject;
  declare sourceLab: Label;
  declare wayGroup: Group;
  private _goodsData: GoodsInfo | null = null;
  /** It was tapped in the bag, where it can be opened and sold. */
  private _canSell = false;
  private picks!: Picks;
  /**
   * How many contents the player has to pick. At 0 the contents are only shown, and opening sends
   * no choices.
   */
  private choiceNumber = 0;

  protected override draw(goods?: GoodsInfo, canSell = true): void {
    if (!goods) return;
    this._goodsData = goods;
    // Goods without a positive id can't be opened or sold here, whatever the caller asks for.
    this._canSell = canSell && goods.id > 0;
    const template = this._goodsTemp;
    if (!template) return;
    this.titleLab.text = template.name;
    this.titleLab.textColor = GoodsQuality.getColorByQuality(goods.quality);
    this.goodsItem.data = goods;
    this.descLab.textFlow = parseMarkup(template.desc ?? '');
    this.showContent(template);
    this.showSources(template);
    // This sets the picker's maximum, so it has to come before a count is selected below.
    this.updateCounts(goods);
    // Boxes without a key start at 1. With 2 keys and 5 boxes the count is 2, with 50 keys and 3
    // boxes it is 3. With no key at all it is the whole stack, so that a tap tells how many keys
    // are missing for it.
    const keys = keyOf(template) ? heldCount(keyOf(template)) : 1;
    this.countPicker.selectedCount = Math.min(keys || goods.count, goods.count);
    // Called directly, so that the first drawing doesn't depend on the picker reporting a change.
    this.updateCondition();
  }

  private get _goodsTemp(): ItemTemp | undefined {
    return this._goodsData?.templateInfo;
  }

  get currSelectedCount(): number {
    return this.countPicker.selectedCount;
  }

  override initView(): void {
    this.choiceList.itemRenderer = GoodsChoiceItem;
  }

  override initEvent(): void {
    this.countPicker.addEventListener(Events.CHANGE, this.updateCondition, this);
    this.useBtn.addEventListener(Events.TOUCH_TAP, this.__useHandler, this);
    this.listen(GEvent.GOODS_UPDATE, this.__goodsUpdateHandler);
  }

  private showContent(template: ItemTemp): void {
    const content = grownPreview(String(template.p6));
    this.choiceNumber = choicesOf(template);
    showPart(this.choiceList, this.choiceNumber > 0);
    showPart(this.previewList, !this.choiceNumber);
    showPart(this.contentCard, content.length > 0);
    // The limit differs from box to box, which is why the picks are made here and not in initView.
    this.picks = new Picks(this.choiceList, { most: this.choiceNumber });
    if (this.choiceNumber) {
      // The cells come first and the ticks after them. For a choice of 2 the ticked places are 0
      // and 1.
      this.picks.show(content);
      // Whoever has no wish takes the first ones.
      this.picks.picked = content.slice(0, this.choiceNumber).map((_, place) => place);
    } else this.previewList.dataProvider = new ArrayCollection(content);
  }

  private showSources({ outsrc = '' }: ItemTemp): void {
    const ways = GoodsTemplate.gotoInfo(outsrc);
    // The ways of an earlier drawing would otherwise stay above the new ones.
    this.wayGroup.removeChildren();
    for (const way of ways) this.wayGroup.addChild(GObj.create(OutputItem, way));
    // A source that leads nowhere is shown as plain text. Either the ways or the text is seen, not
    // both.
    this.sourceLab.text = ways.length ? '' : outsrc;
    showPart(this.sourceLab, !ways.length);
    showPart(this.sourceGroup, !!outsrc && !isReduced());
  }

  private updateCounts(goods: GoodsInfo): void {
    this.goodsItem.updateCount();
    this.ownedLab.text = Language.getString('414', heldCount(goods.tid));
    // The picker can select 1 even if the count is 0.
    this.countPicker.maxCount = Math.max(goods.count, 1);
    // Titles are read one at a time.
    const isMany = goods.count > 1 && !GoodsTemplate.isApellGoods(goods.tid);
    showPart(this.countPicker, this._canSell && isMany);
    showPart(this.useBtn, this._canSell);
    showPart(this.sellView, this._canSell && !!goods.templateInfo?.revGold);
    this.sellView.goods = goods;
    // One number is for both.
    showPart(this.sellView.countPicker, false);
  }

  /**
   * Judges the selected count, not the whole stack, so it has to run after each change of the
   * picker or of the goods.
   */
  private updateCondition(): void {
    const { _goodsData: goods, _goodsTemp: template, currSelectedCount: count } = this;
    if (!goods || !template) return;
    // More than there are keys for can't be opened.
    const key = keyOf(template);
    // With 2 keys the dot shows for 1 or 2 boxes and goes out at 3. Boxes without a key are judged
    // by their condition or price for the whole count.
    showDot(this.useBtn, isBoxDue(goods) && (key ? heldCount(key) >= count : passesBox(template, count)));
    // The picker of the sell view is hidden, so it is told here how many would be sold.
    this.sellView.countPicker.selectedCount = count;
    const [kind, value] = [Number(template.p3) || 0, Number(template.p4) || 0];
    const color = passesBox(template, count) ? Color.F : Color.C;
    const price = priceOf(template);
    showPart(this.costGroup, !!price);
    if (price) {
      this.costIcon.source = IconManager.getSmallIcon(price.tid);
      const held = NumberUtil.conversCount2(heldCount(price.tid));
      // The price grows with the count: 20 for one box reads 60 for three, next to what is held.
      this.costLab.textFlow = Language.getFlow('chat46', color, held, price.count * count);
    }
    // A value of 0 asks for nothing, and only these three kinds have their line of text here.
    const asks = value > 0 && (kind === 1 || kind === 2 || kind === 3);
    showPart(this.condLab, asks);
    if (asks)
      this.condLab.textFlow = Language.getFlow(
        `boxcond_${kind}`,
        kind === REALM ? realmName(value) : value,
        color,
        CondHelp.getValue(kind),
        value,
      );
  }

  /** Boxes that are gone take their popup with them. */
  private __goodsUpdateHandler(): void {
    const goods = this._goodsData;
    if (!goods) return;
    // Goods that were only looked at need not be in the bag, so their popup stays open when the
    // bag doesn't know them.
    if (this._canSell && !App.goods.getGoodsInfoByGoodsId(goods.id)) GObj.disposeObject(this);
    else this.updateCounts(goods);
    // The popup may have been disposed of just above, and then its parts must be left alone.
    if (!this.destory) this.updateCondition();
  }

  private __useHandler(): void {
    const { _goodsData: goods, _goodsTemp: template, currSelectedCount: count } = this;
    if (!goods || !template) return;
    const isTitle = GoodsTemplate.isApellGoods(goods.tid);
    const key = keyOf(template);
    // Five boxes with 2 keys miss 3. Spare keys make this negative, which passes like 0. Titles
    // skip the question of keys.
    const missing = key && !isTitle ? count - heldCount(key) : 0;
    if (missing > 0) {
      OutputAlert.show(key, missing);
      GObj.disposeObject(this);
      return;
    }
    if (!this.mayOpen(template, count)) return;
    if (GoodsTemplate.isMysteryBox(goods.tid)) {
      // Nothing is used yet. The next popup gets the stack and the count, and sends the request
      // once something is chosen.
      App.ui.popupByName(UIConst.BAG, 'MysteryBoxFrame', goods, count);
      GObj.disposeObject(this);
    } else if (isTitle) this.useTitle(goods, template);
    else if (this.choiceNumber) this.useChoice(goods, count);
    else this.use(goods, count);
  }

  private mayOpen(template: ItemTemp, count: number): boolean {
    // Keys were counted by __useHandler before this call, so a box with a key passes here without
    // another look at its condition.
    if (keyOf(template) || passesBox(template, count)) return true;
    const [kind, value] = [Number(template.p3), Number(template.p4) || 0];
    const price = priceOf(template);
    // Called for the notice about what is missing; its answer isn't needed, since passesBox has
    // already said no.
    if (price) canPay(price, count);
    else msgTip(value ? CondHelp.getCondText(kind, value) : Language.getString('439'));
    return false;
  }

  private useChoice(goods: GoodsInfo, count: number): void {
    const { picked } = this.picks;
    // Too few ticks leave the popup open for the player to go on choosing. Otherwise the places of
    // the ticked contents are sent along, not their goods ids.
    if (picked.length < this.choiceNumber) msgTip(Language.getString('boxes_choose', this.choiceNumber));
    else this.use(goods, count, picked);
  }

  /** Goods that bring a title, or raise it. */
  private useTitle(goods: GoodsInfo, { p1, tid }: ItemTemp): void {
    // If p1 leads to a title, one piece is used at a time, else the selected count.
    const title = TemplateManager.getAppellTempById(Number(p1));
    const isTop = (title?.grade ?? 0) >= MaxLevel.BIG_APPELL_MAX_LEVEL;
    if (title?.isact && Number(title.p5) === tid && Number(title.p4) !== tid)
      msgTip(Language.getString('appell13'));
    if (title?.isact && isTop) msgTip(Language.getString('appell7'));
    else this.use(goods, title ? 1 : this.currSelectedCount);
  }

  private use(goods: GoodsInfo, count: number, choices?: number[]): void {
    // Without choices the third argument is left out altogether and not passed as undefined, so
    // the message carries just the id and the count.
    GoodsMsgProxy.useGoods(goods.id, count, ...(choices ? [choices] : []));
    GObj.disposeObject(this);
  }
}

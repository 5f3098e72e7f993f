import { GoodsInfo } from '#core/data/GoodsInfo';
import { GoodsTemplate } from '#core/data/GoodsTemplate';
import { growthCurve } from '#core/data/growthCurve';
import { TemplateManager } from '#core/data/TemplateManager';
import { GObj } from '#core/GObj';
import { isReduced } from '#core/gates/isReduced';
import { passes } from '#core/gates/passes';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { msgTip } from '#core/globals';
import { enough } from '#core/goods/enough';
import { neighbour } from '#core/neighbours';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import { type Button, Events, type Group, type Label, parseMarkup } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';
import type { CountPicker } from './CountPicker.ts';
import { OutputItem } from './OutputItem.ts';
import { type Offer, type Output, offerOf, outputOf } from './outputs.ts';
import { showPart } from './showPart.ts';

/** Goods that a player lacks, and how they are shown. */
interface Wanted {
  tid: number;
  output: Output;
  count: number;
  /** Leaves out what the next grade of a companion's gear takes. */
  noImmTip?: boolean;
  /** Without a picture of the goods. */
  textOnly?: boolean;
}

/** Goods that stand for money, by their master type. */
const TOKEN = 8;
/** Coins, points and both kinds of jade: nobody needs a picture of them. */
const PURSE = new Set([100101401, 100201601, 101201601, 101301601]);
/** What one piece of a companion's material adds. */
const MATERIAL_EXPERIENCE = 10;

/** What the player reads when money lacks, by its goods. All other money has one text. */
const shortTexts: Record<number, 'public016' | '8' | undefined> = { 100101401: 'public016', 100201601: '8' };

const companions = neighbour('imm', {
  getImmInfoByType: (_type: number): { grade?: number; gp?: number } | undefined => undefined,
});

/** Says where goods come from that an action lacks, leads there, and sells them where they have a price. */
export class OutputAlert extends PopUI {
  declare titleLab: Label;
  declare goodsGroup: Group;
  declare goodsItem: GoodsItemView;
  declare buyGroup: Group;
  declare countPicker: CountPicker;
  declare tipLab: Label;
  declare buyBtn: Button;
  declare wayTitleGroup: Group;
  declare wayGroup: Group;

  private readonly offer: Offer | undefined;
  /** What a tap on the tip sets. */
  private tipCount = 0;

  /** Opens for missing goods. For jade only when it is allowed: else a notice says that it lacks. */
  static show(tid: number, count = 1, allowJade = false, noImmTip = false, textOnly = false): void {
    if (StaticData.BANSHU) return;
    if (tid === StaticData.TID_JADE_ID && !allowJade) {
      msgTip(Language.getString('moneyType6'));
      return;
    }
    const output = outputOf(tid);
    const { name, outsrc } = TemplateManager.getGoodsTempsById(tid) ?? {};
    if (output) GObj.create(OutputAlert, { tid, output, count, noImmTip, textOnly }).show();
    else if (outsrc && !isReduced()) msgTip(Language.getString('knight13', GoodsTemplate.sourceText(outsrc)));
    else msgTip(name ? Language.getString('public079', name) : Language.getString('public015'));
  }

  constructor(private readonly wanted: Wanted) {
    super('OutputFrame');
    this.offer = offerOf(wanted.tid, wanted.output);
  }

  override initView(): void {
    const { tid, output, textOnly } = this.wanted;
    const goods = GObj.create(GoodsInfo);
    goods.tid = tid;
    const isPlain = textOnly || PURSE.has(tid) || goods.masterType === TOKEN;
    if (goods.masterType === TOKEN) this.titleLab.text = Language.getString('output3');
    else this.titleLab.text = (isPlain && output.desc) || goods.name;

    showPart(this.goodsGroup, !isPlain);
    goods.count = this.offer?.bundle ?? 1;
    this.goodsItem.data = goods;
    this.goodsItem.touchChildren = goods.quality > 0;

    showPart(this.buyGroup, this.offer !== undefined);
    if (this.offer) this.showOffer(this.offer);

    const ways = output.way ?? [];
    showPart(this.wayTitleGroup, ways.length > 0 && !isPlain && !output.shopid);
    showPart(this.wayGroup, ways.length > 0);
    for (const way of ways) this.wayGroup.addChild(GObj.create(OutputItem, way));
  }

  override initEvent(): void {
    this.buyBtn.addEventListener(Events.TOUCH_TAP, this.__buyHandler, this);
    this.tipLab.addEventListener(Events.TOUCH_TAP, () => (this.countPicker.selectedCount = this.tipCount));
    this.listen(GEvent.OUTPUT_CLOSE, this.__closeHandler);
  }

  private showOffer({ price, bundle, left }: Offer): void {
    const { tid, count, output, noImmTip } = this.wanted;
    if (left !== undefined) this.countPicker.maxCount = Math.max(left, 1);
    this.countPicker.price = price;
    this.countPicker.selectedCount = count / bundle;
    let tip = '';
    if (output.shopid) {
      this.tipCount = this.countPicker.selectedCount;
      tip = Language.getString('public091', this.tipCount, this.tipCount);
    } else if (!noImmTip) {
      this.tipCount = missingMaterial(tid);
      const { name = '' } = TemplateManager.getGoodsTempsById(tid) ?? {};
      if (this.tipCount) tip = Language.getString('public091_2', this.tipCount, name, this.tipCount);
    }
    this.tipLab.textFlow = parseMarkup(tip);
    showPart(this.tipLab, tip !== '');
  }

  /** Without the money the popup stays, except for jade, which can be had on the spot. */
  private __buyHandler(): void {
    const { total, selectedCount } = this.countPicker;
    if (!passes(...(this.offer?.gates ?? []))) return;
    if (enough(total)) this.offer?.buy(selectedCount);
    else if (total.tid === StaticData.TID_JADE_ID) SwitchHelps.openRecharge();
    else {
      msgTip(Language.getString(shortTexts[total.tid] ?? 'public015'));
      return;
    }
    GObj.disposeObject(this);
  }
}

/** How much of a companion's material fills the grade of its gear; 0 for all other goods. */
function missingMaterial(tid: number): number {
  const types: Record<number, number | undefined> = { [StaticData.IMM_41]: 41, [StaticData.IMM_45]: 45 };
  const gear = companions.getImmInfoByType(types[tid] ?? 0);
  if (!types[tid] || !gear) return 0;
  const missing = growthCurve('companionExperience', (gear.grade ?? 0) + 1) - (gear.gp ?? 0);
  return Math.max(Math.ceil(missing / MATERIAL_EXPERIENCE), 0);
}

/*
 * Shows the family's war ship in one of two states, split by whether its grade is above 0. Before
 * that it offers the building of the ship and its price; afterwards it shows what the grade gives,
 * the progress to the next one, and the goods that can be stored. Taps are checked here and sent
 * through one helper, and the view is redrawn when the ship info is announced, not when the
 * request leaves. One goods object, owned by the view, carries both the price and the stored
 * goods, so updateGoods has to run before a tap on the store buttons can use it.
 */
import { App } from '#core/App';
import { GoodsInfo } from '#core/data/GoodsInfo';
import { TemplateManager } from '#core/data/TemplateManager';
import { GObj } from '#core/GObj';
import { gate, passes } from '#core/gates/passes';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { msgTip } from '#core/globals';
import { HELD_EVENTS } from '#core/goods/held';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import type { UpgradeTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { AttributeUtil } from '#core/text/AttributeUtil';
import { Language } from '#core/text/Language';
import { grouped } from '#core/text/marked';
import { NumberUtil } from '#core/text/NumberUtil';
import { type Button, type DisplayObject, type Label, type ProgressBar, parseMarkup } from '#engine';
import { anyRed } from '#redpoint/anyRed';
import { BaseUI } from '#widgets/base/BaseUI';
import { dots } from '#widgets/base/dots';
import { OutputAlert } from '#widgets/dialogs/OutputAlert';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import type { GoodsItemView } from '#widgets/goods/GoodsItemView';
import { FamilyMsgProxy } from '../state/FamilyMsgProxy.ts';
import { shipTemplate } from '../state/rules.ts';
import { Stage, Store } from './protocol.ts';
import { activationPrice, shipOf } from './rules.ts';
import './parts.ts';

/**
 * Gives back a handler instead of opening at once, so it can be passed straight to onTap. The void
 * drops the result, as no tap waits for the pop-up.
 */
const popup = (name: string) => () => void App.ui.popupByName(UIConst.BATTLESHIP, name);
const SHIP_EVENTS = [GEvent.FAMILY_WAR_SHIP_INFO, GEvent.BATTLE_SHIP_AWARD];

/** Builds the war ship, and raises it with what the family stores in its hold. */
export class FamilyWarShipUpgradeView extends BaseUI {
  declare descImg: DisplayObject;
  declare attrGroup: DisplayObject;
  declare currLab: Label;
  declare nextLab: Label;
  declare expBar: ProgressBar;
  declare storeGroup: DisplayObject;
  declare costCaption: Label;
  declare goodsItem: GoodsItemView;
  declare storeBtn: Button;
  declare oneKeyBtn: Button;
  declare upBtn: Button;
  declare activeBtn: Button;
  declare awardBtn: Button;
  declare weekBtn: Button;
  declare skillBtn: Button;
  /** What is stored in the hold, with how many the player has; before there is a ship what that costs. */
  private readonly goods = GObj.create(GoodsInfo);

  /**
   * Read afresh at each use, so handlers see the grade of the moment. 0 stands for a ship not yet
   * built.
   */
  private get grade(): number {
    return App.family.shipInfo.grade;
  }

  /**
   * Undefined when there is no row for the grade. updateGoods then falls back to the activation
   * price, while store and __upHandler do nothing.
   */
  private get template(): UpgradeTemp | undefined {
    return shipTemplate(this.grade);
  }

  override initEvent(): void {
    this.onTap(this.activeBtn, this.__activeHandler);
    this.onTap(this.storeBtn, () => this.store(1));
    // The count is read at the tap, not when the handler is bound. updateGoods keeps it at the
    // number held, so this button stores all of it.
    this.onTap(this.oneKeyBtn, () => this.store(this.goods.count));
    this.onTap(this.upBtn, this.__upHandler);
    this.onTap(this.awardBtn, popup('FamilyWarShipTrophyPop'));
    this.onTap(this.weekBtn, popup('FamilyWarShipWeekPop'));
    this.onTap(
      this.skillBtn,
      () => void App.ui.popupByName(UIConst.BATTLESHIP, 'FamilyWarShipBigSkillPop', App.family.shipInfo),
    );
    // The rules look at held goods as well as at the ship, so the dots have to follow both groups
    // of events.
    const events = [...SHIP_EVENTS, ...HELD_EVENTS];
    dots(
      this,
      { on: this.activeBtn, rule: anyRed('checkWarShipActivePoint'), events },
      { on: this.storeBtn, rule: anyRed('checkWarShipStorePoint'), events },
      { on: this.oneKeyBtn, rule: anyRed('checkWarShipStorePoint'), events },
      { on: this.weekBtn, rule: anyRed('checkWarShipWeekPoint'), events },
      { on: this.upBtn, rule: anyRed('checkWarShipUpgradePoint'), events },
      { on: this.awardBtn, rule: anyRed('checkWarShipAwardPoint'), events },
    );
    this.listen([GEvent.FAMILY_WAR_SHIP_INFO, GEvent.FAMILY_MEMBER_LIST], this.updateView);
    // A change in goods touches only the goods cell. The attributes, the bar and the buttons come
    // from the ship info and are left as they are.
    this.listen([GEvent.GOODS_UPDATE, GEvent.BATTLE_SHIP_AWARD], this.updateGoods);
  }

  override initData(): void {
    App.family.refreshMembers();
    this.updateView();
  }

  override dispose(): void {
    // A second call stops here, so goods is given back to GObj only once.
    if (this.disposed) return;
    super.dispose();
    GObj.disposeObject(this.goods);
  }

  /**
   * Redraws everything from the current ship info. The store button, the attributes and the bar
   * belong to a built ship; the picture and the activation button to one still to be built.
   */
  private updateView(): void {
    const isBuilt = this.grade > 0;
    showPart(this.descImg, !isBuilt);
    showPart(this.activeBtn, !isBuilt);
    // A member without power still sees the button, in its 'later' state. The tap itself is
    // checked in __activeHandler.
    this.activeBtn.skinState = App.family.isPower ? undefined : 'later';
    for (const part of [this.storeBtn, this.attrGroup, this.expBar]) showPart(part, isBuilt);
    // updateAttributes chooses between these two buttons once there is a ship. Without one it does
    // not run, so both have to be hidden here.
    if (isBuilt) this.updateAttributes();
    else for (const button of [this.oneKeyBtn, this.upBtn]) showPart(button, false);
    this.updateShip();
    this.updateGoods();
  }

  private updateShip(): void {
    const { cap } = App.family.shipInfo;
    // At grade 0 the name and attributes of grade 1 are shown, a look ahead at what would be
    // built. The value then comes from p1 of those attributes, as cap is used only for a built
    // ship.
    const { name = '', attrid = 0 } = shipTemplate(this.grade || 1) ?? {};
    const value = this.grade > 0 ? cap : Number(TemplateManager.getAttriTempsById(attrid)?.p1 ?? 0);
    const note = Language.getString('power_held');
    setScene(this, { name, note, value, relic: shipOf(this.grade).model, scale: 1.28 });
  }

  private updateAttributes(): void {
    const { family } = App;
    const { template, grade } = this;
    // A missing template counts as a top grade of 0, so the ship is taken to be at its top and no
    // next grade is looked up.
    const isTop = grade >= (template?.maxgrade ?? 0);
    const next = isTop ? Language.getString('tenmount26') : attributeText(grade + 1);
    this.currLab.textFlow = parseMarkup(attributeText(grade));
    this.nextLab.textFlow = parseMarkup(next);
    const need = family.getUpgradeConsume();
    const { gp } = family.shipInfo;
    // The function holds on to gp and need from this run, so it is replaced at every redraw. It
    // gets the full gp while the bar is capped: with gp 250 and need 200 the bar stands at 200,
    // but the label still speaks of 250.
    this.expBar.labelFunction = () =>
      Language.getString('public022', NumberUtil.goodsCount(gp), NumberUtil.goodsCount(need));
    this.expBar.maximum = need;
    this.expBar.value = Math.min(gp, need);
    // Exactly one of the two buttons shows. At the top grade, or for a member without power, that
    // is the store-all button, however much gp there is.
    const canRise = gp >= need && family.isPower && !isTop;
    showPart(this.upBtn, canRise);
    showPart(this.oneKeyBtn, !canRise);
  }

  private updateGoods(): void {
    const { template, goods } = this;
    if (template) {
      // The template's cost is the id of the goods to store, not an amount; the count is what the
      // player holds of it.
      goods.tid = Number(template.cost);
      goods.count = App.goods.getGoodsCount(goods.tid);
    } else Object.assign(goods, activationPrice());
    // The same object is handed over each time with changed content, so the cell is also told to
    // redraw its count.
    this.goodsItem.data = goods;
    this.goodsItem.updateCount();
  }

  /**
   * Power is asked first, then whether the ship is still unbuilt, and the price last. Exactly
   * enough will do: at a price of 500, 500 passes and 499 leads to the recharge screen. An unknown
   * balance counts as 0.
   */
  private __activeHandler(): void {
    const { isPower } = App.family;
    const open = passes(
      gate(() => isPower, 'familywarship7'),
      gate(() => this.grade <= 0, 'familywarship11'),
    );
    if (!open) return;
    if ((App.playerVo.fjade ?? 0) < activationPrice().count) {
      msgTip(Language.getString('moneyType6'));
      SwitchHelps.openRecharge();
    } else this.send(() => FamilyMsgProxy.warShipStore(Store.ACTIVATE));
  }

  /**
   * Serves both store buttons, with 1 or with the whole stock. With nothing held, no request is
   * sent and OutputAlert opens for the missing goods instead.
   */
  private store(count: number): void {
    const { template, goods } = this;
    if (!template) return;
    if (!App.goods.getGoodsCount(goods.tid)) OutputAlert.show(goods.tid);
    else this.send(() => FamilyMsgProxy.warShipStore(Store.TIMBER, count));
  }

  private __upHandler(): void {
    const { template } = this;
    if (!template) return;
    const { family } = App;
    // These are the conditions under which updateAttributes shows the button, asked again at the
    // tap because the info may have changed since. At grade 10 with maxgrade 10 the second gate
    // holds the request back.
    const open = passes(
      gate(() => family.isPower, 'familywarship7'),
      gate(() => this.grade < (template.maxgrade ?? 0), 'tenmount26'),
      gate(() => family.shipInfo.gp >= family.getUpgradeConsume(), 'imm147'),
    );
    if (open) this.send(() => FamilyMsgProxy.warShipStage(Stage.RAISE, 1));
  }

  /**
   * Every request of this view names the ship info event as its answer, the same event that runs
   * updateView.
   */
  private send(request: () => void): void {
    sendOnce(this, request, GEvent.FAMILY_WAR_SHIP_INFO);
  }
}

/** What a grade gives each member, and the ship itself. */
function attributeText(grade: number): string {
  // A grade without a template gives an empty text, so the label is blank instead of the redraw
  // failing.
  const template = shipTemplate(grade);
  if (!template) return '';
  const { hull, shield, cannon } = shipOf(grade);
  const own = [
    ['familywarship24', hull],
    ['familywarship25', shield],
    ['familywarship26', cannon],
  ] as const;
  const given = AttributeUtil.getAttrStringArrByAttrId(template.attrid ?? 0, 'attrType1');
  // The member's attributes come first, then an empty line, then the ship's own three values.
  // Colour is added once, over the joined text.
  const lines = [
    ...given,
    '',
    ...own.map(([key, value]) => `${Language.getString(key)}  +${grouped(value)}`),
  ];
  return AttributeUtil.addColor(lines.join('\n')) ?? '';
}

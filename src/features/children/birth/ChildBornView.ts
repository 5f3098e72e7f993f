/*
 * Shows the lotus and its children as cards with their odds, and lets the player wake one for
 * goods or jade. Both buttons go through bear to one PrizeDraw, which is given the request to
 * send, the event CHILD_BORN to wait for and welcome as its reveal; welcome shows the child in the
 * scene and calls done after a pause. Other events refresh the cards, prices and dots. The cards
 * and the tapped index both rest on the order of chances().
 */
import { App } from '#core/App';
import { goodsList } from '#core/data/goodsList';
import { TemplateManager } from '#core/data/TemplateManager';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { gate } from '#core/gates/passes';
import { HELD_EVENTS, heldCount } from '#core/goods/held';
import { templateOf } from '#core/growth/attributes';
import { EffectData } from '#core/tables/EffectData';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { later } from '#core/time/later';
import { ArrayCollection, type Button, Events, type ItemEvent, type List } from '#engine';
import { Doors } from '#hud/base/doors';
import { BaseUI } from '#widgets/base/BaseUI';
import { dots, showDue } from '#widgets/base/dots';
import type { GalleryLook } from '#widgets/bodies/GalleryCell';
import { refreshCards } from '#widgets/bodies/refreshCards';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { setScene } from '#widgets/figure/SceneView';
import { PrizeDraw } from '#widgets/prizes/PrizeDraw';
import { ChildMsgProxy } from '../raising/ChildMsgProxy.ts';
import { childTabs } from '../raising/childTabs.ts';
import { childLooks } from '../raising/growth.ts';
import { ChildOp } from '../raising/operations.ts';
import {
  type Chance,
  chances,
  isGoodsBirthDue,
  isPaidBirthDue,
  paidBirthsLeft,
  priceOf,
  Way,
} from './bearing.ts';

/** How long everybody looks at a child that has just arrived. */
const WONDER = 1200;

/** It falls on the child in the scene above. */
const LIGHT = { interval: 90, place: { horizontalCenter: 124, verticalCenter: -366 } } as const;

/** Where children come from: one sleeps in each blossom of the lotus. */
export class ChildBornView extends BaseUI {
  declare childList: List;
  declare goodsLine: CostLine;
  declare goodsBtn: Button;
  declare jadeLine: CostLine;
  declare jadeBtn: Button;
  declare boxBtn: Button;
  declare givesBtn: Button;
  /**
   * One collection serves the list for the life of the view; refreshCards updates it in place of a
   * new data provider.
   */
  private readonly cells = new ArrayCollection<GalleryLook>([]);
  /**
   * Set in initEvent, before the buttons get the listeners that use it.
   */
  private draw!: PrizeDraw;

  override initView(): void {
    this.childList.dataProvider = this.cells;
  }

  override initEvent(): void {
    const { goodsBtn, jadeBtn } = this;
    this.draw = new PrizeDraw({
      view: this,
      buttons: [goodsBtn, jadeBtn],
      event: GEvent.CHILD_BORN,
      reveal: (_born, done) => this.welcome(done),
    });
    new Doors(this, {
      boxBtn: {
        label: 'children_titles',
        art: 'icons/sign/family-tree.png',
        open: () => App.ui.popupByName(UIConst.CHILD_AGE, 'ChildBornBoxPopui'),
      },
      givesBtn: {
        label: 'children_gives',
        art: 'icons/sign/hearts.png',
        open: () => App.ui.popupByName(UIConst.CHILD_AGE, 'ChildGivesPopui'),
      },
    });
    dots(this, {
      on: jadeBtn,
      rule: isPaidBirthDue,
      events: [...HELD_EVENTS, GEvent.CHILD_MASTER_INFO_UPDATE],
    });
    goodsBtn.addEventListener(Events.TOUCH_TAP, () => this.bear(Way.GOODS));
    jadeBtn.addEventListener(Events.TOUCH_TAP, () => this.bear(Way.JADE));
    this.childList.addEventListener(Events.ITEM_TAP, this.__childHandler, this);
    // Whoever comes back to the page finds the lotus again, not the child shown last.
    this.addEventListener(Events.ADDED_TO_STAGE, this.rest, this);
    this.listen(
      [GEvent.CHILD_INFO_UPDATE, GEvent.CHILD_MASTER_INFO_UPDATE, GEvent.GOODS_UPDATE],
      this.updateView,
    );
  }

  override initData(): void {
    this.rest();
    this.updateView();
  }

  private updateView(): void {
    refreshCards(this.cells, chances().map(cardOf));
    this.goodsLine.cost = priceOf(Way.GOODS);
    this.jadeLine.cost = priceOf(Way.JADE);
    // The dot of goodsBtn is set here with each update, while that of jadeBtn follows the rule and
    // events given to dots().
    showDue(this.goodsBtn, isGoodsBirthDue());
    this.jadeBtn.label = Language.getString('children_wake_now', paidBirthsLeft());
  }

  /**
   * Both gates hold only for jade; for goods they are false entries. The prizes name each possible
   * card with a count of 1, joined as in 'a,1|b,1', whatever the odds.
   */
  private bear(way: Way): void {
    const isPaid = way === Way.JADE;
    this.draw.start({
      gates: [
        isPaid && gate(() => App.child.childInfo.isOpenFirst, 'children_first'),
        isPaid && gate(() => paidBirthsLeft() > 0, 'children_tomorrow'),
      ],
      price: priceOf(way),
      prizes: goodsList(
        chances()
          .map(({ tid }) => `${tid},1`)
          .join('|'),
      ),
      send: () => ChildMsgProxy.sendChildOp(ChildOp.BIRTH, way),
    });
  }

  /** The lotus alone. */
  private rest(): void {
    setScene(this, {
      relic: 'lotus',
      scale: 1,
      name: Language.getString('children_lotus'),
      note: Language.getString('children_births'),
      value: App.child.childInfo.totalTimes,
    });
  }

  /**
   * What childInfo holds as born is the goods id of a card, not a child's. If no child belongs to
   * it the scene stays as it is, yet done is still called, so the draw can come to its end.
   */
  private welcome(done: () => void): void {
    const child = childOfCard(App.child.childInfo.born);
    if (child) {
      const model = App.child.childModel(child);
      setScene(this, {
        ...(model ? { beast: model } : { relic: App.child.childImg(child) }),
        name: child.name,
        note: Language.getString('children_born'),
        value: '',
        scale: 1.1,
      });
      // The light is a passing addition: it disposes of itself once its animation completes.
      const light = App.uiEffFactory.getUIEffect(EffectData.RETINUE_LEVEL_UP, LIGHT.interval, 1);
      Object.assign(light, LIGHT.place);
      light.once(Events.COMPLETE, light.dispose, light);
      this.addChild(light);
    }
    later(this, WONDER, done);
  }

  /** Children are found where they can be raised. */
  private __childHandler({ itemIndex }: ItemEvent): void {
    // The index fits because the cards are made from the same chances() in the same order. A child
    // of one's own opens the age tab with its id, any other the look tab without one.
    const child = childOfCard(chances()[itemIndex].tid);
    const isHere = !!child && isOwn(child.tid);
    App.ui.open(isHere ? childTabs.age.id : childTabs.look.id, ...(isHere ? [child.tid] : []));
  }
}

/**
 * A card is a goods template whose p1 names the child.
 */
const childOfCard = (card: number) =>
  templateOf(childLooks, Number(TemplateManager.getGoodsTempsById(card)?.p1));

/**
 * Ownership goes by the sub type of a child, not by its tid.
 */
const isOwn = (child: number) => App.child.childIsActivation(UpgradeTemplate.getSubTypeByTid(child));

/** Who may come, and how often. */
function cardOf({ tid, odds }: Chance): GalleryLook {
  const child = childOfCard(tid);
  // An empty cell keeps the later cards at their index, which the tap handler counts on.
  if (!child) return { name: '' };
  const model = App.child.childModel(child);
  const isHere = isOwn(child.tid);
  // A hidden child keeps its name back until the player owns it or holds its card.
  const isSecret = !!child.hide && !isHere && !heldCount(tid);
  return {
    ...(model ? { beast: model } : { relic: App.child.childImg(child) }),
    name: Language.getString('children_odds', isSecret ? '?' : App.child.nameOf(child), odds),
    quality: child.qua,
    locked: !isHere,
  };
}

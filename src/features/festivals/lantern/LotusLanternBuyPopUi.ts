/*
 * Shows the lotus lantern, its next levels with their fighting power, and the one action that
 * fits: buy it, light it, or nothing more to do. All of it is drawn afresh from the player's level
 * and the sale's record whenever the lantern, the rebirth or the sale changes. Buying goes through
 * the sale's first bag, while lighting is left to the raise button.
 */
import { showPrice } from '#activities/BagRow';
import { buyBag, isOnSale, priceOf } from '#activities/bags';
import { App } from '#core/App';
import { attributesAt } from '#core/growth/attributes';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, type DisplayObject, Events, type Label, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import type { RaiseButton } from '#widgets/growth/RaiseButton';
import type { LanternLevel } from './LotusLanternItem.ts';
import { LANTERN, lantern, levelsOf } from './lantern.ts';

/** Levels on show: the one that burns, and what comes next. */
const SHOWN = 4;

/** The lotus lantern: sold to whoever has none, and lit once more with each rebirth. */
export class LotusLanternBuyPopUi extends PopUI {
  declare descLab: Label;
  declare levelList: List;
  declare buyBtn: Button;
  declare upBtn: RaiseButton;
  declare topImg: DisplayObject;
  private readonly levels = new ArrayCollection<LanternLevel>();

  override initView(): void {
    this.levelList.dataProvider = this.levels;
  }

  override initEvent(): void {
    this.buyBtn.addEventListener(Events.TOUCH_TAP, () => {
      // Looked up at the tap, so that a record renewed since the popup opened is the one that is
      // bought.
      const bag = App.funny.lotusLanternVo?.bagList[0];
      if (bag) buyBag(this, bag);
    });
    const events = [GEvent.LOTUS_LANTERN, GEvent.REVOLVELIFE_UPDATE];
    this.listen([...events, GEvent.FUNNY_USER_UPDATE, GEvent.FUNNY_TEMP_UPDATE], this.initData);
  }

  override initData(): void {
    // The events may come before the parts are there.
    if (!this.initFinish) return;
    const { level } = App.lotusLantern;
    const most = levelsOf();
    const fightAt = (one: number) => attributesAt(lantern, LANTERN, one)?.p1 ?? 0;
    // Without a lantern this previews the power of level 1.
    setScene(this, {
      beast: 'lotusling',
      note: Language.getString(level ? 'power_held' : 'power_preview'),
      value: fightAt(level || 1),
    });
    this.descLab.text = level ? Language.getString('lantern_more') : Language.getString('lantern_story');
    // The window starts at the burning level but stops early enough to stay full. With 10 levels,
    // level 9 shows 7 to 10, and level 0 shows 1 to 4. With only 3 levels it starts at 1 and has 3
    // rows.
    const first = Math.max(1, Math.min(level || 1, most - SHOWN + 1));
    this.levels.replaceAll(
      Array.from({ length: Math.min(SHOWN, most) }, (_, index) => first + index).map((one) => ({
        level: one,
        fight: fightAt(one),
      })),
    );
    this.showActions(level, most);
  }

  private showActions(level: number, most: number): void {
    const bag = App.funny.lotusLanternVo?.bagList[0];
    const price = bag && priceOf(bag);
    showPart(this.buyBtn, !level && !!bag && isOnSale(bag));
    if (price) showPrice(this.buyBtn, price);
    showPart(this.upBtn, level > 0 && level < most);
    showPart(this.topImg, level >= most);
    // At level 0 there is nothing to raise yet.
    if (level) this.upBtn.raise(lantern, LANTERN);
  }
}

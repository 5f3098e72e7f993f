/*
 * Turns the family's ship info into a list of beaten ships, a count of waiting chests and a button
 * that claims them. Opening the pop-up and either of two events run the same redraw from
 * App.family.shipInfo, so nothing is counted here. A tap sends the claim, and the rows, the count
 * and the button change once fresh info is announced.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { GEvent } from '#core/tables/GEvent';
import { quoted } from '#core/text/escapeMarkup';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type Label, type List } from '#engine';
import { showDot } from '#widgets/base/dots';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';
import { takeGoods } from '#widgets/dialogs/takeGoods';
import { FamilyMsgProxy } from '../state/FamilyMsgProxy.ts';
import { Store } from './protocol.ts';
import './parts.ts';

const CHEST = 'ship_chest';

/** The ships that were beaten. Each has left every member a chest. */
export class FamilyWarShipTrophyPop extends PopUI {
  declare trophyList: List;
  declare goodsList: List;
  declare countLab: Label;
  declare openBtn: Button;
  private readonly trophies = new ArrayCollection<string>([]);

  override initView(): void {
    this.trophyList.dataProvider = this.trophies;
    // What a chest holds does not depend on the ship info, so this list is filled once and update
    // leaves it alone.
    this.goodsList.dataProvider = new ArrayCollection(TemplateManager.getPreviewGInfoByKey(CHEST));
  }

  override initEvent(): void {
    this.openBtn.addEventListener(Events.TOUCH_TAP, this.__openHandler, this);
    this.listen([GEvent.FAMILY_WAR_SHIP_INFO, GEvent.BATTLE_SHIP_AWARD], this.update);
  }

  override initData(): void {
    this.update();
  }

  private update(): void {
    const { slist, awardCount } = App.family.shipInfo;
    // FamilyWarShipTrophyItem runs each line through parseMarkup. The name is player text, so it
    // passes through quoted first, or signs in it could be read as markup.
    this.trophies.replaceAll(
      slist.map(({ name, score }) => Language.getString('ship_trophy', quoted(name), score)),
    );
    this.countLab.text = Language.getString('ship_chests', awardCount);
    // Button and dot share one condition: with awardCount 0 both are off.
    showPart(this.openBtn, awardCount > 0);
    showDot(this.openBtn, awardCount > 0);
  }

  private __openHandler(): void {
    const open = () => FamilyMsgProxy.warShipStore(Store.CHESTS);
    takeGoods(this, TemplateManager.getPreviewGInfoByKey(CHEST), open, GEvent.BATTLE_SHIP_AWARD);
  }
}

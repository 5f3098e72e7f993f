/*
 * Fits the common page of looks to fashions and adds the way to the suits. What can be worn, made
 * and sent comes from the definition in fashions, while this page adds the suit button with its
 * dot, the calls that drive two lessons, a note on idle fashions and the factor of complete suits.
 * The lessons are told from updateView, so they hear of each redraw.
 */
import { App } from '#core/App';
import { UpgradeTemplate } from '#core/data/UpgradeTemplate';
import { GEvent } from '#core/tables/GEvent';
import { GuideConst } from '#core/tables/GuideConst';
import type { UpgradeTemp } from '#core/tables/templates';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { type Button, Events, type Image } from '#engine';
import { anyRed } from '#redpoint/anyRed';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { dots } from '#widgets/base/dots';
import { LookPage } from '#widgets/growth/looks/LookPage';
import { guide } from '../skills/guide.ts';
import { fashions } from './fashions.ts';
import { factorOf, SUIT_EVENTS } from './suits.ts';

const { TYPE_FASHION, ROLE_SUIT_EQUIP, STEP_1, STEP_2, STEP_3, STEP_4 } = GuideConst;

/** What there is to wear on the body. */
export class FashionView extends LookPage {
  protected override readonly look = fashions;
  protected override readonly owner = UIConst.ROLE;
  declare suitBtn: Button & { artImg: Image };

  /**
   * The parent comes first here and in the methods below, which build on what it has set up.
   */
  override initView(): void {
    super.initView();
    this.suitBtn.artImg.source = 'icons/sign/lamellar.png';
  }

  override initEvent(): void {
    super.initEvent();
    this.suitBtn.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popupByName(UIConst.ROLE, 'CombinationPopUi'),
    );
    // The rule covers suits that can rise and rewards that can be taken, so the dot listens for
    // goods and the collection as well as for suits.
    dots(this, {
      on: this.suitBtn,
      rule: anyRed('checkSuitEntranceRedHandler'),
      events: [...SUIT_EVENTS, GEvent.GOODS_UPDATE, GEvent.SUIT_COLLECT_UPDATE],
    });
  }

  protected override updateView(): void {
    super.updateView();
    const { currSelectedTemp, activationBtn, wearBtn } = this;
    guide.execute(TYPE_FASHION, STEP_1, activationBtn);
    // The suit lesson only goes on while the selected fashion can be made or raised.
    if (!currSelectedTemp || !RedPointUtils.checkOneFashionRedPoint(currSelectedTemp)) return;
    guide.execute(ROLE_SUIT_EQUIP, STEP_3, activationBtn);
    // This comes right after STEP_3, so the lesson has the wear button in hand before the player
    // taps to make the fashion.
    guide.execute(ROLE_SUIT_EQUIP, STEP_4, wearBtn);
  }

  override removeEvent(): void {
    super.removeEvent();
    // Leaving the page passes STEP_2 on without a button.
    guide.execute(TYPE_FASHION, STEP_2);
  }

  protected override noteOn(template: UpgradeTemp, isOwned: boolean): string {
    // Only a fashion that is owned but not worn gets this note; a worn or missing one keeps the
    // common text.
    const isIdle = isOwned && UpgradeTemplate.getSubTypeByTid(template.tid) !== fashions.worn();
    return isIdle ? Language.getString('fashion25') : super.noteOn(template, isOwned);
  }

  /** A complete suit raises its fashion. */
  protected override factor(subType: number): number {
    return factorOf(subType, App.player.suitInfo);
  }
}

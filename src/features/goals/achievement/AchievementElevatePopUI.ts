/*
 * Offers the advanced track for sale in a popup that lists the summed rewards of its line. The
 * offer is read afresh for the label, on each offer event and on the tap, since it can vanish
 * while the popup is open.
 */
import { buyBag } from '#activities/bags';
import { App } from '#core/App';
import { goodsList } from '#core/data/goodsList';
import { GObj } from '#core/GObj';
import { sumGoods } from '#core/goods/sumGoods';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type Label, type List } from '#engine';
import { TolvaneUtil } from '#platform/game/TolvaneUtil';
import { PopUI } from '#widgets/base/PopUI';
import { OFFER_EVENTS } from './AchievementManager.ts';
import { Line, lastHonourGrade, lastNormalGrade, rewardTexts } from './AchievementVo.ts';

/** Sells the advanced track: shows all that its grades bring together, and the price. */
export class AchievementElevatePopUI extends PopUI {
  declare descLab: Label;
  declare goodsList: List;
  declare buyBtn: Button;

  override initView(): void {
    const { achievementVo, offer } = App.achievement;
    const top = lastHonourGrade();
    // Grades count from 1 and the index from 0, hence `index + 1`. Only the advanced line of each
    // grade is taken.
    const grades = Array.from({ length: top }, (_, index) =>
      goodsList(rewardTexts(achievementVo, index + 1)[Line.ADVANCED]),
    );
    // Tells how many grades the track adds: with a last grade of 50 and a normal one of 30, it
    // says 20.
    this.descLab.text = Language.getString('achievement_advanced', top - lastNormalGrade());
    this.goodsList.dataProvider = new ArrayCollection(sumGoods(...grades));
    this.buyBtn.label = Language.getString('recharge21', TolvaneUtil.moneyText(offer?.p1 ?? 0));
  }

  override initEvent(): void {
    this.buyBtn.addEventListener(Events.TOUCH_TAP, this.__buyHandler, this);
    // A purchase shows up as a new achievement record, which is among these events, so the popup
    // closes without an answer of its own.
    this.listen(OFFER_EVENTS, this.__offerHandler);
  }

  /** It was bought, or is no longer sold. */
  private __offerHandler(): void {
    if (!App.achievement.isOpenBuy()) GObj.disposeObject(this);
  }

  private __buyHandler(): void {
    const { offer } = App.achievement;
    if (offer) buyBag(this, offer.bagList[0]);
  }
}

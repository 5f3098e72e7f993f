/*
 * Shows the goods of a finished layer and offers its reward for claiming. The run control opens it
 * with the layer just left. News of the previews or of the user's record draws it again.
 */
import { claimBag } from '#activities/bags';
import { BagStatus } from '#activities/records';
import { App } from '#core/App';
import { goodsList } from '#core/data/goodsList';
import { GObj } from '#core/GObj';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type Label, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { showPart } from '#widgets/dialogs/showPart';

/** What a layer has brought that lies behind the player. It waits in the list of rewards, too. */
export class ValentinesRewardTips extends PopUI {
  declare descLab: Label;
  declare rewardList: List;
  declare getBtn: Button;
  private layer = 0;

  override initEvent(): void {
    this.getBtn.addEventListener(Events.TOUCH_TAP, () => {
      if (this.bag) claimBag(this, this.bag);
    });
    this.listen([GEvent.VALENTINES_LAYRE_REWARD, GEvent.FUNNY_USER_UPDATE], this.redraw);
  }

  protected override draw(layer = 1): void {
    // Has to be set before the bag is read, because the getter picks the bag by this layer.
    this.layer = layer;
    const { bag } = this;
    this.descLab.text = Language.getString('valentines_layer_done', layer);
    this.rewardList.dataProvider = new ArrayCollection(
      goodsList(App.valentines.valentinesVo.bigpreview.split(';')[layer - 1]),
    );
    showPart(this.getBtn, bag?.status === BagStatus.CLAIMABLE);
    // Once the reward is taken, the popup closes itself.
    if (bag?.status === BagStatus.DONE) GObj.disposeObject(this);
  }

  private get bag() {
    // Layers count from 1, so layer 3 has the bag at index 2. Without a record there is no bag,
    // and the button stays hidden.
    return App.funny.getValentinesRewardFunny()?.bagList[this.layer - 1];
  }
}

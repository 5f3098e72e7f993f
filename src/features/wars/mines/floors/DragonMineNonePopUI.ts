/*
 * Lists the hourly yield of a mine, chosen by the floor and index in the player's mine
 * information. initData asks the server for that information and meanwhile shows what is stored;
 * each answer fills the list again.
 */
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { GEvent } from '#core/tables/GEvent';
import { ArrayCollection, type Button, Events, type List } from '#engine';
import { PopUI } from '#widgets/base/PopUI';
import { DragonMsgProxy } from '../DragonMsgProxy.ts';
import { AskOp, type DragonMineVo } from '../protocol.ts';
import { hourly, mineTemplate } from '../rules.ts';

/** What the mines have brought, for whoever holds none now. */
export class DragonMineNonePopUI extends PopUI {
  declare itemList: List;
  declare gotoBtn: Button;
  private dragonMineVo: DragonMineVo = App.dragon.dragonMineInfo();
  private readonly itemData = new ArrayCollection<GoodsInfo>();

  override initView(): void {
    this.itemList.dataProvider = this.itemData;
  }

  override initEvent(): void {
    this.gotoBtn.addEventListener(Events.TOUCH_TAP, () => this.dispose());
    this.listen(GEvent.DRAGON_CRAFT_MINE_INFO, this.updateRewards);
  }

  override initData(): void {
    DragonMsgProxy.getDragonInfo(AskOp.OWN);
    this.updateRewards();
  }

  private updateRewards(): void {
    this.dragonMineVo = App.dragon.dragonMineInfo();
    const { floor, index } = this.dragonMineVo;
    // Whoever has no mine may have floor and index 0. Both then become 1, so the list shows the
    // yield of the first mine of the first floor.
    this.itemData.replaceAll(hourly(mineTemplate(floor || 1, index || 1)?.qua));
  }
}

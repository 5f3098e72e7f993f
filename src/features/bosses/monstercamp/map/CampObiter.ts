import { goodsOf } from '#activities/FunnyBagData';
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import type { Amount } from '#core/goods/enough';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type BossNode, DEAD } from '#scene/observers/bossNodes';
import { ContestObiter } from '#scene/observers/ContestObiter';
import { LUCKY_BOSS } from '../MonsterCampMsgProxy.ts';
import type { CampPanel } from './CampPanel.ts';
import { MonsterCampLuckBossView } from './MonsterCampLuckBossView.ts';

/** Something won on the map. Pieces of gear have a grade of their own. */
export type Won = Amount & { p1?: number | string };

/** Goods of which each piece is one by itself. */
const SINGLE = [10, 11];

/** Runs the maps of the camps: a panel at the right, spoils that fall, and lucky bosses. */
export abstract class CampObiter extends ContestObiter {
  protected readonly _rewardList: Won[] = [];
  protected rightView: CampPanel | null = null;
  protected luckBoss: MonsterCampLuckBossView | null = null;
  private luckId = 0;

  protected abstract createPanel(): CampPanel;

  protected override init(): void {
    super.init();
    this._exitBar?.changeAlertTxt(Language.getString('camps_exit'));
    if (!App.scene.watched) return;
    this.rightView = this.createPanel();
    this.rightView.won = this._rewardList;
    this.rightView.show();
  }

  protected override addEvent(): void {
    super.addEvent();
    this.listen(GEvent.MONSTER_CAMP_REWARD, this.__rewardUpdateHandler);
    this.listen(LUCKY_BOSS, this.__luckHandler);
  }

  protected __rewardUpdateHandler(goods: readonly Won[]): void {
    for (const { tid, count, p1 } of goods) {
      const isSingle = SINGLE.includes(goodsOf(tid, count).masterType);
      const known = isSingle ? undefined : this._rewardList.find((won) => won.tid === tid);
      if (known) known.count += count;
      else this._rewardList.push(isSingle ? { tid, count: 1, p1 } : { tid, count });
    }
    this.showDropGoods(goods);
  }

  /** The map goes on, and picking them up has said what they are. */
  protected override __showRewardHandler(): void {}

  private __luckHandler(id: number): void {
    const boss = this._bossInfo[id];
    if (!boss || !App.scene.watched) return;
    GObj.disposeObject(this.luckBoss);
    this.luckId = id;
    this.luckBoss = GObj.create(MonsterCampLuckBossView);
    this.luckBoss.show(boss);
  }

  /** Nobody is led to a lucky boss that others have defeated meanwhile. */
  protected override __bossNodesHandler(nodes: readonly BossNode[]): void {
    super.__bossNodesHandler(nodes);
    if (!nodes.some(({ id, state }) => id === this.luckId && state === DEAD)) return;
    GObj.disposeObject(this.luckBoss);
    this.luckBoss = null;
  }

  override dispose(): void {
    GObj.disposeObject(this.rightView);
    GObj.disposeObject(this.luckBoss);
    this.rightView = this.luckBoss = null;
    App.monsterCamp.inviteId = 0;
    // The mountains have comments of their own.
    App.barrage.changType(0);
    super.dispose();
  }
}

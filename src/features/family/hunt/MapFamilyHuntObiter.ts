import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { msgTip } from '#core/globals';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import type { BossNodeRecord } from '#scene/battle/records';
import type { MapResult } from '#scene/MapResult';
import { type BossNode, bossOf } from '#scene/observers/bossNodes';
import { DungeonObiter } from '#scene/observers/DungeonObiter';
import { FamilyDeadView } from './FamilyDeadView.ts';
import { FamilyMapLeftView } from './FamilyMapLeftView.ts';
import { FamilyMapRewardPopui } from './FamilyMapRewardPopui.ts';

/** The hunting ground of a family: bosses that return, and what each of them leaves. */
export class MapFamilyHuntObiter extends DungeonObiter {
  private readonly bossInfo: Record<string, BossNodeRecord> = {};
  private leftView: FamilyMapLeftView | null = null;
  private rewards: FamilyMapRewardPopui | null = null;

  protected override init(): void {
    App.familyHunter.rewardData.length = 0;
    if (App.scene.watched) {
      this.revivieView = new FamilyDeadView();
      this.leftView = new FamilyMapLeftView();
      this.leftView.bossInfo = this.bossInfo;
      this.leftView.show();
    }
    super.init();
  }

  protected override addEvent(): void {
    super.addEvent();
    this.listen(GEvent.PALACE_BOSS_SELECTED, ({ id }: BossNodeRecord) => this.choose(id));
  }

  /** The fallen stay in the list, which sees them return: each has one record for as long as the hunt lasts. */
  protected override __bossNodesHandler(nodes: readonly BossNode[]): void {
    super.__bossNodesHandler(nodes);
    for (const node of nodes) {
      const boss = this._nodeDict[node.id]?.data ?? bossOf(node);
      this.bossInfo[node.id] = Object.assign(this.bossInfo[node.id] ?? {}, boss);
    }
  }

  protected override fightersChanged(): void {
    super.fightersChanged();
    const { id } = this._playerHandler?.selectedFoe?.data ?? {};
    if (id) this.leftView?.setCurBoss(id);
  }

  /** What was hunted is in the bag already; now it is shown. */
  protected override showResult(result: MapResult): void {
    const hasHunted = App.familyHunter.rewardData.length > 0;
    if (App.scene.watched && result.win && !hasHunted) msgTip(Language.getString(this.farewell));
    if (!hasHunted || !App.scene.watched) super.showResult(result);
    else {
      const home = App.scene.wayHome();
      this.rewards ??= App.ui.popup(null, FamilyMapRewardPopui, null, () => {
        this.rewards = null;
        home();
      });
    }
  }

  /** Rides that bring no goods any more end long before the hunt does. */
  private get farewell(): 'hunt_over' | 'hunt_counted' {
    const { hours } = App.familyHunter;
    return hours && 1000 * App.family.info.familyhunt_end < hours.end ? 'hunt_counted' : 'hunt_over';
  }

  override dispose(): void {
    GObj.disposeObject(this.leftView);
    this.leftView = null;
    super.dispose();
  }
}

/*
 * Adds the damage ranking to what HijackingPvpObiter does, and swaps in the left panel for the
 * common map. Each ranking that arrives is searched for its first fighter with a record here, who
 * then goes to both panels. Setup, right panel and disposal are inherited.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import { RankType } from '#core/tables/RankType';
import type { BelongView } from '#scene/dungeon/BelongView';
import type { RoleHandler } from '#scene/fighters/RoleHandler';
import { HijackingPveLeftView } from './HijackingPveLeftView.ts';
import { HijackingPvpObiter } from './HijackingPvpObiter.ts';

interface Ranking {
  type: string;
  list: readonly { uid: number | string; name: string }[];
}

/** Runs the map on which all fight the robbers together. */
export class HijackingPveObiter extends HijackingPvpObiter {
  protected override addEvent(): void {
    super.addEvent();
    this.listen(GEvent.RANK_UPDATE_DATA, this.__rankUpdateHandler);
  }

  protected override createBelongView(): BelongView {
    return new HijackingPveLeftView();
  }

  /** The first of the ranking who is still there. */
  private __rankUpdateHandler({ type, list }: Ranking): void {
    // Rankings of other kinds come through the same event.
    if (type !== RankType.boss_damage) return;
    for (const { uid, name } of list) {
      const best = this.fighterOf(uid);
      // Somebody may rank high and have left the map. If nobody on the list is here, both panels
      // keep the former leader.
      if (!best?.data) continue;
      (this.leftView as HijackingPveLeftView | null)?.updateBestPlayerHead(best);
      if (this.rightView) this.rightView.ownerName = name;
      return;
    }
  }

  private fighterOf(id: number | string): RoleHandler | null {
    // Ids come as numbers or as text, so both sides are compared as text. The player himself has a
    // handler of his own outside the dictionary.
    return String(id) === String(App.playerVo.uid) ? App.player.playerHandler : this._roleDict[id];
  }
}

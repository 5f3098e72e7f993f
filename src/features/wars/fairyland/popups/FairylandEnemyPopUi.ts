/*
 * Fits the shared enemy popup to this war: the list comes from App.fairyland, the rows are
 * FairylandEnemyItem, and a choice is handed to chooseFoe.
 */
import { App } from '#core/App';
import { GEvent } from '#core/tables/GEvent';
import type { RoleRecord } from '#scene/battle/records';
import { EnemyItem } from '#scene/dungeon/EnemyItem';
import { EnemyPopup } from '#scene/dungeon/EnemyPopup';
import { chooseFoe } from '../hud/FairylandPlayerView.ts';

/** The players of the other camp. */
export class FairylandEnemyPopUi extends EnemyPopup {
  override initView(): void {
    super.initView();
    this.itemGroup.itemRenderer = FairylandEnemyItem;
  }

  override initEvent(): void {
    super.initEvent();
    // Closes on any chosen foe, even one tapped outside this popup, such as a tower.
    this.listen(GEvent.MAP_SELECTED_FOE, () => this.__closeHandler());
  }

  protected override enemies(): readonly RoleRecord[] {
    return App.fairyland.getEnemyList();
  }
}

export class FairylandEnemyItem extends EnemyItem<RoleRecord> {
  protected override get record(): RoleRecord | null {
    return this.data;
  }

  protected override get isDead(): boolean {
    // A row without data counts as dead, since its life is taken as 0.
    return (this.data?.attr.lefthp ?? 0) <= 0;
  }

  protected override choose(enemy: RoleRecord): void {
    chooseFoe(enemy);
  }
}

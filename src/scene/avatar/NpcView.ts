/*
 * Gives a map figure a label, made only once a record asks for its name, and passes on records,
 * changes of life and the selection, from which the label itself decides what it shows.
 */
import type { AvatarRecord } from '../AvatarView.ts';
import { BattleAvatarView } from './BattleAvatarView.ts';
import { NpcName } from './NpcName.ts';

/** Some records keep their name to themselves. */
type NamedRecord = AvatarRecord & { showName?: boolean };

/** A monster, or somebody who belongs to the map. */
export class NpcView extends BattleAvatarView {
  private label: NpcName | null = null;

  override updateData(record: NamedRecord): void {
    if (!record.showName) return;
    this.label ??= this.addChild(new NpcName());
    this.label.updateData(record);
    // The parts may have loaded before this label was made, so it is raised to the head here and
    // not left at the feet.
    this.partLoaded();
  }

  override updateHp(): void {
    this.label?.updateHp();
  }

  override get selected(): boolean {
    return super.selected;
  }

  override set selected(selected: boolean) {
    super.selected = selected;
    if (!this.label) return;
    this.label.isChosen = selected;
    this.label.updateHp();
  }

  override hideName(): void {
    if (this.label) this.label.visible = false;
  }

  override dispose(): void {
    if (this.disposed) return;
    this.label?.dispose();
    super.dispose();
  }

  protected override partLoaded(): void {
    super.partLoaded();
    if (this.label) this.label.y = -this.heady;
  }
}

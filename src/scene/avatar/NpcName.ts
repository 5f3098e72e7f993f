import { Color } from '#core/tables/Color';
import type { AvatarRecord } from '../AvatarView.ts';
import type { FighterRecord } from '../battle/records.ts';
import { AvatarName } from './AvatarName.ts';
import { LifeBar } from './LifeBar.ts';

const BAR_ABOVE = 4;

/** What the label reads. Followers cannot be hit, and have no attributes. */
export type NpcLabelRecord = AvatarRecord & Partial<Pick<FighterRecord, 'attr'>>;

/**
 * The name of a monster or somebody else who is no player, with its life if it can lose it. Of a crowd of foes only the
 * chosen one tells its name, and those who are hurt how much is left; the dead say nothing.
 */
export class NpcName extends AvatarName<NpcLabelRecord> {
  isChosen = false;
  private readonly life = this.addChild(new LifeBar('game_json.hp_foe_png'));

  constructor() {
    super();
    this.nameText.size = 16;
    this.life.y = BAR_ABOVE;
  }

  override updateData(record: NpcLabelRecord): void {
    this.nameText.textColor = record.attr ? Color.G : Color.B;
    super.updateData(record);
    this.updateHp();
  }

  updateHp(): void {
    const attr = this.record?.attr;
    const isAlive = !!attr && attr.lefthp > 0;
    const isNamed = !attr || (isAlive && this.isChosen);
    if (this.nameText.visible !== isNamed) this.nameText.visible = isNamed;
    this.life.update(isAlive && (this.isChosen || attr.lefthp < attr.maxhp) ? attr : undefined);
  }
}

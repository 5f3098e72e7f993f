import { toChars } from '#core/globals';
import type { Image, Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { CORE_MEDAL, showPlace } from '#widgets/goals/showPlace';

/** How much somebody has taken of a boss. */
export interface Striker {
  userId: number | string;
  nickname: string;
  damage: number;
}

/** A place among those who have struck a boss. */
export class DamageRankItem extends BaseItemRenderer<
  { rank: number; info: Striker; isOwn?: boolean } | undefined
> {
  declare rankImg: Image;
  declare rankLab: Label;
  declare nameLab: Label;
  declare damageLab: Label;

  protected override draw({ rank, info, isOwn }: { rank: number; info: Striker; isOwn?: boolean }): void {
    showPlace(this, rank, CORE_MEDAL);
    this.nameLab.text = info.nickname;
    this.damageLab.text = toChars(info.damage);
    this.skinState = isOwn ? 'own' : '';
  }
}

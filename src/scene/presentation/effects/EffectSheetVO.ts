import type { EffectItemVO } from './EffectItemVO.ts';

/** What an effect looks like in one direction. */
export class EffectSheetVO {
  constructor(
    readonly items: readonly EffectItemVO[],
    /** −1 for the mirrored copy of the right twin. */
    readonly scaleX: 1 | -1 = 1,
    readonly angle = 0,
  ) {}

  /** Those drawn beneath the avatars. */
  get belowList(): readonly EffectItemVO[] {
    return this.items.filter((item) => item.below);
  }

  mirrored(): EffectSheetVO {
    return new EffectSheetVO(this.items, -1, this.angle);
  }
}

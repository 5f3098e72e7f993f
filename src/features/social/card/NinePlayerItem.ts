/*
 * Shows an immortal or a mount as a gallery cell with a glow laid over it. `type` picks the master
 * for the template lookup: 1 for weapon skins, 2 for mounts.
 */
import { TemplateManager } from '#core/data/TemplateManager';
import { wearableBy } from '#core/growth/Look';
import { EffectData } from '#core/tables/EffectData';
import { MasterType } from '#core/tables/MasterType';
import { GalleryCell, type GalleryLook } from '#widgets/bodies/GalleryCell';
import { UIEffectFactory } from '#widgets/effects/UIEffectFactory';
import { plainCard } from '#widgets/growth/looks/lookCard';

export interface NineRecord {
  type: 1 | 2;
  sontype: number;
  grade: number;
}

const MASTERS = { 1: MasterType.WEAPON_SKIN, 2: MasterType.MOUNT } as const;
const EFFECT = { x: 14, y: -28 } as const;

/** One of the nine immortals or the ten mounts, in its glow. */
export class NinePlayerItem extends GalleryCell<NineRecord> {
  override initView(): void {
    const effect = UIEffectFactory.instance.getUIEffect(EffectData.NINEEFFECT);
    this.addChild(Object.assign(effect, EFFECT));
  }

  protected override lookOf({ type, sontype, grade }: NineRecord): GalleryLook {
    const master = MASTERS[type];
    const template = TemplateManager.upgradeTempCate?.getTempByParams(master, sontype, 1);
    // `grade` comes last so that the number from the player's record replaces any that `plainCard`
    // may set.
    return { ...plainCard(wearableBy(master, sontype), template), grade };
  }
}

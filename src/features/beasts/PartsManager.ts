import { attributesAt } from '#core/growth/attributes';
import type { PartCollection, PartRecord } from './partCollection.ts';

/** The player's part in a collection. What the server hasn't told of yet counts as 0. */
export abstract class PartsManager implements PartRecord {
  readonly partUpgData: PartRecord['partUpgData'] = {};
  readonly partStarData: PartRecord['partStarData'] = {};
  readonly groupUpgData: PartRecord['groupUpgData'] = {};
  protected abstract readonly parts: PartCollection;

  getUpgradeLevel(part: number): number {
    return this.partUpgData[part] ?? 0;
  }

  /** All experience that a part has gathered. */
  getUpgradeGp(part: number): number {
    return this.partUpgData[`gp_${part}`] ?? 0;
  }

  /** The power of its level. */
  getPartCap(part: number): number {
    return this.partUpgData[`cap_${part}`] ?? 0;
  }

  getUpgradeStar(part: number): number {
    return this.partStarData[part] ?? 0;
  }

  getTotalLevel(group: number): number {
    return this.groupUpgData[group] ?? 0;
  }

  /** The parts of a group, which its last two digits name. */
  getTotalPartSubType(group: number): readonly number[] {
    return this.parts.groups.members(group % 100);
  }

  getTotalPartStar(group: number): number[] {
    return this.getTotalPartSubType(group).map((part) => this.getUpgradeStar(part));
  }

  /** The power of a part with its stars. */
  partPower(part: number): number {
    const stars = attributesAt(this.parts.stars, part, this.getUpgradeStar(part));
    return (stars?.p1 ?? 0) + this.getPartCap(part);
  }

  /** The power of a group: that of its parts, and what it gives itself. */
  groupPower(group: number): number {
    const own = attributesAt(this.parts.groups, group, this.getTotalLevel(group));
    return this.getTotalPartSubType(group).reduce((sum, part) => sum + this.partPower(part), own?.p1 ?? 0);
  }
}

import { addAttributes, attributesAt, partsOf, templateOf } from '#core/growth/attributes';
import { membersAbove } from '#core/growth/membersAbove';
import { costOf, player } from '#core/growth/raiseState';
import type { AttrTemp } from '#core/tables/templates';
import type { TextKey } from '#core/text/TextTable';
import { type GoSlot, type MythicalRecord, mythicalAnimals, mythicalParts, partsOfAnimal } from './growth.ts';

/** The mythical animals, who come along when the player calls them. */
export class MythicalManager implements MythicalRecord {
  readonly upgData: MythicalRecord['upgData'] = {};
  readonly upgPartData: MythicalRecord['upgPartData'] = {};
  /** How the parts turn around their animal: by themselves, or by the player's finger. */
  model: 'AUTO' | 'HAND' = 'AUTO';

  // Animals

  /** All that the player may see. Some show only once there is something of them. */
  get animals(): readonly number[] {
    return partsOf(mythicalAnimals).filter((animal) => this.getAniIsDisplay(animal));
  }

  getAniIsDisplay(animal: number): boolean {
    const template = templateOf(mythicalAnimals, animal);
    const isKnown = () =>
      partsOfAnimal(animal).some((part) => this.getPartLv(part) > 0 || this.hasPieces(part));
    return !!template && (!template.hide || isKnown());
  }

  getAniLv(animal: number): number {
    return this.upgData[animal] ?? 0;
  }

  /** What an animal gives with its parts. */
  attributesOf(animal: number): AttrTemp {
    const sum: Record<string, number> = {};
    const own = attributesAt(mythicalAnimals, animal, this.getAniLv(animal));
    const ofParts = partsOfAnimal(animal).map((part) =>
      attributesAt(mythicalParts, part, this.getPartLv(part)),
    );
    for (const given of [own, ...ofParts]) addAttributes(sum, given);
    return { tid: 0, ...sum };
  }

  getAniCap(animal: number): number {
    const own = attributesAt(mythicalAnimals, animal, this.getAniLv(animal))?.p1 ?? 0;
    return partsOfAnimal(animal).reduce((sum, part) => sum + this.getPartCap(part), own);
  }

  /** The keys of the name of an animal's skill, and of what it does. */
  getAniSkillDesc(animal: number): readonly [name: TextKey, desc: TextKey] {
    return [`mythical_skill_${animal as 1}`, `mythical_skill_${animal as 1}_does`];
  }

  // Parts

  getAllPartSubType(animal: number): number[] {
    return partsOfAnimal(animal);
  }

  getPartLv(part: number): number {
    return this.upgPartData[part] ?? 0;
  }

  getPartCap(part: number): number {
    return attributesAt(mythicalParts, part, this.getPartLv(part))?.p1 ?? 0;
  }

  getBiggerThanGradeNum(animal: number, level: number): number {
    return membersAbove(
      partsOfAnimal(animal).map((part) => this.getPartLv(part)),
      level,
    ).have;
  }

  private hasPieces(part: number): boolean {
    return costOf(mythicalParts, part, 0).some(({ tid }) => player.held(tid) > 0);
  }

  // Who goes along

  getAllGoStatus(): readonly (GoSlot | null)[] {
    return this.upgData.go ?? [];
  }

  getAniGoNuM(): number {
    return this.getAllGoStatus().filter((slot) => slot?.subType && !slot.isNull).length;
  }

  getGoStatus(animal: number): boolean {
    return this.getAllGoStatus().some((slot) => slot?.subType === animal && !slot.isNull);
  }

  /** The power of those who go along. */
  get goPower(): number {
    return partsOf(mythicalAnimals)
      .filter((animal) => this.getGoStatus(animal))
      .reduce((sum, animal) => sum + this.getAniCap(animal), 0);
  }
}

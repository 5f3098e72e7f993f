import { MasterType } from '#core/tables/MasterType';
import { registerPart } from '#engine';
import { GalleryCell, type GalleryLook } from '#widgets/bodies/GalleryCell';
import { soulTemplate } from '../core/souls.ts';
import { forceCalls, ringCalls } from '../core/soulTabs.ts';

/** A soul in the line of all souls. */
export interface SoulEntry {
  /** Counted from 0. */
  index: number;
  isActivate: boolean;
  /** What the line is for: 0 the crystals, 1 the force. */
  type: 0 | 1;
}

/** Whether something can be done for a soul on the page of its line. */
export const entryLit = ({ index, isActivate, type }: SoulEntry): boolean =>
  isActivate && (type ? forceCalls(index) : ringCalls(index));

/** The beast that a soul looks like. */
export const beastOf = (soul: number): string => String(soulTemplate(MasterType.SOUL, soul)?.p6 ?? '');

export class SoulItem extends GalleryCell<SoulEntry> {
  protected override lookOf(entry: SoulEntry): GalleryLook {
    const soul = entry.index + 1;
    const { name = '', qua } = soulTemplate(MasterType.SOUL, soul) ?? {};
    return {
      name,
      quality: qua,
      beast: beastOf(soul),
      grade: soul,
      locked: !entry.isActivate,
      dot: entryLit(entry),
    };
  }
}

declare module '#engine/ui/parts' {
  interface PartKinds {
    SoulItem: SoulItem;
  }
}

registerPart('SoulItem', SoulItem);

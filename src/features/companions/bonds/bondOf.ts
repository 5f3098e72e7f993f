import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { templateOf } from '#core/growth/attributes';
import type { Growth } from '#core/growth/Growth';
import { ConfigConst } from '#core/tables/ConfigConst';
import { MasterType } from '#core/tables/MasterType';
import { zup } from '#core/zup';
import { bondsOf, type Tiers } from '../core/bonds.ts';
import { partnerBonds, petBonds } from '../core/growth/bonds.ts';

/** The one skin of a companion line that is bound to the player. */
export interface Bond {
  skin: number;
  /** Its talismans by tier, from "1" on, and what the tiers are called. */
  tiers: Tiers;
  names: readonly string[];
}

const NAMES: Readonly<Record<number, string>> = {
  [MasterType.PARTNER]: ConfigConst.EVIL_MONKEY_NAME_43,
  [MasterType.PET]: ConfigConst.EVIL_MONKEY_NAME,
};

/** Of several skins that are bound, the last one. */
export function bondOf(type: number): Bond | undefined {
  const [skin, tiers] = Object.entries(bondsOf(type)).at(-1) ?? [];
  if (!tiers) return undefined;
  const [names = []] = parseNotation(TemplateManager.getConfigValue(NAMES[type]), 'fields');
  return { skin: Number(skin), tiers, names };
}

/** A life talisman, as its cell and its popup take it. */
export interface LifeTalisman {
  /** The companion type, and the master type of its talismans. */
  type: number;
  masType: number;
  /** The talisman, and the skin that it binds. */
  sonType: number;
  immSonType: number;
}

export const growthOf = (type: number): Growth =>
  (type === MasterType.PARTNER ? partnerBonds : petBonds) as Growth;

/** The talismans of a tier, counted from 1. One without a template is left out. */
export function talismansOf(type: number, { skin, tiers }: Bond, tier: number): LifeTalisman[] {
  const growth = growthOf(type);
  return (tiers[tier] ?? []).flatMap((sonType) => {
    if (templateOf(growth, sonType)) return { type, masType: growth.master, sonType, immSonType: skin };
    zup.warn(`The life talisman ${sonType} of companion ${type} has no template`);
    return [];
  });
}

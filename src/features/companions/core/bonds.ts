import { App } from '#core/App';
import { LINES } from '#core/companions/lines';
import { parseNotation } from '#core/data/notation';
import { TemplateManager } from '#core/data/TemplateManager';
import { MasterType } from '#core/tables/MasterType';

type Numbers = Readonly<Record<string, number | undefined>>;
/** Life talismans by tier, from "1" on. */
export type Tiers = Readonly<Record<string, readonly number[]>>;

/** The skins of a line that are bound to the player, with their talismans. */
export function bondsOf(type: number): Readonly<Record<string, Tiers | undefined>> {
  const setting = TemplateManager.getConfigValue(LINES[type]?.bonds ?? '');
  return (parseNotation(setting, 'json') ?? {}) as Record<string, Tiers>;
}

/** How many tiers are complete: as many as the held talismans fill, one after the other. */
export function tiersFilled(tiers: Tiers, held: number): number {
  let free = held;
  for (const [index, talismans] of Object.values(tiers).entries()) {
    free -= talismans.length;
    if (free < 0) return index;
  }
  return Object.keys(tiers).length;
}

const talismanGrades = (type: number): Numbers =>
  type === MasterType.PARTNER
    ? App.imm.immLifeInfo.immLifeFereTalisGrade
    : App.imm.immLifeInfo.immLifePetTalisGrade;

/** The power of one tier of a skin's bond; nothing where it has none. */
export function getImmlifeCap(type: number, skin: number, tier: number): number | undefined {
  const master = LINES[type]?.talismans;
  if (!master) return 0;
  const talismans = bondsOf(type)[skin]?.[tier];
  if (!talismans?.length) return undefined;
  const grades = talismanGrades(type);
  return talismans
    .filter((talisman) => (grades[talisman] ?? 0) > 0)
    .reduce((sum, talisman) => sum + powerOf(master, talisman), 0);
}

/** How many tiers of a skin's bond are complete; nothing in lines without bonds. */
export function getImmlifeStatus(type: number, skin: number): number | undefined {
  if (!LINES[type]?.talismans) return undefined;
  const tiers = bondsOf(type)[skin];
  const grade = App.imm.getImmInfoByType(type)?.sgradeDict[skin] ?? 0;
  return tiers && grade > 0 ? tiersFilled(tiers, Object.keys(talismanGrades(type)).length) : 0;
}

function powerOf(master: number, talisman: number): number {
  const attributes = TemplateManager.upgradeTempCate?.getTempByParams(master, talisman, 1)?.attrid ?? 0;
  return TemplateManager.getAttriTempsById(attributes)?.p1 ?? 0;
}

import { App } from '#core/App';
import type { Companion } from '#core/companions/Companion';
import { attributesAt } from '#core/growth/attributes';
import { GEvent } from '#core/tables/GEvent';
import type { Scene } from '#widgets/figure/SceneView';
import { figureOf, noteOf } from '#widgets/growth/looks/figureOf';
import type { LookRecord } from '#widgets/growth/looks/lookCard';

type Skin = Pick<LookRecord, 'temp' | 'subType' | 'grade'>;

/** What else changes how skins look, and what they are called. */
export const SKIN_EVENTS = [
  GEvent.IMM_ACTIVATE,
  GEvent.IMM_RENAME_UPDATE,
  GEvent.IMM_LIFE_FERE,
  GEvent.IMM_LIFE_PET,
  GEvent.PET_EVO_UPDATE,
  GEvent.TURNUP_GRADE_UPDATE,
];

/** The fighting power of a skin; of one that isn't owned, what it would begin with. */
export function skinPower(row: Companion, { subType, grade }: Skin): number {
  return grade ? row.power(row.state(), subType) : (attributesAt(row.raise, subType, 1)?.p1 ?? 0);
}

/** As the player calls it. */
export const nameOf = ({ type }: Companion, { temp, subType }: Skin): string =>
  App.imm.getNewName(type, subType) ?? temp.name ?? '';

/** A skin in the scene of its frame. */
export function skinScene(row: Companion, skin: Skin): Scene {
  const { temp, grade } = skin;
  return {
    name: nameOf(row, skin),
    note: noteOf(grade),
    value: skinPower(row, skin),
    figure: figureOf(row, temp),
  };
}

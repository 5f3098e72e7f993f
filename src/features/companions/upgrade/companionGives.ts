/*
 * Adds up the attributes of a companion's four growths, each part taken at the grade the player
 * has now.
 */
import type { Companion } from '#core/companions/Companion';
import { attributesAt, partsOf } from '#core/growth/attributes';
import { player } from '#core/growth/raiseState';
import type { AttributeTemplate } from '#core/text/AttributeTemplate';
import { AttributeUtil } from '#core/text/AttributeUtil';

/** What a companion itself gives: its level, skills, pills and fetters. */
export function companionGives({ level, skills, soulPills, fetters }: Companion): AttributeTemplate {
  // Not every companion has all four: spirits, for one, have no fetters. A missing growth adds an
  // empty list.
  const given = [level, skills, soulPills, fetters].flatMap((growth) =>
    growth
      ? partsOf(growth).map((part) => attributesAt(growth, part, growth.grade(player.stateOf(growth), part)))
      : [],
  );
  return AttributeUtil.multiAttrAdd2(given);
}

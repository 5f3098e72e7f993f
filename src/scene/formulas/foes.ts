import { type AttributeBand, StaticData } from '#core/tables/StaticData';
import { BattleAttr } from '../battle/BattleAttr.ts';

// Monsters of chapters

/** A band of chapters: what its foes start from, and the chapter where it begins. */
interface Band {
  base: AttributeBand;
  first: number;
}

/** The band that holds a chapter. The last one of a table goes on for ever. */
export function bandOf(
  table: readonly AttributeBand[],
  chapter: number,
  bounds: readonly number[] = StaticData.CHAPTER_COMPUTE,
): Band {
  const reached = bounds.findIndex((bound) => chapter <= bound);
  const index = Math.min(reached < 0 ? bounds.length : reached, table.length - 1);
  return { base: table[index], first: index ? bounds[index - 1] + 1 : 1 };
}

/** What a fighter of the band has in a chapter: its base, grown by the band's `growth` with every chapter. */
export function npcAttr(attr: BattleAttr, { base, first }: Band, chapter: number): BattleAttr {
  const { growth = 1, ...attributes } = base;
  const factor = growth ** (chapter - first);
  const grown = Object.entries(attributes).map(([name, value]) => [name, Math.trunc(value * factor)]);
  return attr.setAttrTemp(Object.fromEntries(grown));
}

export function bossAttr(band: Band, chapter: number): BattleAttr {
  const attr = npcAttr(new BattleAttr(), band, chapter);
  attr.isboss = true;
  return attr;
}

// Monsters of team and couple copies

/** From which level it holds, hit points and defences there, and how both grow with each level. */
type Stretch = readonly [from: number, hp: number, defence: number, growth: number];

const ATTACK = 10;

function copyCurve(...stretches: Stretch[]): (level: number) => BattleAttr {
  return (level) => {
    const [from, hp, defence, growth] = stretches.findLast(([first]) => first <= level) ?? stretches[0];
    const factor = growth ** (level - from);
    const def = Math.trunc(defence * factor);
    return new BattleAttr().setAttrTemp({
      atk: ATTACK,
      atkmax: ATTACK,
      hp: Math.trunc(hp * factor),
      def,
      recr: def,
      dodge: def,
    });
  };
}

/** @protocol */
export const npcAttrYmg = copyCurve(
  [1, 2300, 15, 1.75],
  [21, 117869900, 1178700, 1.005],
  [41, 141431100, 1414300, 1.165],
  [61, 3230841400, 32308415, 1.025],
  [81, 5703956600, 57039565, 1.075],
);

/** @protocol */
export const bossAttrYmg = copyCurve(
  [1, 45900, 25, 1.75],
  [21, 2357398100, 1178700, 1.005],
  [41, 2828622300, 1414310, 1.165],
  [61, 64616827000, 32308415, 1.025],
  [81, 114079131600, 57039565, 1.075],
);

/** @protocol */
export const cpCopyBossAtt = copyCurve(
  [1, 68700, 35, 1.75],
  [21, 3371278400, 1685640, 1.005],
  [41, 3943047000, 1971525, 1.225],
  [61, 204894599800, 102447300, 1.005],
  [81, 248154895200, 124077450, 1.075],
);

/** @protocol */
export const cpCopySmallAtt = copyCurve(
  [1, 3400, 35, 1.75],
  [21, 168563900, 1685640, 1.005],
  [41, 197152300, 1971525, 1.225],
  [61, 10244730000, 102447300, 1.005],
  [81, 12407744800, 124077450, 1.075],
);

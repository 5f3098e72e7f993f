import { type Row, reserveIds, upgradeId } from '#content/define';
import { MasterType } from '#core/tables/MasterType';
import { mealOf } from '../../character/food/sample.ts';

/** What is cooked, around the furnace, with the words for it. The later ones take longer. */
const MENU: readonly (readonly [food: number, seconds: number, english: string, german: string])[] = [
  [15, 30, 'Sweet, and the bees never noticed.', 'Süß, und die Bienen haben nichts gemerkt.'],
  [16, 60, 'Stir it before the sun sees you.', 'Rühr um, bevor die Sonne dich sieht.'],
  [21, 90, 'Lift the lid slowly.', 'Heb den Deckel langsam.'],
  [17, 120, 'A cup for a quiet evening.', 'Eine Tasse für einen stillen Abend.'],
  [18, 180, 'Warms whoever has far to go.', 'Wärmt, wer weit zu gehen hat.'],
  [19, 300, 'Keep the cork on.', 'Lass den Korken drauf.'],
  [22, 420, 'Its tail is the best part.', 'Der Schweif ist das Beste daran.'],
  [20, 600, 'Nobody wrote the recipe down twice.', 'Niemand schrieb das Rezept zweimal auf.'],
];
const YIELD = 2;
const FIRST_DISH = 8;
const KINDS = 7;

/** Fruit and a dish go in, those of the same part of the road: less than what comes out is worth to whoever eats it. */
function costOf(place: number): string {
  const fruit = 1 + Math.min(place, KINDS - 1);
  const dish = FIRST_DISH + Math.min(place, KINDS - 1);
  return `${mealOf(fruit)}_2,${mealOf(dish)}_1`;
}

export const furnaceMenu = MENU.map(([food]) => food);

export const furnaceRecipes: Row[] = MENU.map(([food, seconds], place) => ({
  tid: upgradeId(MasterType.FOOD, food, 1),
  p8: [seconds, YIELD, costOf(place)].join('|'),
}));

/** The words for the foods, as the configuration has them: one text with all of them, in one language. */
const wordsIn = (language: 2 | 3): string =>
  JSON.stringify(
    Object.fromEntries(MENU.map((row) => [upgradeId(MasterType.FOOD, row[0], 1), { desc: row[language] }])),
  );
export const furnaceWords = wordsIn(2);
export const furnacePhrases = { [furnaceWords]: wordsIn(3) };

const attributes = reserveIds('attrtemp', 'array of spirits');
/** Each grade gives this once more. */
export const arrayAttributes: Row[] = [{ tid: attributes, hp: 180, atk: 25, atkmax: 36, p1: 122 }];
export const arrayTemplates: Row[] = [
  { tid: upgradeId(MasterType.GOD_SEAT_GATHERING_ARRAY, 1, 1), maxgrade: 50, attrid: attributes },
];

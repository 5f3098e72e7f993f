/*
 * Turns a name into a square picture: a relic put together from pieces where one is known,
 * otherwise a sign from the icons. The tables of the themed modules are merged into one record,
 * and where two of them share a key, the one spread later wins. A lookup tries the name without
 * its number, then the alias of the whole name. The folder at the end takes the name out of an
 * address and hands it to the same lookup.
 */
import { type Canvas, picture } from './canvas.ts';
import { relicsOfCloaks } from './cloaks.ts';
import { iconFor } from './icons.ts';
import type { Folder } from './index.ts';
import { relicsOfKites } from './kites.ts';
import { paintGoods } from './materials.ts';
import { relicsOfPuzzles } from './puzzles.ts';
import { paintRelic, type Relic } from './relicKit.ts';
import { relicsOfBattle } from './relicsOfBattle.ts';
import { relicsOfBones } from './relicsOfBones.ts';
import { relicsOfClan } from './relicsOfClan.ts';
import { relicsOfFestival } from './relicsOfFestival.ts';
import { relicsOfFinery } from './relicsOfFinery.ts';
import { relicsOfFood } from './relicsOfFood.ts';
import { relicsOfForge } from './relicsOfForge.ts';
import { relicsOfGear } from './relicsOfGear.ts';
import { relicsOfHands } from './relicsOfHands.ts';
import { relicsOfHerbs } from './relicsOfHerbs.ts';
import { relicsOfHonour } from './relicsOfHonour.ts';
import { relicsOfMonsters } from './relicsOfMonsters.ts';
import { relicsOfNature } from './relicsOfNature.ts';
import { relicsOfPaper } from './relicsOfPaper.ts';
import { relicsOfRealm } from './relicsOfRealm.ts';
import { relicsOfRunes } from './relicsOfRunes.ts';
import { relicsOfShips } from './relicsOfShips.ts';
import { relicsOfShop } from './relicsOfShop.ts';
import { relicsOfStage } from './relicsOfStage.ts';

/** What was painted by hand. */
export const RELICS: Readonly<Record<string, Relic>> = {
  ...relicsOfForge,
  ...relicsOfBattle,
  ...relicsOfClan,
  ...relicsOfShop,
  ...relicsOfRealm,
  ...relicsOfFestival,
  ...relicsOfGear,
  ...relicsOfFinery,
  ...relicsOfNature,
  ...relicsOfHands,
  ...relicsOfRunes,
  ...relicsOfBones,
  ...relicsOfPaper,
  ...relicsOfHerbs,
  ...relicsOfHonour,
  ...relicsOfStage,
  ...relicsOfKites,
  ...relicsOfPuzzles,
  ...relicsOfCloaks,
  ...relicsOfMonsters,
  ...relicsOfShips,
  ...relicsOfFood,
};

/**
 * At 200 and above, paintRelic takes its thinner line of 5 units. A relic 186 units across is then
 * scaled by 400 / (186 + 10 + 4) = 2.
 */
const SIZE = 400;

/** The sign of a piece of goods, and the relic that shows the same thing. */
export const SAME: Readonly<Record<string, string>> = {
  'two-coins': 'coins',
  'gold-stack': 'ingots',
  emerald: 'jade',
  'locked-chest': 'strongbox',
  'open-treasure-chest': 'chest',
  'swap-bag': 'purse',
  knapsack: 'bag',
  present: 'gift',
  'boss-key': 'key',
  'love-letter': 'letter',
  'lotus-flower': 'lotus',
  'scroll-unfurled': 'scroll',
  'tied-scroll': 'scrolls',
  'spell-book': 'book',
  'paper-lantern': 'lantern',
  'sands-of-time': 'hourglass',
  'crystal-ball': 'orb',
  'dragon-orb': 'orb',
  pill: 'pills',
  'health-potion': 'elixir',
  'glass-heart': 'heart',
  'linked-rings': 'rings',
  'diamond-ring': 'diamond',
  'angel-wings': 'wings',
  'teapot-leaves': 'tea',
  'fire-bowl': 'furnace',
  'sword-smithing': 'smith',
  'star-medal': 'medal',
  'hunting-horn': 'horn',
  'quill-ink': 'quill',
  'crossed-swords': 'swords',
  conversation: 'speech',
  'ringing-bell': 'bell',
  teapot: 'tea',
  dumpling: 'dumplings',
  'lantern-flame': 'lantern',
  'old-lantern': 'lantern',
  'floating-ghost': 'soul',
  'secret-book': 'books',
  'shining-sword': 'sword',
  sundial: 'stars',
};

/**
 * Numbered variants share one relic: "chest_2" and "chest2" both become "chest". Only the last run
 * of digits goes, so "a_1_2" becomes "a_1".
 */
const numberless = (name: string) => name.replace(/_?\d+$/, '');

/** A thing to be looked at, as large as the picture. What nobody painted is shown by the sign that fits its name. */
export function relic(name: string, size = SIZE): Canvas {
  return picture(size, size, (pen) => {
    // The relic's own key comes before the alias, and the alias needs the full name: "two-coins"
    // leads to "coins". A name in neither table gives undefined here.
    const pieces = RELICS[numberless(name)] ?? RELICS[SAME[name]];
    // The entry is a function, so its paths are built only when the picture is drawn.
    if (pieces) paintRelic(pen, size, pieces());
    else paintGoods(pen, iconFor(name), size);
  });
}

/** "relic/chest.png": in natural colours, without a shadow, at twice the size that it is shown at. */
export const relics: Folder = {
  start: 'relic/',
  batch: (name) => name,
  // The result keeps the full address as its key, while the name loses folder and extension:
  // "relic/chest_2.png" asks for "chest_2", which then finds "chest".
  draw: (_, address) => ({ [address]: relic(address.slice('relic/'.length).replace(/\.\w+$/, '')) }),
};

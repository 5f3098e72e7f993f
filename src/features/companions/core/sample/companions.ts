import { MasterType } from '#core/tables/MasterType';

const { PARTNER, PET, FIRE, ZEDLING, SPIRIT } = MasterType;

/** Somebody who follows the player. */
export interface Follower {
  skin: number;
  name: string;
  /** Quality, which is the number of its advances, too, up to `MOST_ADVANCES`. */
  star: number;
  /** How it looks, and in further stages of its life. */
  models: readonly string[];
  /** The chapter whose bosses begin to leave its token. */
  from: number;
  desc: string;
}

/** Each of them wakes a skill. */
export const MOST_ADVANCES = 5;

type Row = readonly [name: string, star: number, models: string, from: number, desc: string];

const rows = (first: number, list: readonly Row[]): Follower[] =>
  list.map(([name, star, models, from, desc], index) => ({
    skin: first + index,
    name,
    star,
    models: models.split(' '),
    from,
    desc,
  }));

const partners = rows(1, [
  ['Willow Maid', 2, 'lady_1', 10, 'She knows every path, and most of the shortcuts.'],
  ['Tea Sister', 3, 'lady_2 lady_9 lady_16 lady_23', 14, 'Three cups from her, and no road is long.'],
  ['Lute Player', 4, 'lady_3', 28, 'Wolves sit down when she plays.'],
  ['Moon Weaver', 5, 'lady_4', 55, 'Her cloth is thin, and no arrow passes it.'],
  ['Snow Archer', 6, 'lady_5', 95, 'You hear the arrow after it has hit.'],
  ['Lotus Princess', 7, 'lady_6', 150, 'Where she stands, the water is clear.'],
]);
/** Partners who fight by themselves are studied, and come without a token. */
export const fighters = rows(501, [
  ['Iron Orchid', 5, 'lady_10', 0, 'Seven schools taught her. She beat six.'],
  ['Storm Lancer', 6, 'lady_12', 0, 'Her lance is longer than most arguments.'],
  ['Crimson Blade', 7, 'lady_13', 0, 'She wins, and then she bows.'],
]);

const pets = rows(1, [
  ['Ginger Fox', 2, 'fox_0', 8, 'It has stolen your lunch, and your heart.'],
  ['Moss Turtle', 3, 'turtle_3 turtle_1 turtle_4 turtle_2', 11, 'Older than the mountain that it climbs.'],
  ['Snow Rabbit', 3, 'rabbit_3', 20, 'It hears what you are about to say.'],
  ['River Crane', 4, 'crane_1', 42, 'It stands on one leg, to leave you the other.'],
  ['Bamboo Panda', 5, 'panda_6', 75, 'Nothing has ever hurried it.'],
  ['Night Tiger', 6, 'tiger_1', 120, 'Two lanterns in the dark, and they blink.'],
]);
/** Pets whose looks change as they evolve. */
export const evolvers = rows(501, [
  ['Ember Cub', 5, 'lion_5 lion_3 lion_2', 34, 'Small, warm, and sure of itself.'],
  ['Cloud Fawn', 6, 'deer_3 deer_1 deer_4', 65, 'Its hooves leave no print in the snow.'],
  ['Star Serpent', 7, 'snake_3 snake_1 dragon_1', 110, 'It counts the stars, and misses one.'],
]);
/** Pets of heaven, whose skills wake while others work for them. */
export const gods = rows(601, [
  ['Azure Dragon', 6, 'dragon_3', 60, 'Spring comes from the east, and it comes with him.'],
  ['Vermilion Phoenix', 6, 'phoenix_4', 85, 'She has died often, and never for long.'],
  ['White Tiger', 7, 'tiger_3', 130, 'The west wind is his breath.'],
  ['Black Tortoise', 7, 'turtle_5', 180, 'The north rests on its shell.'],
]);

const flames = rows(1, [
  ['Hearth Ember', 3, 'flame_0', 24, 'It came from a kitchen, and is proud of it.'],
  ['Ghost Lantern', 4, 'flame_1', 48, 'It lights the way for those who have none.'],
  ['Frost Fire', 5, 'flame_3', 90, 'Cold hands, cold flame, warm heart.'],
  ['Sun Heart', 6, 'flame_5', 145, 'Look at it with your eyes closed.'],
  ['Marsh Light', 3, 'flame_6', 36, 'Follow it once, and you know the marsh.'],
  ['Autumn Blaze', 5, 'flame_4', 115, 'Leaves turn red when it looks at them.'],
  ['Phoenix Breath', 7, 'flame_2', 190, 'It has gone out many times, and remembers none.'],
]);

const zedlings = rows(1, [
  ['Reed Needle', 2, 'swordling_1', 26, 'It was a blade of grass, and wanted more.'],
  ['River Ripple', 3, 'swordling_2', 36, 'It never cuts the same water twice.'],
  ['Copper Wing', 4, 'swordling_3', 58, 'It hums when it is happy.'],
  ['Thunder Quill', 5, 'swordling_4', 88, 'It writes its name on the sky.'],
  ['Moon Splinter', 6, 'swordling_5', 125, 'The moon has never asked for it back.'],
  ['Dragon Tooth', 7, 'swordling_6', 170, 'The dragon is still looking for it.'],
]);

/** Each of them changes its colours as it evolves. */
export const spirits = rows(1, [
  ['Ember Koi', 4, 'koi_0', 31, 'It swims in the evening sky, and leaves no ripples.'],
  ['Moon Moth', 5, 'moonmoth_0', 58, 'Lamps go out when it comes. It is bright enough.'],
  ['Lotus Child', 6, 'lotusling_0', 100, 'It was born in a pond, and still does not like rain.'],
  ['Cloud Jelly', 7, 'cloudjelly_0', 155, 'It took the sky for the sea, and nobody told it.'],
]);

/** Partners who come only to players of so many rebirths. */
export const REBIRTHS: Readonly<Record<number, number | undefined>> = { 6: 12 };

/** By companion type, in the order of their sub types. */
export const followers: Readonly<Record<number, readonly Follower[]>> = {
  [PARTNER]: [...partners, ...fighters],
  [PET]: [...pets, ...evolvers, ...gods],
  [FIRE]: flames,
  [ZEDLING]: zedlings,
  [SPIRIT]: spirits,
};

/** The goods of a line: what lies in the bag before somebody comes, what it is fed, and its pills. */
export const GOODS: Readonly<Record<number, { token: number; food: number; pill: number }>> = {
  [PARTNER]: { token: 385_100_000, food: 312_201_601, pill: 385_700_001 },
  [PET]: { token: 385_200_000, food: 312_401_601, pill: 385_700_002 },
  [FIRE]: { token: 385_300_000, food: 312_601_601, pill: 385_700_003 },
  [ZEDLING]: { token: 385_400_000, food: 312_501_601, pill: 385_700_004 },
  [SPIRIT]: { token: 385_800_000, food: 385_700_011, pill: 385_700_005 },
};

export const tokenOf = (type: number, skin: number): number => GOODS[type].token + skin;

/** Partners who fight by themselves are won without letters. For their stars bosses leave some, from such chapters on. */
const LETTERS_FROM = [70, 140, 230];
export const letters = fighters.map(({ skin }, index) => ({
  tid: tokenOf(PARTNER, skin),
  from: LETTERS_FROM[index],
}));

/** What a player reads who looks for goods that foes leave behind. */
export const LEFT_BY_BOSSES = 'Chapter bosses';
export const leftFrom = (chapter: number): string => `Bosses from chapter ${chapter} on`;

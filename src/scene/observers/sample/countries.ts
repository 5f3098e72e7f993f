/** Somebody who lives there: the model, and what people call it. */
export type Creature = readonly [model: string, name: string];

interface Country {
  /** Of the painted landscapes from 1 to 18, each country has two. */
  landscape: number;
  foes: readonly Creature[];
  masters: readonly Creature[];
}

/** The countries that the road of the chapters leads through, again and again. */
const COUNTRIES: readonly Country[] = [
  {
    landscape: 9,
    foes: [
      ['boar', 'Orchard Boar'],
      ['mushroom_2', 'Walking Mushroom'],
      ['bandit', 'Peach Thief'],
    ],
    masters: [
      ['boss_boar_4', 'Old Tusk'],
      ['boss_fox_5', 'Lady of the Orchard'],
    ],
  },
  {
    landscape: 1,
    foes: [
      ['panda_3', 'Sulking Panda'],
      ['snake', 'Bamboo Viper'],
      ['tiger', 'Striped Shadow'],
    ],
    masters: [
      ['boss_tiger_4', 'King of the Thicket'],
      ['boss_snake_3', 'Mother of Vipers'],
    ],
  },
  {
    landscape: 2,
    foes: [
      ['bear_2', 'Honey Bear'],
      ['fox', 'Maple Fox'],
      ['spider', 'Leaf Weaver'],
    ],
    masters: [
      ['boss_spider_6', 'The Red Weaver'],
      ['boss_bear_5', 'Mountain in Fur'],
    ],
  },
  {
    landscape: 3,
    foes: [
      ['wolf', 'Snow Wolf'],
      ['bear', 'Ice Bear'],
      ['ghost', 'Breath of Frost'],
    ],
    masters: [
      ['boss_wolf_3', 'White Howl'],
      ['boss_golem_3', 'Heart of the Glacier'],
    ],
  },
  {
    landscape: 4,
    foes: [
      ['turtle', 'Cross Turtle'],
      ['slime', 'Pond Jelly'],
      ['crane', 'Proud Crane'],
    ],
    masters: [
      ['bones_dragon_3', 'River Dragon'],
      ['boss_turtle_2', 'Keeper of the Lake'],
    ],
  },
  {
    landscape: 5,
    foes: [
      ['golem', 'Loose Boulder'],
      ['bandit_5', 'Canyon Robber'],
      ['lion', 'Sand Lion'],
    ],
    masters: [
      ['boss_lion_5', 'Lord of the Red Rocks'],
      ['boss_golem_6', 'The Falling Cliff'],
    ],
  },
  {
    landscape: 6,
    foes: [
      ['ghost_4', 'Garden Ghost'],
      ['rabbit_4', 'Moon Hare'],
      ['spider_4', 'Night Weaver'],
    ],
    masters: [
      ['boss_ghost_4', 'The Pale Bride'],
      ['boss_wolf_4', 'Shadow of the Moon'],
    ],
  },
  {
    landscape: 7,
    foes: [
      ['demon', 'Cinder Demon'],
      ['slime_6', 'Living Ember'],
      ['golem_6', 'Slag Giant'],
    ],
    masters: [
      ['boss_demon_6', 'Master of the Forge'],
      ['boss_phoenix_6', 'The Burnt Queen'],
    ],
  },
  {
    landscape: 8,
    foes: [
      ['qilin', 'Stray Qilin'],
      ['lion_7', 'Gate Lion'],
      ['crane_7', 'Heaven Crane'],
    ],
    masters: [
      ['boss_qilin_7', 'Warden of the Gate'],
      ['bones_dragon_7', 'The Azure Throne'],
    ],
  },
];

const LANDSCAPES = 18;

/** How often the road has come through all countries before a chapter. */
const roundOf = (chapter: number) => Math.floor((chapter - 1) / COUNTRIES.length);

function countryOf(chapter: number): Country {
  return COUNTRIES[(chapter - 1) % COUNTRIES.length];
}

/** Every second time the player comes to the other side of the country. */
export function landscapeOf(chapter: number): number {
  const { landscape } = countryOf(chapter);
  const other = ((landscape + COUNTRIES.length - 1) % LANDSCAPES) + 1;
  return roundOf(chapter) % 2 ? other : landscape;
}

export function foesOf(chapter: number): readonly Creature[] {
  return countryOf(chapter).foes;
}

/** The boss at the end of a chapter. */
export function masterOf(chapter: number): { model: string; name: string } {
  const { masters } = countryOf(chapter);
  const [model, name] = masters[roundOf(chapter) % masters.length];
  return { model, name };
}

/** The colours of a landscape, and what grows there. */
export interface Theme {
  /**
   * The labels in the tuple are only names: two swapped colours would still compile. In all nine
   * lands the low colour is the lighter one, so the sky brightens towards the horizon.
   */
  sky: readonly [top: string, low: string];
  /**
   * Needed by night too, when it is the colour of the moon. Setting `night` does not change it:
   * the moonlit land brings its own pale '#f4f4ff'.
   */
  sun: string;
  /** The sun is the moon, among stars. */
  night?: boolean;
  /** Far, middle and near hills. */
  hills: readonly [string, string, string];
  /**
   * The base that the other colours of the land have to stand out from; choose it together with
   * path, cliff and roof.
   */
  ground: string;
  /**
   * Lighter than the ground in every land but snow. There the ground is almost white, so the path
   * is the darker of the two: '#c7cfd6' on '#e3edf4'.
   */
  path: string;
  /**
   * Also the colour of the lava. The flag and the colour are set apart from each other, so a
   * burning river needs both, as in ember with '#f27a2c'.
   */
  water: string;
  /** The river burns. */
  lava?: boolean;
  /**
   * Sets the river off from the land. It is lighter than the water everywhere except in ember,
   * where a dark bank frames the glow.
   */
  shore: string;
  /**
   * Darker than the ground in eight lands; in heaven the two are almost equally bright.
   */
  cliff: string;
  /** Trees with their colours; the first ones stand most often. */
  trees: readonly (readonly [thing: string, colour: string])[];
  /**
   * Pairs as in `trees`. The name is a plain string, so the compiler does not catch a misspelt
   * one. Names may repeat with another colour, and are not bound to one list: canyon has a bush
   * among its trees, and ember a crystal. Lanterns carry '#ffffff' wherever they occur.
   */
  small: readonly (readonly [thing: string, colour: string])[];
  /**
   * Each land has three, though the type would allow any number, even none.
   */
  flowers: readonly string[];
  /**
   * Darker than the ground in all nine lands, so that buildings stand out. Like the other colours
   * here it has six digits; only `air` has eight, where the last two are the opacity: '20' is 32
   * of 255, about an eighth.
   */
  roof: string;
  /** Light that lies over everything. */
  air?: string;
}

/**
 * Because THEMES is a record over these names, a land without a theme, or a theme without a land,
 * does not compile. The order within this union has no effect when the program runs; what counts
 * is the order of the keys in THEMES, which starts with peach at 0 and ends with heaven at 8. A
 * new land belongs at the end there, since one put in between would move all that follow.
 */
export type Land = 'peach' | 'bamboo' | 'maple' | 'snow' | 'lotus' | 'canyon' | 'moon' | 'ember' | 'heaven';

/** Maps count through them, so their order stays. */
export const THEMES: Readonly<Record<Land, Theme>> = {
  // Peach valley
  peach: {
    sky: ['#7fc0e6', '#e8f4ee'],
    sun: '#fff3cf',
    hills: ['#9cc3cf', '#78aca8', '#5f9a7c'],
    ground: '#86b865',
    path: '#d9c594',
    water: '#4fb0c6',
    shore: '#e2d6a6',
    cliff: '#9a8a72',
    trees: [
      ['broadleaf', '#f0a8bf'],
      ['broadleaf', '#f6c4d2'],
      ['willow', '#8fc36a'],
      ['broadleaf', '#7cb35e'],
    ],
    small: [
      ['bush', '#6fa552'],
      ['rock', '#a9a69b'],
      ['bush', '#e79ab4'],
      ['lantern', '#ffffff'],
    ],
    flowers: ['#ffffff', '#ffd0de', '#ffe58a'],
    roof: '#3f7f8c',
  },
  // Bamboo sea
  bamboo: {
    sky: ['#9fd0c8', '#eef6e2'],
    sun: '#fbffdd',
    hills: ['#9cc4ae', '#74a988', '#4f8a62'],
    ground: '#74a95a',
    path: '#cbbd92',
    water: '#4a9f9a',
    shore: '#c9c690',
    cliff: '#7f8468',
    trees: [
      ['bamboo', '#6faa44'],
      ['bamboo', '#86b84c'],
      ['pine', '#3f7f58'],
      ['broadleaf', '#6aa04c'],
    ],
    small: [
      ['rock', '#8d968a'],
      ['bush', '#5a9448'],
      ['stupa', '#a9ab9c'],
      ['lantern', '#ffffff'],
    ],
    flowers: ['#f4ffd0', '#ffffff', '#c0e87a'],
    roof: '#4b6b58',
  },
  // Maple hills
  maple: {
    sky: ['#86b4da', '#fbe9cf'],
    sun: '#ffe2a8',
    hills: ['#c0b2ae', '#c08f6c', '#a86a44'],
    ground: '#c2a558',
    path: '#ecd9a6',
    water: '#4c97b4',
    shore: '#ead29a',
    cliff: '#8f6d55',
    trees: [
      ['broadleaf', '#e8743a'],
      ['broadleaf', '#f0a03c'],
      ['broadleaf', '#d4503a'],
      ['pine', '#5c7f4a'],
    ],
    small: [
      ['bush', '#d98a3c'],
      ['rock', '#a5927f'],
      ['bush', '#b8a24a'],
      ['lantern', '#ffffff'],
    ],
    flowers: ['#ffce6a', '#ff9a5c', '#fff0c4'],
    roof: '#8f3f34',
  },
  // Snow peaks
  snow: {
    sky: ['#86b2dc', '#eaf4fb'],
    sun: '#ffffff',
    hills: ['#c9dbea', '#a3c0da', '#86a8c6'],
    ground: '#e3edf4',
    path: '#c7cfd6',
    water: '#79b8dc',
    shore: '#f6fbff',
    cliff: '#8fa4b8',
    trees: [
      ['snowPine', '#4f8290'],
      ['snowPine', '#3f7080'],
      ['deadTree', '#6f6a70'],
      ['snowPine', '#5a8f8a'],
    ],
    small: [
      ['rock', '#b4c2d0'],
      ['crystal', '#86cdf2'],
      ['bush', '#dcebf4'],
      ['lantern', '#ffffff'],
    ],
    flowers: ['#ffffff', '#cfe9ff', '#a9d4f4'],
    roof: '#4f6f9a',
  },
  // Lotus lakes
  lotus: {
    sky: ['#6fb6e2', '#e2f6f4'],
    sun: '#fffbe0',
    hills: ['#9fcbd4', '#74b4ae', '#529a84'],
    ground: '#7dbb74',
    path: '#e2cf9f',
    water: '#3fa4c0',
    shore: '#e8dcae',
    cliff: '#8d8f7c',
    trees: [
      ['willow', '#84c264'],
      ['willow', '#9acb6e'],
      ['broadleaf', '#f3b9c9'],
      ['bamboo', '#7ab450'],
    ],
    small: [
      ['bush', '#69ab5c'],
      ['rock', '#a2a89f'],
      ['lantern', '#ffffff'],
      ['bush', '#f0a8c0'],
    ],
    flowers: ['#ffffff', '#ffc2da', '#fff3a0'],
    roof: '#356f74',
  },
  // Red canyon
  canyon: {
    sky: ['#78bfe0', '#fdeccc'],
    sun: '#fff0c0',
    hills: ['#d8b39c', '#c98a68', '#b56a48'],
    ground: '#dfae72',
    path: '#f4dcae',
    water: '#3fa9b0',
    shore: '#f2ddb0',
    cliff: '#b4633f',
    trees: [
      ['deadTree', '#7a5644'],
      ['bush', '#9aa550'],
      ['pine', '#7f9050'],
      ['broadleaf', '#a8b054'],
    ],
    small: [
      ['rock', '#c4805c'],
      ['rock', '#a9694c'],
      ['bush', '#b8a850'],
      ['stupa', '#d0a884'],
    ],
    flowers: ['#fff0c4', '#f4703c', '#ffd24a'],
    roof: '#a0522f',
  },
  // Moonlit garden
  moon: {
    sky: ['#1d2f5e', '#5f7fb4'],
    sun: '#f4f4ff',
    night: true,
    hills: ['#4a669c', '#38568a', '#2c4a74'],
    ground: '#3f7074',
    path: '#93a3b4',
    water: '#3a78b4',
    shore: '#7f9cb4',
    cliff: '#4a5c7c',
    trees: [
      ['broadleaf', '#6f7fd0'],
      ['willow', '#4f9a94'],
      ['broadleaf', '#a884d8'],
      ['pine', '#2f6f74'],
    ],
    small: [
      ['lantern', '#ffffff'],
      ['crystal', '#86d8f2'],
      ['bush', '#4f8fa0'],
      ['rock', '#6f84a4'],
    ],
    flowers: ['#c8f4ff', '#e8c8ff', '#fff3b0'],
    roof: '#46548f',
    air: '#182a6020',
  },
  // Ember caves
  ember: {
    sky: ['#4a2430', '#d8743c'],
    sun: '#ffd08a',
    hills: ['#8a4a44', '#6c3638', '#522a30'],
    ground: '#7a5650',
    path: '#b08f7c',
    water: '#f27a2c',
    lava: true,
    shore: '#4a2c30',
    cliff: '#54343a',
    trees: [
      ['deadTree', '#3f2a30'],
      ['crystal', '#ff7a4c'],
      ['deadTree', '#5a3a3c'],
      ['broadleaf', '#c8503c'],
    ],
    small: [
      ['rock', '#5c4248'],
      ['crystal', '#ffb04a'],
      ['rock', '#73525a'],
      ['stupa', '#8f6a64'],
    ],
    flowers: ['#ffb04a', '#ff7a3c', '#ffe08a'],
    roof: '#3f2a3c',
  },
  // Jade heaven
  heaven: {
    sky: ['#8fd0f2', '#fff6e2'],
    sun: '#fff6d0',
    hills: ['#d8e8f0', '#b8d8e2', '#9accd0'],
    ground: '#a9d6b4',
    path: '#f8efd8',
    water: '#7fd0e6',
    shore: '#ffffff',
    cliff: '#c4ccd8',
    trees: [
      ['broadleaf', '#f6dc9a'],
      ['broadleaf', '#f8c8d8'],
      ['willow', '#a4dcb0'],
      ['pine', '#6fbca0'],
    ],
    small: [
      ['crystal', '#9af0d8'],
      ['stupa', '#f0f0e8'],
      ['lantern', '#ffffff'],
      ['bush', '#f4e0a0'],
    ],
    flowers: ['#ffffff', '#ffe8a0', '#ffc8dc'],
    roof: '#d9a441',
  },
};

/*
 * Builds the sample star skills of four companion types from one table. Each skill gets an id from
 * idOf, and that id joins its attribute row, its picture path and the list that starSkillsOf
 * writes for a template. STARS, UNITS and the skills of a type are matched by position. The German
 * phrases are keyed by the English text, so a change to a skill's words needs the same change
 * there.
 */
import { type Row, reserveIds } from '#content/define';
import { instead, wholeWorth } from '#content/worth';
import { MasterType } from '#core/tables/MasterType';

const { PARTNER, PET, FIRE, ZEDLING } = MasterType;

/** The stars that bring a companion its skills, and what each is worth, in units of `worth`. */
const STARS = [2, 8, 15];
/**
 * Matched with STARS by index: the skill of star 2 is worth 28 units, that of star 8 56 and that
 * of star 15 84.
 */
const UNITS = [28, 56, 84];

/** The last ones give something that only companions of their type can give. */
type Skill = readonly [name: string, icon: string, desc: string, gives?: Row];

/** By companion type. */
const skills: Readonly<Record<number, readonly Skill[]>> = {
  [PARTNER]: [
    ['Shared Meal', 'bowl-of-rice', 'She cooks, you eat, and [both grow stronger].', { ferereal: 10 }],
    ['Same Song', 'musical-notes', 'You hum it together, and [miss no step].', { feretoplayerdampre: 20 }],
    ['Two Shadows', 'shadow-follower', 'Two shadows, [one stride].', { feretobossdam: 1 }],
  ],
  [PET]: [
    ['First Trick', 'paw', 'It gives you one paw. Foes get [the other one].', { pvppetdam: 20 }],
    ['Shared Blanket', 'night-sleep', 'Warm nights make [strong mornings].', { superpetresist: 10 }],
    ['Great Howl', 'wolf-howl', 'The two of you [sound like ten].', { pettobosscrit: 5000 }],
  ],
  [FIRE]: [
    ['Steady Glow', 'candle-light', 'No draught [puts it out] any more.'],
    ['Second Flame', 'double-ringed-orb', 'Where one burned, [there are two].'],
    ['White Heart', 'burning-embers', 'So hot that it [feels cool].'],
  ],
  [ZEDLING]: [
    ['True Aim', 'targeting', 'It finds its way, [even around corners].'],
    ['Double Edge', 'boomerang', 'It cuts on the way there, [and on the way back].'],
    ['Silent Flight', 'feather', 'They notice it [a little later].'],
  ],
};

/** What stands in brackets shines. */
const shining = (text: string) => text.replace('[', '<font color="#7fe0bd">').replace(']', '</font>');

const attributes = reserveIds('attrtemp', 'companion star skills');
const BLOCK = 10;
/**
 * Integer keys are listed in ascending order, so a type's place follows its number and not where
 * it stands in the table.
 */
const TYPES = Object.keys(skills).map(Number);
/**
 * Ten ids for each type: the second skill (index 1) of the third type (place 2) gets attributes +
 * 21. An eleventh skill would run into the ids of the next type.
 */
const idOf = (type: number, index: number) => attributes + BLOCK * TYPES.indexOf(type) + index;

/** As the template of a skin names them. */
export const starSkillsOf = (type: number): string =>
  (skills[type] ? STARS : []).map((stars, index) => `${stars},${idOf(type, index)}`).join('|');

/**
 * desc holds name and description with a bar between them, the brackets already turned into font
 * tags.
 */
export const starSkillAttributes: Row[] = TYPES.flatMap((type) =>
  skills[type].map(([name, , desc, gives], index) => ({
    tid: idOf(type, index),
    desc: `${name}|${shining(desc)}`,
    ...instead(wholeWorth(UNITS[index]), gives),
  })),
);

/**
 * Maps the path made from a skill's id to that of its drawing, such as icons/skill/feather.png.
 */
export const starSkillPictures: Record<string, string> = Object.fromEntries(
  TYPES.flatMap((type) =>
    skills[type].map(([, icon], index) => [
      `icons/starskill/${idOf(type, index)}.png`,
      `icons/skill/${icon}.png`,
    ]),
  ),
);

const inGerman: Readonly<Record<string, string>> = {
  'Shared Meal|She cooks, you eat, and [both grow stronger].':
    'Geteiltes Mahl|Sie kocht, du isst, und [beide werden stärker].',
  'Same Song|You hum it together, and [miss no step].':
    'Ein Lied|Ihr summt es zusammen, und [kein Schritt geht fehl].',
  'Two Shadows|Two shadows, [one stride].': 'Zwei Schatten|Zwei Schatten, [ein Schritt].',
  'First Trick|It gives you one paw. Foes get [the other one].':
    'Erstes Kunststück|Dir gibt es eine Pfote. Gegner bekommen [die andere].',
  'Shared Blanket|Warm nights make [strong mornings].': 'Geteilte Decke|Warme Nächte machen [starke Morgen].',
  'Great Howl|The two of you [sound like ten].': 'Großes Geheul|Ihr zwei [klingt wie zehn].',
  'Steady Glow|No draught [puts it out] any more.': 'Stete Glut|Kein Luftzug [löscht sie] mehr.',
  'Second Flame|Where one burned, [there are two].': 'Zweite Flamme|Wo eine brannte, [brennen zwei].',
  'White Heart|So hot that it [feels cool].': 'Weißes Herz|So heiß, dass es sich [kühl anfühlt].',
  'True Aim|It finds its way, [even around corners].': 'Sicheres Ziel|Er findet seinen Weg, [auch um Ecken].',
  'Double Edge|It cuts on the way there, [and on the way back].':
    'Doppelte Schneide|Er schneidet auf dem Hinweg [und auf dem Rückweg].',
  'Silent Flight|They notice it [a little later].': 'Stiller Flug|Sie merken es [etwas später].',
};
/**
 * shining runs over key and translation alike, so that the key equals the desc in
 * starSkillAttributes; with the brackets left in, the two texts would differ. It replaces the
 * first pair only, so a phrase can hold one.
 */
export const starSkillPhrases = Object.fromEntries(Object.entries(inGerman).map((pair) => pair.map(shining)));

import { type Row, upgradeId } from '#content/define';
import { MasterType } from '#core/tables/MasterType';
import { gods } from '../core/sample/companions.ts';

/** So strong are all pets together by the time that the first god pet comes. */
export const POWER_TO_MERGE = 700;

/** The skills of the god pets, in their order: each strikes in a form of its own. */
const SKILLS = [
  ['Spring Tide', 'big-wave', 'It strikes with the strength of all pets at work.'],
  ['Last Feather', 'feathered-wing', 'Foes who have lost most of their life take twice as much.'],
  ['West Wind', 'claw-slashes', 'One blow in five hits three times as hard.'],
  ['World Shell', 'turtle-shell', 'Each pet that you have makes its blows harder.'],
] as const;

export const godSkills: Row[] = gods.map(({ skin }, index) => {
  const [name, , desc] = SKILLS[index];
  return { tid: upgradeId(MasterType.GOD_PET_SKILL, skin, 1), name, desc };
});

/** What god pets wear, by slot: as the piece, and as the sign of the empty slot. */
const GEAR = [
  ['jewel-crown', 'crown'],
  ['collar_5', 'heavy-collar'],
  ['saddle_5', 'saddle'],
  ['bracers_5', 'bracers'],
  ['bell_5', 'ringing-bell'],
  ['banner_5', 'knight-banner'],
] as const;

export const godPictures: Record<string, string> = Object.fromEntries([
  ...gods.map(({ skin }, index) => [
    `icons/immactiveskill/${MasterType.PET}_${skin}.png`,
    `icons/skill/${SKILLS[index][1]}.png`,
  ]),
  ...GEAR.flatMap(([piece, sign], index) => [
    [`icons/godpetequip/${index + 1}.png`, `icons/${piece}.png`],
    [`icons/godpetequip/type_${index + 1}.png`, `icons/sign/${sign}.png`],
  ]),
]);

export const godPhrases: Record<string, string> = {
  'Spring Tide': 'Frühlingsflut',
  'It strikes with the strength of all pets at work.':
    'Er schlägt mit der Kraft aller Tiere zu, die arbeiten.',
  'Last Feather': 'Letzte Feder',
  'Foes who have lost most of their life take twice as much.':
    'Gegner, die kaum noch Leben haben, erleiden doppelt so viel.',
  'West Wind': 'Westwind',
  'One blow in five hits three times as hard.': 'Jeder fünfte Schlag trifft dreimal so hart.',
  'World Shell': 'Weltenpanzer',
  'Each pet that you have makes its blows harder.': 'Jedes deiner Tiere macht seine Schläge härter.',
};

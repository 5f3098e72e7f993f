/*
 * Gathers what the goals need as content: texts in English and German, templates and letters from
 * the sample data, configuration and pictures. Everything meets in the one defineContent call at
 * the end. The type of the texts flows into TextKeys as well, so the compiler knows the keys
 * wherever texts are asked for.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { GoalType } from '#core/tasks/goalTypes';
import { goalPicture } from './pictures.ts';
import { goalRewards, letters, levelGoal, otherDays, powerGoal, titleTexts, treasury } from './sample.ts';

/**
 * Both languages carry the same keys, and a new key belongs in both. The number at the end of a
 * topic or desc key is a goal type: GoalView builds `goals_topic_` plus the type while running, so
 * the compiler can't notice a missing one there. An empty pair of braces takes the value handed
 * over with the key: goals_day with 2 reads "Day 2" or "Tag 2".
 */
const texts = defineTexts({
  en_us: {
    goals_entry: 'Goals',
    goals_title_bar: 'First Days',
    goals_days: 'Goals',
    goals_treasury: 'Treasury',
    goals_bag: 'Gifts',
    goals_packs: 'Packs',
    goals_day: 'Day {}',
    goals_open: "Today's goal",
    goals_seals: 'Pledge seals',
    goals_title: 'Whoever is first at {00:00} keeps it for good.',
    goals_vip: 'VIP',
    goals_gift: 'Gifts',
    goals_gift_five: 'Claim 5 goals',
    goals_gift_fifteen: 'Claim 15 goals',
    goals_gift_first: 'A small push',
    goals_gift_second: 'Tailwind',
    goals_topic_1: 'Skills',
    goals_desc_1: 'How much do your skills know by {00:00}?',
    goals_topic_2: 'Level',
    goals_desc_2: 'How high do you rise by {00:00}?',
    goals_topic_5: 'Power',
    goals_desc_5: 'How strong are you by {00:00}?',
    goals_topic_7: 'Gear',
    goals_desc_7: 'How hard is your gear by {00:00}?',
    goals_topic_11: 'Gems',
    goals_desc_11: 'How bright are your gems by {00:00}?',
    goals_topic_12: 'Stars',
    goals_desc_12: 'How many stars does your gear have by {00:00}?',
    goals_topic_14: 'Talismans',
    goals_desc_14: 'What can your talismans do by {00:00}?',
    goals_topic_15: 'Pets',
    goals_desc_15: 'How far are your beasts by {00:00}?',
    goals_topic_16: 'Weapons',
    goals_desc_16: 'How sharp is your weapon by {00:00}?',
    goals_topic_17: 'Wings',
    goals_desc_17: 'How far do your wings carry you by {00:00}?',
    goals_topic_18: 'Chapters',
    goals_desc_18: 'How many chapters lie behind you by {00:00}?',
    goals_topic_20: 'Partners',
    goals_desc_20: 'How far are your partners by {00:00}?',
  },
  de_de: {
    goals_entry: 'Ziele',
    goals_title_bar: 'Erste Tage',
    goals_days: 'Ziele',
    goals_treasury: 'Schatzhaus',
    goals_bag: 'Gaben',
    goals_packs: 'Pakete',
    goals_day: 'Tag {}',
    goals_open: 'Heutiges Ziel',
    goals_seals: 'Gelöbnissiegel',
    goals_title: 'Wer um {00:00} Uhr vorn liegt, behält ihn für immer.',
    goals_vip: 'VIP',
    goals_gift: 'Gaben',
    goals_gift_five: 'Hol dir 5 Ziele ab',
    goals_gift_fifteen: 'Hol dir 15 Ziele ab',
    goals_gift_first: 'Ein kleiner Schubs',
    goals_gift_second: 'Rückenwind',
    goals_topic_1: 'Künste',
    goals_desc_1: 'Wie weit sind deine Künste um {00:00} Uhr?',
    goals_topic_2: 'Stufe',
    goals_desc_2: 'Wie hoch steigst du bis {00:00} Uhr?',
    goals_topic_5: 'Kampfkraft',
    goals_desc_5: 'Wie stark bist du um {00:00} Uhr?',
    goals_topic_7: 'Ausrüstung',
    goals_desc_7: 'Wie hart ist deine Ausrüstung um {00:00} Uhr?',
    goals_topic_11: 'Edelsteine',
    goals_desc_11: 'Wie hell strahlen deine Edelsteine um {00:00} Uhr?',
    goals_topic_12: 'Sterne',
    goals_desc_12: 'Wie viele Sterne hat deine Ausrüstung um {00:00} Uhr?',
    goals_topic_14: 'Talismane',
    goals_desc_14: 'Was können deine Talismane um {00:00} Uhr?',
    goals_topic_15: 'Tiere',
    goals_desc_15: 'Wie weit sind deine Tiere um {00:00} Uhr?',
    goals_topic_16: 'Waffen',
    goals_desc_16: 'Wie scharf ist deine Waffe um {00:00} Uhr?',
    goals_topic_17: 'Flügel',
    goals_desc_17: 'Wie weit tragen dich deine Flügel um {00:00} Uhr?',
    goals_topic_18: 'Kapitel',
    goals_desc_18: 'Wie viele Kapitel liegen um {00:00} Uhr hinter dir?',
    goals_topic_20: 'Partner',
    goals_desc_20: 'Wie weit sind deine Partner um {00:00} Uhr?',
  },
});

declare module '#core/text/textKeys' {
  // The empty body is enough: the keys come from typeof texts, so a text added above is known here
  // without a second list.
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * Here the English sentence itself is the key, unlike in the texts above. Whoever rewords the
 * English must change the key along with it, down to the full stop, or the German no longer
 * belongs to it.
 */
const de_de = {
  'First place': 'Erster Platz',
  'Nobody came further yesterday than you. The title is yours.':
    'Gestern ist niemand weiter gekommen als du. Der Titel gehört dir.',
  'Kept goals': 'Erreichte Ziele',
  'The days of goals are over. This was still waiting for you.':
    'Die Tage der Ziele sind vorbei. Das hat noch auf dich gewartet.',
  'Pledge seals': 'Gelöbnissiegel',
  'The treasury has closed. The seals that you had left were exchanged for this.':
    'Die Schatzkammer hat geschlossen. Die Siegel, die du noch hattest, wurden hierfür eingetauscht.',
};

/**
 * The tasks of both goals go into one table, so their ids must not collide. DAYGOAL_JUEBAN_TYPE
 * pairs a goal type with a number. In the week of the tests these two land on days 6 and 7, and
 * are asked for with 1 and 2. The frames are derived from GoalType, so a new type also needs a
 * picture that goalPicture can name.
 */
export default defineContent({
  templates: {
    tasktemp: [...levelGoal.tasks, ...powerGoal.tasks],
    previewtemp: goalRewards,
    shoptemp: treasury,
    noticetemp: letters,
  },
  config: {
    DAYGOAL_JUEBAN: titleTexts,
    DAYGOAL_JUEBAN_DESC: otherDays,
    DAYGOAL_JUEBAN_TYPE: [
      [GoalType.STARS, 1],
      [GoalType.POWER, 2],
    ],
  },
  frames: Object.values(GoalType).map(goalPicture),
  pictures: {
    'icons/funny/1.png': 'icons/tab/flag-objective.png',
    'icons/funny/2.png': 'icons/tab/wax-seal.png',
    'icons/funny/3.png': 'icons/tab/present.png',
  },
  texts,
  phrases: { de_de },
});

/*
 * Gathers what the gems add to the game's data: items, attributes, tasks, image frames and texts
 * in two languages. Interface texts are looked up by key, while phrases are looked up by the
 * English wording itself.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { gemGoal } from './goal.ts';
import { gemAttributes, gemItems } from './sample.ts';

/**
 * Both languages have the same keys. GemView picks between forge_gems_best and forge_gems_single
 * for a refusal, and forge_gems_none is named in the skin.
 */
const texts = defineTexts({
  en_us: {
    forge_furnace_points: 'Furnace points',
    forge_gems_best: 'The best gems are in their places',
    forge_gems_none: 'No gem in the bag fits here',
    forge_gems_lesson: 'Gems go into your gear here',
    forge_gems_single: 'There are no two gems alike',
    forge_gems_useful: 'Some of these gems would improve your gear. Merge them all the same?',
  },
  de_de: {
    forge_furnace_points: 'Ofenpunkte',
    forge_gems_best: 'Die besten Edelsteine sitzen schon',
    forge_gems_none: 'Kein Edelstein in der Tasche passt hierher',
    forge_gems_lesson: 'Hier kommen Edelsteine in deine Ausrüstung',
    forge_gems_single: 'Es gibt keine zwei gleichen Edelsteine',
    forge_gems_useful: 'Einige dieser Edelsteine würden deine Ausrüstung verbessern. Trotzdem verschmelzen?',
  },
});

/**
 * Adds the keys above to the known text keys, so that Language.getString accepts them and a
 * mistyped key fails to compile.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The left side must match the English text to the letter, so a change there needs the same change
 * here. The braces mark where a value goes and have to stay in the translation.
 */
const de_de = {
  'Set a gem into your gear': 'Setze einen Edelstein in deine Ausrüstung ein',
  'Set {} gems into your gear': 'Setze {} Edelsteine in deine Ausrüstung ein',
  'Wear gems of {} grades in all': 'Trage Edelsteine mit zusammen {} Graden',
  'Ruby {}': 'Rubin {}',
  'Emerald {}': 'Smaragd {}',
  'Sapphire {}': 'Saphir {}',
  'Diamond {}': 'Diamant {}',
  'Its fire never burns the hand that holds the sword.':
    'Sein Feuer verbrennt nie die Hand, die das Schwert hält.',
  'Green as the first leaf, and as stubborn.': 'Grün wie das erste Blatt, und ebenso eigensinnig.',
  'Cool even in the furnace.': 'Kühl noch im Schmelzofen.',
  'Whoever looks through it sees where to strike.': 'Wer hindurchsieht, weiß, wo er treffen muss.',
};

/**
 * Must cover the elements that DevelopEquipPreviewFrame can show, as it builds the same frame
 * names from the element's number.
 */
const ELEMENTS = [1, 2, 3, 4, 5];

export default defineContent({
  frames: ELEMENTS.map((element) => `frametipshd_json.frame_element_tips_title_${element}_png`),
  templates: { itemtemp: gemItems, attrtemp: gemAttributes, tasktemp: gemGoal.tasks },
  texts,
  phrases: { de_de },
});

/*
 * Gathers the templates, goals, costs and texts of strengthening and stars. The texts go by keys
 * that the views ask for, while the phrases are found by their English wording.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { starGoal, strengthenGoal } from './goals.ts';
import { forgeAttributes, forgeItems, perfectCosts, starTemplates, strengthenTemplates } from './sample.ts';

/**
 * Both languages need the same keys. The braces take the points that a sure star costs.
 */
const texts = defineTexts({
  en_us: {
    forge_star_chance: 'Chance',
    forge_star_failed: 'The star went out. Nothing else is lost.',
    forge_star_sure: 'Guaranteed for {} Gold',
  },
  de_de: {
    forge_star_chance: 'Aussicht',
    forge_star_failed: 'Der Stern ist erloschen. Sonst ist nichts verloren.',
    forge_star_sure: 'Sicher für {} Gold',
  },
});

/**
 * Adds the keys to the shared type, so that a new text above is known to the compiler at once.
 * Nothing of this remains at run time.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

const de_de = {
  'Strengthen your gear once': 'Verstärke deine Ausrüstung einmal',
  'Strengthen your gear {} times': 'Verstärke deine Ausrüstung {}-mal',
  'Strengthen your gear to {} grades in all': 'Verstärke deine Ausrüstung auf zusammen {} Grade',
  'Give your gear {} stars in all': 'Gib deiner Ausrüstung zusammen {} Sterne',
  Strengthening: 'Verstärkung',
  Stars: 'Sterne',
  'Star Iron': 'Sterneneisen',
  'Still warm from its fall. Gear that holds a drop of it begins to shine.':
    'Noch warm vom Sturz. Ausrüstung mit einem Tropfen davon beginnt zu leuchten.',
};

export default defineContent({
  templates: {
    upgradetemp: [...strengthenTemplates, ...starTemplates],
    attrtemp: forgeAttributes,
    itemtemp: forgeItems,
    tasktemp: [...strengthenGoal.tasks, ...starGoal.tasks],
  },
  config: { UP_PERFERSTAR_COST_NUM: perfectCosts },
  texts,
  phrases: { de_de },
});

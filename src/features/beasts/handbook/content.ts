/*
 * Gathers the handbook's texts, rows, pictures and phrases into one content definition. The text
 * keys are typed from texts itself, so a key added there needs no second entry.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import {
  handbookAttributes,
  handbookItems,
  handbookPhrases,
  handbookPictures,
  handbookTemplates,
} from './sample.ts';

/**
 * Each {} takes the next argument: handbook_needs gets the grade, the cards ready and the cards
 * needed, and a translation has to keep that order.
 */
const texts = defineTexts({
  en_us: {
    handbook_bonus: 'Its plants give {}% more',
    handbook_learn: 'Learn {}',
    handbook_needs: 'Plants at grade {}: {}/{}',
    handbook_raise: 'Raise {}',
    handbook_title: 'Handbook',
  },
  de_de: {
    handbook_bonus: 'Ihre Pflanzen geben {}% mehr',
    handbook_learn: '„{}“ lernen',
    handbook_needs: 'Pflanzen auf Grad {}: {}/{}',
    handbook_raise: '{} steigern',
    handbook_title: 'Handbuch',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  texts,
  templates: { upgradetemp: handbookTemplates, attrtemp: handbookAttributes, itemtemp: handbookItems },
  pictures: handbookPictures,
  frames: [1, 2]
    .map((mode) => `handbook_json.handbook_item_bg${mode}_png`)
    .concat([6, 7, 8].map((quality) => `framehd_json.handbook_name_${quality}_png`)),
  phrases: { de_de: handbookPhrases },
});

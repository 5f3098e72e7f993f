/*
 * Hands over what the star skills add to the content: attribute rows, pictures, labels and German
 * phrases. TextKeys takes its keys from texts, so a new label there is typed at once.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { starSkillAttributes, starSkillPhrases, starSkillPictures } from './sample.ts';

const texts = defineTexts({
  en_us: {
    companions_star: 'Star {}',
    companions_rename: 'Rename',
  },
  de_de: {
    companions_star: 'Stern {}',
    companions_rename: 'Name',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  templates: { attrtemp: starSkillAttributes },
  pictures: starSkillPictures,
  texts,
  phrases: { de_de: starSkillPhrases },
});

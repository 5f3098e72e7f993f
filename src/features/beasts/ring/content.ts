/*
 * Gathers the texts, templates and German phrases of the cloak ring into one content definition.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { ringAttributes, ringGoods, ringPhrases, ringTemplates } from './sample.ts';

/**
 * Each `{}` takes one value in the order of the call: 12 eaten of 30 gives "Moths eaten: 12/30". A
 * translation has to keep that order, and keys have to be the same in both languages.
 */
const texts = defineTexts({
  en_us: {
    cloaks_done: 'No cloak has more stars than this one',
    cloaks_eaten: 'Moths eaten: {}/{}',
    cloaks_feed: 'Feed',
    cloaks_few: 'More cloaks of this set must hang here first',
    cloaks_full: 'It is full. With one more star it is hungry again.',
    cloaks_level: 'Ring Lv.{}',
    cloaks_polish: 'Polish',
    cloaks_set: 'Set',
    cloaks_star: 'Add a Star',
    cloaks_title: 'Cloak Ring',
  },
  de_de: {
    cloaks_done: 'Mehr Sterne hat kein Umhang',
    cloaks_eaten: 'Motten gefressen: {}/{}',
    cloaks_feed: 'Füttern',
    cloaks_few: 'Erst müssen hier mehr Umhänge dieser Reihe hängen',
    cloaks_full: 'Er ist satt. Mit einem Stern mehr hat er wieder Hunger.',
    cloaks_level: 'Ring St. {}',
    cloaks_polish: 'Polieren',
    cloaks_set: 'Reihe',
    cloaks_star: 'Stern hinzufügen',
    cloaks_title: 'Mantelring',
  },
});

declare module '#core/text/textKeys' {
  // Makes the keys above known to the type checker, so code that uses a key such as `cloaks_few`
  // stops compiling if it is removed here.
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  texts,
  templates: { upgradetemp: ringTemplates, attrtemp: ringAttributes, itemtemp: ringGoods },
  phrases: { de_de: ringPhrases },
});

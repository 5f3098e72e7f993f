/*
 * Bundles the suit's templates, casting caps and texts into one content definition. Views ask for
 * a text by its key, and {} marks where the number they pass goes.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { castingAttributes, castingCaps, castingTemplates, godItems } from './sample.ts';

const texts = defineTexts({
  en_us: {
    god_suit: 'God Suit',
    god_pieces: 'Pieces',
    god_casting: 'Casting',
    god_step: 'Step {}',
    god_top_step: 'This piece has reached the highest step',
    god_cast_further: 'A piece of the next step can be cast further',
    god_damage: 'Divine hits {}%',
  },
  de_de: {
    god_suit: 'Göttertracht',
    god_pieces: 'Teile',
    god_casting: 'Guss',
    god_step: 'Stufe {}',
    god_top_step: 'Dieses Teil hat die höchste Stufe erreicht',
    god_cast_further: 'Ein Teil der nächsten Stufe lässt sich weiter gießen',
    god_damage: 'Göttliche Treffer {}%',
  },
});

/**
 * The keys are derived from texts, so a new text needs no second entry here to be known to the
 * type checker.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The English wording is itself the key here: rewording a name or description in sample.ts calls
 * for the same change on the left.
 */
const de_de = {
  'Divine Casting': 'Göttlicher Guss',
  'Divine Ore': 'Göttererz',
  'It melts only where a god has breathed.': 'Es schmilzt nur, wo ein Gott geatmet hat.',
  'A splinter of armour that once stopped a falling star.':
    'Ein Splitter der Rüstung, die einst einen fallenden Stern aufhielt.',
};

export default defineContent({
  templates: { upgradetemp: castingTemplates, attrtemp: castingAttributes, itemtemp: godItems },
  config: { CASTING_GOD_UPLIMIT: castingCaps },
  texts,
  phrases: { de_de },
});

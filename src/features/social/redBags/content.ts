/*
 * Brings the words of the red bags in English and German, along with the notices template. The
 * texts are looked up by key through Language.getString, while the phrases are keyed by whole
 * English sentences. Both languages list the same keys, and the definitions reach the rest of the
 * program through the default export and the widened TextKeys interface.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { notices } from './sample/notices.ts';

/**
 * Each {} is filled by position from the arguments of getString, so a translation has to keep
 * their number and order. bags_tries takes a colour, the tries left and the most: with 2 of 3 left
 * it ends in 2/3, inside the font tag. That tag is markup, so the text has to go through
 * parseMarkup, as OpenRedBagFrame does, or the player would read the tag itself.
 */
const texts = defineTexts({
  en_us: {
    bags_title: 'Red Bags',
    bags_chat: 'Red bags',
    bags_air: 'In the air',
    bags_luck: 'My luck',
    bags_left_today: 'left today',
    bags_won: 'Gold won',
    bags_house: 'The house',
    bags_wish: 'May luck find you!',
    bags_shares: '{}/{} shares left',
    bags_tries: "Tries left: <font color='{}'>{}/{}</font>",
    bags_over: 'Over',
    bags_tomorrow: 'Tomorrow',
    bags_opened: 'Opened',
    bags_empty: 'Empty',
    bags_poor: 'More Gold',
    bags_none: 'No red bags. The next one is being filled.',
    bags_nobody: 'Here all read of great luck.',
    bags_send: 'Put up a red bag',
    bags_amount: 'How much Gold?',
    bags_gold: '{} Gold',
    bags_words: 'Your wish for the others',
    bags_sent: 'Your red bag is up!',
    bags_sent_today: 'Today {}/{}',
    bags_sent_all: 'You have put up all your red bags of today',
    bags_total: 'Won in all',
    bags_flying: 'Look up!',
    bags_to_catch: 'to catch',
    bags_no_flying: 'The sky is clear. Celebrities and newlyweds let red bags fly.',
    bags_celebrity: 'lets a red bag fly',
    bags_wedding: 'have married',
    bags_couple: '{} & {}',
    bags_catch: 'Catch',
    bags_caught: 'Caught',
    bags_no_luck: 'Open a red bag, and your luck is written down here.',
  },
  de_de: {
    bags_title: 'Rote Beutel',
    bags_chat: 'Beutel',
    bags_air: 'In der Luft',
    bags_luck: 'Mein Glück',
    bags_left_today: 'heute noch',
    bags_won: 'Gold gewonnen',
    bags_house: 'Das Haus',
    bags_wish: 'Möge das Glück dich finden!',
    bags_shares: 'Noch {}/{} Anteile',
    bags_tries: "Versuche: <font color='{}'>{}/{}</font>",
    bags_over: 'Vorbei',
    bags_tomorrow: 'Morgen',
    bags_opened: 'Geöffnet',
    bags_empty: 'Leer',
    bags_poor: 'Mehr Gold',
    bags_none: 'Keine roten Beutel. Der nächste wird gerade gefüllt.',
    bags_nobody: 'Hier lesen alle von großem Glück.',
    bags_send: 'Beutel verschenken',
    bags_amount: 'Wie viel Gold?',
    bags_gold: '{} Gold',
    bags_words: 'Dein Wunsch für die anderen',
    bags_sent: 'Dein roter Beutel ist da!',
    bags_sent_today: 'Heute {}/{}',
    bags_sent_all: 'Für heute hast du alle roten Beutel verschenkt',
    bags_total: 'Insgesamt gewonnen',
    bags_flying: 'Schau nach oben!',
    bags_to_catch: 'zu fangen',
    bags_no_flying: 'Der Himmel ist klar. Berühmte und Brautpaare lassen rote Beutel fliegen.',
    bags_celebrity: 'lässt einen roten Beutel fliegen',
    bags_wedding: 'haben geheiratet',
    bags_couple: '{} & {}',
    bags_catch: 'Fangen',
    bags_caught: 'Gefangen',
    bags_no_luck: 'Öffne einen roten Beutel, und dein Glück steht hier.',
  },
});

/**
 * Exists for the type checker alone and leaves nothing at run time. The interface merges with the
 * TextKeys of that module, so the name and the module path must stay the same.
 */
declare module '#core/text/textKeys' {
  // The keys are derived from the table above. A new text is known by its key without another
  // entry here, and a removed one is no longer accepted.
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * In `phrases` the English sentence itself is the key, so a change of wording or punctuation there
 * makes it a different key. Names in square brackets and {0} mark the places for values and stand
 * unchanged in the German, though they may move within the sentence.
 */
export default defineContent({
  templates: { noticetemp: notices },
  phrases: {
    de_de: {
      '[name] reaches into a red bag and finds [count] Gold!':
        '[name] greift in einen roten Beutel und findet [count] Gold!',
      '[name] keeps a whole share: [count] Gold': '[name] behält einen ganzen Anteil: [count] Gold',
      'You found [count] Gold in the red bag of [name]':
        'Du hast [count] Gold im roten Beutel von [name] gefunden',
      'You found [count] Gold in a red bag of the house':
        'Du hast [count] Gold in einem roten Beutel des Hauses gefunden',
      '[name] catches [count] Gold of [name1]': '[name] fängt [count] Gold von [name1]',
      '[name] catches [count] Gold at the wedding of [name1] and [name2]':
        '[name] fängt [count] Gold bei der Hochzeit von [name1] und [name2]',
      'Your red bag is back': 'Dein roter Beutel ist zurück',
      '{0} Gold of it found nobody. Here they are.': '{0} Gold daraus hat niemand gefunden. Hier sind sie.',
    },
  },
  texts,
});

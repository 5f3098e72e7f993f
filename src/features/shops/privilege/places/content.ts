/*
 * Supplies the texts of the training places in two languages and the goods that a training brings.
 * The keys also become part of the global text keys, so their names can be checked wherever a text
 * is asked for.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { StaticData } from '#core/tables/StaticData';
import { TRAINING_GOODS } from './rules.ts';

/**
 * Both languages need the same keys and the same number of `{}`, which take the values passed
 * along. The eight hours in `places_note` are only words and must be changed by hand if the
 * duration changes.
 */
const texts = defineTexts({
  en_us: {
    places_note: 'A child trains for eight hours and brings what it finds',
    places_card: 'Needs the card of ten gifts',
    places_grade: 'Needs grade {} of the ten gifts',
    places_left: '{} {time|times} left today',
    places_back: 'Back in {}',
    places_choose_title: 'Who shall train?',
    places_replace_title: 'Who shall take over?',
    places_replace_note: 'The training begins anew.',
    places_send: 'Send off',
    places_choose: 'Choose a child first',
    places_training: 'This child trains already',
    places_away: 'Training',
    places_tired: 'Nobody can begin here any more today',
  },
  de_de: {
    places_note: 'Ein Kind übt acht Stunden lang und bringt mit, was es findet',
    places_card: 'Braucht die Karte der zehn Gaben',
    places_grade: 'Braucht Grad {} der zehn Gaben',
    places_left: 'Heute noch {}-mal',
    places_back: 'Zurück in {}',
    places_choose_title: 'Wer soll üben?',
    places_replace_title: 'Wer soll ablösen?',
    places_replace_note: 'Die Übung beginnt von vorn.',
    places_send: 'Losschicken',
    places_choose: 'Wähle zuerst ein Kind',
    places_training: 'Dieses Kind übt schon',
    places_away: 'Übt',
    places_tired: 'Hier kann heute niemand mehr anfangen',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The reward is written as pairs of goods and count, parted by a bar: ten of the first and one
 * enchant stone.
 */
export default defineContent({
  texts,
  templates: {
    previewtemp: { [TRAINING_GOODS]: `${StaticData.TID_GOODS_2},10|${StaticData.ENCHANT_STONE},1` },
  },
});

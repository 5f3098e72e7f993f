/*
 * Gathers what the climb adds to the game's content: boss, power and spoil tables, the stops of
 * the road, maps and wording. The tables come ready from the sample; the texts are written here
 * and also give the type of the text keys.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { fairyBosses, fairyMaps, fairyPowers, fairySpoils, stops } from './sample.ts';

/**
 * Both languages need the same keys and the same number of {} places, since callers pass values by
 * order. In {level|levels} the number decides the word.
 */
const texts = defineTexts({
  en_us: {
    climb_title: 'Next Level',
    climb_tab: 'Climb',
    climb_challenge: 'Challenge level {}',
    climb_chapter: 'Chapter {}',
    climb_level: 'Level {}',
    climb_next: 'Next Chapter',
    climb_power: 'Power advised: {}',
    climb_sweep: 'Once a day your last {} {level|levels} pay again.',
    climb_swept: 'Done for today',
  },
  de_de: {
    climb_title: 'Nächste Stufe',
    climb_tab: 'Gipfel',
    climb_challenge: 'Stufe {} angehen',
    climb_chapter: 'Kapitel {}',
    climb_level: 'Stufe {}',
    climb_next: 'Nächstes Kapitel',
    climb_power: 'Ratsame Kraft: {}',
    climb_sweep: 'Einmal am Tag zahlen sich deine letzten {} {Stufe|Stufen} noch einmal aus.',
    climb_swept: 'Heute erledigt',
  },
});

declare module '#core/text/textKeys' {
  // Merges these keys into the shared list of text keys, so a key added above is known to the type
  // checker without a second entry.
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * Phrases are looked up by their English wording, so a boss renamed in the sample loses its German
 * name until its key here follows.
 */
export default defineContent({
  templates: { immortalequipboss: fairyBosses, attrtemp: fairyPowers, previewtemp: fairySpoils },
  config: { FAIRY_SUIT_CAM_POS0: stops[0], FAIRY_SUIT_CAM_POS1: stops[1] },
  maps: fairyMaps,
  phrases: {
    de_de: {
      'Clear a level of the climb': 'Schaffe eine Stufe des Aufstiegs',
      'Clear {} levels of the climb': 'Schaffe {} Stufen des Aufstiegs',
      'Dew Slime': 'Tauschleim',
      'Mist Fox': 'Nebelfuchs',
      'Moss Boar': 'Mooseber',
      'Reed Crane': 'Schilfkranich',
      'Jade Golem': 'Jadegolem',
      'Silk Snake': 'Seidenschlange',
      'Storm Tiger': 'Sturmtiger',
      'Lantern Ghost': 'Laternengeist',
      'Old Turtle': 'Alte Schildkröte',
      'Ember Phoenix': 'Glutphönix',
      'Cloud Qilin': 'Wolkenqilin',
      'Dusk Dragon': 'Dämmerdrache',
    },
  },
  texts,
});

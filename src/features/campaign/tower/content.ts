/*
 * Hands the towers' sample rows, maps and wording to the game's content. The rows come from
 * `sample.ts` and go into four template tables; the German phrases are keyed by the English names
 * they replace. The texts are used twice: as values in the export and as a type that adds their
 * keys to `TextKeys`.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { flameWares, towerBosses, towerMaps, towerPowers, towerSpoils } from './sample.ts';

/**
 * Each `{}` takes one argument in order, so `tower_need` gets the number of floors and then the
 * tower's name; `{floor|floors}` takes none of its own. A translation has to keep that order.
 */
const texts = defineTexts({
  en_us: {
    tower_tab: 'Towers',
    tower_title: 'Beast Towers',
    tower_cleared: 'Floors cleared',
    tower_challenge: 'Challenge floor {}',
    tower_guards: 'guards floor',
    tower_more: 'More will rise',
    tower_need: 'Clear {} {floor|floors}: {}',
    tower_offer: 'Offer',
    tower_power: 'Power advised',
    tower_sweep: 'Once a day your {} cleared floors pay again.',
    tower_swept: 'Done for today',
  },
  de_de: {
    tower_tab: 'Türme',
    tower_title: 'Tiertürme',
    tower_cleared: 'Etagen geschafft',
    tower_challenge: 'Etage {} angehen',
    tower_guards: 'bewacht Etage',
    tower_more: 'Bald mehr',
    tower_need: 'Schaffe {} {Etage|Etagen}: {}',
    tower_offer: 'Angebot',
    tower_power: 'Ratsame Kraft',
    tower_sweep: 'Einmal am Tag zahlen sich deine {} {Etage|Etagen} noch einmal aus.',
    tower_swept: 'Heute erledigt',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  templates: {
    animalboss: towerBosses,
    attrtemp: towerPowers,
    previewtemp: towerSpoils,
    shoptemp: flameWares,
  },
  maps: towerMaps,
  phrases: {
    de_de: {
      'Beast Tower': 'Tierturm',
      'Spirit Tower': 'Geisterturm',
      'Golem Tower': 'Golemturm',
      'Partner Tower': 'Partnerturm',
      'Flame Tower': 'Flammenturm',
      'Night Tower': 'Nachtturm',
      'Ember Imp': 'Glutkobold',
      'Fox of Two Minds': 'Zweigeteilter Fuchs',
      'Old Furnace': 'Alter Ofen',
      'Grandfather Quarry': 'Großvater Steinbruch',
      'Last Watchman': 'Letzter Wächter',
    },
  },
  texts,
});

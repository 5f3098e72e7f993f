/*
 * Gathers what the demon tower adds to the game's data into one content object. Floors,
 * attributes, previews, maps and config come ready made from the sample module; only one item and
 * the wording are written out here. Interface labels are found by key in `texts`, while names and
 * descriptions from templates are put into German through `phrases`, keyed by their English
 * wording.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { towerConfig, towerFloors, towerMaps, towerPowers, towerPreviews } from './sample.ts';

const texts = defineTexts({
  en_us: {
    demon_tab: 'Demons',
    demon_title: 'Demon Tower',
    demon_holds: 'Floor',
    demon_cleared: 'Floors cleared',
    demon_done: 'All demons are locked up',
    demon_card: 'With the point card you climb on by yourself',
    demon_vip: 'To VIP {}',
    demon_ranks: 'Ranking',
    demon_raid: 'Sweep',
    demon_forge: 'Forge',
    demon_trials: 'Materials',
    demon_mount: 'A mount waits on',
  },
  de_de: {
    demon_tab: 'Dämonen',
    demon_title: 'Dämonenturm',
    demon_holds: 'Etage',
    demon_cleared: 'Etagen geschafft',
    demon_done: 'Alle Dämonen sind eingesperrt',
    demon_card: 'Mit der Punktekarte steigst du von selbst weiter',
    demon_vip: 'Zu VIP {}',
    demon_ranks: 'Rangliste',
    demon_raid: 'Raubzug',
    demon_forge: 'Schmiede',
    demon_trials: 'Materialien',
    demon_mount: 'Ein Reittier wartet auf',
  },
});

/**
 * Takes the keys from `texts` itself, so a new label is known to the type checker without a second
 * list.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The id 301701601 is also written in the RAID string of rules.ts, so both have to change
 * together. A phrase must repeat its English text to the letter, the item's `desc` included.
 */
export default defineContent({
  templates: {
    demontower: towerFloors,
    attrtemp: towerPowers,
    previewtemp: towerPreviews,
    itemtemp: [
      {
        tid: 301701601,
        name: 'Demon Ash',
        icon: 'powder',
        qua: 3,
        revGold: 300,
        desc: 'Alchemists pay well for it, and never say why.',
      },
    ],
  },
  maps: towerMaps,
  config: towerConfig,
  phrases: {
    de_de: {
      'Clear a floor of the tower of demons': 'Räum ein Stockwerk des Dämonenturms',
      'Ash Ghost': 'Aschengeist',
      'Chain Wolf': 'Kettenwolf',
      'Rust Spider': 'Rostspinne',
      'Bell Golem': 'Glockengolem',
      'Gate Demon': 'Tordämon',
      'Well Serpent': 'Brunnenschlange',
      'Roof Phoenix': 'Dachphönix',
      'Cellar Dragon': 'Kellerdrache',
      'Demon Ash': 'Dämonenasche',
      'Alchemists pay well for it, and never say why.': 'Alchemisten zahlen gut dafür und sagen nie, warum.',
    },
  },
  texts,
});

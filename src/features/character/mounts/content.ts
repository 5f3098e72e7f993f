/*
 * Contributes the mounts' tables, texts and German wording to the game's content. The rows come
 * from sample.ts; here they are placed under their tables, joined by the two pill goods, whose p1
 * names the attribute row that one pill adds.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { StaticData } from '#core/tables/StaticData';
import { mountAttributes, mountGoods, mountTemplates, pillAttributes } from './sample.ts';

const texts = defineTexts({
  en_us: {
    mount_ride: 'Ride',
  },
  de_de: {
    mount_ride: 'Reiten',
  },
});

/**
 * Merges the keys of texts into TextKeys, so that mount_ride counts as a known key for the type
 * checker.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The phrases are looked up by their English wording, so a name or description reworded in
 * sample.ts needs its key changed here too.
 */
export default defineContent({
  templates: {
    upgradetemp: mountTemplates,
    attrtemp: mountAttributes,
    itemtemp: [
      ...mountGoods,
      { tid: StaticData.TID_MOUNT, p1: pillAttributes.one },
      { tid: StaticData.MOUNT_PCTPILL, p1: pillAttributes.all },
    ],
  },
  phrases: {
    de_de: {
      Chestnut: 'Kastanie',
      'Dawn Deer': 'Morgenhirsch',
      'Gold Tiger': 'Goldtiger',
      'Old Moss': 'Altes Moos',
      'River Ox': 'Flussochse',
      'Grey Howl': 'Grauheuler',
      'Drifting Cloud': 'Treibwolke',
      'Temple Lion': 'Tempellöwe',
      'Flying Sword': 'Fliegendes Schwert',
      'Jade Qilin': 'Jadeqilin',
      'Bosses from chapter {} on': 'Bosse ab Kapitel {}',
      'Dust never reaches you': 'Staub erreicht dich nie',
      'The shortest way is the one above': 'Der kürzeste Weg führt oben entlang',
      'Grass rises behind its hooves': 'Hinter seinen Hufen wächst Gras',
      'Bridle: {}': 'Zaumzeug „{}“',
      'Whoever holds it is followed.': 'Wer es hält, dem wird gefolgt.',
      'Feed your mount a pill': 'Füttere dein Reittier mit einer Pille',
    },
  },
  texts,
});

/*
 * Supplies the texts, tables, maps and settings of the devils, with the rows themselves taken from
 * the sample data. `GROUP` links them to the rules that divide the devils into groups.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { UIConst } from '#core/tables/UIConst';
import { GROUP } from './rules.ts';
import { devilMaps, devilPowers, devilSpoils, firstDevils, opens, phrases, secondDevils } from './sample.ts';

/**
 * Both languages need the same keys. The braces in `devil_vip` take the VIP grade that the view
 * passes.
 */
const texts = defineTexts({
  en_us: {
    devil_title: 'Devil Seals',
    devil_entry: 'Devils',
    devil_again: 'Broken Seals',
    devil_again_entry: 'Outbreak',
    devil_free: 'Talisman',
    devil_sealed: 'is held by talisman',
    devil_done: 'Sealed for good',
    devil_later: 'Beat the previous devil first',
    devil_all: 'All devils are sealed',
    devil_power: 'Power needed',
    devil_vip: 'or VIP {}',
    devil_charge: 'Recharge',
    devil_extra: 'For a while',
  },
  de_de: {
    devil_title: 'Teufelssiegel',
    devil_entry: 'Teufel',
    devil_again: 'Gebrochene Siegel',
    devil_again_entry: 'Ausbruch',
    devil_free: 'Talisman',
    devil_sealed: 'hält Talisman',
    devil_done: 'Für immer versiegelt',
    devil_later: 'Erst den Teufel davor besiegen',
    devil_all: 'Alle Teufel sind versiegelt',
    devil_power: 'Nötige Kraft',
    devil_vip: 'oder VIP {}',
    devil_charge: 'Aufladen',
    devil_extra: 'Nur für kurze Zeit',
  },
});

/**
 * Adds the keys to the known text keys, so that a misspelt one fails type checking; it leaves
 * nothing at run time.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The first checkpoint is one full group, where the entry changes its sign. Both frames share
 * `opens`.
 */
export default defineContent({
  texts,
  templates: {
    subduebosstemp: firstDevils,
    newsubduebosstemp: secondDevils,
    attrtemp: devilPowers,
    previewtemp: devilSpoils,
  },
  maps: devilMaps,
  config: { SUBDUE_BOSS_CHECKPOINT: [GROUP, 2 * GROUP] },
  constants: {
    StaticData: { FRAME_CHAPTER_CHECK: { [UIConst.FU_DEVIL]: opens, [UIConst.FU_DEVIL_NEW]: opens } },
  },
  phrases: { de_de: phrases },
});

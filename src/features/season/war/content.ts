/*
 * Supplies the war order's texts in two languages and the previews of its levels. The text keys
 * also flow into the type of all text keys.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { warLevels } from './sample.ts';

const texts = defineTexts({
  en_us: {
    season_change: 'Other season',
    season_copy_next: 'Next chapter',
    season_order_level: 'Level',
    season_order_count: 'Points {}/{}',
    season_order_worth: '+{} {point|points}',
    season_order_active: 'The advanced track is yours',
    season_order_points: 'Buy a level',
    season_order_ask: 'The season is over. Buy the next level for {} jade?',
  },
  de_de: {
    season_change: 'Andere Saison',
    season_copy_next: 'Nächstes Kapitel',
    season_order_level: 'Stufe',
    season_order_count: 'Punkte {}/{}',
    season_order_worth: '+{} {Punkt|Punkte}',
    season_order_active: 'Die erweiterte Spur gehört dir',
    season_order_points: 'Stufe kaufen',
    season_order_ask: 'Die Saison ist vorbei. Die nächste Stufe für {} Jade kaufen?',
  },
});

/**
 * Merged into the shared interface, so a key dropped from the table above also vanishes from the
 * type.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * Keys such as 1230_2_10, the paid line of level 10, have the form that prizeOf in world.ts asks
 * for.
 */
export default defineContent({ templates: { previewtemp: warLevels }, texts });

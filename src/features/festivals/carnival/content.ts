/*
 * Supplies the carnival's default goals, its level rewards and its texts in English and German.
 * The goals are config values under the same keys that goalsOf and levels look up, and the level
 * rewards use the `156_place_line` keys that levelGoods builds. A key renamed on one side has to
 * be renamed on the other, because these lookups go by plain strings.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { levelRewards, settings } from './sample.ts';

/**
 * Both languages carry the same keys. The holes have no names: in the two revelry_wear texts the
 * number of pieces comes first and the quality or step second, so a translation has to keep that
 * order.
 */
const texts = defineTexts({
  en_us: {
    revelry_entry: 'Revelry',
    revelry_title: 'Opening Revelry',
    revelry_tab_first: 'First kill',
    revelry_tab_gear: 'Gear',
    revelry_tab_god: 'God gear',
    revelry_tab_suits: 'Suits',
    revelry_tab_sect: 'Sect',
    revelry_tab_throne: 'Throne',
    revelry_tab_bosses: 'Bosses',
    revelry_tab_gold: 'Gold',
    revelry_tab_jade: 'Jade',
    revelry_tab_luck: 'Luck',
    revelry_tab_levels: 'Levels',
    revelry_name_gear: 'Dressed to Win',
    revelry_name_god: 'Gifts of Heaven',
    revelry_name_sect: 'The First Banner',
    revelry_name_throne: 'The Empty Throne',
    revelry_name_bosses: 'Tales Retold',
    revelry_name_stage1: 'Gold on the Table',
    revelry_name_stage2: 'Jade in the River',
    revelry_name_stage3: 'One More Turn',
    revelry_name_levels: 'Higher and Higher',
    revelry_wear_gear: 'Wear {} {piece|pieces} of quality {} or better',
    revelry_wear_god: 'Wear {} {piece|pieces} of god gear, step {} or higher',
    revelry_left: '{} left for all',
    revelry_parts: 'Parts',
    revelry_gold_card: 'The second line is for the gold card',
  },
  de_de: {
    revelry_entry: 'Trubel',
    revelry_title: 'Eröffnungstrubel',
    revelry_tab_first: 'Erstsieg',
    revelry_tab_gear: 'Rüstung',
    revelry_tab_god: 'Götterrüstung',
    revelry_tab_suits: 'Gewänder',
    revelry_tab_sect: 'Sekte',
    revelry_tab_throne: 'Thron',
    revelry_tab_bosses: 'Bosse',
    revelry_tab_gold: 'Gold',
    revelry_tab_jade: 'Jade',
    revelry_tab_luck: 'Glück',
    revelry_tab_levels: 'Stufen',
    revelry_name_gear: 'Zum Siegen gekleidet',
    revelry_name_god: 'Gaben des Himmels',
    revelry_name_sect: 'Das erste Banner',
    revelry_name_throne: 'Der leere Thron',
    revelry_name_bosses: 'Sagen, neu erzählt',
    revelry_name_stage1: 'Gold auf dem Tisch',
    revelry_name_stage2: 'Jade im Fluss',
    revelry_name_stage3: 'Noch eine Drehung',
    revelry_name_levels: 'Höher und höher',
    revelry_wear_gear: 'Trage {} {Teil|Teile} ab Qualität {}',
    revelry_wear_god: 'Trage {} {Teil|Teile} der Göttertracht ab Stufe {}',
    revelry_left: 'Noch {} für alle',
    revelry_parts: 'Teile',
    revelry_gold_card: 'Die zweite Reihe gehört der Goldkarte',
  },
});

/**
 * Merges the keys of the texts above into the global key type, so a new text can be used as a
 * TextKey without a second list. This exists for the type checker and does nothing at runtime.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({ config: settings, templates: { previewtemp: levelRewards }, texts });

/*
 * Gives the game the words of a player's card in English and German, and makes their keys known to
 * the type checker. The table is the single source: its rows are handed over as content, and the
 * types are taken from the same rows. Both languages carry the same keys with the same number of
 * {} places, and an edit has to keep it that way.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';

const texts = defineTexts({
  en_us: {
    card_power: 'Power',
    card_rebirth: 'Rebirth {}',
    card_no_family: 'Belongs to no family',
    card_carried: 'Gear and arts',
    card_standing: 'Standing',
    card_married: 'Married to {}',
    card_ring: 'Ring grade {}',
    card_rank_power: 'Power: place {}',
    card_rank_deeds: 'Deeds: place {}',
    card_rank_road: 'Road: place {}',
    card_realm: 'Realm: grade {}',
    card_befriend: 'Add friend',
    card_friend: 'Your friend',
    card_talk: 'Whisper',
    card_attributes: 'Attributes',
    card_block: 'Block',
    card_nine: 'Immortals',
    card_ten: 'Mounts',
    card_stage: 'Stage {}, grade {}',
    card_talismans: 'Talismans',
  },
  de_de: {
    card_power: 'Kampfkraft',
    card_rebirth: 'Wiedergeburt {}',
    card_no_family: 'Gehört zu keiner Familie',
    card_carried: 'Ausrüstung und Künste',
    card_standing: 'Rang',
    card_married: 'Verheiratet mit {}',
    card_ring: 'Ring Grad {}',
    card_rank_power: 'Kraft: Platz {}',
    card_rank_deeds: 'Taten: Platz {}',
    card_rank_road: 'Weg: Platz {}',
    card_realm: 'Reich: Grad {}',
    card_befriend: 'Anfreunden',
    card_friend: 'Befreundet',
    card_talk: 'Flüstern',
    card_attributes: 'Werte',
    card_block: 'Blockieren',
    card_nine: 'Unsterbliche',
    card_ten: 'Reittiere',
    card_stage: 'Stufe {}, Grad {}',
    card_talismans: 'Talismane',
  },
});

/**
 * Merging into the shared interface works on types alone and leaves nothing at run time. KeysOf
 * reads the table above, so a row that is added or renamed there needs no second list here.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({ texts });

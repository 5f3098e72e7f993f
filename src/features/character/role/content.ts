/*
 * Holds the texts of the role screen in English and German. Most are short labels; role_best_worn
 * answers the one-tap button when nothing better is in the bag, and role_no_piece answers a tap on
 * an empty gear place that nothing can fill. Both tables carry the same keys, so a new text
 * belongs in both.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';

const texts = defineTexts({
  en_us: {
    role_best_worn: 'You already wear your best gear',
    role_big_skills: 'Arts',
    role_collection: 'Wardrobe',
    role_couple: 'Bond',
    role_dark_five: 'Elements',
    role_fashion: 'Fashion',
    role_food: 'Food',
    role_gear: 'Gear',
    role_god_suit: 'God Suit',
    role_knights: 'Knights',
    role_lantern: 'Lantern',
    role_left_relic: 'Yin',
    role_looks: 'Looks',
    role_meridians: 'Meridians',
    role_no_piece: 'Your bag holds no piece for this place yet',
    role_prestige: 'Prestige',
    role_ranking: 'Ranking',
    role_right_relic: 'Yang',
    role_ring: 'Ring',
    role_runes: 'Runes',
    role_spirit: 'Spirit',
    role_suits: 'Sets',
    role_title: 'Character',
    role_weapon: 'Weapon',
    role_wings: 'Wings',
  },
  de_de: {
    role_best_worn: 'Du trägst bereits deine beste Ausrüstung',
    role_big_skills: 'Künste',
    role_collection: 'Garderobe',
    role_couple: 'Bund',
    role_dark_five: 'Elemente',
    role_fashion: 'Mode',
    role_food: 'Speisen',
    role_gear: 'Ausrüstung',
    role_god_suit: 'Göttertracht',
    role_knights: 'Ritter',
    role_lantern: 'Laterne',
    role_left_relic: 'Yin',
    role_looks: 'Aussehen',
    role_meridians: 'Meridiane',
    role_no_piece: 'Für diesen Platz ist noch nichts in deiner Tasche',
    role_prestige: 'Ansehen',
    role_ranking: 'Rangliste',
    role_right_relic: 'Yang',
    role_ring: 'Ring',
    role_runes: 'Runen',
    role_spirit: 'Geist',
    role_suits: 'Sets',
    role_title: 'Figur',
    role_weapon: 'Waffe',
    role_wings: 'Flügel',
  },
});

/**
 * KeysOf takes the keys from texts itself, so a key added above becomes part of TextKeys without a
 * second list to keep in step. It exists for the type checker only.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  texts,
});

/*
 * Holds the labels of the bottom bar's buttons in English and German. The doors name these keys in
 * their label field, the content definition carries the texts, and the type declaration makes the
 * keys known to the rest of the program.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';

/**
 * Both languages hold the same keys; a new label goes into each.
 */
const texts = defineTexts({
  en_us: {
    bar_animals: 'Beasts',
    bar_arts: 'Arts',
    bar_by_hand: 'By hand',
    bar_by_itself: 'Auto',
    bar_chat: 'Chat',
    bar_connections: 'Bonds',
    bar_daily: 'Daily',
    bar_exclusive: 'Exclusive',
    bar_family: 'Family',
    bar_flash: 'Flash',
    bar_forms: 'Forms',
    bar_friends: 'Friends',
    bar_god_rank: 'God rank',
    bar_god_will: 'God will',
    bar_knights: 'Knights',
    bar_marriage: 'Marriage',
    bar_memories: 'Memories',
    bar_nine: 'Nine',
    bar_ranks: 'Ranks',
    bar_red_bags: 'Red bags',
    bar_sect: 'Sect',
    bar_skills: 'Skills',
    bar_soul: 'Soul',
    bar_talismans: 'Mounts',
  },
  de_de: {
    bar_animals: 'Bestien',
    bar_arts: 'Künste',
    bar_by_hand: 'Hand',
    bar_by_itself: 'Auto',
    bar_chat: 'Chat',
    bar_connections: 'Bande',
    bar_daily: 'Täglich',
    bar_exclusive: 'Eigenes',
    bar_family: 'Familie',
    bar_flash: 'Blitz',
    bar_forms: 'Gestalten',
    bar_friends: 'Freunde',
    bar_god_rank: 'Götterrang',
    bar_god_will: 'Götter',
    bar_knights: 'Ritter',
    bar_marriage: 'Ehe',
    bar_memories: 'Erinnerung',
    bar_nine: 'Die Neun',
    bar_ranks: 'Ränge',
    bar_red_bags: 'Rote Beutel',
    bar_sect: 'Sekte',
    bar_skills: 'Künste',
    bar_soul: 'Seele',
    bar_talismans: 'Reittiere',
  },
});

/**
 * Derived from the texts, so a key added or removed above changes the accepted keys without an
 * edit here.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  texts,
});

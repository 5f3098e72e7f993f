/*
 * Holds the wording of the couple's pages in English and German. The tabs, the skins and the code
 * of the pages refer to these keys as plain strings, so a renamed key has to be changed there as
 * well.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';

/**
 * Both languages carry the same keys, so a new text needs an entry in each.
 */
const texts = defineTexts({
  en_us: {
    couple_title: 'Two Together',
    couple_marriage: 'Marriage',
    couple_tokens: 'Tokens',
    couple_deeds: 'Deeds',
    couple_copy: 'Dungeon',
    couple_arena: 'Arena',
    couple_children: 'Children',
    couple_ring: 'Ring',
    couple_suit: 'Suit',
    couple_gift: 'Gift',
    couple_chat: 'Talk',
    couple_seek: 'By Name',
    couple_single: 'Not married yet',
    couple_repair: 'Cultivation for Two',
    couple_alone: 'Who will stand beside you?',
    couple_promise_days: 'Two grow stronger with every day',
    couple_promise_ring: 'They wear a ring with skills of its own',
    couple_promise_fights: 'And nobody fights alone any more',
  },
  de_de: {
    couple_title: 'Zu zweit',
    couple_marriage: 'Ehe',
    couple_tokens: 'Pfänder',
    couple_deeds: 'Taten',
    couple_copy: 'Verlies',
    couple_arena: 'Arena',
    couple_children: 'Kinder',
    couple_ring: 'Ring',
    couple_suit: 'Gewand',
    couple_gift: 'Geschenk',
    couple_chat: 'Plaudern',
    couple_seek: 'Per Name',
    couple_single: 'Noch nicht verheiratet',
    couple_repair: 'Kultivierung zu zweit',
    couple_alone: 'Wer wird an deiner Seite stehen?',
    couple_promise_days: 'Zu zweit wird man mit jedem Tag stärker',
    couple_promise_ring: 'Man trägt einen Ring mit eigenen Künsten',
    couple_promise_fights: 'Und niemand kämpft mehr allein',
  },
});

/**
 * Declaration merging adds the keys to the shared TextKeys. The body stays empty because KeysOf
 * derives them from texts, so a new text needs no second entry here.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({ texts });

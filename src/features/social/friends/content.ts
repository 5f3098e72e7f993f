/*
 * Holds the wording of the friends feature in English and German, and contributes it together with
 * a chapter check for the frame and two pictures. Both tables carry the same keys, and {} in a
 * text marks the place of a value, here a name or a number.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { StaticData } from '#core/tables/StaticData';

const texts = defineTexts({
  en_us: {
    friend_friends: 'Friends',
    friend_suggested: 'New faces',
    friend_strangers: 'Strangers',
    friend_company: 'Good company',
    friend_new_faces: 'Who is around?',
    friend_at_the_gate: 'At the gate',
    friend_nobody: 'Nobody here yet',
    friend_find: 'Find friends',
    friend_add: 'Add',
    friend_say_hello: 'Say hello!',
    friend_added: '{} is your friend now',
    friend_added_all: 'You have {} new friends',
    friend_came: '{} has made friends with you',
    friend_blocks: 'That blocks him: you will hear nothing more of him.',
    friend_gone: 'This player has left the realm',
    friend_deaf: '{} takes no messages from you',
    friend_blocked: 'You have blocked this player. Unblock him to write.',
  },
  de_de: {
    friend_friends: 'Freunde',
    friend_suggested: 'Vorschläge',
    friend_strangers: 'Fremde',
    friend_company: 'Gute Gesellschaft',
    friend_new_faces: 'Wer ist noch da?',
    friend_at_the_gate: 'Vor dem Tor',
    friend_nobody: 'Noch niemand da',
    friend_find: 'Freunde finden',
    friend_add: 'Anfragen',
    friend_say_hello: 'Sag Hallo!',
    friend_added: '{} ist jetzt dein Freund',
    friend_added_all: 'Du hast {} neue Freunde',
    friend_came: '{} hat sich mit dir angefreundet',
    friend_blocks: 'Damit blockierst du ihn und hörst nichts mehr von ihm.',
    friend_gone: 'Dieser Spieler hat das Reich verlassen',
    friend_deaf: '{} nimmt von dir nichts an',
    friend_blocked: 'Du hast diesen Spieler blockiert. Gib ihn frei, um zu schreiben.',
  },
});

/**
 * Merges the keys of texts into the shared TextKeys, so the type follows the tables and a new text
 * needs no second list.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * FriendFrame is tied to the chapter in FRIEND_CH, the same value that beginVisits compares before
 * made-up people write. The pictures are the two states of the block sign: say while a partner is
 * heard, shutup once he is blocked.
 */
export default defineContent({
  constants: { StaticData: { FRAME_CHAPTER_CHECK: { FriendFrame: StaticData.FRIEND_CH } } },
  frames: ['friendsys_json.FriendSys_say_png', 'friendsys_json.FriendSys_shutup_png'],
  texts,
});

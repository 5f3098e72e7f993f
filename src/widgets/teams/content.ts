/*
 * Holds the English and German texts for seats and teams and exports them as content. Both
 * languages have the same keys, and `{}` stands where a value goes, such as the grade that
 * PlayerSeat passes with `seat_vip`.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';

const texts = defineTexts({
  en_us: {
    seat_chat: 'Chat',
    seat_invite: 'Invite',
    seat_invited: 'Invited',
    seat_join: 'Join',
    seat_leave: 'Leave',
    seat_open: 'Looking for members',
    seat_vacant: 'Vacant',
    seat_vip: 'VIP {}',
    team_declined: '{} won’t join your team',
    team_joined: 'You are in a team with {} now',
  },
  de_de: {
    seat_chat: 'Reden',
    seat_invite: 'Einladen',
    seat_invited: 'Eingeladen',
    seat_join: 'Beitreten',
    seat_leave: 'Verlassen',
    seat_open: 'Diese suchen noch',
    seat_vacant: 'Frei',
    seat_vip: 'VIP {}',
    team_declined: '{} kommt nicht in deine Gruppe',
    team_joined: 'Du bist jetzt mit {} in einer Gruppe',
  },
});

/**
 * Takes the keys from `texts` itself, so a new text needs no second entry here.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({ texts });

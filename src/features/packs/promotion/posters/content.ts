/*
 * Supplies the posters with their English and German texts, and two of their top bar buttons with
 * the chapter at which they begin. The keys of the texts are used by the skins as titles and lines
 * and by the entries as labels, and the declaration below lets the type checker know them.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { TopButtonType } from '#core/tables/TopButtonType';

/** From which chapters on players hear of them. */
const FROM = { welfare: 12, merits: 15 };

/**
 * The {} in noble_charge takes the player's name, so each language has to keep it, wherever in the
 * sentence it falls. The key itself is sent by the server as ActionType, and has to be renamed
 * there too.
 */
const texts = defineTexts({
  en_us: {
    spirit_root_entry: 'Spirit root',
    poster_god: 'God',
    poster_climb: 'To the Tower',
    poster_winter: 'Winter',
    poster_winter_title: 'Winter Days',
    poster_winter_desc: 'The platform celebrates, and has something for you.',
    poster_double: 'Double',
    poster_double_title: 'Double Merits',
    poster_double_what: 'merits for bosses and recharges',
    poster_welfare: 'More',
    poster_welfare_title: 'Come Again',
    poster_micro: 'A Little Thank-You',
    poster_root: 'Your Spirit Root',
    poster_root_now: 'Today',
    poster_root_then: 'After a recharge, for good',
    noble_charge: '{} has filled the treasury',
  },
  de_de: {
    spirit_root_entry: 'Geistwurzel',
    poster_god: 'Gott',
    poster_climb: 'Zum Turm',
    poster_winter: 'Winter',
    poster_winter_title: 'Wintertage',
    poster_winter_desc: 'Die Plattform feiert und hat etwas für dich.',
    poster_double: 'Doppelt',
    poster_double_title: 'Doppelte Verdienste',
    poster_double_what: 'Verdienste für Bosse und Aufladungen',
    poster_welfare: 'Mehr',
    poster_welfare_title: 'Komm wieder',
    poster_micro: 'Ein kleines Dankeschön',
    poster_root: 'Deine Geistwurzel',
    poster_root_now: 'Heute',
    poster_root_then: 'Nach einer Aufladung, für immer',
    noble_charge: '{} hat die Schatzkammer gefüllt',
  },
});

/**
 * Types only: the keys follow from the texts, and need no list of their own.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  texts,
  constants: {
    StaticData: {
      TOPTOOL_BAR_CONF: {
        [TopButtonType.MORE_WELFARE]: { chapter: FROM.welfare },
        double_poster: { chapter: FROM.merits },
      },
    },
  },
});

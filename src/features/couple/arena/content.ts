/*
 * Supplies what the arena needs besides code: texts in English and German, the calendar entry,
 * templates, config strings, pictures and the help page. Dans, shares, hours, letters and prizes
 * come from the sample templates as lists and are joined by commas where the config wants a
 * string. Calendar and config take the hours from the same list, so the days shown and the window
 * that is computed move together.
 */
import { daysOf } from '#content/calendar';
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { HelpType } from '#core/tables/HelpType';
import { dans, hours, letters, prizes, shares } from './sample/templates.ts';

/**
 * Both languages hold the same keys, and a new one belongs in both. The places marked {} are
 * filled in order: cp_arena_two turns Li and Mei into "Li & Mei", and cp_arena_won takes four
 * values, the couple's score and gain first, then the player's own. The names of the dans count
 * from 1.
 */
const texts = defineTexts({
  en_us: {
    cp_arena_alone: 'Only couples fight here. Find somebody to fight beside!',
    cp_arena_calls: '{} has entered the couples’ arena. Come and fight, too!',
    cp_arena_couples: 'For couples only',
    cp_arena_dan_1: 'Tied Ribbon',
    cp_arena_dan_2: 'One Heart',
    cp_arena_dan_3: 'Twin Crowns',
    cp_arena_dan_4: 'Jewelled Crowns',
    cp_arena_dan_5: 'Heaven’s Match',
    cp_arena_early: 'The time for that has not come yet',
    cp_arena_fight: 'Fight',
    cp_arena_gone: 'These two are no longer there. Choose another couple!',
    cp_arena_last: 'Champions of the last week',
    cp_arena_no_champions: 'The first week has not been won yet',
    cp_arena_power: 'Power {}',
    cp_arena_prepare: 'To the Tokens',
    cp_arena_prize: 'Next dan: {}',
    cp_arena_tokens: 'Their tokens',
    cp_arena_two: '{} & {}',
    cp_arena_welcome: 'Two against two: enter together, and climb as high as you can!',
    cp_arena_won: 'Couple score {} (+{})\nMy score {} (+{})',
  },
  de_de: {
    cp_arena_alone: 'Hier kämpfen nur Paare. Finde jemanden, der neben dir kämpft!',
    cp_arena_calls: '{} ist in der Arena der Paare. Komm und kämpfe mit!',
    cp_arena_couples: 'Nur für Paare',
    cp_arena_dan_1: 'Knoten',
    cp_arena_dan_2: 'Ein Herz',
    cp_arena_dan_3: 'Zwillingskronen',
    cp_arena_dan_4: 'Juwelenkronen',
    cp_arena_dan_5: 'Himmelspaar',
    cp_arena_early: 'Dafür ist es noch zu früh',
    cp_arena_fight: 'Kämpfen',
    cp_arena_gone: 'Diese beiden sind nicht mehr da. Wähle ein anderes Paar!',
    cp_arena_last: 'Sieger der letzten Woche',
    cp_arena_no_champions: 'Noch hat niemand eine Woche gewonnen',
    cp_arena_power: 'Kampfkraft {}',
    cp_arena_prepare: 'Zu den Pfändern',
    cp_arena_prize: 'Nächster Rang: {}',
    cp_arena_tokens: 'Ihre Pfänder',
    cp_arena_two: '{} & {}',
    cp_arena_welcome: 'Zwei gegen zwei: Tretet zusammen ein und kommt so hoch, wie ihr könnt!',
    cp_arena_won: 'Punkte des Paares {} (+{})\nMeine Punkte {} (+{})',
  },
});

/**
 * Adds the keys above to the shared TextKeys by declaration merging. It exists for the type
 * checker alone and leaves nothing at run time.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/** The emblems of the dans, in a wreath. */
const EMBLEMS = ['ribbon', 'heart', 'crown', 'jewel-crown', 'imperial-crown'];
/**
 * Builds the path under which a picture is registered. The name has to match the one the client
 * asks for, as CpArenaView does with cparena_bgicon1 and cparena_bgicon2.
 */
const couplePicture = (name: string) => `icons/cpring/${name}.png`;

/**
 * Five emblems give ten pictures: index 0 registers cp_arena_duan_1 with the ribbon and
 * cp_arena_duan_bg1 with the laurels, which serve as background for all five. The help page writes
 * out its days, hours and the number of challenges, in two languages, so they don't follow a
 * change in the templates. The phrases are keyed by the English sentence itself: whoever rewords
 * the calendar's name or its line has to change the key here, too, or the German version is no
 * longer found. In them {0} stands for the place.
 */
export default defineContent({
  calendar: {
    couples: {
      name: 'Arena of Couples',
      brings: 'Two against two, for all of the weekend',
      sign: 'heart',
      hours: daysOf(hours[0], hours[1]),
    },
  },
  templates: { noticetemp: letters, previewtemp: prizes },
  config: {
    COUPLES_SPORT_LEVEL: dans.join(','),
    COUPLES_SPORT_POINT_PARAM: shares.join(','),
    COUPLES_SPORT_RANK_SHOW: '20,10',
    COUPLES_SPORT_TIME: hours.join(','),
  },
  pictures: {
    ...Object.fromEntries(
      EMBLEMS.flatMap((emblem, index) => [
        [couplePicture(`cp_arena_duan_${index + 1}`), `relic/${emblem}.png`],
        [couplePicture(`cp_arena_duan_bg${index + 1}`), 'relic/laurels.png'],
      ]),
    ),
    [couplePicture('cparena_bgicon1')]: 'relic/swords.png',
    [couplePicture('cparena_bgicon2')]: 'relic/heart.png',
  },
  json: {
    desc_json: {
      [HelpType.CP_ARENA_DESC]:
        'From {5@10:00}, {10:00}, to {7@22:00}, {22:00}, couples fight each other here, two against two. Enter, choose one of five couples, and beat both before you have fallen yourselves. The longer a fight lasts, the harder all of you strike.\nYou hold up to five challenges, and one comes back every two hours. The dans bring rewards that you claim here. After that the best couples and players get theirs by mail, and a new week begins.',
    },
    'desc_json@de_de': {
      [HelpType.CP_ARENA_DESC]:
        'Von {5@10:00}, {10:00} Uhr, bis {7@22:00}, {22:00} Uhr, kämpfen hier Paare gegeneinander, zwei gegen zwei. Tretet ein, wählt eines von fünf Paaren und besiegt beide, bevor ihr selbst gefallen seid. Je länger ein Kampf dauert, desto härter schlagen alle zu.\nIhr könnt bis zu fünf Versuche haben; alle zwei Stunden kommt einer zurück. Die Belohnungen der Dane holst du hier ab. Danach bekommen die besten Paare und Spieler ihre mit der Post, und eine neue Woche beginnt.',
    },
  },
  phrases: {
    de_de: {
      'Arena of Couples': 'Arena der Paare',
      'Two against two, for all of the weekend': 'Zwei gegen zwei, das ganze Wochenende lang',
      'The arena of couples': 'Die Arena der Paare',
      'The week is over, and the two of you hold place {0}.':
        'Die Woche ist vorbei, und euch beiden gehört Platz {0}.',
      'The week is over, and you hold place {0} among all players.':
        'Die Woche ist vorbei, und unter allen Spielern gehört dir Platz {0}.',
      'You have reached a dan and left its reward behind. Here it is.':
        'Du hast einen Dan erreicht und seine Belohnung liegen lassen. Hier ist sie.',
    },
  },
  texts,
});

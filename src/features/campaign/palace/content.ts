/*
 * Contributes the palace's data: the goods that previews show, its map, the German names of its
 * bosses, and its texts in two languages. `texts` is used twice, as a type that makes the keys
 * known to the type checker and as a value in the content below.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { arenaMap } from '#content/maps';
import { StaticData } from '#core/tables/StaticData';
import { PALACE_MAP } from './scene.ts';

/**
 * The rows below name goods by these constants, so they follow when an id changes in `StaticData`.
 */
const { ENCHANT_STONE, EUQIP_EVO, FENG_HUANG_HUO, IMM_41, PALACE_BOSS_MAP_ID, TID_GOLD_ID } = StaticData;

/**
 * Both languages hold the same keys, so a new text needs an entry in each. `{}` stands for the
 * argument of `Language.getString`: `palace_points` with 57 reads "You rolled 57".
 */
const texts = defineTexts({
  en_us: {
    palace_tab: 'Palace',
    palace_title: 'Jade Palace',
    palace_all: 'For everybody',
    palace_closed: 'The palace is closed now',
    palace_dice: 'As soon as the Jade Emperor falls, everybody here rolls the dice for the great prize.',
    palace_found: 'Found here so far:',
    palace_heroes: 'Heroes',
    palace_leave: 'Leave',
    palace_nothing: 'You have won nothing here yet. The bosses leave goods when they fall.',
    palace_open: 'Open for',
    palace_opens: 'Opens in',
    palace_over: 'Nothing more to win here. On with the road!',
    palace_players: 'Players: {}',
    palace_points: 'You rolled {}',
    palace_roll: 'Roll',
    palace_rolled: 'Yours was the highest roll:',
    palace_stay: 'Wait for the Dice',
    palace_winner: 'Won by {}',
    team_invited_palace: '{} invites you to a team in the palace',
    team_invited_season: "{} invites you to a team against the season's beast",
    palace_won: 'Your last token is used up. You got:',
  },
  de_de: {
    palace_tab: 'Palast',
    palace_title: 'Jadepalast',
    palace_all: 'Für alle',
    palace_closed: 'Der Palast ist gerade geschlossen',
    palace_dice: 'Sobald der Jadekaiser fällt, würfeln alle hier um den großen Preis.',
    palace_found: 'Bisher hier gefunden:',
    palace_heroes: 'Helden',
    palace_leave: 'Verlassen',
    palace_nothing: 'Du hast hier noch nichts gewonnen. Gefallene Bosse lassen etwas zurück.',
    palace_open: 'Noch offen',
    palace_opens: 'Öffnet in',
    palace_over: 'Hier ist nichts mehr zu gewinnen. Zurück auf den Weg!',
    palace_players: 'Spieler: {}',
    palace_points: 'Du hast {} gewürfelt',
    palace_roll: 'Würfeln',
    palace_rolled: 'Dein Wurf war der höchste:',
    palace_stay: 'Auf die Würfel warten',
    palace_winner: 'Gewonnen von {}',
    team_invited_palace: '{} lädt dich in ein Team im Palast ein',
    team_invited_season: '{} lädt dich in ein Team gegen das Ungeheuer der Saison ein',
    palace_won: 'Deine letzte Marke ist verbraucht. Du bekommst:',
  },
});

/**
 * Derived from `texts`, so a key added or removed there needs no second edit here.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * In the rolls' rows the key joins type and week: '57_2' is type 57 in week 2. A value lists goods
 * as `tid,count`, parted by bars, so '57_2' holds five of `EUQIP_EVO`. Order matters: the palace
 * page and the dice window show just the first goods of a prize, while the winner's popup gets the
 * whole list.
 */
export default defineContent({
  templates: {
    previewtemp: {
      // What a token brings, and by the week the prizes of the two rolls.
      '49_1': `${EUQIP_EVO},2|${ENCHANT_STONE},6|${IMM_41},2|${TID_GOLD_ID},6000`,
      '57_1': `${FENG_HUANG_HUO},1`,
      '57_2': `${EUQIP_EVO},5`,
      '58_1': `${FENG_HUANG_HUO},3`,
      '58_2': `${EUQIP_EVO},15`,
      '402_15': `${EUQIP_EVO},1|${FENG_HUANG_HUO},1`,
    },
  },
  maps: { [PALACE_BOSS_MAP_ID]: arenaMap(PALACE_BOSS_MAP_ID, PALACE_MAP) },
  phrases: {
    de_de: { 'Gate Guardian': 'Torwächter', 'Silk Regent': 'Seidenregentin', 'Jade Emperor': 'Jadekaiser' },
  },
  texts,
});

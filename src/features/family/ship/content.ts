/*
 * Gathers what the ship feature adds to the game's data: its calendar entry, template rows, config
 * values, pictures and words in two languages. The rows come from the sample templates, while the
 * words are written out here. Texts are looked up by key; phrases are looked up by their English
 * wording. The hours in the calendar are derived from the same config value that the fight rules
 * in dots.ts read, so both follow one setting.
 */
import config from '#content/config/values';
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import {
  broadsides,
  shipAttributes,
  shipConfig,
  shipEffects,
  shipGoods,
  shipLetters,
  shipPictures,
  shipPreviews,
  shipTemplates,
} from './sample/templates.ts';

/**
 * Each {} is filled in turn by the arguments of Language.getString, so a translation has to keep
 * their order. ship_trophy gets the name first and then the score, and both languages put them
 * that way round. {point|points} holds the singular and the plural for the number before it: a
 * score of 1 takes the first form, a score of 3 the second.
 */
const texts = defineTexts({
  en_us: {
    ship_aboard: 'On board',
    ship_attack: 'Set sail',
    ship_cannons: 'Cannons',
    ship_store: 'Store',
    ship_chests: 'Chests for you: {}',
    ship_closed: 'The ships lie at anchor now',
    ship_defeat: 'Sunk',
    ship_fights: 'Fights today: {}',
    ship_from: 'Fights begin in {}',
    ship_more_seats: 'A better ship has more seats, and takes the strong of your family on board.',
    ship_no_crew: 'Nobody stands at the cannons',
    ship_no_fights: 'No more fights today',
    ship_open: 'Open',
    ship_own_place: 'Our rank: {} · {} {point|points}',
    ship_ranking: 'This week',
    ship_seat_taken: 'Somebody stronger stands there',
    ship_skill: 'All cannons hit for {}% of your attack, and {} more.',
    ship_tab: 'Our ship',
    ship_title: 'War Ship',
    ship_trophies: 'Trophies',
    ship_trophy: 'Sank the ship of {}: {} {point|points}',
    ship_until: 'Open for another {}',
    ship_victory: 'Victory',
    ship_week: 'Week',
    ship_why:
      'A ship that sails on clouds, for the whole family. It makes each of you stronger, and sinks the ships of others.',
  },
  de_de: {
    ship_aboard: 'An Bord',
    ship_attack: 'Segel setzen',
    ship_cannons: 'Kanonen',
    ship_store: 'Verbauen',
    ship_chests: 'Truhen für dich: {}',
    ship_closed: 'Die Schiffe liegen jetzt vor Anker',
    ship_defeat: 'Versenkt',
    ship_fights: 'Kämpfe heute: {}',
    ship_from: 'Kämpfe beginnen in {}',
    ship_more_seats: 'Ein besseres Schiff hat mehr Plätze und nimmt die Starken deiner Familie an Bord.',
    ship_no_crew: 'An den Kanonen steht niemand',
    ship_no_fights: 'Heute keine Kämpfe mehr',
    ship_open: 'Öffnen',
    ship_own_place: 'Unser Rang: {} · {} {Punkt|Punkte}',
    ship_ranking: 'Diese Woche',
    ship_seat_taken: 'Dort steht jemand, der stärker ist',
    ship_skill: 'Alle Kanonen treffen mit {}% deines Angriffs und {} mehr.',
    ship_tab: 'Unser Schiff',
    ship_title: 'Kriegsschiff',
    ship_trophies: 'Trophäen',
    ship_trophy: 'Schiff von {} versenkt: {} {Punkt|Punkte}',
    ship_until: 'Noch {} offen',
    ship_victory: 'Sieg',
    ship_week: 'Woche',
    ship_why:
      'Ein Schiff, das auf Wolken segelt, für die ganze Familie. Es macht jeden von euch stärker und versenkt die Schiffe der anderen.',
  },
});

/**
 * Adds the keys above to the known text keys, so a call such as Language.getString('ship_chests',
 * awardCount) is checked by the compiler. It is an interface because only interfaces merge with a
 * declaration in another module. It leaves nothing behind at run time.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The second number is a length, not an end, both in seconds from midnight. With 36000 and 7200
 * the calendar entry runs from 36000 to 43200, that is from 10:00 to 12:00.
 */
const [from, length] = config.BATTLESHIP_OPEN_TIME;

/**
 * The keys under phrases are the English wordings themselves. Whoever rewords 'Ship Fights' in the
 * calendar has to change the key below as well, or the German no longer belongs to it.
 * Placeholders in phrases are numbered, as in {0}, unlike the bare {} of the texts.
 */
export default defineContent({
  calendar: {
    ship: {
      name: 'Ship Fights',
      brings: 'Each ship that yours beats leaves chests for the family',
      sign: 'sky-galley',
      hours: [[from, from + length]],
    },
  },
  templates: {
    upgradetemp: shipTemplates,
    attrtemp: shipAttributes,
    itemtemp: shipGoods,
    previewtemp: shipPreviews,
    noticetemp: shipLetters,
  },
  config: shipConfig,
  constants: { StaticData: { BATTLESHIP_ACATAR: shipEffects, SKILL_INFO: broadsides } },
  pictures: shipPictures,
  texts,
  phrases: {
    de_de: {
      'Ship Fights': 'Schiffskämpfe',
      'Each ship that yours beats leaves chests for the family':
        'Jedes Schiff, das eures besiegt, lässt der Familie Truhen',
      'River Lark': 'Flusslerche',
      'Tea Clipper': 'Teeklipper',
      'Morning Carp': 'Morgenkarpfen',
      'Lantern Junk': 'Laternendschunke',
      'Autumn Wind': 'Herbstwind',
      'Red Heron': 'Roter Reiher',
      'Storm Petrel': 'Sturmschwalbe',
      'Nine Sails': 'Neun Segel',
      'Thunder Drum': 'Donnertrommel',
      'Moon Palace': 'Mondpalast',
      'Jade Court': 'Jadehof',
      'Edge of Heaven': 'Rand des Himmels',
      Broadside: 'Breitseite',
      'Where the family fights ghosts or hunts, all cannons speak at once.':
        'Wo die Familie Geister bekämpft oder jagt, sprechen alle Kanonen auf einmal.',
      Cloudwood: 'Wolkenholz',
      'So light that it has to be tied down. War ships are built of it.':
        'So leicht, dass man es festbinden muss. Kriegsschiffe werden daraus gebaut.',
      'Our war ship this week': 'Unser Kriegsschiff in dieser Woche',
      'Its cannons have won us place {0}. Here is your share.':
        'Seine Kanonen haben uns Platz {0} erkämpft. Hier ist dein Anteil.',
    },
  },
});

/*
 * Supplies the league's data to defineContent: its texts, its templates and map, its help and its
 * place in the calendar. The texts are defined first, their keys are then added to the shared
 * TextKeys type, and the same object goes into the default export. Ids, times and samples come
 * from rules.ts and sample.ts, so that the content and the code that reads it share one value.
 * There is no logic here beyond building a few names from numbers.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { HelpType } from '#core/tables/HelpType';
import { UIConst } from '#core/tables/UIConst';
import { DAY_SECONDS } from '#core/time/dayStart';
import { LEAGUE_CHAPTER, RIPE, WUSHEN_MAP_ID } from './rules.ts';
import { bosses, bossMap, leaguePreviews, letters, MODELS, storeys } from './sample.ts';

/**
 * Both languages hold the same keys, and a new text belongs in both. The {} marks have no numbers,
 * so a translation must keep their count and their order: league_beat has the name first and the
 * floor second, in English as in German. Some keys are used far from here: the hall of the league
 * reads league_name and league_note, the banner's popup reads league_condition, and feature.ts
 * names league_entry and league_tower as labels. league_title and league_name have equal words but
 * are separate keys, so changing one leaves the other.
 */
const texts = defineTexts({
  en_us: {
    league_entry: 'League',
    league_title: 'High League',
    league_name: 'High League',
    league_note: 'Who climbs best, leads',
    league_weapon: 'For its master',
    league_ranks: 'Rankings',
    league_tower: 'War God Tower',
    league_tower_ranking: 'Tower Ranking',
    league_pool: 'Peach Pool',
    league_pavilion: 'Treasury',
    league_hall: 'Seat Hall',
    league_shop: 'Rarities',
    league_garden: 'Peach Garden',
    league_treasures: 'Three treasures',
    league_treasures_note: 'New ones each week',
    league_win: 'Win It',
    league_ask: 'Ask {}',
    league_takers: 'Taken by',
    league_no_takers: 'Nobody has taken any yet',
    league_bag: 'Red Bag',
    league_open_bag: 'Open',
    league_bag_opened: 'Opened today',
    league_bag_nobody: 'Nobody has opened it yet',
    league_rename: 'My Title',
    league_rename_note: 'What shall they call the master of the league?',
    league_rename_ok: 'Proclaim',
    league_records: 'Records',
    league_no_records: 'No boss has fallen yet',
    league_own_storey: 'Your floor: {}',
    league_boss_storey: 'Unbeaten: floor {} of {}',
    league_all_beaten: 'All {} bosses are beaten',
    league_beat: '{} beat the boss of floor {}',
    league_life: 'Its life',
    league_beaten: 'Already beaten',
    league_fallen: 'Others have beaten this boss meanwhile. Claim its reward!',
    league_challenges: 'Challenges',
    league_top: 'You stand on the top',
    league_condition: 'Condition',
  },
  de_de: {
    league_entry: 'Bund',
    league_title: 'Hoher Bund',
    league_name: 'Hoher Bund',
    league_note: 'Wer am besten klettert, führt',
    league_weapon: 'Für seinen Meister',
    league_ranks: 'Ranglisten',
    league_tower: 'Kriegsgott-Turm',
    league_tower_ranking: 'Turm-Rangliste',
    league_pool: 'Pfirsichteich',
    league_pavilion: 'Schatzkammer',
    league_hall: 'Saal der Sitze',
    league_shop: 'Raritäten',
    league_garden: 'Pfirsichgarten',
    league_treasures: 'Drei Schätze',
    league_treasures_note: 'Jede Woche neue',
    league_win: 'Gewinnen',
    league_ask: '{} fragen',
    league_takers: 'Geholt haben sie',
    league_no_takers: 'Noch hat niemand einen geholt',
    league_bag: 'Roter Beutel',
    league_open_bag: 'Öffnen',
    league_bag_opened: 'Heute schon geöffnet',
    league_bag_nobody: 'Noch hat ihn niemand geöffnet',
    league_rename: 'Mein Titel',
    league_rename_note: 'Wie soll der Meister des Bundes heißen?',
    league_rename_ok: 'Verkünden',
    league_records: 'Chronik',
    league_no_records: 'Noch ist kein Boss gefallen',
    league_own_storey: 'Deine Etage: {}',
    league_boss_storey: 'Unbesiegt: Etage {} von {}',
    league_all_beaten: 'Alle {} Bosse sind besiegt',
    league_beat: '{} hat den Boss von Etage {} besiegt',
    league_life: 'Sein Leben',
    league_beaten: 'Schon besiegt',
    league_fallen: 'Andere haben diesen Boss inzwischen besiegt. Hol dir seine Belohnung!',
    league_challenges: 'Versuche',
    league_top: 'Du stehst ganz oben',
    league_condition: 'Bedingung',
  },
});

/**
 * Declaration merging adds the keys of `texts` to the shared interface. The body is empty because
 * `extends` brings them all in: a key added above is known here without further work, and one
 * renamed above is gone under its old name. It has to be an interface, since a type alias cannot
 * be merged. Nothing of this exists at run time; the texts themselves travel in the default
 * export.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The calendar's hours start at RIPE, the constant that checkYaoChiIcon adds to the start of the
 * day, so the entry and the dot move together. Banner pictures are numbered from 1 while the list
 * counts from 0: 'shield' at index 1 serves icons/buff/2.png, so the order of the signs decides
 * which banner gets which. Help texts are keyed by HelpType, with the German ones under a key of
 * their own. Phrases are keyed by the English wording itself: whoever changes 'Peach Pool' in the
 * calendar must change its key there too.
 */
export default defineContent({
  calendar: {
    peaches: {
      name: 'Peach Pool',
      brings: 'Ripe peaches for everybody in the league',
      sign: 'peach',
      hours: [[RIPE, DAY_SECONDS]],
    },
  },
  templates: { wushenboss: bosses, attrtemp: storeys, previewtemp: leaguePreviews, noticetemp: letters },
  maps: { [WUSHEN_MAP_ID]: bossMap },
  config: { WULIN_BOSS_MODEL: [...MODELS] },
  constants: {
    StaticData: {
      FRAME_CHAPTER_CHECK: { [UIConst.LINGXIAO_LEAGUE]: LEAGUE_CHAPTER, [UIConst.LINGXIAO]: LEAGUE_CHAPTER },
    },
  },
  frames: [1, 2, 3, 4, 5].map((growth) => `yaochi_json.yaochi_peach_${growth}_png`),
  pictures: {
    ...Object.fromEntries(
      ['crossed-swords', 'shield', 'hearts', 'clover'].map((sign, index) => [
        `icons/buff/${index + 1}.png`,
        `icons/sign/${sign}.png`,
      ]),
    ),
  },
  json: {
    desc_json: {
      [HelpType.LEAGUE]:
        'Whoever climbs the tower best in a week sits here in the next one: the first as master, the second as vice master.\nBoth have a red bag for you each day. Tap it to open it.\nTwo of the four banners fly each day, for everybody in the league.',
      [HelpType.LEAGUE_TOWER]:
        'A war god guards each floor. All who have come as far fight it together, and its wounds stay.\nWhere others have been first, just claim the floor and go on.\nEach blow counts for your place and for that of your league. The best five of the week take the seats of the hall.\nEvery week the tower is whole again.',
    },
    'desc_json@de_de': {
      [HelpType.LEAGUE]:
        'Wer in einer Woche am besten klettert, sitzt in der nächsten hier: der Erste als Meister, der Zweite als Vizemeister.\nBeide haben jeden Tag einen roten Beutel für dich. Tippe darauf, um ihn zu öffnen.\nZwei der vier Banner wehen jeden Tag, für alle im Bund.',
      [HelpType.LEAGUE_TOWER]:
        'Jede Etage bewacht ein Kriegsgott. Alle, die so weit sind, kämpfen gemeinsam, und seine Wunden bleiben.\nWo andere schneller waren, holst du die Belohnung ab und gehst weiter.\nJeder Schlag zählt für deinen Platz und den deines Bundes. Die besten fünf der Woche bekommen die Sitze im Saal.\nJede Woche steht der Turm wieder unversehrt da.',
    },
  },
  phrases: {
    de_de: {
      'Peach Pool': 'Pfirsichteich',
      'Ripe peaches for everybody in the league': 'Reife Pfirsiche für alle in der Liga',
      'War God of the Gate': 'Kriegsgott des Tors',
      'War God of the Stairs': 'Kriegsgott der Treppe',
      'War God of the Bell': 'Kriegsgott der Glocke',
      Master: 'Meister',
      'Vice Master': 'Vizemeister',
      'Left Guardian': 'Linker Wächter',
      'Right Guardian': 'Rechter Wächter',
      'Flag Bearer': 'Bannerträger',
      '{} has taken the Sect Treasure': '{} hat den Sektenschatz geholt',
      '{} has taken the League Treasure': '{} hat den Bundesschatz geholt',
      '{} has taken the Tower Treasure': '{} hat den Turmschatz geholt',
      'The master of the league is called {} now': 'Der Meister des Bundes heißt jetzt {}',
      'The climb is over': 'Der Aufstieg ist vorbei',
      'You hold place {0} among all who have climbed the tower.':
        'Du hast Platz {0} unter allen, die auf den Turm gestiegen sind.',
      'Your league holds place {0} in the tower. This is your share.':
        'Dein Bund hat Platz {0} im Turm. Das ist dein Anteil.',
    },
  },
  texts,
});

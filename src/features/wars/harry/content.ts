/*
 * Describes the war as data for the rest of the game: its place in the calendar, its words in two
 * languages, its map, its help page and its previews and letters. The short texts are defined
 * first, so that their keys can be added to the game's known text keys, and are then handed over
 * with everything else in one definition. Nothing here runs during a war.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { warMap } from '#content/maps';
import { HelpType } from '#core/tables/HelpType';
import { StaticData } from '#core/tables/StaticData';
import { SceneType } from '#scene/SceneType';
import { warHours } from './sample/hours.ts';
import { harryLetters, harryPreviews } from './sample/templates.ts';

/**
 * Both languages carry the same keys, so a new text has to be written in each. A `{}` stands for a
 * value given by the caller: `HarryView` passes the number of worships to `harry_worship`, and 7
 * of them read "Bow (7 so far)". Where there are two, as in `harry_own`, a translation has to keep
 * the score before the place.
 */
const texts = defineTexts({
  en_us: {
    harry_entry: 'Contest',
    harry_gate_first: 'The gate must fall first',
    harry_own_wall: 'Your own side holds this',
    harry_attackers: 'Want it',
    harry_best: 'Best Fighter',
    harry_day: 'For taking part today',
    harry_defender: 'Holds the throne',
    harry_lost: 'Lost',
    harry_own: 'Your score {}, place {}',
    harry_rewards: 'Rewards',
    harry_taken_banner: 'has taken the war banner!',
    harry_taken_gate: 'has taken the gate! The throne is open.',
    harry_taken_throne: 'has stormed the throne!',
    harry_throne: 'The throne belongs to the {}',
    harry_top: 'Best Fighters',
    harry_won: 'Victory',
    harry_worship: 'Bow ({} so far)',
  },
  de_de: {
    harry_entry: 'Wettstreit',
    harry_gate_first: 'Zuerst muss das Tor fallen',
    harry_own_wall: 'Das hält deine eigene Seite',
    harry_attackers: 'Wollen ihn',
    harry_best: 'Bester Kämpfer',
    harry_day: 'Für die Teilnahme heute',
    harry_defender: 'Hält den Thron',
    harry_lost: 'Verloren',
    harry_own: 'Deine Punkte {}, Platz {}',
    harry_rewards: 'Belohnungen',
    harry_taken_banner: 'hat das Kriegsbanner genommen!',
    harry_taken_gate: 'hat das Tor genommen! Der Thron liegt offen.',
    harry_taken_throne: 'hat den Thron gestürmt!',
    harry_throne: 'Der Thron gehört jetzt: {}',
    harry_top: 'Beste Kämpfer',
    harry_won: 'Sieg',
    harry_worship: 'Verneigen (bisher {})',
  },
});

/**
 * The keys are derived from `texts`, so a key added above is known to the type checker without
 * being named again. It has to be an interface, because only interfaces merge with one declared in
 * another module.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * Used both as the key of the map and as the argument of `warMap`, so the two cannot drift apart.
 */
const MAP = StaticData.HARRY_MAP_ID;
const PLACES = 3;
const LANDSCAPE = 6;

/**
 * The help pages tell the hours, the four minutes and the other rules in plain words, so a change
 * to `warHours` or to a rule has to be made there too, in both languages. The German phrases are
 * keyed by the English wording itself: whoever rewords `name` or `brings` in the calendar has to
 * change the key below as well, or the German no longer belongs to it. `exit` stands after the
 * spread, so it holds whatever `warMap` says.
 */
export default defineContent({
  calendar: {
    harry: {
      name: 'War of the Sects',
      brings: 'Three sects fight for one throne',
      sign: 'pagoda',
      hours: warHours,
    },
  },
  texts,
  templates: { previewtemp: harryPreviews, noticetemp: harryLetters },
  maps: { [MAP]: { ...warMap(MAP, SceneType.SECT_BATTLE, PLACES, LANDSCAPE), exit: true } },
  json: {
    desc_json: {
      [HelpType.harry]:
        'Five times a day, every three hours from {10:00} on, three sects fight for one throne. The sect that holds it stands alone against the other two.\nAttackers break the gate, then the throne falls to their blows, and the better one of the two sects takes it. If it still stands after four minutes, the defenders keep it. Whoever takes the war banner makes the fallen attackers wait twice as long.\nEvery blow on a wall, every foe and every wall taken brings score, and score opens boxes at once. The best fighter of the winning sect sits on the throne until the next war, and everybody may bow to it once a day.',
    },
    'desc_json@de_de': {
      [HelpType.harry]:
        'Fünfmal am Tag, alle drei Stunden ab {10:00} Uhr, kämpfen drei Sekten um einen Thron. Die Sekte, die ihn hält, steht allein gegen die beiden anderen.\nAngreifer brechen das Tor, dann fällt der Thron unter ihren Hieben, und die bessere der beiden Sekten nimmt ihn. Steht er nach vier Minuten noch, behalten ihn die Verteidiger. Wer das Kriegsbanner nimmt, lässt gefallene Angreifer doppelt so lange warten.\nJeder Hieb auf eine Mauer, jeder Gegner und jede genommene Mauer bringt Punkte, und Punkte öffnen sofort Kisten. Der beste Kämpfer der siegreichen Sekte sitzt bis zum nächsten Krieg auf dem Thron, und jeder darf sich einmal am Tag davor verneigen.',
    },
  },
  phrases: {
    de_de: {
      'War of the Sects': 'Krieg der Sekten',
      'Three sects fight for one throne': 'Drei Sekten kämpfen um einen Thron',
      'War Banner': 'Kriegsbanner',
      'Sect Gate': 'Sektentor',
      'Throne Hall': 'Thronhalle',
      'The war of the sects': 'Der Krieg der Sekten',
      'Your sect has won. The drums are still going.':
        'Deine Sekte hat gewonnen. Die Trommeln schlagen noch immer.',
      'Your sect has lost. The soup is still warm.': 'Deine Sekte hat verloren. Die Suppe ist noch warm.',
      'You hold place {0} among all who fought.': 'Unter allen, die kämpften, hältst du Platz {0}.',
      'The throne is yours, and so is its title.': 'Der Thron gehört dir, und sein Titel auch.',
    },
  },
});

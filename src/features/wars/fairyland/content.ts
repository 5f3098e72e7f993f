/*
 * Declares as data what this battle brings to the game: texts in English and German, a calendar
 * entry, the map, settings, skill pictures and the help page. Table rows come from the sample
 * module, and the map's id and towers from the scene module. All of it is gathered in one
 * defineContent() call, and the type of the texts is merged into the common text keys, so code
 * elsewhere can name them with the compiler checking.
 */
import config from '#content/config/values';
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { warMap } from '#content/maps';
import { HelpType } from '#core/tables/HelpType';
import { SceneType } from '#scene/SceneType';
import { letters, place, previews, tasks } from './sample.ts';
import { FAIRYLAND_MAP, TOWERS } from './scene.ts';

/**
 * Both languages carry the same keys, so a new text belongs in both blocks. Each {} is a gap for a
 * value, and their order matters: fairyland_name takes the colour first and the name second. Some
 * keys end in a number that code puts together, such as the skill names built from SKILLS, so a
 * search for the full key may not find where it is used.
 */
const texts = defineTexts({
  en_us: {
    fairyland_title: 'Fairyland',
    fairyland_matches: 'Matches',
    fairyland_banner: 'Red against Blue',
    fairyland_note: 'Ten on each side, three towers',
    fairyland_entry: 'Fairyland',
    fairyland_left: 'matches left',
    fairyland_exit: 'Leave now? That takes one of today’s matches, and you get no rewards.',
    fairyland_red: 'Red',
    fairyland_blue: 'Blue',
    fairyland_victory: 'For a victory',
    fairyland_tower: 'Tower {}',
    fairysland_di_1: 'Felled you',
    fairyland_name: "<font color='{}'>{}</font>",
    fairyland_stats: 'Score',
    fairyland_skills: 'Skills',
    fairyland_leader: 'Leader',
    fairyland_helps: 'Assists',
    fairyland_won: 'Your camp has won',
    fairyland_lost: 'The other camp has won',
    fairyland_even: 'Nobody has won',
    fairyland_first: 'strikes the first foe down!',
    fairyland_streak: 'cannot be stopped!',
    fairyland_track_1: 'Score',
    fairyland_track_2: 'Feats',
    fairyland_grade: 'Grade {}',
    fairyland_week: 'This week',
    fairyland_today: 'Today',
    fairyland_weekly: 'The prizes come by mail when the week is over',
    fairyland_skill_1: 'Gale Step',
    fairyland_skill_2: 'Stone Skin',
    fairyland_skill_3: 'Thunder Net',
    fairyland_skill_1_desc: 'Run faster for 10 seconds',
    fairyland_skill_2_desc: 'Take 30% less damage for 10 seconds',
    fairyland_skill_3_desc: 'Nearby enemies stand still for 3 seconds',
    fairyland_nobody_near: 'No enemy is near',
  },
  de_de: {
    fairyland_title: 'Feenland',
    fairyland_matches: 'Spiele',
    fairyland_banner: 'Rot gegen Blau',
    fairyland_note: 'Zehn je Seite, drei Türme',
    fairyland_entry: 'Feenland',
    fairyland_left: 'Spiele übrig',
    fairyland_exit: 'Jetzt gehen? Das kostet eines der heutigen Spiele, und du bekommst keine Belohnung.',
    fairyland_red: 'Rot',
    fairyland_blue: 'Blau',
    fairyland_victory: 'Für einen Sieg',
    fairyland_tower: 'Turm {}',
    fairysland_di_1: 'Besiegte dich',
    fairyland_name: "<font color='{}'>{}</font>",
    fairyland_stats: 'Stand',
    fairyland_skills: 'Künste',
    fairyland_leader: 'Vorn',
    fairyland_helps: 'Hilfen',
    fairyland_won: 'Dein Lager hat gewonnen',
    fairyland_lost: 'Das andere Lager hat gewonnen',
    fairyland_even: 'Niemand hat gewonnen',
    fairyland_first: 'streckt den ersten Feind nieder!',
    fairyland_streak: 'ist nicht aufzuhalten!',
    fairyland_track_1: 'Punkte',
    fairyland_track_2: 'Taten',
    fairyland_grade: 'Grad {}',
    fairyland_week: 'Diese Woche',
    fairyland_today: 'Heute',
    fairyland_weekly: 'Die Preise kommen mit der Post, wenn die Woche vorbei ist',
    fairyland_skill_1: 'Sturmschritt',
    fairyland_skill_2: 'Steinhaut',
    fairyland_skill_3: 'Donnernetz',
    fairyland_skill_1_desc: 'Zehn Sekunden lang schneller laufen',
    fairyland_skill_2_desc: 'Zehn Sekunden lang 30% weniger Schaden nehmen',
    fairyland_skill_3_desc: 'Feinde in der Nähe stehen drei Sekunden lang still',
    fairyland_nobody_near: 'Kein Feind ist in der Nähe',
  },
});

/**
 * Exists for the compiler alone and leaves nothing at run time. Since the interface follows the
 * type of texts, a key added above is known at once, and one taken away shows up as a type error
 * wherever its literal name is still required to be a text key.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * These ids are also the ones that the map's skill handler compares, where 1 speeds the player up.
 * A further id needs its name and its _desc text in both languages and a sign in the list below.
 */
const SKILLS = [1, 2, 3];
/**
 * Matched to the ids by position: the sign at index 0 becomes the picture of skill 1, so the order
 * must follow SKILLS.
 */
const SKILL_SIGNS = ['wind-slap', 'stone-wall', 'lightning-storm'];

/**
 * The skill setting is a JSON string that holds text keys, not finished texts: skill 2 gets the
 * name fairyland_skill_2 and the desc fairyland_skill_2_desc, which leaves the language open. The
 * pictures map each numbered skill icon to a shared one, so skill_3.png leads to
 * lightning-storm.png. In the phrases the English sentence itself is the key, so a change to the
 * calendar line must be made there too or its German wording no longer matches. The map takes what
 * warMap() gives and then sets exit, which wins over a value from there.
 */
export default defineContent({
  calendar: {
    fairyland: {
      name: 'Fairyland',
      brings: 'Ten against ten, and a prize for each match',
      sign: 'crystal-growth',
      hours: config.FAIRYLAND_TIME.map(([from, to]) => [from, to]),
    },
  },
  templates: { othercamp: [place], previewtemp: previews, tasktemp: tasks, noticetemp: letters },
  maps: { [FAIRYLAND_MAP]: { ...warMap(FAIRYLAND_MAP, SceneType.FAIRYLAND, TOWERS, 5), exit: true } },
  config: {
    // Four minutes, in which a camp comes to about so many points.
    FAIRYLAND_COMMON_NUM: '60,2,240,0,0,0,0,0,1000',
    FAIRYLAND_SKILL_NAME: JSON.stringify(
      Object.fromEntries(
        SKILLS.map((id) => [id, { name: `fairyland_skill_${id}`, desc: `fairyland_skill_${id}_desc` }]),
      ),
    ),
  },
  pictures: Object.fromEntries(
    SKILL_SIGNS.map((sign, index) => [`icons/fairyland/skill_${index + 1}.png`, `icons/skill/${sign}.png`]),
  ),
  json: {
    desc_json: {
      [HelpType.FAIRYLAND_DESC]:
        'Twice a day ten players fight ten others for three towers. Press for a match, and you are led to the map as soon as all are there.\nEvery tower brings its camp a point each second, every fallen enemy some more. Blows on a tower count one each; whoever strikes the last one takes it. The fallen stand up again after a while.\nYour own score brings rewards in any case, a victory brings more. Battle points pay for skills that can turn the battle. Who leaves early waits before the next match.',
    },
    'desc_json@de_de': {
      [HelpType.FAIRYLAND_DESC]:
        'Zweimal am Tag kämpfen zehn Spieler gegen zehn andere um drei Türme. Suche eine Begegnung, und du kommst auf die Karte, sobald alle da sind.\nJeder Turm bringt seinem Lager jede Sekunde einen Punkt, jeder gefallene Gegner ein paar mehr. Schläge gegen einen Turm zählen je eins; wer den letzten führt, nimmt ihn ein. Gefallene stehen nach einer Weile wieder auf.\nDeine eigenen Punkte bringen immer Belohnungen, ein Sieg bringt mehr. Kampfpunkte bezahlen Künste, die die Schlacht wenden können. Wer früh geht, wartet vor dem nächsten Spiel.',
    },
  },
  phrases: {
    de_de: {
      'Ten against ten, and a prize for each match': 'Zehn gegen zehn, und ein Preis für jedes Spiel',
      Fairyland: 'Feenland',
      'Petal Tower': 'Blütenturm',
      'Fight a match to its end': 'Kämpfe ein Spiel bis zum Ende',
      'Defeat 5 players of the other camp': 'Besiege 5 Spieler des anderen Lagers',
      'Take 2 towers': 'Nimm 2 Türme ein',
      'The week is over, and you hold place {0}.': 'Die Woche ist vorbei, und dir gehört Platz {0}.',
      'You have reached grades and left their rewards behind. Here they are.':
        'Du hast Stufen erreicht und ihre Belohnungen liegen lassen. Hier sind sie.',
    },
  },
  texts,
});

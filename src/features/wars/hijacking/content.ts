/*
 * Gathers the static content of the hijacking feature and hands it to defineContent as one object:
 * wording in two languages, template rows, prices, map rows, sources of goods and picture names.
 * The rows themselves come from the sample module. Two things are derived from the order of lairs,
 * the map ids and the numbered icons, so a hideout keeps its place only as long as that order
 * stands. The wording is declared first because its type also feeds the program's list of text
 * keys.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { warMap } from '#content/maps';
import { UIConst } from '#core/tables/UIConst';
import { FIRST_MAP, goods, KEY, ladder, lairs, maps, phrases, pictures, previews, skills } from './sample.ts';

/**
 * Both languages carry the same keys. The limits of three coins and twelve bosses are spelled out
 * in the wording rather than passed through {}, so a change to those rules must be repeated here
 * by hand, in English and in German.
 */
const texts = defineTexts({
  en_us: {
    hijack_title: 'Hijacking',
    hijack_rank_tab: 'Rank',
    hijack_maps: 'Hideouts',
    hijack_boxes: 'Strongboxes',
    hijack_rank: 'Your rank among robbers',
    hijack_stage: 'Challenge {} of {}',
    hijack_power: 'Power needed: {}',
    hijack_all_open: 'All skills and hideouts are open',
    hijack_chance: 'Chance: {}%',
    hijack_climb: 'Challenge',
    hijack_top: 'Nobody robs the king of robbers',
    hijack_next: 'What comes next',
    hijack_next_line: 'Rank {}: {}',
    hijack_skills: 'What the road has taught you',
    hijack_opens: 'Rank {}',
    hijack_needs_rank: 'It goes further at rank {}',
    hijack_skill_limit: 'Climb to a higher rank first',
    hijack_weak: 'You are not strong enough for this challenge yet',
    hijack_won: 'They make room for you at the fire!',
    hijack_lost: 'This time they laughed last. The next try will be luckier.',
    hijack_rules:
      'Ten challenges lead to the next rank. Each costs Outlaw Coins and asks for power; after a failure the next one is more likely to succeed. Ranks make you stronger, and open skills and hideouts.',
    hijack_together: 'All together',
    hijack_against: 'Everyone for himself',
    hijack_spoils: 'Take it before others do',
    hijack_preview: 'For the owner of a boss, {} more {time|times} today in all hideouts',
    hijack_preview_all: 'For everybody who helps, {} more {time|times} today in all hideouts',
    hijack_laden: 'You can carry no more today. Further bosses bring only a few coins.',
    hijack_laden_ask:
      'You can carry no more spoils today: each boss brings only 3 coins. Go in all the same, for a key?',
    hijack_free: 'Free entry',
    hijack_needs: 'Reach {} first',
    hijack_closed: 'Your rank is too low for this hideout',
    hijack_map_rules:
      'In the first hideout all fight together, and everybody who helps is paid. In the others a boss belongs to whoever strikes it first, until somebody lets him fall. Its owner wins the spoils. Families do not fight each other.\nNobody carries off the spoils of more than twelve bosses a day.',
    hijack_box_note: 'Full of what others have lost',
    hijack_great: 'Great finds',
    hijack_small: 'Good finds',
    hijack_ten: 'Draw ×10',
  },
  de_de: {
    hijack_title: 'Überfall',
    hijack_rank_tab: 'Rang',
    hijack_maps: 'Verstecke',
    hijack_boxes: 'Truhen',
    hijack_rank: 'Dein Rang unter Räubern',
    hijack_stage: 'Probe {} von {}',
    hijack_power: 'Nötige Kraft: {}',
    hijack_all_open: 'Alle Künste und Verstecke sind offen',
    hijack_chance: 'Aussicht: {}%',
    hijack_climb: 'Herausfordern',
    hijack_top: 'Den König der Räuber beraubt niemand',
    hijack_next: 'Was als Nächstes kommt',
    hijack_next_line: 'Rang {}: {}',
    hijack_skills: 'Was die Straße dich gelehrt hat',
    hijack_opens: 'Rang {}',
    hijack_needs_rank: 'Weiter geht es ab Rang {}',
    hijack_skill_limit: 'Steige erst im Rang',
    hijack_weak: 'Für diese Probe bist du noch nicht stark genug',
    hijack_won: 'Sie machen dir Platz am Feuer!',
    hijack_lost: 'Diesmal lachten sie zuletzt. Der nächste Versuch hat mehr Glück.',
    hijack_rules:
      'Zehn Proben führen zum nächsten Rang. Jede kostet Räubermünzen und verlangt Kraft; nach einem Fehlschlag gelingt die nächste eher. Ränge machen dich stärker und öffnen Künste und Verstecke.',
    hijack_together: 'Alle gemeinsam',
    hijack_against: 'Jeder für sich',
    hijack_spoils: 'Nimm es, bevor andere es tun',
    hijack_preview: 'Für Bossbesitzer, heute insgesamt noch {}-mal',
    hijack_preview_all: 'Für alle, die helfen, heute insgesamt noch {}-mal',
    hijack_laden: 'Mehr kannst du heute nicht tragen. Weitere Bosse bringen nur ein paar Münzen.',
    hijack_laden_ask:
      'Heute kannst du keine Beute mehr tragen: Jeder Boss bringt nur 3 Münzen. Trotzdem für einen Schlüssel hinein?',
    hijack_free: 'Freier Eintritt',
    hijack_needs: 'Erreiche erst {}',
    hijack_closed: 'Dein Rang ist zu niedrig für dieses Versteck',
    hijack_map_rules:
      'Im ersten Versteck kämpfen alle gemeinsam, und wer hilft, wird bezahlt. In den anderen gehört ein Boss dem, der ihn zuerst schlägt, bis jemand diesen fällt. Der Besitzer gewinnt die Beute. Familien kämpfen nicht gegeneinander.\nNiemand trägt am Tag die Beute von mehr als zwölf Bossen davon.',
    hijack_box_note: 'Voll von dem, was andere verloren',
    hijack_great: 'Große Funde',
    hijack_small: 'Gute Funde',
    hijack_ten: '10-mal ziehen',
  },
});

/**
 * Merges the keys above into the program's TextKeys type. A key that is added here is accepted
 * wherever that type is asked for, and one that is removed turns its uses into type errors. It has
 * no effect at run time.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * One object serves as the entry of every item in goods. Changing it through one item would change
 * it for the others too, so an item with a source of its own needs a separate object.
 */
const output = {
  way: [{ name: 'Hijacking', frame: UIConst.HIJACKING }],
};

/**
 * Ladder and skills share the table upgradetemp, so their rows must be told apart by subtype;
 * growth.ts adds 100 to the number of a skill for this. Prices are lists of pairs of item and
 * count: ten draws cost ten keys, so drawing in bulk saves nothing. Where pictures names an icon
 * that is also built from lairs, the one from lairs wins, as it is spread later.
 */
export default defineContent({
  texts,
  templates: {
    upgradetemp: [...ladder, ...skills],
    othercamp: maps,
    previewtemp: previews,
    itemtemp: goods,
  },
  config: {
    HIJACKING_COST_1: [[KEY, 1]],
    HIJACKING_COST_10: [[KEY, 10]],
    OVERCOME_DISASTER_BOSS_COST: [[KEY, 1]],
  },
  maps: Object.fromEntries(
    lairs.map(({ bosses, type }, index) => {
      // Ids run on without gaps: the third hideout has index 2 and gets FIRST_MAP + 2, while its
      // icon is 3.png. Add new hideouts at the end, as one put in between moves the ids and icons
      // behind it.
      const map = FIRST_MAP + index;
      // Standing after the spread, exit overrides whatever warMap may give under that name.
      return [map, { ...warMap(map, type, bosses.length), exit: true }];
    }),
  ),
  json: { output_json: Object.fromEntries(goods.map(({ tid }) => [tid, output])) },
  pictures: {
    ...pictures,
    ...Object.fromEntries(
      lairs.map(({ view }, index) => [`icons/hijackingmap/${index + 1}.png`, `scene/canyon-${view}.jpg`]),
    ),
  },
  phrases: { de_de: { ...phrases, Hijacking: 'Überfall' } },
});

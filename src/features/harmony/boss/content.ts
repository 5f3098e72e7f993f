/*
 * Gathers what the boss needs as data: its rows and reward previews from sample.ts, its map from
 * the numbers in rules.ts, and the texts and help in English and German. The default export hands
 * these over in one definition, with German as an overlay under de_de keys. The text keys are also
 * merged into the type of known keys, so the texts object is the single place where a key is
 * added.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { arenaMap } from '#content/maps';
import { HelpType } from '#core/tables/HelpType';
import { HARMONY_MAP, HARMONY_MAP_ID } from './rules.ts';
import { beings, bosses, previews } from './sample.ts';

/**
 * Both languages carry the same keys, so a new text needs an entry in each. The hours in
 * harmony_closed are written out here, while hours() in rules.ts reads them from the
 * configuration: change both together.
 */
const texts = defineTexts({
  en_us: {
    harmony_title: 'Harmony',
    harmony_tab: 'The Dissonance',
    harmony_leader: 'Leads today',
    harmony_best: 'Best of the last day',
    harmony_stages: 'Damage Rewards',
    harmony_prepare: 'Choose a Form',
    harmony_ranks: 'Ranking',
    harmony_families: 'Families',
    harmony_persons: 'Players',
    harmony_spoils: '{} (when it falls)',
    harmony_closed: 'It can only be heard between {10:00} and {22:00}',
  },
  de_de: {
    harmony_title: 'Harmonie',
    harmony_tab: 'Der Missklang',
    harmony_leader: 'Führt heute',
    harmony_best: 'Beste des letzten Tages',
    harmony_stages: 'Schadenspreise',
    harmony_prepare: 'Gestalt wählen',
    harmony_ranks: 'Rangliste',
    harmony_families: 'Familien',
    harmony_persons: 'Spieler',
    harmony_spoils: '{} (wenn er fällt)',
    harmony_closed: 'Man hört ihn nur zwischen {10:00} und {22:00} Uhr',
  },
});

/**
 * Deriving the keys from typeof texts lets the type checker follow a renamed or added key without
 * a second list.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The help texts repeat numbers by hand: 5,000 is MIGHT, and a minute is FIGHT_LASTS, so a change
 * in rules.ts must be carried into both languages. The phrases turn each being's English name into
 * its German one, such as Silence into Stille.
 */
export default defineContent({
  templates: { harmonyboss: bosses, previewtemp: previews },
  maps: { [HARMONY_MAP_ID]: arenaMap(HARMONY_MAP_ID, HARMONY_MAP, 8) },
  json: {
    desc_json: {
      [HelpType.HARMONY_BOSS]:
        'Where harmony rules, gods alone decide: your god-will form stays for the whole fight, its skill is ready every second, and each blow counts 5,000.\nYou need a transformation to hear the boss at all. It can be fought three times a day, for a minute each, and keeps its wounds until it falls for everybody.\nThe damage of the day opens rewards, stage by stage. Whoever leads in a fight wins something more.',
    },
    'desc_json@de_de': {
      [HelpType.HARMONY_BOSS]:
        'Wo Harmonie herrscht, entscheiden allein die Götter: Deine Gotteswillen-Gestalt bleibt den ganzen Kampf, ihre Fertigkeit ist jede Sekunde bereit, und jeder Hieb zählt 5.000.\nOhne Verwandlung hörst du den Boss gar nicht. Man kann ihn dreimal am Tag je eine Minute bekämpfen, und er behält seine Wunden, bis er für alle fällt.\nDer Schaden des Tages öffnet Preise, Stufe um Stufe. Wer in einem Kampf führt, gewinnt noch etwas dazu.',
    },
  },
  phrases: { de_de: Object.fromEntries(beings.map(({ name, german }) => [name, german])) },
  texts,
});

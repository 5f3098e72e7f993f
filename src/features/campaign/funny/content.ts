/*
 * Supplies the static content of the raids: their texts in English and German, the templates of
 * bosses, prizes and the token, the maps, and the chapter set for the frame. Everything goes into
 * one default export, and the bosses, maps and prizes come ready from sample.ts. A screen text is
 * found by its key in either language, while names and descriptions in templates are written in
 * English and matched to German by their wording.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { UIConst } from '#core/tables/UIConst';
import { raidBosses, raidMaps, raidPrizes, TOKEN } from './sample.ts';

/**
 * Both languages hold the same keys. Each `{}` is a place for a value, so a translation needs as
 * many as the English text, in the same order: `raids_within` has two, and the second is the
 * minutes.
 */
const texts = defineTexts({
  en_us: {
    raids_untouched: 'All prizes of this layer are still there',
    raids_title: 'Raids',
    raids_tab: 'Raid',
    raids_speed: 'Speed',
    raids_luck: 'Lottery',
    raids_any: '{}: any victory',
    raids_detail: 'For a few days the old gates stand open. Come alone or in a team, and be fast.',
    raids_double: 'In a team ×',
    raids_fastest: 'Fastest: {}',
    raids_gone: 'Gone',
    raids_great: 'Great prizes',
    raids_invites: 'Invites',
    raids_layer: 'Layer {}',
    raids_left: '{} left',
    raids_minutes: '{} min',
    raids_refresh: 'New set: {} Jade',
    raids_refuse: 'Refuse',
    raids_rules:
      'Each victory opens the next difficulty. A team of three brings more loot than a lone hero. Fast victories earn trophies, and every victory brings tokens for the lottery.',
    raids_theme: 'Pets strike 10% harder',
    raids_tokens: 'Tokens',
    raids_trophies: 'Trophies',
    raids_within: '{}: within {} min',
  },
  de_de: {
    raids_untouched: 'Alle Preise dieser Ebene sind noch da',
    raids_title: 'Raubzüge',
    raids_tab: 'Raubzug',
    raids_speed: 'Tempo',
    raids_luck: 'Lotterie',
    raids_any: '{}: irgendein Sieg',
    raids_detail:
      'Für ein paar Tage stehen die alten Tore offen. Komm allein oder in der Gruppe, und sei schnell.',
    raids_double: 'In der Gruppe ×',
    raids_fastest: 'Die Schnellsten: {}',
    raids_gone: 'Weg',
    raids_great: 'Große Preise',
    raids_invites: 'Anfragen',
    raids_layer: 'Ebene {}',
    raids_left: 'noch {}',
    raids_minutes: '{} Min.',
    raids_refresh: 'Neue Preise: {} Jade',
    raids_refuse: 'Ablehnen',
    raids_rules:
      'Jeder Sieg öffnet den nächsten Grad. Eine Gruppe von dreien bringt mehr Beute als ein einsamer Held. Schnelle Siege bringen Trophäen, und jeder Sieg Marken für die Lotterie.',
    raids_theme: 'Tiere schlagen 10% härter zu',
    raids_tokens: 'Marken',
    raids_trophies: 'Trophäen',
    raids_within: '{}: in {} Min.',
  },
});

/**
 * Merging takes the key names from the table itself, so a new text extends the type without a
 * second list.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/** The chapter from which players are strong enough for it. */
const CHAPTER = 20;

/**
 * The German phrases are keyed by the exact English wording: whoever changes the token's name or
 * `desc` has to change the key below too. `outsrc` joins a phrase and a frame id with a comma, and
 * just the part before the comma is a key.
 */
export default defineContent({
  templates: {
    akushondanjonboss: raidBosses,
    previewtemp: raidPrizes,
    itemtemp: [
      {
        tid: TOKEN,
        name: 'Raid Token',
        icon: 'token',
        qua: 4,
        desc: 'Half of a gate is on one side, half of a grin on the other.',
        outsrc: `Won in raids,${UIConst.FUNNY_COPY}`,
      },
    ],
  },
  constants: { StaticData: { FRAME_CHAPTER_CHECK: { [UIConst.FUNNY_COPY]: CHAPTER } } },
  maps: raidMaps,
  phrases: {
    de_de: {
      'Broken Wheel': 'Zerbrochenes Rad',
      'Twice Burnt': 'Zweimal Verbrannter',
      'Moth of Midnight': 'Motte der Mitternacht',
      'Last Gatekeeper': 'Letzter Torwächter',
      'Raid Token': 'Raubzugmarke',
      'Half of a gate is on one side, half of a grin on the other.':
        'Auf der einen Seite ein halbes Tor, auf der anderen ein halbes Grinsen.',
      'Won in raids': 'Bei Raubzügen gewonnen',
    },
  },
  texts,
});

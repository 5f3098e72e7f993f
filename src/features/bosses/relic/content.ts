/*
 * Supplies the static data of the relic: interface texts in English and German, the template rows,
 * one config row, the maps and the routes that lead to the items. The default export passes
 * everything to `defineContent`, while the module declaration gives the text keys to the type
 * checker. Boss rows, previews, maps and shared phrases come from `sample.ts`, and the star's id
 * comes from `rules.ts`, so this data and the rules speak of the same item.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { powerAt } from '#content/powers';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { STAR } from './rules.ts';
import { commonBosses, higherBosses, maps, phrases, previews } from './sample.ts';

/**
 * Both languages carry the same keys, and a translation needs as many `{}` placeholders as its
 * English text, in an order that still makes sense: `relic_bought` has two of them. The `\n` marks
 * in `relic_rules` split it into four paragraphs.
 */
const texts = defineTexts({
  en_us: {
    relic_title: 'South Relic',
    relic_higher: 'Deep Relic',
    relic_entry: 'Relic',
    relic_dark: 'Dark Water',
    relic_light: 'Bring a light, and see who comes',
    relic_bought: 'Bought {} of {}',
    relic_came: '{} comes to your light!',
    relic_owner: 'Whose light it was',
    relic_places: 'Place {}',
    relic_spoils: 'What it leaves',
    relic_enough: 'The relic keeps the rest for tomorrow',
    relic_quiet: 'Nobody is here yet',
    relic_shop: 'Stars',
    relic_week: 'Back to level 1 each week',
    relic_rules:
      'A light brings somebody up from the water, and nobody knows who it will be. He stays for two hours and keeps his wounds.\nEach fight takes a challenge and lasts a minute. Call your family, or help others with theirs.\nOnce he has fallen, all who struck him find stars, the hardest blows the most. The shop of the relic takes them.\nWhat the relic favours makes you stronger there, and brings more stars.',
  },
  de_de: {
    relic_title: 'Südrelikt',
    relic_higher: 'Tiefes Relikt',
    relic_entry: 'Relikt',
    relic_dark: 'Dunkles Wasser',
    relic_light: 'Bring ein Licht und sieh, wer kommt',
    relic_bought: 'Gekauft: {} von {}',
    relic_came: '{} kommt zu deinem Licht!',
    relic_owner: 'Wem das Licht gehörte',
    relic_places: 'Platz {}',
    relic_spoils: 'Beute',
    relic_enough: 'Den Rest behält das Relikt bis morgen',
    relic_quiet: 'Noch ist niemand hier',
    relic_shop: 'Sterne',
    relic_week: 'Jede Woche wieder ab Stufe 1',
    relic_rules:
      'Ein Licht lockt jemanden aus dem Wasser, und keiner weiß, wen. Er bleibt zwei Stunden und behält seine Wunden.\nJeder Kampf kostet eine Herausforderung und dauert eine Minute. Ruf deine Familie, oder hilf anderen bei ihren Gästen.\nIst er gefallen, finden alle Sterne, die zuschlugen, die härtesten Hiebe am meisten. Der Laden des Relikts nimmt sie.\nWas das Relikt bevorzugt, macht dich dort stärker und bringt mehr Sterne.',
  },
});

declare module '#core/text/textKeys' {
  // The keys are derived from `texts`, so a new text is known to the type checker without a second
  // entry here.
  interface TextKeys extends KeysOf<typeof texts> {}
}

/** The server's day and the power from which players can enter. The first values belong to the activities. */
const OPENS = [3, 60, 5, 8, powerAt(55)];

/**
 * One object serves all three item entries under `output_json`, so a change here changes the route
 * of the star and of both lights.
 */
const relicWay = { name: 'South relic', frame: UIConst.SOUTH_RELIC };

/**
 * The German phrases are keyed by the English wording itself. Whoever edits the star's name or
 * description has to edit the matching key under `phrases` too, or the translation no longer
 * matches. `...phrases` is spread first, so an entry written here wins over a shared one with the
 * same key.
 */
export default defineContent({
  texts,
  templates: {
    southrelicboss: commonBosses,
    southrelichigherboss: higherBosses,
    previewtemp: previews,
    itemtemp: [
      {
        tid: STAR,
        name: 'Sunken Star',
        icon: 'polar-star',
        qua: 5,
        desc: 'It fell into the sea, and went on shining out of stubbornness.',
        outsrc: 'South relic',
      },
    ],
  },
  config: { SOUTH_RELIC_COMMON_NUM: OPENS },
  maps,
  json: {
    output_json: {
      [STAR]: { way: [relicWay] },
      [StaticData.SOUTH_RELIC_SOMMON]: { way: [relicWay] },
      [StaticData.SOUTH_RELIC_HIGHER]: { way: [relicWay] },
    },
  },
  phrases: {
    de_de: {
      ...phrases,
      'Sunken Star': 'Versunkener Stern',
      'It fell into the sea, and went on shining out of stubbornness.':
        'Er fiel ins Meer und leuchtet aus Trotz weiter.',
      'South relic': 'Südrelikt',
      '{} came to my light. Bring yours!': '{} kam zu meinem Licht. Bringt eure mit!',
    },
  },
});

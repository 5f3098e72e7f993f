/*
 * Supplies the texts of the eggs and the triggered boxes in English and German, and the help page
 * of the basket. The keys of the texts are merged into TextKeys, so that the type checker knows
 * them elsewhere.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { HelpType } from '#core/tables/HelpType';

/**
 * mascot_names is split at each bar and read by stage minus 1, so its five names must keep their
 * order in both languages and agree with the pictures name1 to name5.
 */
const texts = defineTexts({
  en_us: {
    trigger_box_entry: 'Box',
    mascot: 'Egg Basket',
    mascot_names: 'Hen|Owl|Toad|Calf|Dragon',
    mascot_ready: 'Hatches!',
    trigger_title: 'Found on the Way',
    trigger_none: 'Nothing lies here any more.',
    trigger_victor: "The Victor's Box",
    trigger_smith: "The Smith's Box",
  },
  de_de: {
    trigger_box_entry: 'Kiste',
    mascot: 'Eierkorb',
    mascot_names: 'Henne|Eule|Kröte|Kalb|Drache',
    mascot_ready: 'Schlüpft!',
    trigger_title: 'Am Weg gefunden',
    trigger_none: 'Hier liegt nichts mehr.',
    trigger_victor: 'Kiste des Siegers',
    trigger_smith: 'Kiste des Schmieds',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The help goes by the HelpType that MascotView hands to HelpDescFrame.
 */
export default defineContent({
  json: {
    desc_json: {
      [HelpType.MASCOT_DESC]:
        'A mascot waits in every golden egg. Break enough small eggs, and it hatches with a present for you. The first small egg of each stage costs nothing.\nWhoever has hatched brings the next egg, and with it a new row of small ones. Nobody knows how a calf gets into an egg.',
    },
    'desc_json@de_de': {
      [HelpType.MASCOT_DESC]:
        'In jedem goldenen Ei wartet ein Maskottchen. Zerschlage genug kleine Eier, und es schlüpft mit einem Geschenk für dich. Das erste kleine Ei jeder Stufe kostet nichts.\nWer geschlüpft ist, bringt das nächste Ei mit und eine neue Reihe kleiner. Wie ein Kalb in ein Ei kommt, weiß niemand.',
    },
  },
  texts,
});

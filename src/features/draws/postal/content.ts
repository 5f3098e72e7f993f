/*
 * Gives the wheel its texts in English and German, and the goods that travel by post their names,
 * icons and descriptions. The tids come from the goods module, which the server's prize list uses
 * too.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { LAMP, PANDA, TEA_SET } from './goods.ts';

const texts = defineTexts({
  en_us: {
    postwheel_entry: 'Post',
    postwheel_none: 'Real prizes wait here for the postman',
    postwheel_rules:
      'The panda, the tea set and the lamp are real: whoever wins one is asked where to send it. What you write there goes to the server alone.',
    postwheel_title: "Postman's Wheel",
  },
  de_de: {
    postwheel_entry: 'Post',
    postwheel_none: 'Echte Preise warten hier auf den Postboten',
    postwheel_rules:
      'Panda, Teeservice und Lampe sind echt: Wer etwas davon gewinnt, wird gefragt, wohin es soll. Was du dort schreibst, geht nur an den Server.',
    postwheel_title: 'Rad des Postboten',
  },
});

/**
 * The keys are derived from the texts above, so a key added there joins the type without being
 * listed again.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The German phrases are keyed by the English name or description, letter for letter: a text
 * changed in the templates needs its key changed as well.
 */
export default defineContent({
  texts,
  templates: {
    itemtemp: [
      { tid: PANDA, name: 'Plush Panda', icon: 'panda', qua: 6, desc: 'Softer than the one in the bamboo.' },
      { tid: TEA_SET, name: 'Tea Set', icon: 'teapot', qua: 6, desc: 'Six cups. Five guests and you.' },
      {
        tid: LAMP,
        name: 'Lantern Lamp',
        icon: 'paper-lantern',
        qua: 6,
        desc: 'For a shelf, not for a river.',
      },
    ],
  },
  phrases: {
    de_de: {
      'Plush Panda': 'Plüschpanda',
      'Softer than the one in the bamboo.': 'Weicher als der im Bambus.',
      'Tea Set': 'Teeservice',
      'Six cups. Five guests and you.': 'Sechs Tassen. Fünf Gäste und du.',
      'Lantern Lamp': 'Laternenlampe',
      'For a shelf, not for a river.': 'Fürs Regal, nicht für den Fluss.',
    },
  },
});

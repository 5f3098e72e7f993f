/*
 * Supplies the words and data of the smithy: interface texts in English and German, the iron as an
 * item, where to get it, and the help for the cauldron. Interface texts are looked up by key. The
 * item's texts and its source are written in English, and their German comes from a table keyed by
 * the English sentence. The iron's id is imported, so item, source and server rules all mean the
 * same good.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { HelpType } from '#core/tables/HelpType';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import type { Output } from '#widgets/dialogs/outputs';
import { IRON } from './iron.ts';

/**
 * Both languages carry the same keys, and a new text needs an entry in each. `{}` is the gap for a
 * value, such as the day's number or the amount of iron. Several keys are used by the server's
 * books as well: `compose_tea` labels the exchange for tea, and `compose_says` is the smith's
 * message.
 */
const texts = defineTexts({
  en_us: {
    compose_entry: 'Crafting',
    compose_title: 'Sky Smithy',
    compose_sign: 'Daily Iron',
    compose_luck: 'Cauldron',
    compose_forge: 'Forge',
    compose_cart: 'Cart',
    compose_day: 'Day {}',
    compose_tea: 'Tea',
    compose_iron: 'Your sky iron: {}',
    compose_make: 'Forge',
    compose_notice: 'The smith says',
    compose_says:
      'It rained iron last night. Come by every day, take your share, and we shall see what wants to become of it. What is left over keeps until I come back.',
    compose_how: 'How it works',
  },
  de_de: {
    compose_entry: 'Werkstatt',
    compose_title: 'Himmelsschmiede',
    compose_sign: 'Täglich',
    compose_luck: 'Kessel',
    compose_forge: 'Schmiede',
    compose_cart: 'Karren',
    compose_day: 'Tag {}',
    compose_tea: 'Tee',
    compose_iron: 'Dein Himmelseisen: {}',
    compose_make: 'Schmieden',
    compose_notice: 'Der Schmied sagt',
    compose_says:
      'Letzte Nacht hat es Eisen geregnet. Komm jeden Tag vorbei, nimm dir deinen Teil, und wir sehen, was daraus werden will. Was übrig bleibt, hält sich, bis ich wiederkomme.',
    compose_how: 'So geht es',
  },
});

/**
 * Adds the keys above to the known text keys, so that a mistyped key is found when types are
 * checked.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The chapter given here is the same constant that decides whether the smithy is offered, so the
 * hint and the entry agree.
 */
const outputs: Record<number, Output> = {
  [IRON]: {
    desc: 'While the sky smithy is there, each log-in brings some',
    way: [{ name: 'Sky smithy', frame: UIConst.COMPOSE_FUNNY, chapter: StaticData.COMPOSE_FUNNY_CH }],
  },
};

/**
 * Each key under `phrases` repeats an English sentence from above letter for letter, so whoever
 * rewords one has to reword the other. The help has a German table of its own instead. It says
 * that the first draw is free and that leftover draws are made at the end, both of which are rules
 * in the server's code, and has to change with them.
 */
export default defineContent({
  texts,
  templates: {
    itemtemp: [
      {
        tid: IRON,
        name: 'Sky Iron',
        icon: 'minerals',
        qua: 5,
        desc: 'Lighter than it looks. Put it down, and it floats back up to see what you are doing.',
      },
    ],
  },
  json: {
    output_json: outputs,
    desc_json: {
      [HelpType.COMPOSE_LUCK_FUNNY]:
        'Ten things lie around the cauldron, and each of them is won once.\nThe first draw is a present. Recharging earns the others, and those that nobody has made when the smithy leaves are made by the smith.',
    },
    'desc_json@de_de': {
      [HelpType.COMPOSE_LUCK_FUNNY]:
        'Zehn Dinge liegen um den Kessel, und jedes wird einmal gewonnen.\nDie erste Ziehung ist ein Geschenk. Die anderen bringt das Aufladen, und was niemand gezogen hat, wenn die Schmiede weiterzieht, zieht der Schmied.',
    },
  },
  phrases: {
    de_de: {
      'Sky Iron': 'Himmelseisen',
      'Lighter than it looks. Put it down, and it floats back up to see what you are doing.':
        'Leichter, als es aussieht. Leg es hin, und es schwebt wieder hoch, um zu sehen, was du tust.',
      'While the sky smithy is there, each log-in brings some':
        'Solange die Himmelsschmiede da ist, bringt jede Anmeldung etwas davon',
      'Sky smithy': 'Himmelsschmiede',
    },
  },
});

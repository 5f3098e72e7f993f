/*
 * Gathers the mountain's texts in two languages with the rows, maps and settings that sample.ts
 * builds. Lists in the config stand in the order of the periods: greatReward finds its goods by
 * position, so the second entry belongs to period 2.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { lords, madeFor, maps, phrases, powers, recommended, SPARED, spoils } from './sample.ts';

/**
 * Both languages must keep the same keys and the same placeholders. In mountain_comes the {} takes
 * the number of days, and the braces after it hold the singular and the plural.
 */
const texts = defineTexts({
  en_us: {
    mountain_title: 'Flame Mountain',
    mountain_day: 'Lord of day',
    mountain_today: 'New',
    mountain_closed: 'The mountain has no lords any more',
    mountain_comes: 'The next lord comes in {} {day|days}',
    mountain_vip: 'VIP {} wins from here',
    mountain_fair: 'No lord is stronger than your own chapter',
    mountain_exit: 'Leave now? That takes one of today’s challenges of this lord.',
    mountain_words_1: 'Up there? They all pay toll. In teeth.',
    mountain_thanks_1: 'One less. My tea is still warm.',
    mountain_words_2: 'Count the steps. Some are not there.',
    mountain_thanks_2: 'You came back! With both boots!',
    mountain_words_3: 'If your sleeve burns, you are close.',
    mountain_thanks_3: 'The summit smells of breakfast again.',
  },
  de_de: {
    mountain_title: 'Flammenberg',
    mountain_day: 'Herr des Tages',
    mountain_today: 'Neu',
    mountain_closed: 'Der Berg hat keine Herren mehr',
    mountain_comes: 'Der nächste Herr kommt in {} {Tag|Tagen}',
    mountain_vip: 'VIP {} siegt von hier aus',
    mountain_fair: 'Kein Herr ist stärker als dein eigenes Kapitel',
    mountain_exit: 'Jetzt gehen? Das kostet eine der heutigen Herausforderungen dieses Herrn.',
    mountain_words_1: 'Dort oben? Da zahlt jeder Zoll. Mit Zähnen.',
    mountain_thanks_1: 'Einer weniger. Mein Tee ist noch warm.',
    mountain_words_2: 'Zähl die Stufen. Manche gibt es nicht.',
    mountain_thanks_2: 'Du bist zurück! Mit beiden Stiefeln!',
    mountain_words_3: 'Brennt dein Ärmel, bist du nah dran.',
    mountain_thanks_3: 'Der Gipfel riecht wieder nach Frühstück.',
  },
});

/**
 * Declaration merging adds the keys of `texts` to the known text keys, so a text added above needs
 * no second list.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The frame's chapter is madeFor(1) = 16 + 8 * 0 = 16, the same chapter from which the first
 * lord's strength is reckoned. The rows carry English names only, which is why `phrases` is needed
 * for German.
 */
export default defineContent({
  texts,
  templates: { ffmountainboss: lords, attrtemp: powers, previewtemp: spoils },
  maps,
  config: {
    FFMOUNTAIN_REW: [
      StaticData.TIDS_GOODS_301901601,
      StaticData.TIDS_GOODS_301901602,
      StaticData.TIPS_GOODS_301901603,
    ],
    NEW_SERVER_BOSS_VIP_GRADE: SPARED,
    new_server_boss_condition: recommended,
  },
  constants: { StaticData: { FRAME_CHAPTER_CHECK: { [UIConst.FFMOUNTAIN]: madeFor(1) } } },
  phrases: { de_de: phrases },
});

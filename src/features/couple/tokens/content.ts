/*
 * Contributes the tokens' content: rows, skill data and pictures from sample.ts, the panel's texts
 * in English and German, and the ways to get each keepsake. The German phrases are keyed by the
 * English strings of those rows, so a name or description changed in sample.ts needs its key
 * changed here too. The texts object is registered as content and also serves as the source of the
 * text key types.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { UIConst } from '#core/tables/UIConst';
import {
  keepsakes,
  offerOf,
  tokenAttributes,
  tokenGoods,
  tokenOffers,
  tokenPictures,
  tokenSkill,
  tokenTemplates,
} from './sample.ts';

/**
 * Both languages carry the same keys. In tokens_step the braces take the number of levels still
 * missing, and the "every tenth level" of tokens_rules rests on SKILL_STEP in skill.ts, so the two
 * change together.
 */
const texts = defineTexts({
  en_us: {
    tokens_skill: 'Skill',
    tokens_gives: 'Gives',
    tokens_show: 'Show',
    tokens_star: 'Add Star',
    tokens_together: 'All Tokens Together',
    tokens_step: '{} more for a stronger skill',
    tokens_promise: 'Both strike as one in every fight, and your stars add up.',
    tokens_nothing: 'Nothing yet',
    tokens_rules:
      "Each token gains a star with another one of its kind. Couple coins buy them, and the deeds of two bring some.\nYour partner's stars count for you, too, as far as your own go.\nPressed petals raise all tokens together, and every tenth level makes your skill stronger.",
  },
  de_de: {
    tokens_skill: 'Kunst',
    tokens_gives: 'Werte',
    tokens_show: 'Zeigen',
    tokens_star: 'Stern +1',
    tokens_together: 'Alle Pfänder zusammen',
    tokens_step: 'Noch {} bis zur stärkeren Kunst',
    tokens_promise: 'In jedem Kampf schlagt ihr wie eins zu, und die Sterne von euch beiden zählen zusammen.',
    tokens_nothing: 'Noch nichts',
    tokens_rules:
      'Jedes Pfand gewinnt einen Stern durch ein weiteres seiner Art. Paarmünzen kaufen sie, und gemeinsame Taten bringen einige.\nAuch die Sterne deines Partners zählen für dich, so weit deine eigenen reichen.\nGepresste Blüten heben alle Pfänder zusammen, und jede zehnte Stufe stärkt eure Kunst.',
  },
});

/**
 * Merges the keys into the shared TextKeys interface for the type checker; it does nothing at run
 * time.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

const DEEDS = 2;
const ofTwo = { way: [{ name: 'Deeds of two', frame: UIConst.CPFRAME, tab: DEEDS }] };

/**
 * In output_json each obtainable keepsake gets the common way of ofTwo and its own shop offer.
 * offerOf counts kinds from 1, so index 0 asks for kind 1. That holds as long as hidden kinds
 * stand last in sample.ts: keepsakes leaves them out, and one in the middle would shift the later
 * indexes against their kinds.
 */
export default defineContent({
  templates: {
    upgradetemp: tokenTemplates,
    attrtemp: tokenAttributes,
    itemtemp: tokenGoods,
    shoptemp: tokenOffers,
  },
  constants: { StaticData: { SKILL_INFO: tokenSkill } },
  pictures: tokenPictures,
  json: {
    output_json: Object.fromEntries(
      keepsakes.map((tid, index) => [tid, { ...ofTwo, ...offerOf(index + 1) }]),
    ),
  },
  phrases: {
    de_de: {
      'Love Knot': 'Liebesknoten',
      'Umbrella for Two': 'Schirm für zwei',
      'Fan of the First Evening': 'Fächer des ersten Abends',
      'Mirror of Old Age': 'Spiegel des Alters',
      'Tied by two hands, and undone by none.': 'Von zwei Händen geknüpft und von keiner gelöst.',
      'Too small for two. That is the point.': 'Zu klein für zwei. Genau darum geht es.',
      'Behind it somebody has blushed.': 'Dahinter ist jemand rot geworden.',
      'It shows both as they will be in fifty years.': 'Er zeigt beide, wie sie in fünfzig Jahren sind.',
      Tokens: 'Pfänder',
      'As One': 'Wie eins',
      'Your tokens strengthen the blow by {1}%.\nYour bond adds {2} damage.\nYour children add {3}‰ of their power.':
        'Eure Pfänder stärken den Hieb um {1}%.\nEuer Bund gibt {2} Schaden dazu.\nEure Kinder geben {3} ‰ ihrer Kampfkraft dazu.',
      'Pressed Petals': 'Gepresste Blüten',
      'Between two pages, from a day that both remember.':
        'Zwischen zwei Seiten, von einem Tag, an den sich beide erinnern.',
      'Deeds of two': 'Taten zu zweit',
    },
  },
  texts,
});

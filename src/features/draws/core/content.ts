/*
 * Supplies the draw's own texts, templates and translated phrases in one definition. The notices
 * come from `letters`, and the German phrases are keyed by their English wording, so both must
 * change together.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { StaticData as Known } from '#core/tables/StaticData';
import { letters } from './notices.ts';

const texts = defineTexts({
  en_us: {
    festival_group_5: 'Fair of Luck',
    luck_pond: 'Pond of Luck',
    luck_pond_rules: 'The koi stops at a prize every time.',
  },
  de_de: {
    festival_group_5: 'Glücksmarkt',
    luck_pond: 'Glücksteich',
    luck_pond_rules: 'Der Koi hält jedes Mal bei einem Preis.',
  },
});

/**
 * Adds the keys from `texts` to the known text keys, so the type follows the table by itself.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

const { TID_GOODS_2, TID_GOODS_19, ENCHANT_STONE, TID_STAR_1, EUQIP_EVO } = Known;

/**
 * The keys in `previewtemp` start with 56, the `preview` of the ladder in `luckyDraw`; change both
 * together.
 */
export default defineContent({
  texts,
  templates: {
    noticetemp: letters,
    previewtemp: {
      '56_50': `${TID_GOODS_19},3|${TID_GOODS_2},50`,
      '56_100': `${TID_GOODS_19},5|${ENCHANT_STONE},5`,
      '56_200': `${TID_GOODS_19},8|${TID_STAR_1},2`,
      '56_500': `${TID_GOODS_19},15|${EUQIP_EVO},8`,
      '56_1000': `${TID_GOODS_19},30|${TID_STAR_1},10`,
    },
  },
  phrases: {
    de_de: {
      'The pond of luck': 'Der Glücksteich',
      'The koi has gone home, and yours is place {0} among all who fed it. This comes with it.':
        'Der Koi ist heimgeschwommen, und unter allen, die ihn gefüttert haben, gehört dir Platz {0}. Das hier kommt damit.',
    },
  },
});

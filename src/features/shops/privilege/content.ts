import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { StaticData } from '#core/tables/StaticData';
import { CARDS, rewardOf } from './cards.ts';
import { PrivilegeManager } from './PrivilegeManager.ts';

const texts = defineTexts({
  en_us: {
    supreme_tab: 'Cards',
    supreme_silver: 'Sweep material and team copies',
    supreme_gold: 'More coins from every chapter',
    supreme_point: 'Towers are climbed by themselves',
    gift_secure_entry: 'Account',
    gift_secure_title: 'A Safe Account',
    gift_secure_note: 'Keep your password to yourself. Nobody of ours will ever ask for it.',
    gift_single_entry: 'Singles',
    gift_single_title: 'Day of Singles',
    gift_single_note: 'A gift for all who celebrate today',
  },
  de_de: {
    supreme_tab: 'Karten',
    supreme_silver: 'Material- und Teamkopien im Schnelldurchlauf',
    supreme_gold: 'Mehr Münzen aus jedem Kapitel',
    supreme_point: 'Türme besteigen sich von selbst',
    gift_secure_entry: 'Konto',
    gift_secure_title: 'Ein sicheres Konto',
    gift_secure_note: 'Behalte dein Passwort für dich. Niemand von uns wird je danach fragen.',
    gift_single_entry: 'Singles',
    gift_single_title: 'Tag der Singles',
    gift_single_note: 'Ein Geschenk für alle, die heute feiern',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

const { TID_JADE_ID, TID_GOODS_2, TID_STAR_1, ENCHANT_STONE, EUQIP_EVO } = StaticData;
const [silver, gold, point] = CARDS;

export default defineContent({
  templates: {
    previewtemp: {
      [rewardOf(silver)]: `${TID_JADE_ID},60|${TID_GOODS_2},20`,
      [rewardOf(gold)]: `${TID_JADE_ID},300|${ENCHANT_STONE},10`,
      [rewardOf(point)]: `${TID_JADE_ID},2000|${EUQIP_EVO},10|${TID_STAR_1},5`,
      [StaticData.SECURE_PREKEY]: `${TID_JADE_ID},20|${TID_GOODS_2},5`,
      [PrivilegeManager.PRE_REWARD_29]: `${TID_JADE_ID},50|${ENCHANT_STONE},2`,
    },
  },
  texts,
});

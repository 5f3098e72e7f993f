import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { StaticData } from '#core/tables/StaticData';

const texts = defineTexts({
  en_us: {
    news_title: 'The Road Ahead',
    news_open: 'Open: a gift for getting here',
    news_closed: 'Opens at: {}',
    news_question_entry: 'Survey',
    news_question_title: 'How Do You Like It?',
    news_question_note: '1: not at all. 5: very much.',
    news_question_words: 'Anything else?',
    news_feedback_entry: 'Opinion',
    news_feedback_note: 'Help us to make the game better.',
  },
  de_de: {
    news_title: 'Der Weg voraus',
    news_open: 'Offen: ein Geschenk für den Weg hierher',
    news_closed: 'Öffnet mit: {}',
    news_question_entry: 'Umfrage',
    news_question_title: 'Wie gefällt es dir?',
    news_question_note: '1: gar nicht. 5: sehr gut.',
    news_question_words: 'Sonst noch etwas?',
    news_feedback_entry: 'Meinung',
    news_feedback_note: 'Hilf uns, das Spiel besser zu machen.',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

const { TID_JADE_ID, TID_GOODS_2, TID_STAR_1, ENCHANT_STONE, EUQIP_EVO } = StaticData;
const CHAPTER = 13;
/** No VIP grade has it earlier. */
const NOBODY = 99;

/** Called like the buttons that lead there. */
const functions = [
  ['Honours', StaticData.VIP_CH, 'crown', TID_GOODS_2, 5],
  ['Market', StaticData.SHOP_CH, 'coins', ENCHANT_STONE, 2],
  ['Realm', StaticData.TURNUP_CH, 'lotus', TID_STAR_1, 1],
  ['Skill Book', StaticData.SEALEDBOOK_CH, 'book', EUQIP_EVO, 2],
] as const;

export default defineContent({
  templates: {
    functiontemp: functions.map(([name, chapter, rurl, goods, count], tid) => ({
      tid,
      name,
      open: `${CHAPTER},${chapter}`,
      rurl,
      vip: NOBODY,
      reward: `${TID_JADE_ID},20|${goods},${count}`,
    })),
  },
  phrases: {
    de_de: { Honours: 'Ehren', Market: 'Markt', Realm: 'Reich' },
  },
  texts,
});

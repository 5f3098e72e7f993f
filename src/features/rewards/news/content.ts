/*
 * Turns a short table of functions and what opens them into rows of the functiontemp template, and
 * adds the texts of the road and of both surveys in English and German. The place of a row in the
 * table becomes its tid, and world.ts uses that tid as the number of the bit that keeps whether
 * the function was announced and its gift taken. A row put in between would move the tids after
 * it, and bits already stored would then speak of other functions.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { StaticData } from '#core/tables/StaticData';
import { BEASTS_FROM } from '../../beasts/animals/sample.ts';
import { HALLOWS_FROM } from '../../beasts/hallows/sample.ts';
import { MONSTERS_FROM } from '../../beasts/monsters/sample.ts';
import { GODS_CHAPTER } from '../../gods/core/sample/gods.ts';
import { Opens } from './opens.ts';

const texts = defineTexts({
  en_us: {
    news_title: 'The Road Ahead',
    news_open: 'Open: a gift for getting here',
    news_closed: 'Opens at: {}',
    news_level: 'Level {}',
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
    news_level: 'Stufe {}',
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
/** No VIP grade has it earlier. */
const NOBODY = 99;

/**
 * One row in short form. The need is a chapter unless a kind says otherwise, and goods with count
 * make the second part of the reward, after the jade.
 */
type Opening = readonly [
  name: string,
  need: number,
  rurl: string,
  goods: number,
  count: number,
  kind?: number,
];

/** Called like the buttons that lead there. */
const functions: readonly Opening[] = [
  ['Honours', StaticData.VIP_CH, 'crown', TID_GOODS_2, 5],
  ['Market', StaticData.SHOP_CH, 'coins', ENCHANT_STONE, 2],
  ['Realm', StaticData.TURNUP_CH, 'lotus', TID_STAR_1, 1],
  ['Skill Book', StaticData.SKILL_CH, 'book', EUQIP_EVO, 2],
  ['Gems', StaticData.GEM_CH, 'gems', TID_GOODS_2, 10],
  ['Meridians', StaticData.TENDONS_CH, 'meridian', ENCHANT_STONE, 3],
  ['Wings', StaticData.PINION_CH, 'kite-swallow', TID_GOODS_2, 15],
  ['Scripts', StaticData.GODSCRIPT_OPEN_CHAPTER, 'scrolls', EUQIP_EVO, 2],
  ['Knights', StaticData.KNIGHT_CH, 'crossed-swords', ENCHANT_STONE, 4],
  ['God Suit', StaticData.GODSUIT_CH, 'lamellar', TID_STAR_1, 2],
  ['Monsters', MONSTERS_FROM, 'goblin-head', TID_GOODS_2, 25],
  ['Divine Beasts', BEASTS_FROM, 'bell', ENCHANT_STONE, 5],
  ['Gods', GODS_CHAPTER, 'imperial-crown', TID_STAR_1, 2],
  ['Hallows', HALLOWS_FROM, 'orb', EUQIP_EVO, 4],
  ['Shura', StaticData.SHURA_CH, 'masks', TID_STAR_1, 3, Opens.LEVEL],
];

/**
 * Honours, the first row, has no kind, so it takes Opens.CHAPTER: tid 0 and an open of 13 with its
 * chapter. Shura, the fifteenth, gets tid 14 and an open of 1 with its level. Each reward starts
 * with 20 jade, and the goods follow after the bar.
 */
export default defineContent({
  templates: {
    functiontemp: functions.map(([name, need, rurl, goods, count, kind = Opens.CHAPTER], tid) => ({
      tid,
      name,
      open: `${kind},${need}`,
      rurl,
      vip: NOBODY,
      reward: `${TID_JADE_ID},20|${goods},${count}`,
    })),
  },
  phrases: {
    de_de: {
      Honours: 'Ehren',
      Market: 'Markt',
      Monsters: 'Monster',
      Realm: 'Reich',
      Scripts: 'Schriften',
      Shura: 'Shura',
    },
  },
  texts,
});

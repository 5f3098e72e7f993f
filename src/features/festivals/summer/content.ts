/*
 * Gives the words of the party in two languages and the chapter from which it is open. The keys
 * are used by the skin, the rows and the entry, and `{}` in a text is filled with a price when it
 * is shown.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { FRAME } from './activities.ts';

const texts = defineTexts({
  en_us: {
    summer_entry: 'Summer',
    summer_title: 'Summer Party',
    summer_ice: 'Party at the Lake',
    summer_rules: 'Fighting is hot work. Each beaten monster melts the ice a little.',
    summer_pack: 'Cooling Box',
    summer_pack_text: 'Everything for a day at the lake, and only ¥{}. It is heavier than it looks.',
    summer_each: 'Each recharge of {}',
  },
  de_de: {
    summer_entry: 'Sommer',
    summer_title: 'Sommerfest',
    summer_ice: 'Fest am See',
    summer_rules: 'Kämpfen macht heiß. Jedes besiegte Monster lässt das Eis ein wenig schmelzen.',
    summer_pack: 'Kühlbox',
    summer_pack_text: 'Alles für einen Tag am See, und nur {} ¥. Sie ist schwerer, als sie aussieht.',
    summer_each: 'Je Aufladung von {}',
  },
});

/**
 * Adds the keys above to the known text keys, so a misspelt one is found by the type check.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/** From this chapter on players hear of it. */
const CHAPTER = 8;

/**
 * Entry and page get the same chapter, so nobody sees the button before the page opens.
 */
export default defineContent({
  texts,
  constants: {
    StaticData: {
      TOPTOOL_BAR_CONF: { summer_party: { chapter: CHAPTER } },
      FRAME_CHAPTER_CHECK: { [FRAME]: CHAPTER },
    },
  },
});

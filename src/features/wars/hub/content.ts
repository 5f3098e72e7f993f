/*
 * Names the frame of the contests and its tabs in English and German, and adds the keys to
 * TextKeys so that the type checker knows them.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';

const texts = defineTexts({
  en_us: {
    sports_title: 'Contests',
    sports_arena: 'Arena',
    sports_harry: 'Sect War',
    sports_cross: 'Ladder',
    sports_couples: 'Couples',
  },
  de_de: {
    sports_title: 'Wettkämpfe',
    sports_arena: 'Arena',
    sports_harry: 'Sektenkrieg',
    sports_cross: 'Leiter',
    sports_couples: 'Paare',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({ texts });

/*
 * Texts of the skill page in both languages; `{}` is replaced by the level.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';

const texts = defineTexts({
  en_us: {
    family_skill_level: 'Level {}',
    family_skill_top: 'Your family teaches up to level {}',
  },
  de_de: {
    family_skill_level: 'Stufe {}',
    family_skill_top: 'Deine Familie lehrt bis Stufe {}',
  },
});

/**
 * Makes the keys above known to the type checker as text keys.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({ texts });

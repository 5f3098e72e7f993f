/*
 * Texts for the enemy and boss lists in both languages; their keys join `TextKeys`, so skins can
 * name them.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';

const texts = defineTexts({
  en_us: { war_no_enemies: 'Nobody here is your enemy.', war_boss_back: 'Back {}' },
  de_de: { war_no_enemies: 'Hier ist niemand dein Feind.', war_boss_back: 'Ab {}' },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({ texts });

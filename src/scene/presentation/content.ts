/*
 * Gathers texts in two languages and two damage distances into the default export. The texts are a
 * constant of their own because their type is needed as well.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';

const texts = defineTexts({
  en_us: {
    fight_chapter: 'Chapter',
    fight_boss_comes: 'A boss appears!',
    fight_pet_strikes: 'Your pet strikes!',
    map_exit: 'Leave',
    fight_flash_form: 'Flash Form',
    fight_lost: 'Defeated',
    fight_won: 'Victory',
  },
  de_de: {
    fight_chapter: 'Kapitel',
    fight_boss_comes: 'Ein Boss erscheint!',
    fight_pet_strikes: 'Dein Tier schlägt zu!',
    map_exit: 'Verlassen',
    fight_flash_form: 'Blitzgestalt',
    fight_lost: 'Niederlage',
    fight_won: 'Sieg',
  },
});

/**
 * Merges the keys into TextKeys for the type checker only, so a text added above is known there
 * too.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({
  constants: {
    StaticData: {
      // Numbers come out of the chest, those of followers out of the head.
      DAMAGE_DEFAULT_DISTANCE: 52,
      DAMAGE_FERE_DISTANCE: 88,
    },
  },
  texts,
});

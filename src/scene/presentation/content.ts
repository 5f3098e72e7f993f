import { defineContent, defineTexts, type KeysOf } from '#content/define';

const texts = defineTexts({
  en_us: {
    fight_chapter: 'Chapter',
    fight_boss_comes: 'A boss appears!',
    fight_pet_strikes: 'Your pet strikes!',
    map_exit: 'Leave',
    fight_skill_names: 'skillname/',
  },
  de_de: {
    fight_chapter: 'Kapitel',
    fight_boss_comes: 'Ein Boss erscheint!',
    fight_pet_strikes: 'Dein Tier schlägt zu!',
    map_exit: 'Verlassen',
    fight_skill_names: 'skillname/de_de/',
  },
});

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
  // The names of skills are asked for by number, each language in its own folder.
  pictures: {
    'skillname/3801.png': 'skillname/Flash_Form.png',
    'skillname/3951.png': 'skillname/Flash_Form.png',
    'skillname/flash.png': 'skillname/Flash_Form.png',
    'skillname/de_de/3801.png': 'skillname/Blitzgestalt.png',
    'skillname/de_de/3951.png': 'skillname/Blitzgestalt.png',
    'skillname/de_de/flash.png': 'skillname/Blitzgestalt.png',
  },
  texts,
});

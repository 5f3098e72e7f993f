/*
 * Gives the wheel its texts in two languages and the game its tea card as an item, and makes the
 * text keys known to the type checker.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { StaticData as Known } from '#core/tables/StaticData';
import { TEA_CARD } from './goods.ts';

/**
 * The rules promise a spin for twenty bosses, which is BOSSES in world.ts: the two change
 * together.
 */
const texts = defineTexts({
  en_us: {
    skywheel_entry: 'Wheel',
    skywheel_rules:
      'Each day on which you come brings a spin, and so do twenty bosses. The tea card is a code for the teahouse in town: you find it among your prizes.',
    skywheel_title: 'Wheel above the Clouds',
  },
  de_de: {
    skywheel_entry: 'Rad',
    skywheel_rules:
      'Jeder Tag, an dem du kommst, bringt eine Drehung, und zwanzig Bosse auch. Die Teekarte ist ein Code für das Teehaus in der Stadt: Du findest ihn bei deinen Preisen.',
    skywheel_title: 'Rad über den Wolken',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/**
 * The phrases are keyed by the English words themselves, so a new name or description of the card
 * needs the same change in the German keys.
 */
export default defineContent({
  texts,
  templates: {
    itemtemp: [
      {
        tid: TEA_CARD,
        name: 'Tea Card',
        icon: 'teapot',
        qua: 6,
        p2: Known.TID_JADE_ID,
        p3: 100,
        desc: 'Good for a pot by the window, and for the story that comes with it.',
      },
    ],
  },
  phrases: {
    de_de: {
      'Tea Card': 'Teekarte',
      'Good for a pot by the window, and for the story that comes with it.':
        'Gut für eine Kanne am Fenster und für die Geschichte dazu.',
    },
  },
});

/*
 * Brings the words around the journey in two languages and a picture for each topic. The topics in
 * `scenes` must be spelled as in the cards, since the pictures are filed by them.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';

const texts = defineTexts({
  en_us: {
    journey_title: 'Looking Back',
    journey_entry: 'Journey',
    journey_name: 'Your Road',
    journey_gift: 'Take the gift',
  },
  de_de: {
    journey_title: 'Rückblick',
    journey_entry: 'Reise',
    journey_name: 'Dein Weg',
    journey_gift: 'Nimm das Geschenk',
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/** The lands in which the topics are told. */
const scenes = {
  create_role: 'peach-gate-willow',
  main_customs: 'canyon-rocks-pine',
  collection1: 'lotus-pavilion-beasts',
  collection2: 'heaven-pagoda-flight',
  collection3: 'moon-willow-spirit',
  collection4: 'moon-pagoda-stars',
  collection5: 'canyon-gate-riders',
  collection6: 'heaven-gate-gods',
  collection7: 'peach-pavilion-titles',
  rank_data1: 'canyon-pagoda-ranks',
  rank_data2: 'heaven-pavilion-ranks',
  family_data: 'maple-house-family',
  over: 'maple-bridge-end',
};

/**
 * `create_role` becomes `icons/roadyou/create_role.png`, made from `scene/peach-gate-willow.jpg`.
 * A topic that gets a card needs an entry in `scenes`, too.
 */
export default defineContent({
  pictures: Object.fromEntries(
    Object.entries(scenes).map(([type, scene]) => [`icons/roadyou/${type}.png`, `scene/${scene}.jpg`]),
  ),
  texts,
});

/*
 * Supplies the words of the area in English and German, and the reward that its preview key stands
 * for. The text keys are merged into the shared `TextKeys`, so labels such as those in `AREAS` are
 * bound to keys that exist here. `claim` in world.ts pays out the template stored under `PREVIEW`,
 * so changing it changes what players receive.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { StaticData } from '#core/tables/StaticData';
import { PREVIEW } from './areas.ts';

const texts = defineTexts({
  en_us: {
    harmony_entry: 'Harmony',
    dsa_tab: 'Dark Shadow',
    dsa_holds: 'holds the area with power',
    dsa_won: 'The area is yours',
    dsa_taken: '{} has taken the dark shadow from you',
    dsa_none: 'No more entries today',
    dsa_area_1: 'Armour',
    dsa_area_2: 'Dissonance',
    dsa_area_3: 'Treasure',
    dsa_area_4: 'Inner hills',
    dsa_area_5: 'Outer hills',
    dsa_area_6: 'Devils',
    dsa_area_7: 'Dark world',
    dsa_bag: 'Red Bag of the Shadow',
    dsa_bag_open: 'holds the dark shadow, and shares with everybody today',
    dsa_bag_send: 'You hold the dark shadow. Let a red bag fly for everybody!',
    dsa_bag_fly: 'Let It Fly',
  },
  de_de: {
    harmony_entry: 'Harmonie',
    dsa_tab: 'Dunkler Schatten',
    dsa_holds: 'hält es mit Kampfkraft',
    dsa_won: 'Das Gebiet gehört dir',
    dsa_taken: '{} hat dir den dunklen Schatten abgenommen',
    dsa_none: 'Heute kein Einlass mehr',
    dsa_area_1: 'Rüstung',
    dsa_area_2: 'Missklang',
    dsa_area_3: 'Schatz',
    dsa_area_4: 'Innere Hügel',
    dsa_area_5: 'Äußere Hügel',
    dsa_area_6: 'Teufel',
    dsa_area_7: 'Dunkle Welt',
    dsa_bag: 'Roter Beutel des Schattens',
    dsa_bag_open: 'hält den dunklen Schatten und teilt heute mit allen',
    dsa_bag_send: 'Du hältst den dunklen Schatten. Lass einen roten Beutel für alle fliegen!',
    dsa_bag_fly: 'Fliegen lassen',
  },
});

/**
 * Derived from `texts`, so a key that is added above becomes a known text key without a second
 * list.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

const { TID_GOLD_ID: COINS, EUQIP_EVO, FENG_HUANG_HUO } = StaticData;

/**
 * A reward is written as item and count with a comma between, and entries are parted by a bar:
 * here one, three and 50000 pieces.
 */
export default defineContent({
  texts,
  templates: { previewtemp: { [PREVIEW]: `${FENG_HUANG_HUO},1|${EUQIP_EVO},3|${COINS},50000` } },
});

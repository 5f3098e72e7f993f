/*
 * Gathers the dark world's words in two languages, its templates, its maps and its German phrases
 * into a single content definition. The floors themselves come from `shafts` in the sample data:
 * rows and previews arrive ready, while the maps are built here, one for each entry. Everything
 * about a floor hangs on its position in that list, so one added there gets its map without a
 * change here.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { warMap } from '#content/maps';
import { DARK_MAP } from './rules.ts';
import { FIRST_FLOOR, phrases, previews, shadows, shafts } from './sample.ts';

const texts = defineTexts({
  en_us: {
    dark_title: 'Dark World',
    dark_power: 'Dark power',
    dark_boxes: 'Left behind: take one',
    dark_boxes_none: 'A fallen boss leaves three boxes here',
    dark_bag: 'Supplies',
    dark_owner: 'For the owner',
    dark_bought: 'Bought',
    dark_box_gone: 'Somebody was faster',
    dark_box_once: 'One box for everybody. More come with the next boss.',
    dark_laden: 'You can carry no more today. Leave the next boss to others.',
    dark_rules:
      'Each floor has one boss, and everybody wants it. It belongs to whoever strikes it first, until somebody lets him fall. The last owner wins the spoils, up to twelve times a day.\nWhen a boss falls it leaves three boxes on the floor: open one before others do.\nRelatives on the same floor make each other stronger. Call them!',
    dark_power_rules:
      'Down here your blows in the dark form, and those of mythical animals, grow with your dark power, measured with the shadow of the floor. Dark suits bring it.',
  },
  de_de: {
    dark_title: 'Dunkle Welt',
    dark_power: 'Dunkle Kraft',
    dark_boxes: 'Zurückgelassen: nimm eine',
    dark_boxes_none: 'Ein gefallener Boss lässt drei Kisten hier',
    dark_bag: 'Vorräte',
    dark_owner: 'Für den Besitzer',
    dark_bought: 'Gekauft',
    dark_box_gone: 'Jemand war schneller',
    dark_box_once: 'Eine Kiste für jeden. Mehr kommen mit dem nächsten Boss.',
    dark_laden: 'Mehr kannst du heute nicht tragen. Überlass den nächsten Boss anderen.',
    dark_rules:
      'Jede Ebene hat einen Boss, und alle wollen ihn. Er gehört dem, der ihn zuerst schlägt, bis jemand diesen fällt. Der letzte Besitzer gewinnt die Beute, bis zu zwölfmal am Tag.\nFällt ein Boss, lässt er drei Kisten auf der Ebene zurück: Öffne eine, bevor andere es tun.\nVerwandte auf derselben Ebene machen einander stärker. Ruf sie!',
    dark_power_rules:
      'Hier unten wachsen deine Schläge in dunkler Gestalt und die der Fabeltiere mit deiner dunklen Kraft, gemessen am Schatten der Ebene. Dunkle Sets bringen sie.',
  },
});

/**
 * Adds the keys of the table above to the shared TextKeys, so the type follows the table when a
 * key is added or renamed.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

/** Gardens by night, and caves. */
const LANDS = [6, 15, 7, 16];

export default defineContent({
  texts,
  templates: { shadowboss: shadows, previewtemp: previews },
  maps: Object.fromEntries(
    shafts.map((_, index) => {
      // The same sum gives `mapid` in the shadow rows, so the two agree: index 0 is map 5501,
      // index 4 is 5505.
      const map = FIRST_FLOOR + index;
      // Four lands serve five floors: index 4 gives 4 % 4 = 0 and so land 6 again. `exit` stands
      // after the spread so that it wins over whatever warMap sets.
      return [map, { ...warMap(map, DARK_MAP, 1, LANDS[index % LANDS.length]), exit: true }];
    }),
  ),
  phrases: { de_de: phrases },
});

/*
 * Contributes the bridge's static content: its texts in two languages, its map, the preview of its
 * prizes, and the hints where lotus and thread can be had. The ids come from scene.ts and the
 * prizes from sample.ts, which the server's side reads as well.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';
import { arenaMap } from '#content/maps';
import { UIConst } from '#core/tables/UIConst';
import type { Output } from '#widgets/dialogs/outputs';
import { coupleTabs } from '../hub/coupleTabs.ts';
import { LOTUS, THREAD } from '../ring/sample.ts';
import { copyPrizes } from './sample.ts';
import { CP_COPY_MAP, copyMap } from './scene.ts';

/** Of the painted landscapes: lakes of lotus. */
const LANDSCAPE = 4;

/**
 * The {} in bridge_call takes the partner's name, which BridgeMsgProxy passes to
 * Language.getString.
 */
const texts = defineTexts({
  en_us: {
    bridge_name: 'Bridge of Magpies',
    bridge_best: 'Furthest wave',
    bridge_story: 'Once a year the magpies build it for two who love each other. For you they come each day.',
    bridge_brings: 'A run to your best wave brings',
    bridge_enter: 'Go Together',
    bridge_call: '{} is on the Bridge of Magpies. Go there, too?',
  },
  de_de: {
    bridge_name: 'Elsternbrücke',
    bridge_best: 'Weiteste Welle',
    bridge_story:
      'Einmal im Jahr bauen die Elstern sie für zwei, die sich lieben. Für euch kommen sie jeden Tag.',
    bridge_brings: 'Ein Lauf bis zur Bestmarke bringt',
    bridge_enter: 'Gemeinsam los',
    bridge_call: '{} ist auf der Elsternbrücke. Gehst du mit?',
  },
});

/**
 * Merges these keys into TextKeys, so that a key such as 'bridge_call' passes the type check.
 */
declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

const bridge: Output = {
  way: [{ name: 'Bridge of Magpies', frame: UIConst.CPFRAME, tab: coupleTabs.copy.index }],
};

/**
 * prizesAt reads the preview '79_1' by type 79 and id 1, and matches its goods to the formulas by
 * position. The German phrases are keyed by the exact English names in waves.
 */
export default defineContent({
  templates: { previewtemp: { '79_1': copyPrizes } },
  maps: { [copyMap]: arenaMap(copyMap, CP_COPY_MAP, LANDSCAPE) },
  json: { output_json: { [LOTUS]: bridge, [THREAD]: bridge } },
  phrases: {
    de_de: {
      'Bridge of Magpies': 'Elsternbrücke',
      'Lonely Heron': 'Einsamer Reiher',
      'Jealous Fox': 'Eifersüchtiger Fuchs',
      'Gossip of the Reeds': 'Klatschmaul im Schilf',
      Grudge: 'Alter Groll',
      'Cold Shoulder': 'Kalte Schulter',
      'The Jade Mother-in-Law': 'Die Jadeschwiegermutter',
    },
  },
  texts,
});

/*
 * Supplies the English and German wording of the armour pages and of the ring suit. The texts go
 * out through the default export, and their keys join the shared `TextKeys` interface, so that a
 * misspelt key fails to compile.
 */
import { defineContent, defineTexts, type KeysOf } from '#content/define';

/**
 * Both languages need the same keys and the same order of `{}`. `ringsTowards` fills
 * armour_rings_next and armour_suit_members with grade, colour, count reached and count needed, in
 * that order.
 */
const texts = defineTexts({
  en_us: {
    armour_apart: 'Take Apart',
    armour_evolve_now: 'All parts are ready: “Evolve” above is the next step.',
    armour_first_step: 'Then the parts evolve: a new body, and a blow of all souls at once.',
    armour_next_step: 'Then the next parts evolve.',
    armour_ring: 'Soul Ring',
    armour_ring_bonus: 'All rings +{}%',
    armour_ring_suit: 'Ring suit, grade {}',
    armour_rings_next: "Ring suit, grade {}: <font color='{}'>{}/{}</font>",
    armour_suit_members: "Next at grade {}: <font color='{}'>{}/{}</font>",
  },
  de_de: {
    armour_apart: 'Zerlegen',
    armour_evolve_now: 'Alle Teile sind bereit: „Entwickeln“ oben ist der nächste Schritt.',
    armour_first_step:
      'Dann entwickeln sich die Teile: ein neuer Körper und ein Schlag aller Seelen zugleich.',
    armour_next_step: 'Dann entwickeln sich die nächsten Teile.',
    armour_ring: 'Seelenring',
    armour_ring_bonus: 'Alle Ringe +{}%',
    armour_ring_suit: 'Ring-Set, Grad {}',
    armour_rings_next: "Ring-Set, Grad {}: <font color='{}'>{}/{}</font>",
    armour_suit_members: "Weiter ab Grad {}: <font color='{}'>{}/{}</font>",
  },
});

declare module '#core/text/textKeys' {
  interface TextKeys extends KeysOf<typeof texts> {}
}

export default defineContent({ texts });

/*
 * Joins the two armour pages under PageArea, each with the rule for its red dot and the events
 * that go with it, and puts a gate before the evolution page.
 */
import { gate } from '#core/gates/passes';
import { GEvent } from '#core/tables/GEvent';
import { anyRed } from '#redpoint/anyRed';
import { PageArea } from '#widgets/base/PageArea';
import { isEvolutionOpen } from './armour.ts';
import { SoulArmourPartView } from './SoulArmourPartView.ts';
import { SoulRingView } from './SoulRingView.ts';

const { GOODS_UPDATE, SOUL_ARMOU_ADVANCED, SOUL_ARMOU_SUITUPGRADE, SOUL_RING_ADVANCED } = GEvent;

/** The armour of the souls: its parts advance, with the rings beside them, until all of them can evolve. */
export class SoulArmourView extends PageArea {
  protected override readonly pages = [
    {
      view: SoulRingView,
      rule: anyRed('checkSoulRingAdvanceRedPoint', 'checkSoulArmourAdvanceRedPoint'),
      events: [GOODS_UPDATE, SOUL_ARMOU_ADVANCED, SOUL_RING_ADVANCED],
    },
    {
      view: SoulArmourPartView,
      // The gate belongs to the page, not to its button, so opening the window straight at page 1
      // meets it too, and the first page shows while evolution is closed.
      gates: () => [gate(isEvolutionOpen, 'soularmour18')],
      rule: anyRed('checkSoulSuitAdvanceRedPoint', 'checkSoulArmourEvolveRedPoint'),
      events: [GOODS_UPDATE, SOUL_ARMOU_ADVANCED, SOUL_ARMOU_SUITUPGRADE],
    },
  ];
}

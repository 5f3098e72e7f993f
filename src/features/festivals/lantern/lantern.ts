/*
 * Describes the lantern as data for the shared sale and growth code: what it costs to buy, when it
 * may rise and what it gives. The level lives in App.lotusLantern, while the number of levels, the
 * rebirth for each and the attributes come from templates. The server's world builds its books
 * from the same two objects, so a change to a rule here applies to both sides.
 */
import type { Activity } from '#activities/Activity';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { gate } from '#core/gates/passes';
import { turnOf } from '#core/gates/standing';
import { ratedAttributes, templateOf } from '#core/growth/attributes';
import type { Growth } from '#core/growth/Growth';
import { GEvent } from '#core/tables/GEvent';
import { MasterType } from '#core/tables/MasterType';
import { Outgoing } from '#core/tables/messages';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    lotusLanternVo: FunnyVo | null;
  }
}

/** Sells the lantern, once. */
export const lanternSale: Activity = {
  type: 31781,
  slot: 'lotusLanternVo',
  // Only the value of the first condition counts as the price; an empty list would throw here.
  price: ({ conditionList: [price] }) => ({ money: price.value }),
};

/** There is one lantern. */
export const LANTERN = 1;

const MASTER = MasterType.LOTUS_LANTERN_LEVEL;

/** How many levels there are. */
export const levelsOf = (): number =>
  Object.keys(TemplateManager.upgradeTempCate?.getSubTempByMasType(MASTER)?.[LANTERN] ?? {}).length;

/** The rebirth grade that a level needs. */
export const rebirthFor = (level: number): number => Number(templateOf(lantern, LANTERN, level)?.p2 ?? 0);

/** Whoever has the lantern can light it once more with each rebirth. */
export const lantern: Growth<{ level: number }> = {
  master: MASTER,
  parts: [LANTERN],
  state: () => App.lotusLantern,
  grade: ({ level }) => level,
  top: levelsOf,
  cost: () => [],
  // The level passed in is the present one, so the rebirth is looked up for the next: at level 2
  // it is that of level 3. Level 0 is refused, as the first level comes from the purchase alone.
  gates: (who, _part, level) => [
    gate(() => level > 0, 'lantern_none'),
    gate(() => who.rebirth() >= rebirthFor(level + 1), '412', turnOf(rebirthFor(level + 1))),
  ],
  // The template is read without a level and its values are multiplied: 50 at level 1 gives 150 at
  // level 3.
  attributes: (_part, level) =>
    ratedAttributes(templateOf(lantern, LANTERN)?.attrid, (value) => value * level),
  send: [Outgoing.LotusLanternMsgProxy.sendLevelUp, undefined, 1],
  event: GEvent.LOTUS_LANTERN,
  texts: { top: 'public014' },
};

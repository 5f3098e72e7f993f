/*
 * Turns the row of an ordinary wearable line into that of a great one: weapons give two lines,
 * wings and mounts one each. What concerns wearing is passed on unchanged, while limits, cost,
 * attributes and gates of the raising are replaced by ones read from the templates.
 */
import { App } from '#core/App';
import { skinsIn, typeOfSkins } from '#core/companions/lines';
import { gate } from '#core/gates/passes';
import { grownAttributes, templateOf } from '#core/growth/attributes';
import type { Growth } from '#core/growth/Growth';
import type { GreatLook, Wearable } from '#core/growth/Look';
import { mounts } from '../../character/mounts/mounts.ts';
import { weapons, wings } from '../../companions/core/companions.ts';
import { starLimit } from '../../companions/core/growth/lines.ts';

interface Own<State extends object>
  extends Pick<GreatLook, 'step' | 'warOrder' | 'hidden'>,
    Partial<Pick<GreatLook<State>, 'power' | 'upTexts' | 'raiseNote'>> {
  /** What is different in the raising. A getter here would be read too early. */
  raise?: Partial<Growth<State>>;
}

/**
 * Makes the row of a line of great looks from the one of the ordinary ones. Every grade takes one of its goods, and gives
 * as much as the first.
 */
export function greatLook<State extends object>(
  {
    master,
    state,
    event,
    part,
    sexed,
    model,
    worn,
    wear,
    takeOff,
    wearText,
    raise: ordinary,
  }: Wearable<State>,
  { raise: other, ...own }: Own<State>,
): GreatLook<State> {
  // Refers to `raise` before it is assigned. That works because it is called only from the
  // functions and never while the object is built.
  const template = (one: number) => templateOf(raise, one);
  const raise: Growth<State> = {
    ...ordinary,
    // The lower of two bounds counts: a top of 10 with a star limit of 6 gives 6. A look without a
    // template has top 0.
    limit: (who, one) => Math.min(raise.top(one), starLimit(master, who.rebirth())),
    top: (one) => template(one)?.maxgrade ?? 0,
    cost: (one) => ({ tid: Number(template(one)?.cost), count: 1 }),
    attributes: (one, grade) => grownAttributes((template(one)?.attrid ?? -1) + 1, (value) => value * grade),
    texts: { top: 'imm21', limit: 'skill129' },
    ...other,
    // Stands after `...other` so that gates given there are added to the ordinary ones and don't
    // replace them.
    gates: (who, one, grade) => [
      gate(() => !template(one)?.hide, own.hidden),
      ...[ordinary, other].flatMap((row) => row?.gates?.(who, one, grade) ?? []),
    ],
    // A getter, so the skins are looked up when asked for and not while modules load. Spreading
    // `raise` would fix the list at that moment.
    get parts() {
      return skinsIn(master, own.step);
    },
  };
  return {
    master,
    state,
    event,
    part,
    sexed,
    model,
    worn,
    wear,
    takeOff,
    wearText,
    raise,
    type: typeOfSkins(master),
    power: (_state, one) => App.skinManager.calXianSingleCap(master, one),
    upTexts: raise.texts,
    ...own,
  };
}

export const nineImmortals = greatLook(weapons, { step: 1, warOrder: 9, hidden: 'nineimmortal11' });
export const demonKnives = greatLook(weapons, { step: 2, warOrder: 11, hidden: 'nineimmortal11' });
export const evilWings = greatLook(wings, { step: 1, warOrder: 12, hidden: 'nineimmortal11' });
/**
 * The spread is shallow, so these texts replace the whole default object.
 */
export const tenMounts = greatLook(mounts, {
  step: 1,
  warOrder: 10,
  hidden: 'tenmount27',
  raise: { texts: { top: 'tenmount26' } },
});

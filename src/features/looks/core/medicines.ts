/*
 * Treats eating medicine as a kind of raising, in which the number eaten of a look takes the place
 * of its grade. One row serves the nine immortals and two serve the ten mounts.
 */
import { gate } from '#core/gates/passes';
import { grownAttributes } from '#core/growth/attributes';
import { type Growth, thePart, theTimes } from '#core/growth/Growth';
import type { GreatLook } from '#core/growth/Look';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { Outgoing } from '#core/tables/messages';
import { nineImmortals, tenMounts } from './greatLooks.ts';
import { type GreatState, greatState } from './greatState.ts';
import { medicineBonus, medicineOf } from './powers.ts';

type Eaten = 'mediansDic' | 'mountsnum1' | 'mountsnum2';

const AT_ONCE = 1000;

/**
 * `kind` tells the server which medicine is meant, and `eaten` names the counter it fills, so the
 * two must agree.
 */
function medicine(look: GreatLook, kind: 1 | 2, eaten: Eaten, goods: string): Growth<GreatState> {
  return {
    master: look.master,
    // Passed on through a getter, since reading it here would look up the skins while modules
    // load.
    get parts() {
      return look.raise.parts;
    },
    state: greatState,
    grade: (state, part) => state[eaten][part] ?? 0,
    // Whoever has it may eat as much as there is.
    top: () => Number.POSITIVE_INFINITY,
    cost: () => ({ tid: medicineOf(goods), count: 1 }),
    gates: (who, part) => [gate(() => look.raise.grade(who.stateOf(look.raise), part) > 0, 'public010')],
    // Each one gives the same: three of a medicine worth 15 HP give 45.
    attributes: (_part, count) => grownAttributes(medicineBonus(goods)?.tid, (value) => value * count),
    send: [Outgoing.ImmortalMsgProxy.sendGreatMedicine, look.master, kind, thePart, theTimes],
    atOnce: AT_ONCE,
    fills: true,
    event: [GEvent.TENMOUNT_DAN_INFO, GEvent.NINE_WORSHIP_INFO, look.event].flat(),
  };
}

/** What the nine immortals eat, and the two kinds for the ten mounts. */
export const nineMedicine = medicine(nineImmortals, 1, 'mediansDic', ConfigConst.NINE_MEDIANS_ID);
/**
 * The order matters, as `feature.ts` takes them by index.
 */
export const mountMedicines = [
  medicine(tenMounts, 1, 'mountsnum1', ConfigConst.TEN_ATTRIBUTES_DAN1),
  medicine(tenMounts, 2, 'mountsnum2', ConfigConst.TEN_ATTRIBUTES_DAN2),
] as const;

import { Incoming } from '#core/tables/messages';
import { defineWorld, mirror } from '#server/defineWorld';
import { whole } from '#server/values';
import { ChildInfo } from './ChildInfo.ts';

export const children = mirror('children', Incoming.ChildMsgProxy.childInfoUpdate, () => ({
  ...new ChildInfo(),
}));

export default defineWorld({
  login: { counters: children.tell },

  /** On the card of a player stand the children that he has. */
  shown: (player) => ({ offspring: { goTotalList: children(player).childList } }),

  starts: {
    /** `child:3`: the first three kinds are activated, and have begun their ages. */
    child: (player, count) => {
      const kinds = Array.from({ length: whole(Number(count) || 1, 1, 6) }, (_, index) => index + 1);
      const grades = Object.fromEntries(kinds.map((kind) => [kind, 1]));
      children.change(player, { skinUpGradeInfo: grades, upGradeInfo: grades, isOpenFirst: true });
    },
  },
});

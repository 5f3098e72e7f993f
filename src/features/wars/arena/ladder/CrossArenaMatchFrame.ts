import { App } from '#core/App';
import { UIConst } from '#core/tables/UIConst';
import { enterMap } from '#scene/enterMap';
import type { Headed } from '#widgets/base/HeadCell';
import { MatchPopup } from '#widgets/fights/MatchPopup';
import { sportsTabs } from '../../hub/sportsTabs.ts';
import { ArenaMsgProxy } from '../ArenaMsgProxy.ts';
import { CrossOp, RIVAL_FOUND } from '../protocol.ts';
import { CROSS_ARENA_MAP } from '../scene.ts';

/** The way to a fight of the ladder or its finals, and back. */
export function enterRing(): void {
  enterMap(CROSS_ARENA_MAP, { back: [UIConst.SPORTS, sportsTabs.cross.index] });
}

/** Looks for an opponent on the ladder. */
export class CrossArenaMatchFrame extends MatchPopup<Headed & { name: string }> {
  constructor() {
    const info = App.arena.crossArenaVo;
    super({
      search: () => ArenaMsgProxy.crossArenaRequest(CrossOp.SEARCH),
      found: RIVAL_FOUND,
      look: (found) => found,
      go: () => {
        // The search goes on as a fight: what follows by itself goes on, too, although the screens close.
        info.matching = true;
        enterRing();
        info.matching = false;
      },
      over: () => {
        info.matching = false;
      },
    });
  }
}

/*
 * Fits the common camp map to a devil: it supplies the panel and the view of owners, and turns the
 * word that the hunt is over into the result window. On leaving it notes the time and empties the
 * record of devils' owners.
 */
import { App } from '#core/App';
import { ObjectUtil } from '#core/ObjectUtil';
import { GEvent } from '#core/tables/GEvent';
import type { BelongView } from '#scene/dungeon/BelongView';
import type { HuntResult } from '../MonsterCampMsgProxy.ts';
import { CampObiter } from './CampObiter.ts';
import type { CampPanel } from './CampPanel.ts';
import { MonsterDevilLeftView } from './MonsterCampBelongView.ts';
import { endHunt } from './MonsterDevilResultView.ts';
import { MonsterDevilRightView } from './panels.ts';

/** Runs the hunt for a devil. */
export class MapMonsterDevilObiter extends CampObiter {
  protected override addEvent(): void {
    super.addEvent();
    this.listen(GEvent.MONSTER_DEVIL_END, this.__timeOutHandler);
  }

  protected override createPanel(): CampPanel {
    return new MonsterDevilRightView();
  }

  protected override createBelongView(): BelongView {
    return new MonsterDevilLeftView();
  }

  private __timeOutHandler(result: HuntResult): void {
    this._isend = true;
    endHunt(result);
  }

  override dispose(): void {
    const { monsterCamp: camp, clock } = App;
    // The moment of leaving, in server seconds, starts the wait that checkAtkDevil observes before
    // the next devil.
    camp.lasterEnterDevilTime = clock.serverSecond;
    ObjectUtil.clearObjectKey(camp.devilBelongDic);
    super.dispose();
  }
}

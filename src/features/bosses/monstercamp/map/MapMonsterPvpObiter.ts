import { App } from '#core/App';
import { ObjectUtil } from '#core/ObjectUtil';
import type { BelongView } from '#scene/dungeon/BelongView';
import { CampObiter } from './CampObiter.ts';
import type { CampPanel } from './CampPanel.ts';
import { MonsterCampBelongView } from './MonsterCampBelongView.ts';
import { MonsterCampPvpUiView } from './panels.ts';

/** Runs the maps on which players take the bosses of the mountains from each other. */
export class MapMonsterPvpObiter extends CampObiter {
  protected override createPanel(): CampPanel {
    return new MonsterCampPvpUiView();
  }

  protected override createBelongView(): BelongView {
    return new MonsterCampBelongView();
  }

  override dispose(): void {
    super.dispose();
    ObjectUtil.clearObjectKey(App.monsterCamp.bossBelongDic);
  }
}

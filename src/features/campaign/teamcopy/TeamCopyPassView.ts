import { App } from '#core/App';
import { LayerManager } from '#core/screens/LayerManager';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { Language } from '#core/text/Language';
import type { Label } from '#engine';
import { ComputeFormula } from '#scene/formulas/ComputeFormula';
import { BaseUI } from '#widgets/base/BaseUI';

/** Seconds left when a wave begins. */
const LEFT = 19;

/** At the top of the map, above the fight: the wave that is fought, and how soon the next one comes. */
export class TeamCopyPassView extends BaseUI {
  declare passLab: Label;
  private _pass = 1;
  private _time = LEFT + 1;

  constructor() {
    super('TeamCopyPassView');
    this.horizontalCenter = 0;
    this.top = 98;
    this.touchEnabled = this.touchChildren = false;
    this.completeSkin();
    this.listen(GEvent.MAP_TEAM_PASS, this.begin);
    this.listen(GEvent.MAP_ENTER_OVER, () => this.begin());
    this.listen(KsEvent.HEARTBEAT, this.tick);
    // The bar's buttons come out over its place.
    this.listen(GEvent.TOPTOOLBAR_STATUS, this.makeRoom);
    this.makeRoom();
    this.draw();
  }

  show(): void {
    if (!this.parent) LayerManager.instance.addToLayer(this, LayerManager.UI);
  }

  hide(): void {
    this.removeFromParent();
  }

  private begin(pass = 1): void {
    this._pass = ComputeFormula.ymgSkipPass(pass, App.campaign.ymgAvgPass);
    this._time = LEFT;
    this.draw();
    this.show();
  }

  private makeRoom(): void {
    this.visible = !App.topToolsBar.displayState;
  }

  private tick(): void {
    if (this._time <= 0) return;
    this._time--;
    if (this._time > 0) this.draw();
    else this.hide();
  }

  private draw(): void {
    this.passLab.text = Language.getString('teamcopy28', this._time, this._pass);
  }
}

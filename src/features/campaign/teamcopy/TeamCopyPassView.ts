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

/** Over the map: the wave that is fought, and how soon the next one comes. For couples it stands somewhat lower. */
export class TeamCopyPassView extends BaseUI {
  declare passLab: Label;
  private _pass = 1;
  private _time = LEFT + 1;

  constructor(top = 280) {
    super('TeamCopyPassView');
    // Right of those who fight along.
    this.horizontalCenter = 20;
    this.top = top;
    this.touchEnabled = this.touchChildren = false;
    this.completeSkin();
    this.listen(GEvent.MAP_TEAM_PASS, this.begin);
    this.listen(GEvent.MAP_ENTER_OVER, () => this.begin());
    this.listen(KsEvent.HEARTBEAT, this.tick);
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

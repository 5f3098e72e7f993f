/*
 * Puts a small panel with a running countdown on the UI layer. The moment of the end comes from
 * the `fight` object given to the constructor, and is asked for again whenever its `changed` event
 * is raised. Each time the running countdown gives way to a new one, so a single one writes to the
 * label.
 */
import { LayerManager } from '#core/screens/LayerManager';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { countdown } from '#core/time/later';
import type { Label } from '#engine';
import { beneathDock } from '#hud/main/beneathDock';
import { SidePanel } from '#widgets/base/SidePanel';

interface Fight {
  /** The second at which it ends. */
  until: () => number;
  /** Raised when that has changed. */
  changed: string;
}

/** On the map of a called boss: how long the fight still lasts. */
export class CalledTimeView extends SidePanel {
  declare lastTimeDescLab: Label;
  declare lastTimeLab: Label;
  private readonly fight: Fight;
  private stop = () => {};

  constructor(id: string, fight: Fight) {
    super(id);
    this.skinName = 'SouthRelicRightView';
    this.fight = fight;
    this.right = 0;
    this.top = 8;
  }

  show(): void {
    LayerManager.instance.addToLayer(this, LayerManager.UI);
    beneathDock(this);
  }

  override initEvent(): void {
    this.listen(this.fight.changed, this.update);
  }

  override initData(): void {
    this.lastTimeDescLab.text = Language.getString('southrelic18');
    this.update();
  }

  private update(): void {
    // Without this the earlier countdown would go on writing its own remaining time to the same
    // label. The first call runs the empty function that `stop` starts with.
    this.stop();
    this.stop = countdown(this, this.fight.until(), (left) => {
      this.lastTimeLab.text = DateUtil.format1(left);
    });
  }
}

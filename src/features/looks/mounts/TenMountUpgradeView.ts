/*
 * Adds to the common page for great looks what is special to mounts: two kinds of food, the button
 * for the shared skill and a ring of light on mounting. GreatPage gets its line through look. The
 * fodder is built in initEvent and refreshed with each updateView; the ring follows a request to
 * ride that has gone out.
 */
import { App } from '#core/App';
import { sendOnce } from '#core/net/sendOnce';
import { EffectData } from '#core/tables/EffectData';
import { GEvent } from '#core/tables/GEvent';
import { Events } from '#engine';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { dots } from '#widgets/base/dots';
import { GreatPage } from '#widgets/growth/looks/GreatPage';
import { type EntryButton, Fodder } from '../core/Fodder.ts';
import { tenMounts } from '../core/greatLooks.ts';
import { mountMedicines } from '../core/medicines.ts';
import { TenMountTipsPopUI } from './TenMountTipsPopUI.ts';

/** Around the button that mounts. */
const RIDE = { interval: 100, half: 60 } as const;

/** The ten mounts: what they eat, how far they are, and the one skill that all of them have together. */
export class TenMountUpgradeView extends GreatPage {
  declare medianBtn1: EntryButton;
  declare medianBtn2: EntryButton;
  declare skillBtn: EntryButton;
  declare seeBtn: EntryButton;
  declare helpBtn: EntryButton;
  /**
   * Made at the first ride and kept; later rides move and play the same one.
   */
  private mountMc: ReturnType<typeof App.uiEffFactory.getUIEffect> | undefined;
  protected override readonly look = tenMounts;
  /**
   * Undefined until initEvent has run, which is why updateView asks before it calls.
   */
  private fodder: Fodder | undefined;

  override initView(): void {
    super.initView();
    this.skillBtn.artImg.source = 'icons/sign/horse-head.png';
  }

  override initEvent(): void {
    super.initEvent();
    // The order of mountMedicines decides which button feeds what.
    const [first, second] = mountMedicines;
    this.fodder = new Fodder(
      this,
      [
        [this.medianBtn1, first, 'looks_mash'],
        [this.medianBtn2, second, 'looks_oats'],
      ],
      'looks_rules_mounts',
    );
    this.skillBtn.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popup(this.owner, TenMountTipsPopUI, null, {}),
    );
    dots(this, {
      on: this.skillBtn,
      // The dot depends on the skill's grade and on the number of mounts, so news of either has to
      // start the rule again.
      rule: () => RedPointUtils.checkTenmountSkillRp(),
      events: [GEvent.TENMOUNT_SKILL_INFO, GEvent.MOUNT_UPDATE],
    });
  }

  override updateView(): void {
    super.updateView();
    this.fodder?.update();
  }

  /** A ring of light around the button, where the player gets on. */
  protected override __wearClickHandler(): void {
    const { wearBtn, look, subType } = this;
    // look.wear may be one value or a list, and flat makes one row of arguments of both: 5 with
    // mount 3 gives [5, 3], [5, 10] gives [5, 10, 3].
    const request = [look.wear, subType].flat() as [number];
    // If sendOnce holds the request back, no ring appears.
    if (!sendOnce(this, () => App.socket.sendArgs(...request), look.event)) return;
    this.mountMc ??= App.uiEffFactory.getUIEffect(EffectData.APERTURE_MC, RIDE.interval, 1);
    // Button and ring may have different parents, so the button's middle goes through stage
    // coordinates into those of this page. A middle at 200, 300 puts the ring's corner at 140,
    // 240.
    const middle = wearBtn.localToGlobal(wearBtn.width / 2, wearBtn.height / 2);
    const { x, y } = this.globalToLocal(middle.x, middle.y);
    Object.assign(this.mountMc, { x: x - RIDE.half, y: y - RIDE.half });
    // Adding it again also brings it in front of the page's other children.
    this.addChild(this.mountMc).play(1);
  }
}

import { App } from '#core/App';
import { neighbour } from '#core/neighbours';
import { LayerManager } from '#core/screens/LayerManager';
import { instanceOf } from '#core/services';
import { later } from '#core/time/later';
import { Ease, type Group, type Label, Tween } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';

/** Over a page it stands a little above the middle. In a fight it would lie on the player there, and stands above his bars. */
const OVER_PAGE = -80;
const ON_MAP = 345;
/** How the notice passes: it comes from below and leaves upward. */
const BELOW = 80;
const SHOWN = 30;
const ABOVE = -20;
const MOVE = 150;
const REST = 1000;
/** While the great skill has the stage it asks again so often. */
const BREATH = 100;

const stage = neighbour('announcements', { isHeld: false as boolean });

/** The floating notice: one line for a moment, the newest wins. Everybody reaches it by `msgTip`. */
export class MessageTipManager extends BaseUI {
  declare contentGroup: Group;
  declare msgTxt: Label;
  private stopWaiting = () => {};

  static get instance(): MessageTipManager {
    const notice = instanceOf(MessageTipManager);
    notice.completeSkin();
    return notice;
  }

  constructor() {
    super('MessageTipManager');
    this.touchEnabled = this.touchChildren = false;
    this.horizontalCenter = 0;
  }

  /** An empty text shows nothing: not every refusal has words. */
  show(text: string): void {
    if (!text) return;
    this.stopWaiting();
    if (stage.isHeld) {
      this.stopWaiting = later(this, BREATH, () => this.show(text));
      return;
    }
    const { contentGroup } = this;
    Tween.removeTweens(contentGroup);
    contentGroup.y = BELOW;
    contentGroup.alpha = 0;
    this.msgTxt.text = text;
    const { topLayer, stageTopLayer, noticeLayer } = LayerManager.instance;
    const isOnMap = !App.ui.existUI && !topLayer.isCovered && !noticeLayer.isCovered;
    Object.assign(this, {
      verticalCenter: isOnMap ? undefined : OVER_PAGE,
      bottom: isOnMap ? ON_MAP : undefined,
    });
    // Also when it stands there already: dialogs that came since must not hide it.
    const covered = stageTopLayer.isCovered ? LayerManager.STAGE_TOP : LayerManager.TOP;
    LayerManager.instance.addToLayer(this, noticeLayer.isCovered ? LayerManager.NOTICE : covered);
    Tween.get(contentGroup)
      .to({ y: SHOWN, alpha: 1 }, MOVE, Ease.sineInOut)
      .wait(REST)
      .to({ y: ABOVE, alpha: 0 }, MOVE, Ease.sineIn)
      .call(this.removeFromParent, this);
  }

  /** With the game's end. */
  end(): void {
    Tween.removeTweens(this.contentGroup);
    this.dispose();
  }
}

import { LoadingConst } from '#boot/LoadingConst';
import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GObj } from '#core/GObj';
import { GEvent } from '#core/tables/GEvent';
import { StageManager } from '#core/time/StageManager';
import { Events, type Label, page } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';

/** Covers the game while the phone lies on its side, and asks to turn it back. */
export class WxMaskPopUi extends BaseUI {
  declare desc: Label;

  /** The stage stays upright, so its text must be turned to be read. */
  constructor(private readonly turn: number) {
    super();
  }

  override initView(): void {
    this.desc.rotation = this.turn;
  }

  override initEvent(): void {
    this.addEventListener(Events.ADDED_TO_STAGE, this.fit, this);
    this.listen(GEvent.CHANGE_TO_PORTRAIT, this.dispose);
  }

  show(): void {
    StageManager.stage.addChild(this);
  }

  private fit(): void {
    const { stageWidth, stageHeight } = StageManager.stage;
    this.width = stageWidth;
    this.height = stageHeight;
    this.desc.anchorX = this.desc.width / 2;
    this.desc.anchorY = this.desc.height / 2;
    this.desc.x = stageWidth / 2;
    this.desc.y = stageHeight / 2;
  }
}

/** The page turns a phone's picture clockwise when the phone lies on its side. */
const TO_READ = -90;

export function watchOrientation(): void {
  if (!App.tavrelSDK.isWeiXin() || !LoadingConst.IS_MOBILE || typeof matchMedia !== 'function') return;
  matchMedia('(orientation: landscape)').addEventListener('change', ({ matches }) => {
    // A keyboard that leaves the page wider than high is no turned phone.
    if (matches && !page.isWriting) GObj.create(WxMaskPopUi, TO_READ).show();
    else DispatcherManager.dispatch(GEvent.CHANGE_TO_PORTRAIT);
  });
}

import { LoadingConst } from '#boot/LoadingConst';
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { neighbour } from '#core/neighbours';
import { GEvent } from '#core/tables/GEvent';
import { GuideConst } from '#core/tables/GuideConst';
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, Events, type Label, page } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { showPart } from '#widgets/dialogs/showPart';
import { ownFigure } from '#widgets/figure/ownFigure';
import { setScene } from '#widgets/figure/SceneView';
import { HallowsBar } from './HallowsBar.ts';
import { ReNameFrame } from './ReNameFrame.ts';

/** So many taps on the title show the way to the log. */
const SECRET_TAPS = 10;
/** Between the title and the close button, so that this stays on top. */
const PANEL_INDEX = 3;
/** As high as the scene. */
const FIGURE_SCALE = 0.75;
const PANEL_TOP = 176;

const openData = globalThis as { OPEN_DATA?: { pf?: string } };

const guide = neighbour('guide', {
  execute: (_lesson: string, _step: number, _target?: DisplayObject): void => {},
});
const { SETTING_GUIDE, STEP_1, STEP_2, STEP_3 } = GuideConst;

/** The settings. */
export class GameSetFrame extends BaseUI {
  declare titleLab: Label;
  /** Where players of one platform find help. */
  declare waiterLab: Label;
  /** The way to those whose icons and fonts the game uses. */
  declare creditsLab: Label;
  declare closeBtn: Button;
  setNameView: ReNameFrame | null = null;
  /** Taps on the title. */
  count = 0;

  override initView(): void {
    showPart(this.waiterLab, !!openData.OPEN_DATA?.pf?.startsWith('wanba_ts'));
    this.creditsLab.textFlow = [{ text: Language.getString('settings_credits'), underline: true }];
    this.setNameView = this.addChildAt(GObj.create(ReNameFrame), PANEL_INDEX);
    this.setNameView.top = PANEL_TOP;
    this.setNameView.horizontalCenter = 0;
  }

  override initEvent(): void {
    this.titleLab.addEventListener(Events.TOUCH_TAP, this.__titleHandler, this);
    this.creditsLab.addEventListener(Events.TOUCH_TAP, () =>
      App.tavrelSDK.openURL(page.beside(`credits.html?${LoadingConst.LANGUAGE}`)),
    );
    this.listen([GEvent.NICK_NAME_CHANGE, GEvent.PLAYER_MODEL_CHANGE], this.showPlayer);
  }

  override initData(): void {
    this.showPlayer();
    guide.execute(SETTING_GUIDE, STEP_1, this.setNameView?.headItem);
    guide.execute(SETTING_GUIDE, STEP_2, this.setNameView?.renameBtn);
  }

  override removeEvent(): void {
    guide.execute(SETTING_GUIDE, STEP_3);
  }

  private showPlayer(): void {
    const { name, grade } = App.playerVo;
    const note = Language.getString('public013', grade);
    setScene(this, { name, note, figure: ownFigure(), scale: FIGURE_SCALE });
  }

  private __titleHandler(): void {
    this.count++;
    if (this.count >= SECRET_TAPS) HallowsBar.instance.show();
  }
}

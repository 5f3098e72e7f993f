/*
 * Shows the call to the boss with a countdown on the yes button. A tap on it and the end of the
 * countdown take the same path: the popup closes and the boss screen opens. The no button, or
 * leaving the family, closes it without going anywhere.
 */
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { LayerManager } from '#core/screens/LayerManager';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label } from '#engine';
import { PopUI } from '#widgets/base/PopUI';

export interface GhostCall {
  content?: string;
}

/**
 * Counted in heartbeats.
 */
const PATIENCE = 30;

/** The family calls the player to its boss. Who says nothing goes there by himself. */
export class FamilyGhostAlertsPopUi extends PopUI {
  declare titleLab: Label;
  declare descLab: Label;
  declare yesBtn: Button;
  declare noBtn: Button;
  private content = '';
  private seconds = PATIENCE;

  override show(): void {
    LayerManager.instance.addToLayer(this, LayerManager.STAGE_TOP, LayerManager.ALPHA_BLOCKGOUND);
  }

  /**
   * A call without content shows an empty text. Drawing again changes the text but doesn't restart
   * the countdown.
   */
  protected override draw({ content = '' }: GhostCall = {}): void {
    this.content = content;
    this.descLab.text = this.content;
    this.showSeconds();
  }

  override initView(): void {
    this.titleLab.text = Language.getString('familyghost32');
    this.noBtn.label = Language.getString('6');
  }

  override initEvent(): void {
    this.yesBtn.addEventListener(Events.TOUCH_TAP, this.accept, this);
    this.noBtn.addEventListener(Events.TOUCH_TAP, () => GObj.disposeObject(this));
    this.listen(KsEvent.HEARTBEAT, this.tick);
    // Whoever is sent away meanwhile isn't wanted there any more.
    this.listen(GEvent.FAMILY_INFO_UPDATE, () => {
      if (!App.family.info.isJoin) GObj.disposeObject(this);
    });
  }

  /**
   * Counts first and shows afterwards: the first beat turns 30 into 29, the thirtieth shows 0 and
   * accepts.
   */
  private tick(): void {
    this.seconds--;
    this.showSeconds();
    if (this.seconds <= 0) this.accept();
  }

  private showSeconds(): void {
    this.yesBtn.label = Language.getString('public107', this.seconds);
  }

  /**
   * Opens the boss screen only if it isn't open yet.
   */
  private accept(): void {
    GObj.disposeObject(this);
    if (!App.ui.getUIById(UIConst.MONSTER)) App.ui.open(UIConst.MONSTER);
  }
}

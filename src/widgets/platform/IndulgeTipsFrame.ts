import { App } from '#core/App';
import { isopen } from '#core/gates/switches';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type Button, Events, type Label } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { showPart } from '#widgets/dialogs/showPart';

const REAL_NAMES = 44;
const HOUR = 3600;

/** Tells how long the player has played, and asks for a registration with a real name. */
export class IndulgeTipsFrame extends BaseUI {
  declare tipsLab: Label;
  declare writeBtn: Button;

  constructor(id: string) {
    super(id);
    this.horizontalCenter = this.verticalCenter = 0;
  }

  override initView(): void {
    this.tipsLab.text = this.getTips();
  }

  override initEvent(): void {
    this.writeBtn.addEventListener(Events.TOUCH_TAP, this.write, this);
    this.listen(GEvent.SWITCH_CHANGE, this.check);
    this.listen(GEvent.INDULGE_UPDATE, this.check);
  }

  /** Whom the register knows needs nothing but the rest. */
  override initData(): void {
    showPart(this.writeBtn, !App.indulge.indulgeVO.isRegistered);
  }

  getTips(): string {
    const hours = App.indulge.indulgeVO.totalTime / HOUR;
    if (hours < 3) return Language.getString('indulge16', Math.floor(hours));
    if (hours < 5) return Language.getString('indulge17', Math.floor(hours * 2) / 2);
    return Language.getString('indulge18');
  }

  private write(): void {
    void App.ui.popupByName(this.id, 'IndulgeRegisterView');
  }

  /** The reminder ends with its reason, and with the day: the next one begins with no time played. */
  private check(): void {
    const { isInAAS, onlineSeconds, totalTime } = App.indulge.indulgeVO;
    const isNewDay = onlineSeconds < totalTime - HOUR / 2;
    if (!isopen(REAL_NAMES) || !isInAAS || isNewDay) this.dispose();
    else this.initData();
  }
}

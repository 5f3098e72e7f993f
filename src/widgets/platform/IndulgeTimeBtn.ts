import { App } from '#core/App';
import { DispatcherManager } from '#core/events/DispatcherManager';
import { GObj } from '#core/GObj';
import { isopen } from '#core/gates/switches';
import { LayerManager } from '#core/screens/LayerManager';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { UIConst } from '#core/tables/UIConst';
import { DateUtil } from '#core/text/DateUtil';
import { Events, type Label } from '#engine';
import { SidePanel } from '#widgets/base/SidePanel';

const REAL_NAMES = 44;
const HOUR = 3600;

/** How often the player is reminded: the longer the play, the more often. */
const reminders = [
  { below: 3 * HOUR, every: HOUR },
  { below: 5 * HOUR, every: HOUR / 2 },
  { below: Number.POSITIVE_INFINITY, every: HOUR / 4 },
];

/** The time online, under the purse of players whom the server counts. It reminds them to rest. */
export class IndulgeTimeBtn extends SidePanel {
  declare timeTxt: Label;
  /** Seconds at the last tick. */
  private seen = App.indulge.indulgeVO.onlineSeconds;

  override initView(): void {
    Object.assign(this, { right: 10, top: 76 });
    this.timeTxt.text = DateUtil.format1(this.seen);
  }

  override initEvent(): void {
    this.addEventListener(Events.TOUCH_TAP, this.showTipsView, this);
    this.listen(KsEvent.HEARTBEAT, this.tick);
  }

  override initData(): void {
    if (App.indulge.indulgeVO.totalTime > 0) this.showTipsView();
  }

  showTipsView(): void {
    const reminded = App.playerVo.newbie && isopen(REAL_NAMES) && App.indulge.indulgeVO.isInAAS;
    if (reminded && !App.ui.hasUI(UIConst.INDULGE)) App.ui.open(UIConst.INDULGE);
  }

  private tick(): void {
    const vo = App.indulge.indulgeVO;
    const total = vo.onlineSeconds;
    vo.totalTime = total;
    this.timeTxt.text = DateUtil.format1(total);
    // A tick can come late and miss the very second.
    const { every } = reminders.find(({ below }) => total < below)!;
    if (Math.floor(total / every) > Math.floor(this.seen / every)) this.showTipsView();
    this.seen = total;
  }
}

/** The badge comes and goes with its reason. */
export function followPlayTime(): void {
  const update = () => {
    const badge = App.layer.uiLayer.children.find((view) => view instanceof IndulgeTimeBtn);
    const isCounted = isopen(REAL_NAMES) && App.indulge.indulgeVO.isInAAS;
    if (!isCounted) GObj.disposeObject(badge);
    else if (!badge) LayerManager.instance.addToLayer(GObj.create(IndulgeTimeBtn), LayerManager.UI);
  };
  for (const event of [GEvent.INDULGE_UPDATE, GEvent.SWITCH_CHANGE])
    DispatcherManager.addListener(event, update);
}

/*
 * Shows the list of robbers' places, the spoils and boss time of the chosen one, and takes the
 * player there. A change of selection runs through `updateView`, which redraws scene, spoils,
 * price and time; server messages and the heartbeat renew only the parts they touch. A tap on the
 * challenge goes through a question, if a key might be wasted, and then to `go`, which checks the
 * gates and enters the map. Progress, remaining hauls and the times of the last fall and entry are
 * shared through `App.hijacking`.
 */
import { App } from '#core/App';
import { goodsList } from '#core/data/goodsList';
import { TemplateManager } from '#core/data/TemplateManager';
import { tierText } from '#core/gates/hijackingLevel';
import { gate } from '#core/gates/passes';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { HijackingConst } from '#core/tables/HijackingConst';
import { KsEvent } from '#core/tables/KsEvent';
import { UIConst } from '#core/tables/UIConst';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, Events, type Label, type List } from '#engine';
import { enterMap } from '#scene/enterMap';
import { BaseUI } from '#widgets/base/BaseUI';
import { dots } from '#widgets/base/dots';
import { Alert } from '#widgets/dialogs/Alert';
import type { CostLine } from '#widgets/dialogs/CostLine';
import { canPay } from '#widgets/dialogs/canPay';
import { showPart } from '#widgets/dialogs/showPart';
import { setScene } from '#widgets/figure/SceneView';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import { CelebrityPopup } from '#widgets/tips/help/CelebrityPopup';
import './HijackingEnemyItemRenderer.ts';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import type { BossMap } from './HijackingManager.ts';
import { HijackingMsgProxy } from './HijackingMsgProxy.ts';

/** Whoever has fallen there and left waits so many seconds. */
const PENANCE = 60;
/** A boss is only told of once it stands. */
const SURELY = 2;

/** The places where robbers lie in wait, and the way there. */
export class HijackingMapView extends BaseUI {
  declare enemyList: List;
  declare spoilsLab: Label;
  declare previewList: PreviewList;
  declare timeLab: Label;
  declare costLine: CostLine;
  declare freeLab: Label;
  declare challengeBtn: Button;
  declare playTip: Button;
  private readonly maps = new ArrayCollection<BossMap>([]);

  override initView(): void {
    // The collection is filled once. Its entries hold only fixed data, and whether a place is open
    // is worked out when it is drawn.
    this.enemyList.dataProvider = this.maps;
    this.maps.replaceAll(App.hijacking.getEnemyListDates());
  }

  override initEvent(): void {
    this.enemyList.addEventListener(Events.CHANGE, this.updateView, this);
    this.challengeBtn.addEventListener(Events.TOUCH_TAP, this.__challengeBtnHandler, this);
    this.playTip.addEventListener(Events.TOUCH_TAP, () =>
      App.ui.popup(
        UIConst.HIJACKING,
        CelebrityPopup,
        Language.getString('hijack_maps'),
        Language.getString('hijack_map_rules'),
      ),
    );
    // The heartbeat keeps the countdown running, and the boss event corrects it when the server
    // sends new states.
    this.listen([KsEvent.HEARTBEAT, GEvent.HIJACKING_BOSS_HP], this.__updateBossTime);
    dots(this, {
      on: this.challengeBtn,
      // The dot follows the chosen place, not the whole list.
      rule: () => !!this.chosen && RedPointUtils.checkHijackCampBoss(this.chosen.tid),
      events: [GEvent.HIJACKING_INFO, GEvent.HIJACK_BOSS_RELIFE, GEvent.GOODS_UPDATE],
    });
    this.listen([GEvent.HIJACKING_INFO], this.updateSpoils);
  }

  override initData(): void {
    // Starts at the last place that is open. The view is then drawn by hand, so it doesn't depend
    // on a CHANGE event for this first selection.
    this.enemyList.selectedIndex = App.hijacking.bestMap;
    this.updateView();
    // The boss states may be old or not there yet, so they are asked for; the answer comes as
    // HIJACKING_BOSS_HP.
    HijackingMsgProxy.hijackingHp();
  }

  private get chosen(): BossMap | undefined {
    return this.maps.getItemAt(this.enemyList.selectedIndex);
  }

  private updateView(): void {
    const { chosen } = this;
    if (!chosen) return;
    const { tid, layerCount, templateInfo } = chosen;
    setScene(this, {
      name: templateInfo.name,
      note: Language.getString('hijack_spoils'),
      beast: String(templateInfo.res),
    });
    this.previewList.goods = goodsList(App.hijacking.getMapPreview(tid));
    this.updateSpoils();
    // Only the first place costs a key, so price and free label take turns, and the price is only
    // filled in there.
    const isFirst = layerCount === 1;
    showPart(this.costLine, isFirst);
    showPart(this.freeLab, !isFirst);
    if (isFirst) this.costLine.cost = this.price;
    this.__updateBossTime();
  }

  /** What is promised, and how often today. */
  private updateSpoils(): void {
    // Can run with nothing chosen, since HIJACKING_INFO calls it directly; the text is then that
    // of the other places.
    const { chosen } = this;
    const { haulsLeft } = App.hijacking;
    // With no hauls left the preview would promise too much, so it disappears and the label says
    // that the player is laden.
    showPart(this.previewList, haulsLeft > 0);
    this.spoilsLab.text =
      haulsLeft > 0
        ? Language.getString(chosen?.layerCount === 1 ? 'hijack_preview_all' : 'hijack_preview', haulsLeft)
        : Language.getString('hijack_laden');
  }

  private get price(): string {
    return TemplateManager.getConfigValue(ConfigConst.OVERCOME_DISASTER_BOSS_COST);
  }

  /** When the next boss stands there, while none does. */
  private __updateBossTime(): void {
    const state = App.hijacking.bossState(this.enemyList.selectedIndex);
    // With a return at second 1000 and the server at 990, this gives 12, the two spare seconds
    // included.
    const left = state ? state.backAt - App.clock.serverSecond + SURELY : 0;
    // A state without a return time has `backAt` 0, which puts `left` far below zero, so no
    // countdown appears.
    const waits = !!state && !state.isUp && left > 0;
    this.timeLab.text = waits ? Language.getString('211', DateUtil.format1(left)) : '';
    if (state && !state.isUp && left === 0) HijackingMsgProxy.hijackingHp();
  }

  /** Whoever can carry no more may still help the others, but doesn't spend a key unawares. */
  private __challengeBtnHandler(): void {
    const { chosen } = this;
    if (!chosen) return;
    const isOpen = chosen.conval <= App.hijacking.serverLv;
    // The question comes only if all three hold: the place costs a key, it is open, and no haul is
    // left. A locked place goes straight on, because the gates in `go` turn the player back with a
    // reason.
    if (chosen.layerCount !== 1 || !isOpen || App.hijacking.haulsLeft > 0) this.go(chosen);
    else Alert.show2({ text: Language.getString('hijack_laden_ask'), confirmCall: () => this.go(chosen) });
  }

  private go({ tid, conval, layerCount, templateInfo }: BossMap): void {
    const { hijacking, clock } = App;
    const now = clock.serverSecond;
    // Seconds still to wait after a fall: fallen at 1000 and now 1030 leaves 30. A `deadTieme` of
    // 0 gives a number far below zero, so a player who stands passes.
    const fallen = hijacking.deadTieme + PENANCE - now;
    // The same sum for the pause between two entries, counted from the last one that `before`
    // wrote down.
    const entered = hijacking.enterMapTime + HijackingConst.C_MAP_ENTER_TIME - now;
    // Places other than the first have `false` in the last spot of the gates, so no key is asked
    // for there.
    enterMap(templateInfo.mapid ?? 0, {
      gates: [
        gate(() => conval <= hijacking.serverLv, 'hijack_needs', tierText(conval)),
        gate(() => fallen <= 0, 'hj_37', fallen),
        gate(() => entered <= 0, 'hj_36', entered),
        layerCount === 1 && { test: () => canPay(this.price) },
      ],
      back: [UIConst.HIJACKING, 1],
      // Writes down where the player is going and when. The next call of `go` measures its pause
      // from this `enterMapTime`.
      before: () => Object.assign(hijacking, { curMapTempId: tid, mapIndex: layerCount, enterMapTime: now }),
    });
  }
}

/*
 * Draws one side of the mountains as stops on a road, with the details of the chosen lair beneath
 * it. Opening it fills the stops, selects the furthest open lair and runs the change handler by
 * hand, which sets curVo; the details, the preview and the way button are then drawn from curVo.
 * Later events redo just their part: attributes and switches rebuild the stops, the hour and
 * template updates redraw the details, and the heartbeat tests the way again. The flag isOut picks
 * the list, the power table and the help text, so a subclass needs to override nothing else.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { GObj } from '#core/GObj';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { isopen } from '#core/gates/switches';
import { Color } from '#core/tables/Color';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { UIConst } from '#core/tables/UIConst';
import { DateUtil } from '#core/text/DateUtil';
import { Language } from '#core/text/Language';
import { NumberUtil } from '#core/text/NumberUtil';
import { weekday } from '#core/time/dayStart';
import { ArrayCollection, type Button, Events, type Label, type List } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import type { RoadStop } from '#widgets/bodies/RoadCell';
import { showPart } from '#widgets/dialogs/showPart';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import { CelebrityPopup } from '#widgets/tips/help/CelebrityPopup';
import { CampaignDisFrame } from '../../campaign/hub/CampaignDisFrame.ts';
import { enterCamp, isWayOpen, strengthGate } from './entry.ts';
import type { MonsterCampVo } from './MonsterCampVo.ts';
import { Camp, Preview, powersFor, SHUT } from './rules.ts';

/** The lairs of the inner mountains on their road, what the chosen one brings, and the way there. */
export class MonsterCampView extends BaseUI {
  declare itemList: List;
  declare mapPic: Label;
  declare needLab: Label;
  declare luckLab: Label;
  declare previewGroup: PreviewList;
  declare challengeBtn: Button;
  declare disFallBtn: Button;
  declare helpBtn: Button;
  protected readonly isOut: boolean = false;
  private curVo: MonsterCampVo | undefined;
  /**
   * One collection for the life of the view: initView hands it to the list, and later changes
   * replace its contents, not the object.
   */
  private readonly stops = new ArrayCollection<RoadStop>([]);

  override initView(): void {
    this.itemList.dataProvider = this.stops;
  }

  override initEvent(): void {
    this.itemList.addEventListener(Events.CHANGE, this.__listChangedHandler, this);
    this.onTap(this.challengeBtn, () => this.curVo && enterCamp(this.curVo, this.isOut));
    this.onTap(this.helpBtn, () => this.__helpHandler());
    this.onTap(this.disFallBtn, () => this.__disFallBtnClickHandler());
    this.listen(GEvent.MONSTER_CAMP_LUCK, this.__updateLuckHandler);
    this.listen([GEvent.PLAYER_ATTR_UPDATE, GEvent.SWITCH_CHANGE], this.updateStops);
    this.listen([KsEvent.UPDATE_HOUR24, GEvent.FUNNY_TEMP_UPDATE], this.updateView);
    // The wait between two entries runs out with the clock and sends no event of its own, so the
    // button is tested on the heartbeat.
    this.listen(KsEvent.HEARTBEAT, this.showWay);
  }

  /** The furthest lair that is open to the player comes first. */
  override initData(): void {
    this.updateStops();
    // With no open lair findLastIndex gives -1, which becomes 0, the first stop. A locked lair in
    // between doesn't matter: open, locked, open selects index 2.
    this.itemList.selectedIndex = Math.max(
      0,
      this.layers.findLastIndex((layer) => this.isOpen(layer)),
    );
    this.__listChangedHandler();
    this.__updateLuckHandler();
  }

  private get layers(): MonsterCampVo[] {
    const { monsterCamp: camp } = App;
    return this.isOut ? camp.getOuterList() : camp.getInnerList();
  }

  /**
   * Leaves out the wait between entries, which isWayOpen adds. A stop therefore stays unlocked
   * while the button still says later.
   */
  private isOpen(layer: MonsterCampVo): boolean {
    return layer.openDay < SHUT && strengthGate(layer, this.isOut).test();
  }

  private updateStops(): void {
    const { layers, itemList } = this;
    // Read before the stops are replaced and set again afterwards, so that a refresh keeps the
    // player's choice.
    const { selectedIndex } = itemList;
    this.stops.replaceAll(
      layers.map((layer, index) => {
        const { name, res = '' } = layer.templateInfo;
        // Locked is tested first, so the last of six lairs (index 5) is a boss once it is open and
        // merely locked until then.
        const state = !this.isOpen(layer) ? 'locked' : index === layers.length - 1 ? 'boss' : 'next';
        return { name, beast: String(res), state };
      }),
    );
    itemList.selectedIndex = selectedIndex;
    this.showWay();
  }

  private showWay(): void {
    // A look and no barrier: the tap handler calls enterCamp regardless, and its gates can tell
    // the player what is lacking.
    this.challengeBtn.skinState = this.curVo && isWayOpen(this.curVo, this.isOut) ? undefined : 'later';
  }

  private __listChangedHandler(): void {
    this.curVo = this.layers[this.itemList.selectedIndex];
    this.updateView();
  }

  updateView(): void {
    const { curVo } = this;
    if (!curVo) return;
    this.mapPic.text = curVo.templateInfo.name;
    this.updateDesc(curVo);
    this.showWay();
    this.updatePreview();
    showPart(this.disFallBtn, SwitchHelps.isOpenLimitDrop(curVo.type));
  }

  /** What the lair still asks for. */
  private updateDesc(layer: MonsterCampVo): void {
    // Layers count from 1 and the table from 0: layer 3 reads index 2. A layer without an entry
    // asks for 0.
    const power = powersFor(this.isOut)[layer.layerCount - 1] ?? 0;
    // The same switch that strengthGate reads in entry.ts. Both must use one number, or the label
    // would name a condition that isn't tested.
    const isByPower = isopen(1156);
    this.needLab.text = isByPower
      ? Language.getString('campaign74_1', NumberUtil.goodsCount(power))
      : Language.getString('public037', Language.getString('moncamp12', layer.openDay));
    this.needLab.textColor = this.isOpen(layer) ? Color.B : Color.C;
    // A demand for power stays in sight even when it is met. A day vanishes once it has come:
    // openDay 5 shows on day 4 and is hidden on day 5.
    showPart(this.needLab, isByPower || layer.openDay > DateUtil.getDayNumber2());
  }

  /** What is to be found today, and what the lair always has. */
  updatePreview(): void {
    if (!this.curVo) return;
    const { type, layerCount } = this.curVo;
    const lair = type === Camp.TOGETHER || type === Camp.NEAR ? Preview.INNER : Preview.OUTER;
    this.previewGroup.goods = [
      ...TemplateManager.getPreviewGInfo(Preview.DAY, weekday(App.clock.serverSecond)),
      ...TemplateManager.getPreviewGInfo(lair, layerCount),
    ];
  }

  private __updateLuckHandler(): void {
    this.luckLab.text = String(App.monsterCamp.luckCount);
  }

  private __disFallBtnClickHandler(): void {
    if (this.curVo) GObj.create(CampaignDisFrame).show(UIConst.CAMPAIGNDISFRAME, this.curVo.type);
  }

  private __helpHandler(): void {
    App.ui.popup(
      UIConst.MONSTER_CAMP,
      CelebrityPopup,
      Language.getString('camps_title'),
      Language.getString(this.isOut ? 'camps_outer_rules' : 'camps_inner_rules'),
    );
  }
}

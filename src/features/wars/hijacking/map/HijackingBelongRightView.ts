/*
 * Shows the state of a boss map in a panel at the right edge: the leader's name, the head count, a
 * preview of the spoils and, on the first layer, the price beside what the player holds. The name
 * arrives through an event on the contested maps and straight through the ownerName setter on the
 * common one. The rest is read again at each heartbeat. HijackingPvpObiter hands in playerInfo
 * before it shows the panel, and as that is the obiter's own dictionary, the count follows it
 * without further calls.
 */
import { App } from '#core/App';
import { goodsList } from '#core/data/goodsList';
import { TemplateManager } from '#core/data/TemplateManager';
import { amountsOf } from '#core/goods/enough';
import { heldCount } from '#core/goods/held';
import { LayerManager } from '#core/screens/LayerManager';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { KsEvent } from '#core/tables/KsEvent';
import { Language } from '#core/text/Language';
import type { DisplayObject, Label } from '#engine';
import { IconManager } from '#widgets/base/IconManager';
import type { ImageIcon } from '#widgets/base/ImageIcon';
import { SidePanel } from '#widgets/base/SidePanel';
import { showPart } from '#widgets/dialogs/showPart';
import type { GoodsItemRenderer } from '#widgets/goods/GoodsItemRenderer';
import { PVE_MAP } from '../rules.ts';

/** What is at stake here: who leads, how many are there, and what the boss brings. */
export class HijackingBelongRightView extends SidePanel {
  declare titleLab_1: Label;
  declare titleLab_2: Label;
  declare titleLab_3: Label;
  declare titleLab_4: Label;
  declare ownerLab: Label;
  declare playerNumLab: Label;
  declare costGroup: DisplayObject;
  declare costNumLab: Label;
  declare costIcon: ImageIcon;
  declare previewItem: GoodsItemRenderer;
  /** The others on the map. */
  playerInfo: object = {};

  constructor() {
    super('HijackingBelongRightView');
    this.right = 0;
    // In the free corner: those who fight stand below it.
    this.top = 8;
  }

  show(): void {
    LayerManager.instance.addToLayer(this, LayerManager.UI);
  }

  /**
   * An empty name stands for nobody and becomes a fallback text that depends on the kind of map.
   */
  set ownerName(name: string) {
    // Where all fight together, nobody owns the boss.
    const nobody = App.scene.sceneType === PVE_MAP ? 'rank10' : 'moncamp20';
    // A name that comes before the skin is ready is dropped, not kept for later.
    if (this.initFinish) this.ownerLab.text = name || Language.getString(nobody);
  }

  set playerNum(count: number) {
    if (this.initFinish) this.playerNumLab.text = String(count);
  }

  override initView(): void {
    const isPve = App.scene.sceneType === PVE_MAP;
    this.titleLab_1.text = Language.getString(isPve ? 'hj_15' : 'hj_54');
    this.titleLab_2.text = Language.getString('hj_16');
    this.titleLab_4.text = Language.getString('hj_17');
    const { hijacking } = App;
    // The destructuring takes just the first of the goods in the preview.
    [this.previewItem.data] = goodsList(hijacking.getMapPreview(hijacking.curMapTempId));
    this.ownerName = '';
  }

  override initEvent(): void {
    this.listen(KsEvent.HEARTBEAT, this.updateView);
    // HijackingPvpLeftView also sends this with an empty name when the boss loses its owner, which
    // brings the fallback text back.
    this.listen(GEvent.HIJACKING_BOSS_BELONG, (owner?: { name: string }) => {
      if (owner) this.ownerName = owner.name;
    });
  }

  override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    // The dictionary leaves out the player himself, hence the one more: nine others make ten.
    this.playerNum = Object.keys(this.playerInfo).length + 1;
    this.updateCostItemView();
  }

  /** Only the first layer costs something. */
  private updateCostItemView(): void {
    showPart(this.costGroup, App.hijacking.mapIndex === 1);
    const [price] = amountsOf(TemplateManager.getConfigValue(ConfigConst.OVERCOME_DISASTER_BOSS_COST));
    // Without a price the labels stay as they are.
    if (App.hijacking.mapIndex !== 1 || !price) return;
    this.titleLab_3.text = TemplateManager.getGoodsTempsById(price.tid)?.name ?? '';
    this.costIcon.source = IconManager.getSmallIcon(price.tid);
    this.costNumLab.text = Language.getString('public022', heldCount(price.tid), price.count);
  }
}

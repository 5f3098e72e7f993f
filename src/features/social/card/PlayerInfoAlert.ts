import { App } from '#core/App';
import { int } from '#core/globals';
import type { ChatVO } from '#core/player/ChatVO';
import { LayerManager } from '#core/screens/LayerManager';
import { GEvent } from '#core/tables/GEvent';
import { HijackingConst } from '#core/tables/HijackingConst';
import { Language } from '#core/text/Language';
import { Events, type Label } from '#engine';
import { TabFrame } from '#widgets/base/TabFrame';
import type { Tab, TabView } from '#widgets/base/tabs';
import { figureOfPlayer } from '#widgets/figure/ownFigure';
import { setScene } from '#widgets/figure/SceneView';
import { cardOnTop } from './collection.ts';
import { HjLevelView } from './HjLevelView.ts';

/** Where the badge of the hijacking war stands, in place of the figure. */
const BADGE = { right: 60, top: 34 };

/** A player as the screen knows him that opens the card: at least the id. */
export type CardPlayer = Pick<ChatVO, 'uid'> & Partial<ChatVO>;

/**
 * The card of another player: `App.ui.popupByName(UIConst.CHAT, 'PlayerInfoAlert', player)`. Features add tabs by their
 * field `tabs`, with views that extend `CardView`.
 */
export class PlayerInfoAlert extends TabFrame {
  declare titleLab: Label;
  chatData: CardPlayer = { uid: 0 };
  uid = '0';
  private badge: HjLevelView | null = null;

  override initEvent(): void {
    super.initEvent();
    this.listen([GEvent.UPDATE_OTHER_INFO, GEvent.OTHER_CP_RING_INFO], this.updateScene);
  }

  override preData(player?: unknown): void {
    this.chatData = (player ?? { uid: 0 }) as CardPlayer;
    this.uid = String(this.chatData.uid || 0);
    this.updateScene();
  }

  show(): void {
    LayerManager.instance.addToLayer(this, LayerManager.TOP, LayerManager.BLCAK_BLOCKGOUND);
  }

  override initView(): void {
    // The gates of the tabs ask whose card it is.
    this.toggles.addEventListener(Events.CHANGING, this.askedFor, this);
    super.initView();
  }

  override showTab(index: number, ...params: unknown[]): void {
    this.askedFor();
    super.showTab(index, ...params);
  }

  protected override tabShown({ label }: Tab): void {
    this.titleLab.text = label ? Language.getString(label) : '';
  }

  /** The first tab takes the player as he was handed over, the others ask by his id. */
  protected override createView(type: new () => TabView, tab: Tab): TabView {
    const view = super.createView(type, tab);
    view.preData?.(tab.index === 0 ? this.chatData : this.uid);
    return view;
  }

  private askedFor(): void {
    cardOnTop.uid = this.uid;
  }

  private updateScene(): void {
    const known = App.chat.playerInfoList[this.uid]?.basicInfo;
    const { name, sex, overcome_disaster } = this.chatData;
    const level = Math.min(int(overcome_disaster ?? 0), HijackingConst.C_MAX_SERVER_LEVEL);
    setScene(this, {
      name: known?.name || name || '',
      note: known?.cap ? Language.getString('card_power') : '',
      value: known?.cap || '',
      figure: level ? undefined : figureOfPlayer(known?.sex ? known : { sex }),
    });
    if (level && !this.badge) this.badge = this.addChild(Object.assign(new HjLevelView(level), BADGE));
  }
}

/*
 * Carries the pages on which one gift out of several is chosen and claimed. A subclass supplies
 * the tiers, the events that change them and the way to claim; showTiers takes these into the list
 * and showTier draws the chosen one. The button either leads on to recharging or claims, depending
 * on the tier's state. Nothing is changed here on a claim: the page waits for one of its events
 * and then reads the tiers again.
 */
import { App } from '#core/App';
import { TemplateManager } from '#core/data/TemplateManager';
import { shieldPlace } from '#core/screens/shieldPlace';
import { GEvent } from '#core/tables/GEvent';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import { ArrayCollection, type Button, type DisplayObject, Events, type Label, type List } from '#engine';
import { TolvaneUtil } from '#platform/game/TolvaneUtil';
import { BaseUI } from '#widgets/base/BaseUI';
import { showDot } from '#widgets/base/dots';
import { IconManager } from '#widgets/base/IconManager';
import { showPart } from '#widgets/dialogs/showPart';
import { withBagRoom } from '#widgets/dialogs/withBagRoom';
import { figureOfGoods } from '#widgets/figure/ItemAvatarView';
import { setScene } from '#widgets/figure/SceneView';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import { inOrder, type Tier, TierState } from './giftTiers.ts';

/** Gifts for what was recharged: one of them is chosen, stands in the scene, and is claimed by the one button. */
export abstract class TierGiftPage extends BaseUI {
  declare tierList: List;
  declare goodsList: PreviewList;
  declare worthLab: Label;
  declare rechargedLab: Label;
  declare actBtn: Button;
  declare getImg: DisplayObject;
  readonly isShort = true;
  /** They are bought, not given. */
  protected readonly isPaid: boolean = false;
  /** After which the gifts stand otherwise. */
  protected abstract readonly events: readonly string[];
  protected readonly tiers = new ArrayCollection<Tier>();

  protected abstract findTiers(): readonly Tier[];
  protected abstract claim(tier: Tier): void;

  protected get chosen(): Tier | undefined {
    // Undefined while the list is empty or nothing is selected, so callers must check it.
    return this.tiers.getItemAt(this.tierList.selectedIndex) as Tier | undefined;
  }

  override initView(): void {
    this.tierList.dataProvider = this.tiers;
  }

  override initEvent(): void {
    this.tierList.addEventListener(Events.CHANGE, this.showTier, this);
    this.actBtn.addEventListener(Events.TOUCH_TAP, this.__actHandler, this);
    // The sums and states may also move with the VIP info, so each page listens to that besides
    // its own events.
    this.listen([...this.events, GEvent.VIP_INFO_UPDATE], this.showTiers);
  }

  override initData(): void {
    this.showTiers();
  }

  /** The chosen one stays chosen until it is taken, so that nobody buys what he isn't looking at. */
  protected showTiers(): void {
    // Must be read before replaceAll, which takes away the old tiers; they are what the new ones
    // are compared with.
    const { chosen } = this;
    const tiers = inOrder(this.findTiers());
    // A gift that has just been claimed loses the choice, but one that was already claimed when it
    // was chosen keeps it, so that it can still be looked at.
    const isOpen = ({ state }: Tier) => state !== TierState.CLAIMED || chosen?.state === TierState.CLAIMED;
    // Compared by the tier's own index, because inOrder may have moved it to another place in the
    // list.
    const place = tiers.findIndex((tier) => tier.index === chosen?.index && isOpen(tier));
    this.tiers.replaceAll(tiers);
    // Falls back to the first tier: if the chosen one went from claimable to claimed, place is −1
    // and 0 is selected.
    this.tierList.selectedIndex = Math.max(place, 0);
    // Called directly, since the same place can hold a tier with a new state without any change of
    // selection.
    this.showTier();
    // Only where gifts are bought, and only if the choice has jumped: the button under the
    // player's finger now stands for another gift than a moment ago.
    if (this.isPaid && chosen && place < 0) shieldPlace(this.actBtn);
  }

  /** What the page says of the chosen one: how it is had, and what its button does. */
  protected texts(tier: Tier): { worth: string; recharged: string; act: string } {
    const amount = TolvaneUtil.moneyText(this.recharged);
    return {
      worth: tier.worth ? Language.getString('recharge_gift1', tier.worth) : '',
      recharged: TolvaneUtil.tranString(Language.getString('recharge_gift2', amount)),
      act: Language.getString(tier.state === TierState.AHEAD ? 'recharge_gift3' : '104'),
    };
  }

  /**
   * Pages that count a sum override this; the others show 0.
   */
  protected get recharged(): number {
    return 0;
  }

  /** Leads to where a gift comes closer. */
  protected goOn(): void {
    App.ui.openMain(UIConst.VIP);
  }

  private showTier(): void {
    const tier = this.chosen;
    if (!tier) return;
    const goods = TemplateManager.getPreviewGInfoByKey(tier.preview);
    const { worth, recharged, act } = this.texts(tier);
    const figure = goods[0] && figureOfGoods(goods[0].tid);
    const relic = goods[0] && IconManager.getGoodsBigIconURL(goods[0].tid);
    // The first good stands in the scene, as a figure if it has one, else as its big icon. With an
    // empty preview the name is blank.
    setScene(this, { name: goods[0]?.name ?? '', ...(figure ? { figure } : { relic }) });
    this.goodsList.goods = goods;
    this.worthLab.text = worth;
    this.rechargedLab.text = recharged;
    this.actBtn.label = act;
    this.actBtn.kind = this.isPaid ? 'gold' : 'main';
    showDot(this.actBtn, tier.state === TierState.CLAIMABLE);
    showPart(this.actBtn, tier.state !== TierState.CLAIMED);
    showPart(this.getImg, tier.state === TierState.CLAIMED);
  }

  private __actHandler(): void {
    const tier = this.chosen;
    if (!tier) return;
    // A tier that is still ahead can't be claimed, so the button leads on. Otherwise withBagRoom
    // gets the goods first, and the claim is handed to it as a callback. The tier is held from the
    // tap, so a later change of choice doesn't alter what is claimed.
    if (tier.state === TierState.AHEAD) this.goOn();
    else withBagRoom(TemplateManager.getPreviewGInfoByKey(tier.preview), () => this.claim(tier));
  }
}

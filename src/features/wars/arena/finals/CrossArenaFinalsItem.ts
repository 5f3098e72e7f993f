/*
 * Draws one fight of the finals and lets the player support a side. The two player parts are
 * filled first, and the row then asks them who has lost in order to place the mask and decide on
 * the buttons. A tap sends the choice of that side, and the buttons change when the row is drawn
 * again with the new choice.
 */
import { App } from '#core/App';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type Button, type DisplayObject, Events, type Label } from '#engine';
import { BaseItemRenderer } from '#widgets/base/BaseItemRenderer';
import { showPart } from '#widgets/dialogs/showPart';
import { ArenaMsgProxy } from '../ArenaMsgProxy.ts';
import { CrossOp } from '../protocol.ts';
import type { CrossArenaFinalsPlayer } from './CrossArenaFinalsPlayer.ts';
import { type FinalsPair, nameOfFight } from './pairs.ts';

/** A fight of the finals: two who meet, and whom the player supports. */
export class CrossArenaFinalsItem extends BaseItemRenderer<FinalsPair> {
  declare leftPlayer: CrossArenaFinalsPlayer;
  declare rightPlayer: CrossArenaFinalsPlayer;
  declare groupNameTxt: Label;
  /** Over the left side, or over the right one. */
  declare loseMaskImg: DisplayObject;
  declare leftBtn: Button;
  declare rightBtn: Button;

  override initEvent(): void {
    for (const [side, button] of [this.leftBtn, this.rightBtn].entries())
      button.addEventListener(Events.TOUCH_TAP, () => this.support(side));
  }

  protected override draw({ players, choices, chosen }: FinalsPair): void {
    const [left, right] = players;
    // Compared as strings, so that a uid kept as a number on one side and as text on the other
    // still matches.
    const isOwn = players.some(({ u }) => String(u) === String(App.playerVo.uid));
    this.skinState = isOwn ? 'own' : undefined;
    this.leftPlayer.player = left;
    this.rightPlayer.player = right;
    this.groupNameTxt.text = nameOfFight(left.r, this.itemIndex);
    // Must follow the two assignments above: islose reads the player that was set last.
    const hasLoser = this.leftPlayer.islose || this.rightPlayer.islose;
    this.loseMaskImg.x = this.leftPlayer.islose ? 0 : this.width / 2;
    showPart(this.loseMaskImg, hasLoser);
    const isOpen = left.r === App.arena.crossArenaVo.round && !hasLoser;
    for (const [side, button] of [this.leftBtn, this.rightBtn].entries()) {
      const isChosen = !!choices && choices[side] === chosen;
      // With choices 3 and 4 and 4 chosen, the right button stays visible but disabled and the
      // left one goes. With nothing chosen both show, as long as the fight belongs to the current
      // round and nobody has lost.
      showPart(button, isChosen || (!!choices && isOpen && !chosen));
      button.label = Language.getString(isChosen ? 'ladder_chosen' : 'crossarena22');
      button.enabled = !isChosen;
    }
  }

  private support(side: number): void {
    // Read at the tap, so a row that was given another pair supports the one it shows now. Without
    // choices nothing is sent.
    const choice = this.data.choices?.[side];
    if (choice)
      sendOnce(this, () => ArenaMsgProxy.crossArenaRequest(CrossOp.SUPPORT, choice), GEvent.CROSS_ARENA_INFO);
  }
}

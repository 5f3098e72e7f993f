/*
 * Draws a member's row in the popup of the spoils, with a box where the member has one and
 * otherwise a button to give one. Giving sends a request and leaves the row as it is;
 * MARTIALT_LIST brings the new state. A tap on the box shows what is in it.
 */
import { App } from '#core/App';
import { GObj } from '#core/GObj';
import { msgTip } from '#core/globals';
import { neighbour } from '#core/neighbours';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import { type Button, Events, type Image } from '#engine';
import { BoxFrame } from '#widgets/dialogs/BoxFrame';
import { showPart } from '#widgets/dialogs/showPart';
import { MartialArtMsgProxy } from '../state/MartialArtMsgProxy.ts';
import type { SectMember } from '../state/protocol.ts';
import { SPOILS_BOX } from '../state/rules.ts';
import { MemberRow } from './MemberRow.ts';

/**
 * The 0 stands for no known defender, and isDefender then falls back on the winner.
 */
const sectWar = neighbour('harry', { defFid: 0 });

/** A member who has a box of the spoils, or could get one. */
export class MartialArtWealthItem extends MemberRow {
  declare giveBtn: Button;
  declare boxBtn: Button & { artImg?: Image };

  override initEvent(): void {
    super.initEvent();
    this.giveBtn.addEventListener(Events.TOUCH_TAP, this.__giveHandler, this);
    this.boxBtn.addEventListener(Events.TOUCH_TAP, this.__boxHandler, this);
  }

  protected override updateState({ uid }: SectMember): void {
    const { assetu, assetc, win } = App.martialArt.memberList;
    // Being a key of assetu is enough, whatever value is stored there.
    const hasBox = uid in assetu;
    showPart(this.boxBtn, !!win && hasBox);
    // Without a won war neither button shows. With one, and 3 boxes left, a member without a box
    // gets the give button; at 0 it disappears.
    showPart(this.giveBtn, !!win && !hasBox && assetc !== 0);
    const side = win === App.playerVo.fid ? 'win' : 'lose';
    // The picture is optional in the type, so it is set only once the button has it.
    if (this.boxBtn.artImg) this.boxBtn.artImg.source = `martialart_4_json.martialart_wealth_${side}_box_png`;
  }

  /** Whoever won the last war defends in the next one. */
  private get isDefender(): boolean {
    return App.martialArt.info.fid === (sectWar.defFid || App.martialArt.memberList.win);
  }

  private __giveHandler(): void {
    const give = () => MartialArtMsgProxy.factionWealth(this.data.uid);
    if (App.martialArt.isHead) sendOnce(this, give, GEvent.MARTIALT_LIST);
    else msgTip(Language.getString('martialart84'));
  }

  private __boxHandler(): void {
    // The last argument is 1 for a defender and 2 for everybody else.
    GObj.create(BoxFrame).show(SPOILS_BOX, 2, 2, this.isDefender ? 1 : 2);
  }
}

/*
 * Draws the waterfall with its ledges and the player's fish, and sends a leap on a tap. draw
 * leaves out the first bag, which the leap claims, and makes a ledge of each other bag with the
 * players who stand there. A leap moves nothing by itself: the fish moves when draw runs with a
 * record whose p1 has changed, because showFish compares it with the ledge drawn last.
 */
import { ActivityPage } from '#activities/ActivityPage';
import type { FunnyBagData } from '#activities/FunnyBagData';
import { FunnyMsgProxy } from '#activities/FunnyMsgProxy';
import type { FunnyVo } from '#activities/FunnyVo';
import { gate, passes } from '#core/gates/passes';
import { sendOnce } from '#core/net/sendOnce';
import { GEvent } from '#core/tables/GEvent';
import { Language } from '#core/text/Language';
import {
  ArrayCollection,
  type Button,
  type DisplayObject,
  Ease,
  Events,
  type Label,
  type List,
  motion,
} from '#engine';
import { showDot } from '#widgets/base/dots';
import { showPart } from '#widgets/dialogs/showPart';
import type { SubjectView } from '#widgets/figure/SubjectView';
import { type FishPlayer, LEDGE, POND } from './falls.ts';

/** A ledge of the waterfall, who is there, and the present that lies on it. */
export interface Ledge {
  bag: FunnyBagData;
  players: readonly FishPlayer[];
}

/** Carps leap up a waterfall. Whoever comes to its top is a dragon. */
export class FiveFishView extends ActivityPage {
  declare ledgeList: List;
  declare fishView: SubjectView;
  declare leapBtn: Button;
  declare leapsLab: Label;
  declare dragonImg: DisplayObject;
  private readonly ledges = new ArrayCollection<Ledge>();
  /**
   * The ledge drawn last, undefined before the first draw.
   */
  private ledge: number | undefined;

  override initView(): void {
    super.initView();
    this.ledgeList.dataProvider = this.ledges;
  }

  override initEvent(): void {
    super.initEvent();
    this.leapBtn.addEventListener(Events.TOUCH_TAP, this.__leapHandler, this);
  }

  protected override draw(record: FunnyVo): void {
    const [, ...presents] = record.bagList;
    const players = playersOf(record);
    const ledges = presents.map((bag) => ({
      bag,
      players: players.filter(({ ledge }) => ledge === bag.totalFinish),
    }));
    // The last bag goes to the top of the list, which matches showFish, where a higher ledge has a
    // smaller y.
    this.ledges.replaceAll(ledges.reverse());
    const ledge = Number(record.p1) || 0;
    // With 7 presents, ledge 7 makes a dragon, and the picture takes the place of the button and
    // the count.
    const isDragon = ledge >= presents.length;
    const leaps = Number(record.p2) || 0;
    this.leapsLab.text = Language.getString('blessings_leaps', leaps);
    showPart(this.leapBtn, !isDragon);
    showPart(this.leapsLab, !isDragon);
    showPart(this.dragonImg, isDragon);
    showDot(this.leapBtn, leaps > 0 && record.isProcessing);
    this.showFish(ledge, presents.length);
  }

  /** It comes from where it was, in an arc. */
  private showFish(ledge: number, top: number): void {
    // On the first draw the default makes before equal to ledge, so the fish appears in its place
    // without a motion.
    const { fishView, ledge: before = ledge } = this;
    this.ledge = ledge;
    fishView.show({ beast: ledge >= top ? 'dragon_3' : 'koi' });
    // With a top of 7, ledge 7 stands at POND and ledge 5 two LEDGE heights below it.
    fishView.y = POND + (top - ledge) * LEDGE;
    if (ledge !== before) {
      // Going from ledge 4 to 5 gives a y of one LEDGE: the way back down to the ledge it left,
      // not a place on the page.
      const from = { y: (ledge - before) * LEDGE, scale: 0.7 };
      motion.come(fishView, from, { ms: 600, ease: Ease.backOut });
    }
  }

  private __leapHandler(): void {
    const { record } = this;
    const mayLeap = passes(
      gate(() => !!record?.isProcessing, 's4'),
      gate(() => Number(record?.p2) > 0, 'blessings_no_leap'),
    );
    const [leap] = record?.bagList ?? [];
    if (mayLeap && leap)
      sendOnce(this, () => FunnyMsgProxy.sendReceiveReward(leap.id), GEvent.FUNNY_USER_UPDATE, {
        isQuick: true,
      });
  }
}

/** The server writes them down as a text. */
function playersOf({ p5 }: FunnyVo): FishPlayer[] {
  // A missing or empty p5 gives no players. Other text must be a JSON array, since draw filters
  // the result at once.
  return JSON.parse(String(p5 || '[]'));
}

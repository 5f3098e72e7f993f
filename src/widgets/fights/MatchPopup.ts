import { msgTip } from '#core/globals';
import { KsEvent } from '#core/tables/KsEvent';
import { Language } from '#core/text/Language';
import { later } from '#core/time/later';
import { type DisplayObject, type Label, Tween } from '#engine';
import type { HeadCell, Headed } from '#widgets/base/HeadCell';
import { PopUI } from '#widgets/base/PopUI';

/** Looks for somebody to fight against. */
export interface Search<Found> {
  /** Sends the request. */
  search: () => void;
  /** The event that brings whom the server has found; nothing else counts. */
  found: string;
  /** Whom the server had found when the connection was lost, once it is back. */
  missed?: () => Found | undefined;
  /** Who it is. */
  look?: (found: Found) => Headed & { name?: string };
  /** The way to the fight. */
  go: (found: Found) => void;
  /** It has ended, whatever came of it. */
  over?: () => void;
}

/** Milliseconds: nobody is found sooner, nobody waits longer, and this long one sees whom one meets. */
const SOONEST = 2500;
const LATEST = 10_000;
const GREETING = 900;
const TURN = 3000;

/**
 * Waits for an opponent: `Object.assign(new MatchPopup(search)).show()`. Closed by the player, it forgets the answer that
 * still comes.
 */
export class MatchPopup<Found = unknown> extends PopUI {
  declare ringImg: DisplayObject;
  declare headCell: HeadCell;
  declare nameLab: Label;
  private answer: { found: Found } | null = null;
  private isReady = false;

  constructor(
    private readonly rules: Search<Found>,
    id = 'MatchPopup',
  ) {
    super(id);
  }

  override initView(): void {
    this.nameLab.text = Language.getString('crossarena49');
    this.headCell.clear();
    this.ringImg.anchorX = this.ringImg.width / 2;
    this.ringImg.anchorY = this.ringImg.height / 2;
    Tween.get(this.ringImg, { loop: true }).to({ rotation: 360 }, TURN);
  }

  override initEvent(): void {
    const { found, missed } = this.rules;
    this.listen(found, this.take);
    if (missed) this.listen(KsEvent.GAME_RECONNECTION, () => this.take(missed()));
  }

  override initData(): void {
    later(this, SOONEST, () => {
      this.isReady = true;
      this.meet();
    });
    later(this, LATEST, () => this.giveUp());
    this.rules.search();
  }

  override dispose(): void {
    if (this.disposed) return;
    if (this.ringImg) Tween.removeTweens(this.ringImg);
    super.dispose();
    this.rules.over?.();
  }

  /** A message that can't be read brings nothing. */
  private take(found: Found | undefined): void {
    if (found) this.answer = { found };
    this.meet();
  }

  /** Shows whom the player meets, and goes there. */
  private meet(): void {
    const { answer, isReady, rules } = this;
    if (!answer || !isReady) return;
    this.isReady = false;
    const who = rules.look?.(answer.found);
    if (who) {
      this.headCell.showPlayer(who);
      this.nameLab.text = who.name ?? '';
    }
    later(this, GREETING, () => {
      this.dispose();
      rules.go(answer.found);
    });
  }

  private giveUp(): void {
    if (this.answer) return;
    msgTip(Language.getString('crossarena26'));
    this.dispose();
  }
}

/*
 * Plays the smashing of an egg as one chain of tweens on the hammer: three blows, the burst, a
 * pause, then the nest as it was. The caller learns of its progress through two callbacks: arrived
 * when the flash has grown, done when a fresh egg lies there. isPlaying guards the chain from the
 * first blow to just before done.
 */
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { Ease, Tween } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import type { SubjectView } from '#widgets/figure/SubjectView';
import type { Machine } from '#widgets/prizes/Machine';

/** Of gold, platinum and diamond. */
const EGGS = ['egg', 'silver-egg', 'diamond-egg'];
/** A blow of the hammer, in degrees, and how the egg takes it. */
const BLOW = { raised: -46, down: 22, ms: 170 } as const;
const BLOWS = 3;
const HATCH = 420;
const LOOK = 500;

/** An egg in a nest. Three blows of the hammer, and it bursts. */
export class EggNest extends BaseUI implements Machine {
  declare eggView: SubjectView;
  declare hammerView: SubjectView;
  declare flashView: SubjectView;
  prizes: readonly GoodsInfo[] = [];
  private isPlaying = false;

  /** Counted from 0. */
  set metal(kind: number) {
    this.eggView.show({ relic: EGGS[kind] ?? EGGS[0] });
  }

  override initView(): void {
    this.flashView.visible = false;
    this.hammerView.rotation = BLOW.raised;
  }

  reveal(_places: readonly number[], done: () => void, arrived?: () => void): void {
    // A call during a running chain is dropped whole: neither its done nor its arrived will run.
    if (this.isPlaying) return;
    this.isPlaying = true;
    const { eggView, hammerView, flashView } = this;
    const strike = Tween.get(hammerView);
    for (let blow = 0; blow < BLOWS; blow++)
      strike
        .to({ rotation: BLOW.down }, BLOW.ms, Ease.sineIn)
        .call(() => {
          // The egg tips to -5, 5 and -5 degrees, so that each blow is seen to move it.
          eggView.rotation = blow % 2 ? 5 : -5;
        })
        .to({ rotation: BLOW.raised }, BLOW.ms, Ease.sineOut);
    strike
      .call(() => {
        eggView.visible = false;
        flashView.visible = true;
        flashView.scaleX = flashView.scaleY = 0.3;
        // A tween of its own, as long as the wait that follows: arrived comes at 3 * 340 + 420 =
        // 1440 ms, done 500 ms later.
        Tween.get(flashView).to({ scaleX: 1.2, scaleY: 1.2 }, HATCH, Ease.backOut);
      })
      .wait(HATCH)
      .call(() => arrived?.())
      .wait(LOOK)
      .call(() => {
        // The next one lies there already.
        flashView.visible = this.isPlaying = false;
        eggView.visible = true;
        eggView.rotation = 0;
        done();
      });
  }

  override removeEvent(): void {
    for (const view of [this.hammerView, this.flashView]) Tween.removeTweens(view);
  }
}

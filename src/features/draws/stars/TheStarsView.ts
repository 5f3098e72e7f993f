/*
 * Runs the building page: a street of houses, two build buttons and the counts of stars and
 * houses. A tap starts the PrizeDraw flow, which sends the order; the answer reaches App.theStars,
 * its event lets the flow take the finds, and rise plays them before the prizes are shown. The
 * street is drawn from ownHouses alone, and redrawing it waits while the flow is playing.
 */
import { ActivityPage, PageTime } from '#activities/ActivityPage';
import { drawTimes } from '#activities/draws/DrawPage';
import type { FunnyVo } from '#activities/FunnyVo';
import { App } from '#core/App';
import { goodsList } from '#core/data/goodsList';
import { heldCount } from '#core/goods/held';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { Language } from '#core/text/Language';
import { type Button, type CheckBox, Ease, Events, type Group, type Label, Shape, Tween } from '#engine';
import { showDot } from '#widgets/base/dots';
import { SubjectView } from '#widgets/figure/SubjectView';
import type { DrawButton } from '#widgets/prizes/DrawButton';
import { PrizeDraw } from '#widgets/prizes/PrizeDraw';
import { showPrizes } from '#widgets/prizes/showPrizes';
import { tellWon } from '#widgets/prizes/tellWon';
import { BRICK, GOLDEN_PRICE, House } from './goods.ts';
import type { Found } from './TheStarsManager.ts';
import { TheStarsMsgProxy } from './TheStarsMsgProxy.ts';
import { TheStarsPreviewPop } from './TheStarsPreviewPop.ts';

/** Where the houses of a street stand, those behind first. With the last one a new street begins. */
const PLOTS = [
  [86, 178],
  [176, 168],
  [268, 170],
  [358, 180],
  [44, 246],
  [134, 240],
  [224, 250],
  [314, 242],
  [404, 250],
] as const;
const [HOUSE, GOLDEN] = ['house', 'pagoda'];
/**
 * Height of a house, then the milliseconds for which it grows and for which it is left to be
 * looked at before the prizes open.
 */
const [TALL, RISE, LOOK] = [74, 650, 500];
/** Houses that are still to come are dark, and those that stand have light in their windows. */
const PLANNED = 0x34406e;
const LIT = { color: 0xffd58a, alpha: 0.38, radius: 42, above: 30 };
const TEN = 10;

/** A street at night. Each brick becomes a house, in which something is found, and over which a star is lit. */
export class TheStarsView extends ActivityPage {
  declare streetGroup: Group;
  declare starsLab: Label;
  declare townLab: Label;
  declare tenBox: CheckBox;
  declare previewBtn: Button;
  declare oneBtn: DrawButton;
  declare goldenBtn: DrawButton;
  protected override readonly time = PageTime.DRAW;
  /**
   * Houses and lights share their index with PLOTS, so the three must keep the same order.
   */
  private readonly houses: SubjectView[] = [];
  private readonly lights: Shape[] = [];
  private flow!: PrizeDraw<Found[]>;
  /**
   * What the last order was for. The answer does not tell the kind, so it is noted when the order
   * is sent and read again in rise.
   */
  private built: string = HOUSE;

  override initView(): void {
    super.initView();
    for (const [x, y] of PLOTS) {
      // The light is added before its house and so lies behind it.
      const light = this.streetGroup.addChild(
        new Shape().fillCircle(x, y - LIT.above, LIT.radius, LIT.color, LIT.alpha),
      );
      const house = this.streetGroup.addChild(Object.assign(new SubjectView(), { tall: TALL, x, y }));
      house.show({ relic: HOUSE });
      this.houses.push(house);
      this.lights.push(light);
    }
  }

  override initEvent(): void {
    super.initEvent();
    const { oneBtn, goldenBtn } = this;
    // Throws away finds left from an earlier visit; otherwise the first event would pass them off
    // as the result of a new draw.
    App.theStars.takeFound();
    this.flow = new PrizeDraw({
      view: this,
      buttons: [oneBtn.drawBtn, goldenBtn.drawBtn],
      event: GEvent.THESTARS_PERSON,
      // The same event also comes when only the counts have changed. An empty list becomes
      // undefined, so that such news is not taken for a result.
      result: () => {
        const found = App.theStars.takeFound();
        return found.length ? found : undefined;
      },
      reveal: (found, done) => this.rise(found, done),
    });
    this.listen([GEvent.THESTARS_SERVER, GEvent.THESTARS_PERSON], this.showStars);
    this.tenBox.addEventListener(Events.CHANGE, this.showPrices, this);
    this.previewBtn.addEventListener(Events.TOUCH_TAP, () => App.ui.popup(null, TheStarsPreviewPop));
    this.listen(GEvent.GOODS_UPDATE, this.updateDot);
  }

  protected override draw(_record: FunnyVo): void {
    this.showPrices();
    this.showStars();
    // During the animation the street is left to rise, or the new house would light up before it
    // has grown.
    if (!this.flow.isPlay) this.showStreet(App.theStars.ownHouses);
  }

  private get times(): number {
    return this.tenBox.selected ? TEN : 1;
  }

  /**
   * Run again whenever the box for ten changes, because labels, prices and the draw callbacks all
   * hold the number read here. Ten plain houses cost 10 bricks, ten golden ones 10 × 100 = 1000
   * jade.
   */
  private showPrices(): void {
    const { times, record } = this;
    const waits = !record?.isProcessing;
    const build = (type: number, relic: string) => (price: unknown) =>
      this.flow.start({
        gates: record ? drawTimes(record) : [],
        price: price as string,
        prizes: StaticData.CHECK_BAG_SIZE,
        send: () => {
          this.built = relic;
          TheStarsMsgProxy.sendBuild(type, times);
        },
      });
    this.oneBtn.show({
      label: times > 1 ? Language.getString('star_build', times) : Language.getString('star_build_one'),
      goods: `${BRICK},${times}`,
      waits,
      draw: build(House.PLAIN, HOUSE),
    });
    this.goldenBtn.show({
      label:
        times > 1
          ? Language.getString('star_build_golden', times)
          : Language.getString('star_build_golden_one'),
      goods: `${StaticData.TID_JADE_ID},${GOLDEN_PRICE * times}`,
      waits,
      draw: build(House.GOLDEN, GOLDEN),
    });
    this.updateDot();
  }

  private updateDot(): void {
    // The dot follows the chosen number: with 7 bricks it shows for one house, but not once ten
    // are chosen.
    showDot(this.oneBtn.drawBtn, !!this.record?.isProcessing && heldCount(BRICK) >= this.times);
  }

  private showStars(): void {
    const { stars, houses } = App.theStars;
    this.starsLab.text = Language.getString('star_own', stars);
    this.townLab.text = Language.getString('star_town_houses', houses);
  }

  private showStreet(houses: number): void {
    // A full street stays in view until the next house is built: 9 houses give 9 standing, 10 give
    // 1, and 0 gives none.
    const standing = houses ? ((houses - 1) % PLOTS.length) + 1 : 0;
    for (const [place, house] of this.houses.entries()) {
      house.tint = place < standing ? 0xffffff : PLANNED;
      this.lights[place].visible = place < standing;
    }
  }

  /** The newest house grows out of the ground. */
  private rise(found: readonly Found[], done: () => void): void {
    const goods = found.flatMap(({ tid, count }) => goodsList(`${tid},${count}`));
    const { ownHouses } = App.theStars;
    this.showStreet(ownHouses);
    // However many were built, only the last one grows: 10 houses point to plot 0, 12 to plot 2.
    // The lower bound of 1 keeps the index from turning negative while no house is counted.
    const house = this.houses[(Math.max(ownHouses, 1) - 1) % PLOTS.length];
    house.show({ relic: this.built });
    house.scaleY = 0;
    Tween.get(house)
      .to({ scaleY: 1 }, RISE, Ease.backOut)
      .call(() => tellWon(goods))
      .wait(LOOK)
      .call(() => {
        // The flow is released before the prizes open, so the page can be redrawn beneath them.
        done();
        showPrizes(goods);
      });
  }

  override removeEvent(): void {
    // A tween left running would still call done and open the prizes after the page has gone.
    for (const house of this.houses) Tween.removeTweens(house);
    super.removeEvent();
  }
}

/*
 * Shows the artifacts circling a trunk and sells draws for their pieces. Each of the three buttons
 * starts the one shared PrizeDraw with its own gate, price and request; when SUMMONED arrives, the
 * prizes go through reveal, either as a plain list or as cards. The circling hangs on the frame
 * timer from initEvent until dispose, so both must name the same method and owner.
 */
import { App } from '#core/App';
import type { GoodsInfo } from '#core/data/GoodsInfo';
import { goodsList } from '#core/data/goodsList';
import { TemplateManager } from '#core/data/TemplateManager';
import { switchOn } from '#core/gates/gates';
import { amountsOf, enough } from '#core/goods/enough';
import { partsOf, templateOf } from '#core/growth/attributes';
import { ConfigConst } from '#core/tables/ConfigConst';
import { GEvent } from '#core/tables/GEvent';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import type { CheckBox, Group } from '#engine';
import { BaseUI } from '#widgets/base/BaseUI';
import { dots } from '#widgets/base/dots';
import { setScene } from '#widgets/figure/SceneView';
import { SubjectView } from '#widgets/figure/SubjectView';
import type { PreviewList } from '#widgets/gifts/PreviewList';
import type { DrawButton } from '#widgets/prizes/DrawButton';
import { PrizeDraw } from '#widgets/prizes/PrizeDraw';
import { showPrizes } from '#widgets/prizes/showPrizes';
import { artifactItems, artifacts } from '../artifacts/growth.ts';
import { DragonMsgProxy } from '../DragonMsgProxy.ts';
import { SUMMONED } from '../protocol.ts';
import { SUMMON_JADE } from '../rules.ts';
import { DragonDrawEffect } from './DragonDrawEffect.ts';

const SUMMON = 1069;
const TEN = 10;
/** The way of the things around the trunk, and how far they go in a frame, in degrees. */
const ORBIT = { x: 168, y: 44, pace: 0.25 } as const;
/**
 * The scale and opacity of a thing at the very back, and the size of each thing before scaling.
 */
const [SMALL, TALL] = [0.72, 66];

type Won = readonly { tid: number; count: number }[];

/** The attic of a dragon: whoever looks there finds pieces of the artifacts. */
export class DragonSummonView extends BaseUI {
  declare orbitGroup: Group;
  declare previewList: PreviewList;
  declare effctChecbox: CheckBox;
  declare oneBtn: DrawButton;
  declare oneGlodBtn: DrawButton;
  declare tenBtn: DrawButton;
  private readonly things: SubjectView[] = [];
  private angle = 0;
  /**
   * Made in initEvent, before a button can start it; all three buttons share it.
   */
  private luck!: PrizeDraw<Won>;

  override initView(): void {
    for (const artifact of partsOf(artifacts)) {
      const thing = this.orbitGroup.addChild(new SubjectView());
      thing.tall = thing.broad = TALL;
      thing.show({ relic: String(templateOf(artifacts, artifact)?.p6) });
      this.things.push(thing);
    }
    // The price template is reused for its goods id: each piece is listed once, as "cost,1".
    const pieces = partsOf(artifactItems).map((piece) => `${templateOf(artifactItems, piece)?.cost},1`);
    this.previewList.goods = goodsList(pieces.join('|'));
  }

  override initEvent(): void {
    const { oneBtn, oneGlodBtn, tenBtn } = this;
    // The answer is the same event whichever button was pressed. The won pairs become goods here,
    // and done is handed on so that reveal can say when the showing is over.
    this.luck = new PrizeDraw<Won>({
      view: this,
      buttons: [oneBtn.drawBtn, oneGlodBtn.drawBtn, tenBtn.drawBtn],
      event: SUMMONED,
      result: (won?: Won) => won,
      reveal: (won, done) =>
        this.reveal(
          won.flatMap(({ tid, count }) => goodsList(`${tid},${count}`)),
          done,
        ),
    });
    const events = [GEvent.GOODS_UPDATE];
    // The dots follow the bag: they are weighed again when goods change. The jade button has none.
    dots(
      this,
      { on: oneBtn.drawBtn, rule: () => enough(costOf(1)), events },
      { on: tenBtn.drawBtn, rule: () => enough(costOf(TEN)), events },
    );
    App.enterFrame.registeEnterFrame2(this.turn, this);
  }

  override initData(): void {
    setScene(this, {
      name: Language.getString('mines_summon_name'),
      note: Language.getString('mines_summon_note'),
      value: '',
      relic: 'key',
    });
    // Returns a handler rather than drawing at once. The price is worked out at the tap, from the
    // same costOf that the button shows.
    const draw = (count: number) => () =>
      this.luck.start({
        gates: [switchOn(SUMMON)],
        price: costOf(count),
        send: () => DragonMsgProxy.summon(count),
      });
    const jade = { tid: StaticData.TID_JADE_ID, count: SUMMON_JADE };
    this.oneBtn.show({ label: Language.getString('mines_summon_one'), goods: costOf(1), draw: draw(1) });
    this.tenBtn.show({ label: Language.getString('mines_summon_ten'), goods: costOf(TEN), draw: draw(TEN) });
    this.oneGlodBtn.show({
      label: Language.getString('mines_summon_jade'),
      goods: jade,
      draw: () =>
        this.luck.start({ gates: [switchOn(SUMMON)], price: jade, send: DragonMsgProxy.summonByJade }),
    });
    // Places the things at once; until the first turn they would all lie on one spot.
    this.turn();
  }

  /** The things float around the trunk, those behind it smaller. */
  private turn(): void {
    // Late frames are made up for by their steps, and at least one step is taken. At 0.25 degrees
    // a step, a full round takes 1440 steps.
    this.angle += ORBIT.pace * Math.max(App.enterFrame.steps, 1);
    for (const [index, thing] of this.things.entries()) {
      // The things share the circle evenly: with four of them, the second is 90 degrees ahead of
      // the first.
      const way = ((this.angle + (360 * index) / this.things.length) * Math.PI) / 180;
      // Runs from 0 at the back to 1 in front. At 90 degrees the sine is 1, so y is 44 and the
      // scale 1; at 270 degrees y is -44 and the scale 0.72.
      const near = (1 + Math.sin(way)) / 2;
      thing.x = ORBIT.x * Math.cos(way);
      thing.y = ORBIT.y * Math.sin(way);
      thing.scaleX = thing.scaleY = SMALL + (1 - SMALL) * near;
      thing.alpha = SMALL + (1 - SMALL) * near;
    }
  }

  /**
   * With the box ticked the cards are skipped, and done is called at once. Otherwise it waits as
   * the cards' over callback, which has to be set before they are shown.
   */
  private reveal(won: readonly GoodsInfo[], done: () => void): void {
    if (this.effctChecbox.selected) {
      showPrizes(won, UIConst.DRAGON_CRAFT);
      done();
      return;
    }
    const cards = new DragonDrawEffect(won);
    cards.over = done;
    cards.show();
  }

  override dispose(): void {
    // Keeps a repeated dispose from running the clean-up twice.
    if (this.destory) return;
    App.enterFrame.unRegisteEnterFrame2(this.turn, this);
    super.dispose();
  }
}

/**
 * Stands below the class that uses it, which works because it is first called when a view is set
 * up, after the module has loaded.
 */
const costOf = (count: number) =>
  amountsOf(TemplateManager.getConfigValue(ConfigConst.ARTIFACT_LOTTERY_COST), count);

/*
 * Shows the player among four companions and makes each of them a door to its own frame, beside
 * two doors to rankings. `initEvent` sets up the doors and the events, `initData` fills the view
 * and then starts the guides. Both the looks and the marks for today's goal run over `buttons`,
 * which pairs each button with its follower. The looks come from `App.imm` on each update, and
 * nothing is kept here between updates.
 */
import { App } from '#core/App';
import { SwitchHelps } from '#core/gates/SwitchHelps';
import { isopen } from '#core/gates/switches';
import { AvatarConsts } from '#core/tables/AvatarConsts';
import { GEvent } from '#core/tables/GEvent';
import { GuideConst } from '#core/tables/GuideConst';
import { RankType } from '#core/tables/RankType';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import type { Button, DisplayObject, Image, Label } from '#engine';
import { type Door, Doors } from '#hud/base/doors';
import { GOD_RANK_EVENTS, isGodRankOpen } from '#hud/bottom/gates';
import { BaseUI } from '#widgets/base/BaseUI';
import { tabsOf } from '#widgets/base/tabs';
import { showPart } from '#widgets/dialogs/showPart';
import { ownFigure } from '#widgets/figure/ownFigure';
import { setScene } from '#widgets/figure/SceneView';
import type { SubjectView } from '#widgets/figure/SubjectView';
import { figureOf } from '#widgets/growth/looks/figureOf';
import { guide } from '../../character/skills/guide.ts';
import { RANK_LISTS } from '../../goals/rank/rankLists.ts';
import { countsToday } from '../upgrade/countsToday.ts';
import { FOLLOWERS, type FollowerRow, isFollowerDue } from './followers.ts';

const { STEP_1, TYPE_CELESTIAL_PARTNER, TYPE_CELESTIAL_PET, TYPE_CELESTIAL_PET_ACTIVE } = GuideConst;

/** Nobody has seen it yet. */
const SHADE = 0x2b3440;
/**
 * White as a tint leaves the colours of the figure as they are.
 */
const LIT = 0xffffff;

/** A companion on the meadow, with what it is called under its feet. */
type FollowerBtn = Button & {
  figureView: SubjectView;
  levelLab: Label;
  lockImg: Image;
  goalImg: DisplayObject;
};

/**
 * The door listens to the events of all tabs in the follower's frame, as a dot on any of them may
 * change its own. Tabs without a dot add nothing.
 */
const doorOf = (follower: FollowerRow): Door => ({
  label: follower.row.name,
  open: () => follower.way(),
  dot: () => isFollowerDue(follower),
  events: tabsOf(follower.row.frame).flatMap(({ dot }) => dot?.events ?? []),
});

/** The player among the companions, each in the look that it has now. They are the doors to their own frames. */
export class CelestialFrame extends BaseUI {
  declare roleFigureView: SubjectView;
  declare celestialPetBtn: FollowerBtn;
  declare celestialPartnerBtn: FollowerBtn;
  declare celestialFireBtn: FollowerBtn;
  declare celestialZedlingBtn: FollowerBtn;
  declare rankBtn: Button;
  declare godRankBtn: Button;

  override initEvent(): void {
    const { Pet, Partner, Fire, Zedling } = FOLLOWERS;
    // Returns a function, so the switch is read each time the door asks, not once when the doors
    // are made.
    const switched = (id: number) => () => isopen(id);
    new Doors(this, {
      celestialPetBtn: doorOf(Pet),
      celestialPartnerBtn: doorOf(Partner),
      celestialFireBtn: { ...doorOf(Fire), show: switched(1040) },
      celestialZedlingBtn: { ...doorOf(Zedling), show: switched(1064) },
      rankBtn: {
        label: 'bar_ranks',
        art: 'icons/sign/podium.png',
        open: () => this.openRanking(),
        show: () => App.uiset.isRegistered(UIConst.RANK),
      },
      godRankBtn: {
        label: 'bar_god_rank',
        art: 'icons/sign/laurels-trophy.png',
        open: () => SwitchHelps.openGodRank(),
        show: isGodRankOpen,
        dot: 'checkGodRankRedPoint',
        events: GOD_RANK_EVENTS,
      },
    });
    this.listen(GEvent.PLAYER_MODEL_CHANGE, this.__roleModelChangeHandler);
    this.listen(
      [GEvent.IMM_INFO_UPDATE, GEvent.IMM_LIFE_FERE, GEvent.IMM_LIFE_PET, GEvent.PET_EVO_UPDATE],
      this.updateView,
    );
    this.listen([GEvent.FUNNY_TEMP_UPDATE, GEvent.FUNNY_USER_UPDATE], this.updateGoalGiftFlagState);
  }

  /**
   * Everything is drawn before the guides get their buttons. Three of the four guides point at the
   * pet.
   */
  override initData(): void {
    this.__roleModelChangeHandler();
    this.updateView();
    this.updateGoalGiftFlagState();
    guide.execute(TYPE_CELESTIAL_PET, STEP_1, this.celestialPetBtn);
    guide.execute(GuideConst.TYPE_CELESTIAL_PET_STAR, STEP_1, this.celestialPetBtn);
    guide.execute(TYPE_CELESTIAL_PET_ACTIVE, STEP_1, this.celestialPetBtn);
    guide.execute(TYPE_CELESTIAL_PARTNER, STEP_1, this.celestialPartnerBtn);
  }

  /**
   * A further companion needs an entry here as well as a door in `initEvent`; with the door alone
   * it would open its frame but get no figure, level or mark.
   */
  private get buttons(): (readonly [FollowerBtn, FollowerRow])[] {
    const { Pet, Partner, Fire, Zedling } = FOLLOWERS;
    return [
      [this.celestialPetBtn, Pet],
      [this.celestialPartnerBtn, Partner],
      [this.celestialFireBtn, Fire],
      [this.celestialZedlingBtn, Zedling],
    ];
  }

  private __roleModelChangeHandler(): void {
    // The soul comes after the spread so that it wins over the one in `ownFigure`; a missing or
    // empty spirit becomes null.
    const figure = { ...ownFigure(), [AvatarConsts.PART_SOUL]: App.playerVo.spirit || null };
    this.roleFigureView.show({ figure });
  }

  private updateView(): void {
    for (const [button, { row }] of this.buttons) {
      // The defaults stand for a line that the player has no info on: nobody is in use then, so
      // the button is shaded and locked and the level hidden.
      const { use = 0, grade = 0, stempDict = {}, upList = {} } = App.imm.getImmInfoByType(row.type) ?? {};
      const worn = stempDict[use];
      // Of those who are still to come, only the shape of the first one is seen.
      const shown = worn ?? upList[0]?.[0]?.temp;
      // With neither a worn look nor a first one, the figure stays as it was; only tint, lock and
      // level follow.
      if (shown) button.figureView.show({ figure: figureOf(row, shown) });
      button.figureView.tint = worn ? LIT : SHADE;
      showPart(button.lockImg, !worn);
      button.levelLab.text = Language.getString('public013', grade);
      showPart(button.levelLab, !!worn);
    }
    // Adds up all four, also those whose door is switched off. A line without info counts 0, so
    // powers of 300, 120 and two missing ones show 420.
    const powers = this.buttons.map(([, { row }]) => App.imm.getImmInfoByType(row.type)?.cap ?? 0);
    setScene(this, { value: powers.reduce((sum, power) => sum + power, 0) });
  }

  /** Marks the companion that today's goal is about. */
  private updateGoalGiftFlagState(): void {
    for (const [button, { row }] of this.buttons) showPart(button.goalImg, countsToday(row));
  }

  /** On the list of the pets: the first companion that everybody has. */
  private openRanking(): void {
    // The list is chosen before the window opens. If no list had this type, the choice would be
    // -1.
    App.rank.selectBtn = RANK_LISTS.findIndex(({ type }) => type === RankType.rank_pet);
    App.ui.openMain(UIConst.RANK);
  }
}

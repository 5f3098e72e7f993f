/*
 * Shows knights order by order on a page whose general behaviour comes from PartSetPage. The
 * constant set tells that page which orders exist, which knights belong to them, how far each
 * order has come and what each card looks like. The class adds what is particular to knights: the
 * popup of a single knight, the scene of the chosen order, three doors and one button that raises
 * stars. Levels, stars and powers are read from App.knight at each drawing, so no copy is kept
 * here.
 */
import { App } from '#core/App';
import { partsOf, templateOf } from '#core/growth/attributes';
import type { Reached } from '#core/growth/membersAbove';
import { Color } from '#core/tables/Color';
import { StaticData } from '#core/tables/StaticData';
import { UIConst } from '#core/tables/UIConst';
import { Language } from '#core/text/Language';
import type { Button, Image, Label } from '#engine';
import { Doors } from '#hud/base/doors';
import { RedPointUtils } from '#redpoint/RedPointUtils';
import { IconManager } from '#widgets/base/IconManager';
import { setScene } from '#widgets/figure/SceneView';
import type { RaiseAllButton } from '#widgets/growth/RaiseAllButton';
import { activateAll } from '#widgets/growth/sets/activateAll';
import { type PartSet, PartSetPage } from '#widgets/growth/sets/PartSetPage';
import { PhasesPopup } from '#widgets/growth/sets/PhasesPopup';
import { combineDoor, goalDoor } from '../../talismans/cards/doors.ts';
import { figureOf, listedKnights } from './cards.ts';
import { bonusOf, KnightOp, knightLevels, knightStars, knightsOf, knightTypes } from './growth.ts';
import { KnightItemView } from './KnightItemView.ts';
import { KnightMsgProxy } from './KnightMsgProxy.ts';
import { orderCalls } from './rules.ts';

/**
 * The name sits on the first level of an order; an unknown order gives an empty text.
 */
const nameOf = (type: number): string => App.knight.getKnightType()[type]?.[0]?.name ?? '';

const knightSet: PartSet = {
  ways: [knightLevels, knightStars],
  group: knightTypes,
  groups: () => partsOf(knightTypes),
  partsOf: listedKnights,
  reach: (type) => knightTypes.progress(type),
  signOf: (type) => ({ text: nameOf(type), dot: orderCalls(type) }),
  // A knight without a template still gets a card, with an empty name and no dot. At 0 stars the
  // note is empty, at 3 it reads "★3".
  cardOf(knight) {
    const template = templateOf(knightLevels, knight);
    const star = knightStars.grade(App.knight, knight);
    return {
      name: template?.name ?? '',
      quality: template?.qua,
      figure: figureOf(knight),
      note: star ? `★${star}` : '',
      dot: !!template && RedPointUtils.checkKnightByTemp(template),
    };
  },
};

type DoorName = 'typeBtn' | 'goalGiftBtn' | 'enterBtn';

/** The knights by their orders. Each is raised by himself, and with all of them their order. */
export class KnightCardView extends PartSetPage {
  declare attrTxt: Label;
  declare typeBtn: Button & { artImg: Image };
  declare goalGiftBtn: Button;
  declare enterBtn: Button;
  declare oneKeyBtn: RaiseAllButton;
  protected override readonly set = knightSet;
  /**
   * Undefined until initEvent has run, hence the optional call in showGroup.
   */
  private doors: Doors<DoorName> | undefined;

  override initEvent(): void {
    super.initEvent();
    this.doors = new Doors(this, {
      typeBtn: {
        label: 'knights_levels',
        // The group is read when the door opens, so the popup belongs to the order then on show.
        open: () => App.ui.popup(UIConst.KNIGHT, PhasesPopup, null, knightTypes, this.group),
      },
      goalGiftBtn: goalDoor(StaticData.TID_KNIGHT_SOUL),
      enterBtn: combineDoor(UIConst.KNIGHT),
    });
  }

  protected override openPart(knight: number): void {
    App.ui.popup(UIConst.KNIGHT, KnightItemView, null, knight);
  }

  /**
   * The colour depends on whether all knights needed are there, and the text then tells how many
   * of them, such as 3 of 5.
   */
  protected override conditionOf(_type: number, { have, need, all }: Reached): string {
    return Language.getString('knights_progress', all ? Color.B_S : Color.C_S, have, need);
  }

  protected override showGroup(type: number): void {
    const { knightInfos } = App.knight;
    const knights = knightsOf(type);
    // Sorts a copy, so the list of knightsOf keeps its order. With levels 3, 7 and 7 the second
    // knight stands in the scene, since equal levels keep their order. Knights without a level
    // count as 0.
    const best = knights.toSorted((a, b) => (knightInfos[b] ?? 0) - (knightInfos[a] ?? 0))[0] ?? 0;
    const bonus = bonusOf(type, knightTypes.grade(App.knight, type));
    setScene(this, {
      name: nameOf(type),
      note: Language.getString('power_held'),
      value: knights.reduce((sum, knight) => sum + (knightInfos[`cap_${knight}`] ?? 0), 0),
      figure: figureOf(best),
    });
    this.typeBtn.artImg.source = IconManager.getKnightIconByTid(null, type);
    this.attrTxt.textFlow = Language.getFlow('knight35', nameOf(type), bonus, bonus);
    // Covers the knights of all orders and not only the one on show. Each gets a star request of
    // his own.
    activateAll(
      this.oneKeyBtn,
      knightStars,
      (knight) => KnightMsgProxy.sendKnightOp(KnightOp.STAR, knight),
      partsOf(knightTypes).flatMap(listedKnights),
    );
    this.doors?.update();
  }
}

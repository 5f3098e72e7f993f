/*
 * Lays out the talisman pages as skins, keyed by the names of their views. The ids given here are
 * the fields through which the views reach their parts. Distances from the bottom are built from a
 * few shared heights, and the talent tree is reckoned from one table of places, which feeds both
 * the list and the lines between its rows.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  Path,
  Skin,
  type SkinData,
  spots,
} from '#engine/skin/parts';
import { SceneButtons } from '#widgets/growth/looks/index';
import { familyColor, Gallery, MainAction, PageAreaLook } from '#widgets/look/index';

/**
 * Height kept free at the bottom for the main button; what lies above adds to it.
 */
const ACTION = 62;
/**
 * Height of the comparison between this grade and the next on the smelting page.
 */
const GIVES = 92;
/** Two rows of shapes leave less. */
const SHORT = 74;

/** Ten stars around the furnace, and below it what the next grade takes and gives. */
const smelt = (
  <Skin>
    <SceneButtons paged>
      <Button id="attrPillBtn" kind="entry" />
      <Button id="pillBtn" kind="entry" />
      <Button id="bigSkillBtn" kind="entry" labelKey="talisman_skill" />
      <Button id="wearBtn" kind="entry" labelKey="fashion_wear" />
      <Part is="WarOrderButton" id="advanceBtn" warOrder={16} />
    </SceneButtons>
    <Image source="relic/furnace.png" width={164} height={164} horizontalCenter={0} top={42} />
    <Part is="StarRing" id="starView" places={10} size={42} horizontalCenter={0} top={2} />
    <Group id="gradeGroup" left={0} right={0} bottom={0} height={ACTION + GIVES + 40}>
      <Part is="LevelBar" id="proBar" left={0} right={0} top={0} />
      <Part is="NowNext" id="nowNext" left={0} right={0} top={28} height={GIVES} />
      <Part
        is="RaiseButton"
        id="smeltBtn"
        kind="plain"
        left={118}
        width={126}
        bottom={6}
        labelKey="talisman11"
      />
      <Part
        is="RaiseButton"
        id="oneKeyBtn"
        kind="main"
        left={252}
        right={0}
        bottom={0}
        labelKey="talisman15"
        holds
      />
    </Group>
    <Label
      id="descImg"
      style="text"
      size={18}
      left={40}
      right={40}
      bottom={ACTION + 40}
      textAlign="center"
      textKey="talisman_sleeps"
    />
    <Group left={4} width={112} bottom={16} layout={columns({ align: 'middle' })}>
      <Part is="CostLine" id="itemView" partly />
    </Group>
    <Part is="RaiseButton" id="activeBtn" kind="main" left={136} right={0} bottom={0} labelKey="public012" />
  </Skin>
);

/**
 * Stacked from the bottom: the comparison starts at 64 and ends at 138, the description sits at
 * 142, and the gallery stops at 162.
 */
const shapes = (
  <Skin>
    <SceneButtons paged>
      <Button id="bigSkillBtn" kind="entry" labelKey="talisman_skill" />
    </SceneButtons>
    <Gallery id="itemList" top={0} bottom={ACTION + SHORT + 26} />
    <Label
      id="descLab"
      style="quiet"
      left={0}
      right={0}
      bottom={ACTION + SHORT + 6}
      textAlign="center"
      maxLines={1}
      shrinks
    />
    <Part is="NowNext" id="nowNext" left={0} right={0} bottom={ACTION + 2} height={SHORT} />
    <MainAction is="RaiseButton" id="activeBtn">
      <Part is="CostLine" id="itemView" />
      <Button id="wearBtn" width={126} labelKey="fashion_wear" />
    </MainAction>
  </Skin>
);

/** The middles of the talents, row by row. */
const [TOP, STEP] = [50, 118];
/**
 * Holds 1, 2, 3 and 3 talents, nine in all, as many as max_num in CombatTalismanTalentView lets
 * through. The talents fill the places in this order.
 */
const PLACES = [
  [[222], TOP],
  [[130, 314], TOP + STEP],
  [[72, 222, 372], TOP + 2 * STEP],
  [[72, 222, 372], TOP + 3 * STEP],
] as const;
/**
 * Flat pairs of x and y: 222, 50, 130, 168, 314, 168 and so on.
 */
const middles = PLACES.flatMap(([row, y]) => row.flatMap((x) => [x, y]));
/** How far a talent with its name reaches from its middle. */
const REACH = 46;
/** Each row leads to the next one, around the names. */
const ways = PLACES.slice(1).flatMap(([row, y], index) => {
  // slice dropped the first row, so index already points at the row above.
  const [above, from] = PLACES[index];
  // Between the rows at 50 and 168 this is 109. The lines run from 96 down to 109, across from 130
  // to 314, and down again to 122, where the next talents begin.
  const middle = (from + y) / 2;
  return [
    ...above.map((x) => `M${x} ${from + REACH} V${middle}`),
    `M${Math.min(...row, ...above)} ${middle} H${Math.max(...row, ...above)}`,
    ...row.map((x) => `M${x} ${middle} V${y - REACH}`),
  ];
});

/**
 * The thin line is drawn over the broad one, and the list comes after both. The label for the
 * points ends at 164, just before the first talent, which begins at 167.
 */
const talents = (
  <Skin>
    <Path d={ways.join(' ')} lineColor={familyColor.accentShade} lineWidth={7} />
    <Path d={ways.join(' ')} lineColor={familyColor.accent} lineWidth={1.5} lineAlpha={0.7} />
    <List id="itemArray" fill itemRenderer="CombatTalismanTalentItem" layout={spots(middles)} />
    <Label id="talentLab" style="gold" size={19} left={4} top={8} maxWidth={160} />
    <Label id="descLab" style="quiet" size={15} right={4} top={8} width={150} textAlign="right" />
  </Skin>
);

/**
 * The height of 92 is twice REACH, so the lines end right at the edges of the cell.
 */
const talent = (
  <Skin width={110} height={92}>
    <Group horizontalCenter={0} top={0}>
      <Part is="GrowthCell" id="cell" />
    </Group>
  </Skin>
);

/**
 * A view and its skin find each other by this key, so renaming the class means renaming it here.
 */
export const skins: Record<string, SkinData> = {
  CombatTalismanView: PageAreaLook('talisman_smelt', 'talisman_skins', 'talisman_talents'),
  CombatTalismanSmeltView: smelt,
  CombatTalismanSkinView: shapes,
  CombatTalismanTalentView: talents,
  CombatTalismanTalentItem: talent,
};

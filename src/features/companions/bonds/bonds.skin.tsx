/*
 * Lays out the bond popup with its tabs and talisman cells, and the evolution page with its nodes
 * and arrows. The ids are the link to the code: the view classes declare fields of the same names
 * and write texts, pictures and visibility into them. Several sizes here have to agree with
 * numbers in ImmortalEvoView, which works out positions itself. The record at the end gives the
 * skins their names.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  Rectangle,
  rows,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { SceneButtons } from '#widgets/growth/looks/index';
import {
  Card,
  Chosen,
  color,
  familyColor,
  MainAction,
  Popup,
  RedDot,
  Showcase,
  Veil,
} from '#widgets/look/index';

// The bond of a companion

const LAND = { width: 424, height: 232 };
/**
 * Three talismans fill the row exactly: 3 * 134 + 2 * 11 = 424, the width of LAND. A fourth would
 * need 569.
 */
const TALISMAN = { width: 134, height: 192, gap: 11 };

/**
 * The tab group is empty here and filled by createTab. The list names its renderer by a string,
 * which works because ImmortalLifeItemView registers itself under it.
 */
const bond = (
  <Popup width={452}>
    <Showcase family="companions" view="dusk-pavilion-lanterns-bond" {...LAND}>
      <Group id="selectGroup" left={4} top={12} layout={columns({ gap: 2 })} />
    </Showcase>
    <List
      id="itemGroup"
      itemRenderer="ImmortalLifeItemView"
      layout={columns({ gap: TALISMAN.gap, justify: 'center' })}
      width={LAND.width}
      height={TALISMAN.height}
    />
  </Popup>
);

/** A tier, as a disc on the scene over its name. */
const tier = (
  <Skin width={78} height={70}>
    <Rectangle
      width={48}
      height={48}
      horizontalCenter={0}
      radius={24}
      color={familyColor.accentInk}
      lineColor={color.edge}
      lineWidth={2}
      states={{
        selected: { color: familyColor.accentFrom, colorTo: familyColor.accentTo, lineColor: 0xffffff },
      }}
    />
    <Image
      id="seleletDisplay"
      width={30}
      height={30}
      horizontalCenter={0}
      top={9}
      tint={familyColor.accent}
      states={{ selected: { tint: familyColor.accentInk } }}
    />
    <Label
      id="labelDisplay"
      style="count"
      stroke={3}
      maxLines={1}
      shrinks
      maxWidth={76}
      horizontalCenter={0}
      top={50}
    />
    <Image id="iconDisplay" width={16} height={16} horizontalCenter={20} top={-2} />
  </Skin>
);

/**
 * The veil's radius of 38 is half the 76 of the icon's box, so it covers a full circle. The cell's
 * code puts each condition on a line of its own, so maxLines limits how many of them can be read.
 */
const talisman = (
  <Skin width={TALISMAN.width} height={TALISMAN.height}>
    <Card fill padding={[6, 8]}>
      <Group width={76} height={76} horizontalCenter={0} top={2}>
        <Part is="ImageIcon" id="itemIcon" fill />
        <Veil id="maskImg" sign="goods_json.cell_lock_png" size={26} radius={38} />
      </Group>
      <Label id="nameLab" style="gold" size={18} horizontalCenter={0} top={84} />
      <Label
        id="conditionLab"
        style="quiet"
        size={15}
        left={0}
        right={0}
        top={110}
        textAlign="center"
        maxLines={4}
      />
    </Card>
    <RedDot id="redImg" />
  </Skin>
);

// Evolution

const LINEUP = 88;
/**
 * The strip at the bottom that is kept for the buttons; the card with the texts and the cost
 * stands on top of it.
 */
const ACTION = 70;

/**
 * The size of evoGroup follows from the grid in ImmortalEvoView: 3 * 113 + 89 = 428 and 2 * 72 +
 * 46 = 190. Its left is just a start, as showPet sets it anew for each pet. The two buttons at the
 * bottom can share a place because showNode shows one and hides the other.
 */
const evolution = (
  <Skin>
    <SceneButtons lined>
      <Button id="talentBtn" kind="entry" labelKey="bonds_talent" />
    </SceneButtons>
    <Part is="LookLineup" id="itemList" left={0} right={0} top={2} />
    <Group id="evoGroup" left={8} top={LINEUP + 14} width={428} height={190} />
    <Card left={0} right={0} bottom={ACTION} height={78} padding={[12, 8]}>
      <Group left={0} verticalCenter={0} layout={rows({ gap: 3 })}>
        <Label id="evoName" style="gold" size={18} />
        <Label id="attr" style="text" size={16} />
        <Group id="condGroup" layout={columns({ gap: 6 })}>
          <Label style="quiet" size={15} textKey="bonds_needs" />
          <Label id="cond" style="quiet" size={15} />
        </Group>
      </Group>
      <Group id="costGroup" right={0} top={0} layout={rows({ gap: 3, align: 'right' })}>
        <Label id="costDesc" style="quiet" size={15} textKey="immevo1" />
        <Part is="CostLine" id="costItems" />
      </Group>
    </Card>
    <MainAction is="RaiseButton" id="evoBtn" labelKey="immevo2" />
    <Button id="skipBtn" kind="main" left={52} right={52} bottom={4} labelKey="immevo11" />
  </Skin>
);

/**
 * Width and height have to equal NODE in ImmortalEvoView, or the nodes would no longer sit centred
 * on the points between which the arrows are placed.
 */
const node = (
  <Skin width={89} height={46}>
    <Rectangle
      id="groundRect"
      fill
      radius={12}
      color={familyColor.accentShade}
      colorTo={familyColor.accentInk}
      lineColor={familyColor.accent}
      lineWidth={1.5}
      lineAlpha={0.6}
    />
    <Group left={4} right={4} verticalCenter={0} layout={rows({ gap: 0, align: 'center' })}>
      <Label id="nameLab" style="text" size={15} bold maxLines={1} shrinks maxWidth={80} />
      <Label id="proLab" style="quiet" size={14} />
    </Group>
    <Image
      id="doneImg"
      source="goods_json.cell_worn_png"
      width={18}
      height={18}
      right={-5}
      bottom={-5}
      touchEnabled={false}
    />
    <Chosen radius={12} />
    <RedDot id="redImg" />
  </Skin>
);

/**
 * The skin has no size and the picture is anchored at its middle, 11 of 22. So the position that
 * the view sets is the centre of the arrow, and turning it by a scale of -1 leaves it in place.
 */
const arrow = (
  <Skin width={0} height={0}>
    <Image id="arrow" width={22} height={22} anchorX={11} anchorY={11} />
  </Skin>
);

/**
 * Five keys are the names of view classes. ImmortalLifeBtnSkin belongs to no class: createTab asks
 * the theme for it by that name, so the two have to change together.
 */
export const skins: Record<string, SkinData> = {
  ImmortalLifeView: bond,
  ImmortalLifeBtnSkin: tier,
  ImmortalLifeItemView: talisman,
  ImmortalEvoView: evolution,
  ImmEvoNode: node,
  ImmEvoArrow: arrow,
};

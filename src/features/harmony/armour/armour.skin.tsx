/*
 * Lays out the two rings of pieces, the gift list with its rows, and the popups and frames around
 * them. The rows and rings are built here, while the page with its two tabs and both raise popups
 * come from shared looks that get only keys and scenes. Everything ends up in `skins` under a
 * name, and lists refer to their rows by such a name. The `id` of a part is how tests, and whoever
 * fills the skin, reach it, so it has to change in both places at once.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  Part,
  Rectangle,
  rows,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { RaiseLook, SceneButtons } from '#widgets/growth/looks/index';
import { Card, color, Frame, PageAreaLook, PictureButton, RedDot, Ring, RowList } from '#widgets/look/index';

/**
 * Both sides of the square for a piece. The icon of 54 leaves 7 free at the left and right.
 */
const PLACE = 68;
/**
 * Half of this is the corner radius, so the ends are fully round. With `bottom={-7}` the plate
 * hangs 7 below the square and covers its lowest 13.
 */
const PLATE = 20;
/**
 * The parts below and inside the ring are placed from this height. The button gets top 4 + 161 -
 * 48 = 117, which puts its middle at 165, the middle of the ring. That 48 is half its size of 96,
 * and both must change together. The card starts at 338, 12 below the ring's end.
 */
const RING = 322;

/** A piece over how far it has come. */
const piece = (
  <Skin width={PLACE} height={PLACE}>
    <Image source="core_json.quality_6_png" fill />
    <Image id="typeIcon" width={48} height={48} horizontalCenter={0} top={6} />
    <Part is="ImageIcon" id="itemView" width={54} height={54} horizontalCenter={0} top={5} />
    <Group horizontalCenter={0} bottom={-7} height={PLATE} touchEnabled={false}>
      <Rectangle fill radius={PLATE / 2} color={0x141c2e} fillAlpha={0.92} lineColor={color.cardLine} />
      <Group fill layout={columns({ align: 'middle', justify: 'center', padding: { left: 9, right: 9 } })}>
        <Label id="gradeTxt" style="text" size={14} />
      </Group>
    </Group>
    <RedDot id="redPoint" />
  </Skin>
);

/** The pieces around their suit, and what it is about. */
const ring = (picture: 'step' | 'grade', textKey: 'harmony_ring_1' | 'harmony_ring_2'): SkinData => (
  <Skin>
    <SceneButtons lined paged>
      <Button id="giftBtn" kind="entry" labelKey="harmony_gifts" />
    </SceneButtons>
    <Ring id="itemList" itemRenderer="HarmonyArmorStepItem" top={4} height={RING}>
      <Label
        id="suitLab"
        style="heading"
        size={21}
        maxWidth={230}
        maxLines={1}
        shrinks
        horizontalCenter={0}
        top={86}
      />
      <Label id="levelLab" style="gold" size={19} horizontalCenter={0} bottom={78} />
    </Ring>
    <PictureButton
      id="suitBtn"
      source={`harmonyarmor_json.harmonyarmor_${picture}_icon_png`}
      size={96}
      horizontalCenter={0}
      top={4 + RING / 2 - 48}
    />
    <Card left={0} right={0} top={RING + 16} height={60}>
      <Label
        textKey={textKey}
        style="quiet"
        size={16}
        left={14}
        width={330}
        verticalCenter={0}
        maxLines={2}
        shrinks
      />
      <Label id="nextLab" style="number" size={24} right={16} verticalCenter={0} />
    </Card>
  </Skin>
);

/**
 * The list is tied to top 34 and bottom 0, so it takes whatever height the description leaves.
 */
const rewards = (
  <Skin>
    <Label
      id="descLab"
      textKey="armor3"
      style="quiet"
      horizontalCenter={0}
      top={4}
      width={430}
      textAlign="center"
    />
    <RowList
      id="itemList"
      scrollerId="itemScroller"
      itemRenderer="HarmonyArmorRewardItem"
      gap={8}
      top={34}
      bottom={0}
    />
  </Skin>
);

/**
 * `haveBuyImg` is a label in spite of its name. It starts hidden because it lies over the price
 * and the button.
 */
const gift = (
  <Skin width={444} height={124}>
    <Card fill />
    <Label id="titleLab" style="gold" left={14} top={12} maxWidth={410} maxLines={1} shrinks />
    <Part is="PreviewList" id="itemList" left={10} width={270} top={42} />
    <Group right={16} top={40} width={130} layout={rows({ gap: 6, align: 'center' })}>
      <Group layout={columns({ gap: 5, align: 'middle' })}>
        <Part is="ImageIcon" id="costIcon" width={24} height={24} />
        <Label id="priceLab" style="text" size={18} />
      </Group>
      <Button id="buyBtn" kind="gold" width={120} labelKey="shop6" />
    </Group>
    <Label
      id="haveBuyImg"
      textKey="harmony_bought"
      style="gold"
      size={20}
      right={30}
      verticalCenter={10}
      visible={false}
    />
  </Skin>
);

/**
 * Both rings use the same piece as their row, so a change to it shows in forging and tuning alike.
 */
export const skins: Record<string, SkinData> = {
  HarmonyArmorStepItem: piece,
  HarmonyArmorStepView: ring('step', 'harmony_ring_1'),
  HarmonyArmorGradeView: ring('grade', 'harmony_ring_2'),
  HarmonyArmorView: PageAreaLook('harmony_forging', 'harmony_tuning'),
  HarmonyArmorStepPopUI: RaiseLook({
    titleKey: 'harmony_forge',
    family: 'companions',
    view: 'aurora-stupa-crystal-forge',
  }),
  HarmonyArmorGradePopUI: RaiseLook({
    titleKey: 'harmony_tune',
    family: 'companions',
    view: 'dusk-stupa-lotus-tune',
    holds: true,
  }),
  HarmonyArmorRewardFrame: (
    <Frame
      family="shop"
      scene={{ view: 'aurora-gate-lantern-gifts', relic: 'gift', nameKey: 'harmony_armour_title' }}
      titleKey="harmony_gifts"
      height={760}
      tabs
    />
  ),
  HarmonyArmorRewardView: rewards,
  HarmonyArmorRewardItem: gift,
};

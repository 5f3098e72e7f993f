/*
 * Lays out both devil screens and the talisman in their rows. `frame` builds a whole screen from
 * the cell's name, the scene and the title, while `talisman` is one skin shared by both cells. The
 * ids are the handles by which the views fill, show and hide the parts, so several parts may lie
 * in the same place here and take turns at run time.
 */
import {
  Button,
  columns,
  Group,
  Label,
  Part,
  Path,
  Rectangle,
  Skin,
  type SkinData,
  ToggleButton,
} from '#engine/skin/parts';
import { Card, Chosen, Frame, Laurels, Lineup } from '#widgets/look/index';
import { HEIGHTS } from './rules.ts';

/**
 * The height of the scene above the body. Positions over the scene are reckoned back from it: 46 -
 * 262 puts the group of limited drops at -216.
 */
const SCENE = 262;
/**
 * Also sets the height of the row: it ends at 122, the card with the power begins at 140 and ends
 * at 210, and the spoils follow at 222. A taller cell means moving both.
 */
const CELL = { width: 76, height: 122 } as const;
/** Paper, and the ink of charms. */
const PAPER = { color: 0xf5dd97, colorTo: 0xd9a650 } as const;
/**
 * Used for the strokes, the inner border and the chapter, so that the whole charm is written in
 * one colour.
 */
const INK = 0xa32b22;

/**
 * `cell` names the renderer of the row and must fit the view, because each renderer reads its own
 * track for what is sealed. `goBtn` and `allClear` overlap at the bottom; the view shows one of
 * them at a time. The body is tied to top and bottom, so moving its top for the tabs also needs a
 * taller frame.
 */
const frame = (
  cell: 'FuDevilItemView' | 'FuDevilItemViewNew',
  view: string,
  titleKey: 'devil_title' | 'devil_again',
) => (
  <Frame family="battle" height={HEIGHTS[0]} scene={{ view, height: SCENE }} titleKey={titleKey}>
    <Group id="limitGetGroup" left={0} top={46 - SCENE} width={150} height={104}>
      <Rectangle fill radius={10} color={0x1a1014} fillAlpha={0.72} />
      <Label style="gold" size={15} textKey="devil_extra" horizontalCenter={0} top={5} />
      <Part is="GoodsItemView" id="goodSItem" width={50} height={50} horizontalCenter={0} top={26} />
      <Label
        id="countDown"
        style="quiet"
        size={13}
        width={146}
        textAlign="center"
        horizontalCenter={0}
        top={80}
        maxLines={1}
        shrinks
      />
    </Group>
    <Group id="tabGroup" left={0} right={0} top={0} layout={columns({ gap: 7 })}>
      <ToggleButton id="firstBtn" kind="battleTab" labelKey="devil_title" percentWidth={50} />
      <ToggleButton id="secondBtn" kind="battleTab" labelKey="devil_again" percentWidth={50} />
    </Group>
    <Group id="bodyGroup" left={0} right={0} top={0} bottom={0}>
      <Lineup itemRenderer={cell} right={0} top={0} height={CELL.height} />
      <Card left={0} right={0} top={140} height={70} padding={[12, 8]}>
        <Label style="quiet" textKey="devil_power" left={0} top={0} />
        <Label id="numView" style="number" size={28} left={0} top={18} />
        <Label id="vipNumView" style="gold" size={20} left={130} top={24} />
        <Group right={0} top={12} layout={columns({ gap: 8, align: 'middle' })}>
          <Button id="jumpBtn1" kind="pill" />
        </Group>
      </Card>
      <Group left={0} right={0} top={222} height={84}>
        <Card fill />
        <Part is="PreviewList" id="dataGroup" left={10} width={424} top={10} />
      </Group>
      <Group
        left={0}
        right={0}
        bottom={74}
        height={40}
        layout={columns({ gap: 10, align: 'middle', justify: 'center' })}
      >
        <Label id="challengeTxt" style="text" />
        <Button id="jumpBtn2" kind="pill" />
      </Group>
      <Button id="goBtn" kind="main" left={60} right={60} bottom={0} />
      <Label id="allClear" style="gold" size={20} horizontalCenter={0} bottom={18} />
      <Laurels id="hadGetImg" textKey="devil_all" horizontalCenter={0} bottom={44} />
    </Group>
  </Frame>
);

/** The stroke that every charm begins with, and the one that closes it. */
const HEAD = 'M0 8 C8 -2 16 -2 22 6 C28 -2 36 -2 44 8 M22 6 V15';
/**
 * As wide as the head stroke, 44. Drawn at x 16 both end at 60, which leaves 16 on either side of
 * a cell of 76.
 */
const TAIL = 'M0 0 C10 8 18 -4 26 4 C32 10 38 2 44 6';

/**
 * Later parts cover earlier ones: the seal lies over the figure, the dark sheet over the whole
 * paper, and the mark of the chosen cell over that. The renderer shows `beatenImg` for sealed
 * devils and `darkImg` for those still to come, so the next one has neither.
 */
const talisman = (
  <Skin {...CELL}>
    <Rectangle left={3} right={3} top={0} bottom={0} radius={3} {...PAPER} lineColor={0x8f5f24} />
    <Rectangle left={8} right={8} top={5} bottom={5} lineColor={INK} lineWidth={1.5} />
    <Path d={HEAD} x={16} y={13} lineColor={INK} lineWidth={2.5} />
    <Part is="SubjectView" id="headImg" x={CELL.width / 2} y={84} tall={46} broad={58} />
    <Label
      id="chapterLab"
      style="text"
      size={14}
      bold
      textColor={INK}
      horizontalCenter={0}
      bottom={8}
      width={66}
      textAlign="center"
      maxLines={1}
      shrinks
    />
    <Path d={TAIL} x={16} y={87} lineColor={INK} lineWidth={2} />
    <Group id="beatenImg" right={4} top={44} width={26} height={26}>
      <Rectangle fill radius={4} color={0xc4372a} />
      <Rectangle left={5} right={5} top={5} bottom={5} lineColor={0xf7e6c0} lineWidth={2} />
      <Path d="M8 8 L18 18 M18 8 L8 18" lineColor={0xf7e6c0} lineWidth={2} />
    </Group>
    <Rectangle
      id="darkImg"
      left={3}
      right={3}
      top={0}
      bottom={0}
      radius={3}
      color={0x1d1210}
      fillAlpha={0.55}
    />
    <Chosen radius={4} />
  </Skin>
);

/**
 * The keys are the class names of the views and renderers. A new subclass of either needs an entry
 * of its own here, even where it shares a skin as the two cells do.
 */
export const skins: Record<string, SkinData> = {
  FuDevilView: frame('FuDevilItemView', 'dusk-gate-pine-devils', 'devil_title'),
  FuDevilViewNew: frame('FuDevilItemViewNew', 'rain-stupa-rock-seals', 'devil_again'),
  FuDevilItemView: talisman,
  FuDevilItemViewNew: talisman,
};

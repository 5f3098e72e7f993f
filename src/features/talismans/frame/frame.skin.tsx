/*
 * Describes how the talisman frame, its page of legends and a row of that page look. The skins
 * hold places, styles and ids but no behaviour; code finds the parts by their ids, as the test
 * does with activeBtn and redPointImg.
 */
import { Button, Group, Image, Label, Part, Rectangle, rows, Skin, type SkinData } from '#engine/skin/parts';
import { LAND_HEIGHT, SceneButtons } from '#widgets/growth/looks/index';
import { CardGround, Chosen, Frame, MainAction, RedDot, RowList } from '#widgets/look/index';

const frame = (
  <Frame
    family="realm"
    scene={{ view: 'pine-rock-stable', hours: ['dawn', 'mist', 'aurora', 'dusk'], height: LAND_HEIGHT }}
    titleKey="talismans_title"
    height={776}
    tabs="beside"
  />
);

/**
 * Height kept free for the action below the list. The list ends 62 + 8 = 70 above the bottom, and
 * the line for a legend that is awake stands about 21 above it, in the same strip.
 */
const ACTION = 62;

const legends = (
  <Skin>
    <SceneButtons>
      <Button id="skillBtn" kind="entry" labelKey="talisman06" />
    </SceneButtons>
    <RowList
      id="legendList"
      itemRenderer="TalismanLegendItem"
      requireSelection
      gap={8}
      padding={6}
      left={-6}
      right={-6}
      top={-6}
      bottom={ACTION + 8}
    />
    <Label
      id="awakeLab"
      style="quiet"
      size={17}
      horizontalCenter={0}
      bottom={ACTION / 3}
      textKey="talismans_awake"
    />
    <MainAction is="RaiseButton" id="activeBtn" labelKey="public012" />
  </Skin>
);

/**
 * The square of the picture. The row is 78 + 16 = 94 high, which leaves 8 above and below, and the
 * words begin at 98.
 */
const SIDE = 78;

/** A thing on its ground, and beside it what is told of it. */
const legend = (
  <Skin width={444} height={SIDE + 16}>
    <CardGround />
    <Group left={8} top={8} width={SIDE} height={SIDE}>
      <Image id="qualityImg" fill />
      <Part
        is="ImageIcon"
        id="item"
        percentWidth={84}
        percentHeight={84}
        horizontalCenter={0}
        verticalCenter={0}
      />
      <Rectangle id="shadeImg" fill radius={8} color={0x0a0f14} fillAlpha={0.62} touchEnabled={false} />
      <Image
        id="lockImg"
        source="goods_json.cell_lock_png"
        width={28}
        height={28}
        horizontalCenter={0}
        verticalCenter={0}
      />
    </Group>
    <Group left={SIDE + 20} right={12} verticalCenter={0} layout={rows({ gap: 2 })}>
      <Label id="nameLab" style="heading" size={20} />
      <Label id="desc" style="text" size={15} maxWidth={326} />
      <Label id="needLab" style="gold" size={15} />
    </Group>
    <Chosen />
    <RedDot id="redPointImg" />
  </Skin>
);

export const skins: Record<string, SkinData> = {
  TalismanFrame: frame,
  TalismanLegendView: legends,
  TalismanLegendItem: legend,
};

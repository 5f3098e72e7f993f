import { Group, Label, Part, Path, Rectangle, rows, Skin, type SkinData } from '#engine/skin/parts';
import { Frame } from '#widgets/look/index';

const SKY = { width: 444, height: 500 } as const;
/** A wall of roofs, far below. */
const ROOFS =
  'M0 470 L40 440 L96 440 L120 462 L150 446 L214 446 L240 468 L276 434 L340 434 L366 462 L396 448 L444 448 V500 H0 Z';
/** Puffs of the clouds, the far ones first: where they are, how large, and their colour. */
const PUFFS = [
  ...[
    [-60, -70, 150],
    [70, -96, 160],
    [176, -62, 120],
    [262, -100, 170],
    [372, -74, 140],
  ].map((puff) => [...puff, 0xb8707c]),
  ...[
    [-30, -74, 110],
    [24, -60, 90],
    [84, -92, 120],
    [150, -96, 130],
    [214, -70, 96],
    [268, -92, 130],
    [340, -98, 110],
    [392, -70, 110],
  ].map((puff) => [...puff, 0xf3cfc4]),
  ...[
    [-40, -92, 110],
    [30, -84, 96],
    [96, -112, 124],
    [206, -90, 100],
    [276, -112, 130],
    [386, -90, 110],
  ].map((puff) => [...puff, 0xfff1e8]),
];

const view = (
  <Skin>
    <Label id="descLab" style="quiet" width={SKY.width} textAlign="center" />
    <Group left={0} right={0} top={46} height={SKY.height} clipRadius={14}>
      <Rectangle fill color={0x3a1730} colorTo={0x8a2f3a} />
      <Path d={ROOFS} color={0x2a1220} />
      <Group id="rainGroup" left={40} right={0} top={0} bottom={0} />
      {PUFFS.map(([x, y, size, color]) => (
        <Rectangle
          x={x}
          y={y}
          width={size}
          height={size}
          radius={size / 2}
          color={color}
          touchEnabled={false}
        />
      ))}
      <Label id="caughtLab" style="gold" size={20} right={16} bottom={12} />
      <Group
        horizontalCenter={0}
        verticalCenter={0}
        layout={rows({ gap: 10, align: 'center' })}
        touchEnabled={false}
      >
        <Label id="nextLab" style="heading" size={20} width={340} textAlign="center" />
        <Part is="TimeLabel" id="timeLab" style="gold" size={30} />
        <Part is="PreviewList" id="goodsList" width={360} />
      </Group>
    </Group>
  </Skin>
);

const packet = (
  <Skin width={84} height={84}>
    <Rectangle fill color={0} fillAlpha={0} />
    <Part is="ImageIcon" id="packetImg" width={76} height={76} left={4} top={4} />
  </Skin>
);

export const skins: Record<string, SkinData> = {
  RedPacketRainFrame: (
    <Frame family="festival" scene={{ view: 'dusk-house-lantern-redrain', height: 120 }} height={790} tabs />
  ),
  RedPacketRainView: view,
  RedPacketRainItem: packet,
};

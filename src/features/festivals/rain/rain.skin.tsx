/*
 * Lays out the frame, its page and a single packet. The ids are the names by which the code
 * reaches the parts, so renaming one here means renaming it there too.
 */
import { Group, Image, Label, Part, Rectangle, rows, Skin, type SkinData } from '#engine/skin/parts';
import { Frame, Land } from '#widgets/look/index';

const SKY = { width: 444, height: 500 } as const;

/**
 * Later parts lie above earlier ones: packets in `rainGroup` come out from behind the clouds, and
 * the texts stand before both. Clouds and texts have touch switched off, or they would catch taps
 * meant for a packet beneath them.
 */
const view = (
  <Skin>
    <Label id="descLab" style="quiet" width={SKY.width} textAlign="center" />
    <Land
      scene="maple-dusk-house-lantern-rain"
      top={46}
      height={SKY.height}
      ground={<Rectangle fill color={0x3a1730} fillAlpha={0.5} />}
    >
      <Group fill clipRadius={14}>
        <Group id="rainGroup" left={40} right={0} top={0} bottom={0} />
        <Image source="prop/clouds.png" width={SKY.width} height={110} touchEnabled={false} />
      </Group>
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
    </Land>
  </Skin>
);

/**
 * The invisible rectangle fills all 84 by 84, while the icon leaves 4 free on each side (4 + 76 +
 * 4).
 */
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

/*
 * Lays out the page and one of its cards. The ids are the fields that `RoadYouFrame` and
 * `RoadYouItem` declare, so both sides must change together.
 */
import { Group, Label, Part, Rectangle, Skin, type SkinData } from '#engine/skin/parts';
import { PrizeAction } from '#widgets/gifts/index';
import { color, Frame, RowList } from '#widgets/look/index';

/**
 * The picture is 245 high and begins 40 above the card, so the clipped card shows its rows 40 to
 * 190, and the dark foot of 66 covers the last of them. The words get 444 less 14 on either side,
 * which is 416.
 */
const CARD = { width: 444, height: 150 };

const frame = (
  <Frame family="realm" scene={{ view: 'dawn-bridge-willow-journey' }} titleKey="journey_title" height={748}>
    <RowList id="cardList" itemRenderer="RoadYouItem" gap={10} virtual bottom={74} />
    <PrizeAction get="journey_gift" />
  </Frame>
);

/** A painted land, and the words on its foot. */
const card = (
  <Skin {...CARD}>
    <Group fill clipRadius={10}>
      <Part is="ImageIcon" id="bannerImg" width={CARD.width} height={245} y={-40} />
      <Rectangle left={0} right={0} bottom={0} height={66} color={0x10182a} fillAlpha={0.82} />
    </Group>
    <Rectangle fill radius={10} lineColor={color.edge} lineWidth={1.5} />
    <Group left={14} right={14} bottom={0} height={66}>
      <Label id="descLab" style="text" width={416} textAlign="center" verticalCenter={0} maxLines={3} />
    </Group>
  </Skin>
);

export const skins: Record<string, SkinData> = { RoadYouFrame: frame, RoadYouItem: card };

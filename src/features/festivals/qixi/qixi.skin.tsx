/*
 * Describes the two frames and the dial's page as skin data. The ids must match the fields that
 * the frame and view classes declare, since these reach their parts by those names. The ring has
 * eleven places and marks 0 and 6 as great, which has to agree with the order of the prizes in the
 * world. The cranes follow an arch: the outer two stand at y 228, the middle two at 192.
 */
import { DrawButtons } from '#activities/draws/index';
import {
  Button,
  Group,
  Image,
  Label,
  Part,
  type PartData,
  Path,
  Rectangle,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { CardGround, Frame, Land } from '#widgets/look/index';
import { onEllipse } from '#widgets/prizes/places';

/**
 * Shared by the ring and the places on its ellipse, and its height by the land behind, so that a
 * change moves them together.
 */
const NIGHT = { width: 444, height: 342 };

/** Beside the one tab: what the player has for the shop. */
const Coins = (): PartData => (
  <Group id="coinGroup" right={176} top={-54} width={104} height={40}>
    <CardGround radius={20} fillAlpha={0.7} lineColor={0xf6d583} lineWidth={1.5} />
    <Image id="coinIcon" width={30} height={30} left={8} verticalCenter={0} />
    <Label id="coinTxt" style="gold" size={19} left={44} verticalCenter={0} />
  </Group>
);

/**
 * Both frames differ only in their scene. The coins belong to the frame and not to the page, so
 * they stay beside the shop as well.
 */
const frame = (view: string): SkinData => (
  <Frame family="festival" scene={{ view, height: 150 }} height={740} tabs>
    <Coins />
  </Frame>
);

/**
 * Pairs of x and y. The index sets the size as 3 + place % 3, so the first three stars measure 3,
 * 4 and 5, and a new star in the middle changes those after it.
 */
const STARS = [
  [38, 250],
  [96, 64],
  [128, 236],
  [166, 96],
  [206, 60],
  [222, 286],
  [262, 92],
  [300, 250],
  [338, 110],
  [352, 286],
  [400, 80],
  [60, 150],
  [384, 200],
] as const;

/** The river of stars, and the bridge that magpies build over it once a year. */
const dial = (
  <Skin>
    <Land scene="lotus-aurora-willow-magpies" height={NIGHT.height} touchChildren={false}>
      {STARS.map(([x, y], place) => (
        <Rectangle
          x={x}
          y={y}
          width={3 + (place % 3)}
          height={3 + (place % 3)}
          radius={3}
          color={0xfff6d8}
          fillAlpha={0.9}
        />
      ))}
      <Path
        d="M92 240 Q222 132 352 240 L324 246 Q222 176 120 246 Z"
        color={0xa8553c}
        lineColor={0x231520}
        lineWidth={3}
      />
      <Path d="M98 235 Q222 132 346 235" lineColor={0xf0b878} lineWidth={4} />
      {[0, 1, 2, 3, 4, 5].map((place) => (
        <Part
          is="SubjectView"
          beast="crane_1"
          tall={26}
          tint={0x7f95d8}
          x={112 + 44 * place}
          y={238 - Math.round(48 * Math.sin((Math.PI * (place + 0.4)) / 5.8))}
        />
      ))}
    </Land>
    <Part is="SubjectView" id="herder" tall={84} x={184} y={190} />
    <Part is="SubjectView" id="weaver" tall={84} x={262} y={190} />
    <Part
      is="PrizeRing"
      id="machine"
      {...NIGHT}
      places={onEllipse(11, NIGHT.width, NIGHT.height, 36)}
      great="0,6"
      loops={1}
      counterLoops={1}
      pace={0}
      cell={56}
    />
    <Label id="descLab" style="gold" left={4} width={300} bottom={98} maxLines={1} shrinks />
    <Button id="shopBtn" kind="small" labelKey="qixi_to_shop" right={0} bottom={92} width={130} />
    <DrawButtons />
  </Skin>
);

/**
 * Keyed by class name. The shop's page has no entry, as it uses the shared shop view.
 */
export const skins: Record<string, SkinData> = {
  QixiDialFrame: frame('aurora-willow-lantern-magpies'),
  QixiShopFrame: frame('dusk-lantern-willow-magpies'),
  QixiDialView: dial,
};

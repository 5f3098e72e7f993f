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
import { CardGround, Frame } from '#widgets/look/index';
import { onEllipse } from '#widgets/prizes/places';

const NIGHT = { width: 444, height: 342 };

/** Beside the one tab: what the player has for the shop. */
const Coins = (): PartData => (
  <Group id="coinGroup" right={0} top={-54} width={112} height={40}>
    <CardGround radius={20} fillAlpha={0.7} lineColor={0xf6d583} lineWidth={1.5} />
    <Image id="coinIcon" width={30} height={30} left={8} verticalCenter={0} />
    <Label id="coinTxt" style="gold" size={19} left={44} verticalCenter={0} />
  </Group>
);

const frame = (view: string): SkinData => (
  <Frame family="festival" scene={{ view, height: 150 }} height={740} tabs>
    <Coins />
  </Frame>
);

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

const bird = (x: number, y: number): PartData => (
  <Path
    d="M0 4 Q6 -6 12 2 Q20 -8 28 0 Q20 2 14 9 Q6 10 0 4 Z"
    color={0x232a4c}
    lineColor={0xdfe6ff}
    lineWidth={1}
    x={x}
    y={y}
  />
);

/** The river of stars, and the bridge that magpies build over it once a year. */
const dial = (
  <Skin>
    <Group {...NIGHT} top={0} clipRadius={14} touchChildren={false}>
      <Rectangle fill color={0x141b46} colorTo={0x4b2f6e} />
      <Path
        d="M-20 300 Q90 200 222 214 Q360 226 470 110 V220 Q360 320 222 300 Q100 286 -20 380 Z"
        color={0x9fb6ff}
        fillAlpha={0.3}
      />
      <Path
        d="M-20 326 Q90 226 222 238 Q360 250 470 140 V190 Q360 292 222 276 Q100 262 -20 356 Z"
        color={0xe6ecff}
        fillAlpha={0.3}
      />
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
        d="M100 232 Q222 128 344 232 L326 238 Q222 164 118 238 Z"
        color={0x2c3158}
        lineColor={0xf6d583}
        lineWidth={2}
      />
      {[0, 1, 2, 3, 4, 5, 6, 7].map((place) =>
        bird(102 + 30 * place, 226 - Math.round(62 * Math.sin((Math.PI * (place + 0.6)) / 8.2))),
      )}
    </Group>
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

export const skins: Record<string, SkinData> = {
  QixiDialFrame: frame('aurora-willow-lantern-magpies'),
  QixiShopFrame: frame('dusk-lantern-willow-magpies'),
  QixiDialView: dial,
};

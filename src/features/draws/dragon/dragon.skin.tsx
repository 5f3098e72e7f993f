/*
 * Lays out the dragon's page, its three popups and the shop tab. The ids are the link to the code:
 * the view classes reach their parts by these names, and the exported table ties each layout to
 * its class. Renaming an id or a key here means renaming it there too.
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
  rows,
  Skin,
  type SkinData,
  tiles,
} from '#engine/skin/parts';
import { Frame, Popup } from '#widgets/look/index';

/**
 * Height of the scene and of the group with dragon and balls, which is moved up by 496 to lie over
 * it. Ball positions are centres within that group: the first, 58 wide at 70, 404, has its corner
 * at 41, 375. The golden line repeats some of these centres in its path, so a ball that moves
 * needs the path changed as well.
 */
const BAND = 500;
/** From the first ball, at the tail, to the last one in front of his mouth. */
const BALLS: readonly [x: number, y: number, size: number][] = [
  [70, 404, 58],
  [168, 432, 58],
  [274, 430, 58],
  [372, 396, 58],
  [404, 300, 54],
  [392, 202, 54],
  [338, 122, 64],
];

/** He sleeps in the night sky until the balls around him shine. */
const frame = (
  <Frame family="festival" titleKey="dragon_title" scene={{ view: 'aurora-pine', height: BAND }} height={720}>
    <Group width={444} height={BAND} top={-BAND + 4}>
      <Path
        d="M70 404 Q168 446 274 430 Q372 408 404 300 Q420 200 338 122"
        lineColor={0xf6d583}
        lineWidth={3}
        lineAlpha={0.5}
      />
      <Part is="SubjectView" id="dragonImg" beast="dragon_7" tall={260} x={196} y={370} />
      {BALLS.map(([x, y, size], index) => (
        <Image
          id={`img${index}`}
          source="relic/dragon-orb.png"
          width={size}
          height={size}
          x={x - size / 2}
          y={y - size / 2}
          touchEnabled={false}
        />
      ))}
    </Group>
    <Group horizontalCenter={0} top={4} layout={columns({ gap: 6, align: 'middle' })}>
      <Button id="preBtn" kind="small" labelKey="107" width={110} />
      <Button id="treasuryBtn" kind="small" labelKey="dragon_treasury" width={110} />
      <Button id="rankBtn" kind="small" labelKey="teamcopy10" width={110} />
      <Button id="rulesBtn" kind="small" label="?" width={40} />
    </Group>
    <Group
      left={0}
      right={0}
      bottom={0}
      height={88}
      layout={columns({ gap: 20, justify: 'center', align: 'bottom' })}
    >
      <Part is="DrawButton" id="oneBtn" broad={190} />
      <Part is="DrawButton" id="oneKeyBtn" broad={190} />
    </Group>
  </Frame>
);

/**
 * The dragon has no id here, as nothing recolours him; x 210 is the middle of the 420 wide group.
 */
const result = (
  <Popup family="festival" titleKey="dragon11" width={452}>
    <Group width={420} height={150}>
      <Part is="SubjectView" beast="dragon_7" tall={140} x={210} y={146} />
    </Group>
    <Label textKey="funny23" style="gold" />
    <List
      id="goodsList"
      itemRenderer="GoodsItemRenderer"
      layout={tiles({ columns: 5, gap: 6, align: 'center' })}
    />
    <Button id="okBtn" kind="primary" labelKey="7" width={220} />
  </Popup>
);

/**
 * HoardDragonPrePop fills both lists from one text, the balls' part first and the dragon's second.
 */
const preview = (
  <Popup titleKey="dragon7_2" width={452}>
    <Label textKey="dragon3" style="gold" />
    <Part is="PreviewList" id="ballList" width={424} height={66} />
    <Label textKey="dragon4" style="gold" />
    <Part is="PreviewList" id="dragonList" width={424} height={66} />
  </Popup>
);

const rank = (
  <Popup titleKey="teamcopy10" width={472}>
    <Part is="RankBoard" id="board" width={444} height={600} />
  </Popup>
);

/**
 * A bare skin without frame or title, because it is shown as a tab inside the exchange shop.
 */
const shop = (
  <Skin>
    <Group fill layout={rows({ gap: 8 })}>
      <List id="bagList" itemRenderer="FunnyShopItem" layout={tiles({ columns: 3, gap: 0 })} />
    </Group>
  </Skin>
);

/**
 * The keys are the class names, which are also the names under which the feature registers its
 * frame, popups and tab.
 */
export const skins: Record<string, SkinData> = {
  HoardDragonFrame: frame,
  HoardDragonPrePop: preview,
  HoardDragonRankPop: rank,
  HoardDragonResultFrame: result,
  HoardDragonShopView: shop,
};

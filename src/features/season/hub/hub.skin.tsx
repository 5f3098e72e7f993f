/*
 * Describes the look of the season's screens as data, without any behaviour. The ids tie it to the
 * code: a view declares fields of the same names, such as coinLab in SeasonShopView, and fills
 * them. The pages come in pairs, a frame with scene, title and an empty viewGroup, and a separate
 * skin for the content. Item renderers are named as strings, and their own skins stand here too.
 * Sizes used by both a container and its cells are shared constants.
 */
import { BagLadder } from '#activities/look/index';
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
  Scroller,
  Skin,
  type SkinData,
  tiles,
} from '#engine/skin/parts';
import {
  Card,
  Chosen,
  color,
  Frame,
  familyColor,
  Laurels,
  MainAction,
  NameStrip,
  OnShow,
  RedDot,
} from '#widgets/look/index';

/**
 * Used by the cell's skin and by the hub's height, which allows three rows: 214 + 16 + 3 * 126 + 8
 * + 62 + 16 = 694. With three columns that is room for nine cells, as many as openPlaces can
 * return, since types 30520 and 30530 open the same screen.
 */
const PLACE = { width: 141, height: 116, gap: 10 };
/**
 * Counts twice, as the height of the scene and as a part of the frame's height, so both grow
 * together.
 */
const LAND = 214;

/** The beast of the season rules its land: each of them at another hour. */
const hub = (
  <Frame
    family="battle"
    scene={{ view: 'gate-pine-season', hours: ['dusk', 'dawn', 'mist', 'aurora'], height: LAND }}
    titleKey="season_title"
    height={LAND + 16 + 3 * (PLACE.height + PLACE.gap) + 8 + 62 + 16}
  >
    <Part is="SeasonLockView" id="lockView" fill />
    <Group id="placeGroup" fill>
      <List
        id="placeList"
        itemRenderer="SeasonMainBtn"
        top={0}
        left={0}
        layout={tiles({ columns: 3, gap: PLACE.gap })}
      />
      <MainAction id="goBtn" />
      <Laurels id="doneLab" textKey="season_done" horizontalCenter={0} bottom={18} />
    </Group>
  </Frame>
);

/**
 * The icon ends at 4 + 82 = 86 of 116, which leaves 30 below it for the name.
 */
const place = (
  <Skin width={PLACE.width} height={PLACE.height}>
    <OnShow />
    <Part is="ImageIcon" id="funnyIcon" width={82} height={82} horizontalCenter={0} top={4} />
    <NameStrip size={17} maxLines={1} />
    <RedDot id="redPointImg" />
  </Skin>
);

/**
 * Only timeTxt has an id for code to fill. The five small pictures are the relics of log-in, copy,
 * boss, order and rank in places.ts, but are listed by hand, so a change there does not reach
 * them.
 */
const lock = (
  <Skin>
    <Card fill layout={rows({ gap: 18, align: 'center', justify: 'middle' })}>
      <Image source="relic/hourglass.png" width={150} height={150} />
      <Label id="timeTxt" style="number" size={26} />
      <Group layout={columns({ gap: 12 })}>
        {['gift', 'cloud', 'horn', 'banner', 'crown'].map((thing) => (
          <Image source={`relic/${thing}.png`} width={64} height={64} />
        ))}
      </Group>
      <Label textKey="season_soon" style="text" width={360} textAlign="center" lineSpacing={6} />
    </Card>
  </Skin>
);

// The pages, each with a land and a look of its own

const loginFrame = (
  <Frame
    family="battle"
    scene={{ view: 'dawn-pagoda-season-gifts', height: 176 }}
    titleKey="season_login"
    height={660}
  >
    <Group id="viewGroup" fill />
  </Frame>
);

/**
 * Nine gifts make three rows of three: 3 * 140 + 2 * 10 = 440 high with the cell size of
 * SeasonLoginItem.
 */
const login = (
  <Skin>
    <List
      id="dayList"
      itemRenderer="SeasonLoginItem"
      horizontalCenter={0}
      top={0}
      layout={tiles({ columns: 3, gap: 10, align: 'center' })}
    />
  </Skin>
);

/**
 * receiveBtn and receiveImg lie on the same strip, 7 above the bottom, so they would overlap if
 * shown together.
 */
const loginDay = (
  <Skin width={141} height={140}>
    <Card fill />
    <Label id="dayDesc" style="gold" size={18} horizontalCenter={0} top={7} />
    <List
      id="item"
      itemRenderer="GoodsItemRenderer"
      horizontalCenter={0}
      top={32}
      layout={columns({ gap: 5 })}
    />
    <Button
      id="receiveBtn"
      kind="smallPrimary"
      labelKey="onlinepacks001"
      horizontalCenter={0}
      bottom={7}
      width={104}
    />
    <Group id="receiveImg" left={0} right={0} bottom={7} height={36} touchEnabled={false}>
      <Label textKey="activity_claimed" style="quiet" horizontalCenter={0} verticalCenter={0} />
    </Group>
  </Skin>
);

const signFrame = (
  <Frame
    family="battle"
    scene={{ view: 'mist-pavilion-season-seals', height: 176 }}
    titleKey="season_sign"
    height={760}
  >
    <Group id="viewGroup" fill />
  </Frame>
);

/**
 * The size also sets the skin of a single seal. Eight of them fill a row of 8 * 46 + 7 * 8 = 424.
 */
const SEALS = { size: 46, gap: 8, padding: 12 };
/**
 * Three rows, with gaps only between them and padding above and below: 3 * 54 - 8 + 24 = 178. At
 * eight columns this holds 24 days; SeasonSignView makes one seal for each day, so a longer season
 * needs more rows here.
 */
const SHEET = 3 * (SEALS.size + SEALS.gap) - SEALS.gap + 2 * SEALS.padding;

/** The sheet is of paper, and its seals are red. */
const sign = (
  <Skin>
    <Group left={0} right={0} top={0} height={SHEET}>
      <Rectangle fill radius={8} color={0xf3e6c8} colorTo={0xdcc79b} lineColor={0x8a6a3a} lineWidth={2} />
      <List
        id="sealList"
        itemRenderer="SeasonSealItem"
        horizontalCenter={0}
        top={SEALS.padding}
        layout={tiles({ columns: 8, gap: SEALS.gap })}
      />
    </Group>
    <Scroller left={0} right={0} top={SHEET + 12} bottom={96} horizontal="off">
      <List id="bagList" itemRenderer="BagRow" layout={rows({ virtual: true })} />
    </Scroller>
    <Part is="PreviewList" id="todayList" left={0} width={140} bottom={0} />
    <Button id="signBtn" kind="main" labelKey="season_seal" left={150} right={0} bottom={6} />
    <Label
      id="signedLab"
      textKey="season_sealed"
      style="quiet"
      size={20}
      left={150}
      right={0}
      textAlign="center"
      bottom={24}
    />
  </Skin>
);

/**
 * The states are the values of Seal, which SeasonSealItem passes on as skinState. 'next' reddens
 * and thickens the ring, 'set' shows the wax, and 'empty' matches neither, which leaves the plain
 * round. The wax is 50 wide on a place of 46, so the offset of -2 centres it.
 */
const seal = (
  <Skin width={SEALS.size} height={SEALS.size}>
    <Rectangle
      fill
      radius={SEALS.size / 2}
      color={0xcdb588}
      fillAlpha={0.55}
      lineColor={0xa98a54}
      lineWidth={1.5}
      states={{ next: { lineColor: 0xb93428, lineWidth: 3 } }}
    />
    <Image source="relic/wax-seal.png" width={50} height={50} left={-2} top={-2} showIn="set" />
  </Skin>
);

const taskFrame = (
  <Frame
    family="battle"
    scene={{ view: 'rock-banner-season-tasks', height: 176 }}
    titleKey="season_tasks"
    height={740}
  >
    <Group id="viewGroup" fill />
  </Frame>
);

/**
 * requireSelection keeps a kind chosen, whose index bagsOf reads. The tabs are 46 high and the
 * ladder starts at 58, which leaves 12 between them.
 */
const tasks = (
  <Skin>
    <List
      id="kindList"
      itemRenderer="SeasonTaskLeftItem"
      requireSelection
      left={0}
      top={0}
      layout={columns({ gap: 8 })}
    />
    <BagLadder top={58} />
  </Skin>
);

/**
 * A title may take 130 of the 142, so 6 stay free at either side.
 */
const taskKind = (
  <Skin width={142} height={46}>
    <Rectangle
      fill
      radius={8}
      color={color.card}
      lineColor={color.cardLine}
      states={{ selected: { color: familyColor.accentShade, lineColor: familyColor.accent } }}
    />
    <Label
      id="titleTxt"
      style="text"
      size={18}
      maxWidth={130}
      maxLines={1}
      shrinks
      horizontalCenter={0}
      verticalCenter={0}
    />
    <Chosen radius={8} />
    <RedDot id="redImg" />
  </Skin>
);

const shopFrame = (
  <Frame
    family="shop"
    scene={{ view: 'frost-gate-season-market', height: 186 }}
    titleKey="season_shop"
    height={784}
  >
    <Group id="viewGroup" fill />
  </Frame>
);

/**
 * SeasonShopView hears taps on coinGroup as a whole, so the id belongs on the full strip and not
 * on the coin. The strip ends at 40 and the wares begin at 50.
 */
const shop = (
  <Skin>
    <Group id="coinGroup" left={0} right={0} top={0} height={40}>
      <Card fill />
      <Group horizontalCenter={0} top={4} layout={columns({ gap: 8, align: 'middle' })}>
        <Label textKey="season_purse" style="text" />
        <Part is="ImageIcon" id="coinImg" width={30} height={30} />
        <Label id="coinLab" style="digits" size={24} />
      </Group>
    </Group>
    <Scroller left={0} right={0} top={50} bottom={0} horizontal="off">
      <List id="bagList" itemRenderer="FunnyShopItem" layout={tiles({ columns: 3, gap: 0 })} />
    </Scroller>
  </Skin>
);

const chargeFrame = (
  <Frame
    family="shop"
    scene={{ view: 'dusk-pavilion-season-chest', height: 176 }}
    titleKey="season_charge"
    height={740}
  >
    <Group id="viewGroup" fill />
  </Frame>
);

/**
 * The ladder stops 72 above the bottom: 52 for the button and 20 of free space.
 */
const charge = (
  <Skin>
    <BagLadder bottom={72} />
    <Button
      id="rechargeBtn"
      kind="gold"
      labelKey="season_recharge"
      left={52}
      right={52}
      height={52}
      bottom={0}
    />
  </Skin>
);

/**
 * The keys repeat the names used in parts.ts and feature.ts. They are plain strings, so the type
 * check does not catch a misspelt one.
 */
export const skins: Record<string, SkinData> = {
  SeasonFrame: hub,
  SeasonMainBtn: place,
  SeasonLockView: lock,
  SeasonLoginFrame: loginFrame,
  SeasonLoginView: login,
  SeasonLoginItem: loginDay,
  SeasonSignFrame: signFrame,
  SeasonSignView: sign,
  SeasonSealItem: seal,
  SeasonTaskFrame: taskFrame,
  SeasonTaskView: tasks,
  SeasonTaskLeftItem: taskKind,
  SeasonShopFrame: shopFrame,
  SeasonShopView: shop,
  SeasonChargeFrame: chargeFrame,
  SeasonChargeView: charge,
};

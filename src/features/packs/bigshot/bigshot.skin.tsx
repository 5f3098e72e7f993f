/*
 * Describes the looks of the frame, its pages and their rows as plain data, with one constant for
 * each look and a table at the end that ties them to class names. The views find their parts by
 * id, so an id here and the declared field in the class have to stay the same. Within a look,
 * later parts lie over earlier ones, and the cannon depends on that: barrel, bands, muzzle and
 * wheel are painted in this order.
 */
import { BagParts } from '#activities/look/index';
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  Part,
  Path,
  Rectangle,
  rows,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import {
  Card,
  color,
  Frame,
  familyColor,
  MainAction,
  PlaceGround,
  RowList,
  RowOfGoods,
} from '#widgets/look/index';

/**
 * The shell around all the pages. It holds the title, the scene and the tabs, while what stands
 * under a tab comes from the looks further down. The title key is one of the texts in content.ts.
 */
const frame = (
  <Frame
    family="festival"
    scene={{ view: 'dusk-gate-cannon', hours: ['noon', 'dusk', 'dawn', 'aurora'], relic: 'firework' }}
    titleKey="bigshot_entry"
    height={750}
    tabs
  />
);

/** Its end looks out behind what it has just shot. */
const BARREL = 'M62 172 L292 82 L318 150 L96 212 Q52 216 62 172 Z';
/**
 * The ring covers the open end of BARREL, which runs from 292,82 to 318,150. The muzzle goes from
 * 292,78 to 318,154, so it stands out by 4 above and below. Move one path and the other has to
 * follow, or a gap shows between them.
 */
const MUZZLE = 'M292 78 Q316 74 326 112 Q334 148 318 154 Q300 156 290 120 Q282 86 292 78 Z';

/** The cannon, loaded with what counts today. */
const item = (
  <Skin>
    <Group left={0} right={0} top={0} height={216}>
      <Rectangle fill radius={14} color={0x54304a} colorTo={0x2c1c30} lineColor={familyColor.accent} />
      <Path d={BARREL} color={0xc98a3c} lineColor={0x2a1a10} lineWidth={4} />
      <Path d="M88 168 L292 93" lineColor={0xf6d08a} lineWidth={9} lineAlpha={0.75} />
      <Path d="M160 126 L182 186 M222 103 L241 160" lineColor={0x7a4a1c} lineWidth={7} />
      <Path d={MUZZLE} color={0x2a1a10} lineColor={0xf0b95c} lineWidth={6} />
      <Rectangle
        x={70}
        y={140}
        width={76}
        height={76}
        radius={38}
        color={0x8a5a3c}
        colorTo={0x54331f}
        lineColor={0xd9a441}
        lineWidth={4}
      />
      <Path
        d="M108 142 V214 M72 178 H144 M83 153 L133 203 M133 153 L83 203"
        lineColor={0xd9a441}
        lineWidth={3}
      />
      <Part is="GoodsItemView" id="todayView" x={356} y={34} width={72} height={72} />
      <Label
        id="todayLab"
        style="title"
        size={27}
        left={18}
        top={12}
        shadow={4}
        width={330}
        maxLines={1}
        shrinks
      />
      <Label id="pointsLab" style="gold" left={18} top={48} shadow={4} width={320} maxLines={1} shrinks />
    </Group>
    <Card left={0} right={0} top={226} height={54} padding={[14, 0]}>
      <Label id="chargeLab" style="text" verticalCenter={0} width={290} maxLines={1} shrinks />
      <Button
        id="rechargeBtn"
        kind="gold"
        labelKey="funny3"
        right={0}
        verticalCenter={0}
        width={104}
        height={40}
      />
    </Card>
    <Card left={0} right={0} top={288} height={78} padding={[14, 0]}>
      <Group id="tomorrowGroup" fill layout={columns({ gap: 14, align: 'middle' })}>
        <Label textKey="bigshot_tomorrow" style="quiet" />
        <Part is="GoodsItemView" id="tomorrowView" width={62} height={62} />
        <Label id="tomorrowLab" style="text" />
      </Group>
    </Card>
    <MainAction id="findBtn" labelKey="bigshot_find">
      <Label id="scoreLab" style="gold" width={126} maxLines={2} />
    </MainAction>
  </Skin>
);

/**
 * The view's own code writes only scoreLab. The list begins at 32 to leave room for that line, and
 * its renderer is named by class, so each row gets the look registered for BigShotExchangeItem.
 */
const exchange = (
  <Skin>
    <Label id="scoreLab" style="heading" size={21} horizontalCenter={0} top={0} />
    <RowList id="bagList" itemRenderer="BigShotExchangeItem" top={32} />
  </Skin>
);

/** A cannonball for each step. */
const reward = (
  <Skin width={444} height={92}>
    <Rectangle
      left={20}
      right={0}
      top={0}
      bottom={8}
      radius={10}
      color={color.card}
      fillAlpha={0.7}
      lineColor={color.cardLine}
    />
    <Rectangle
      left={0}
      top={16}
      width={52}
      height={52}
      radius={26}
      color={0x6d7f90}
      colorTo={0x1d242c}
      gradient="out"
      lineColor={0x10151a}
      lineWidth={2}
    />
    <Image source="relic/firework.png" width={40} height={40} left={6} top={22} />
    <BagParts
      title={{ size: 16, left: 62, top: 12, width: 160 }}
      bar={{ left: 62, top: 50, width: 120 }}
      goods={{ gap: 8, right: 112, top: 10 }}
      button={{ right: 10, top: 24, width: 94 }}
    />
  </Skin>
);

/**
 * Serves the week and the month alike. The text of hintLab is only the default, which initView
 * replaces where nothing is sold. The list ends 54 above the bottom, 4 more than the card with the
 * player's own standing is high. As the list is virtual, a row can be used again for another
 * place, so whatever a row shows for one place it must also be able to take back.
 */
const ranking = (
  <Skin>
    <Label id="hintLab" textKey="bigshot13" style="quiet" left={0} right={0} textAlign="center" />
    <Label textKey="bigshot3" style="gold" left={66} top={24} />
    <Label textKey="bigshot4" style="gold" right={70} top={24} />
    <RowList id="rankList" itemRenderer="BigShotRankItem" top={50} bottom={54} virtual />
    <Card left={0} right={0} bottom={0} height={50} padding={[14, 0]}>
      <Group width={230} verticalCenter={0} layout={rows({ gap: 1 })}>
        <Label id="nameLab" style="text" bold />
        <Label id="myRankLab" style="quiet" />
      </Group>
      <Label id="myScoreLab" style="gold" right={0} verticalCenter={0} />
    </Card>
  </Skin>
);

/**
 * The lowest 8 of the 84 stay empty as a gap between rows, so ground and edge both stop there. The
 * edge lies over the ground and under the contents, and BigShotRankItem shows or hides it and
 * gives it its colour. Picture and number of the rank share the same 44 at the left and would
 * overlap if both were shown.
 */
const place = (
  <Skin width={444} height={84}>
    <PlaceGround bottom={8} />
    <Rectangle id="edge" fill bottom={8} radius={8} lineColor={color.cardLine} lineWidth={2} />
    <Group left={12} right={12} top={6} height={64}>
      <Image id="rankImg" width={44} height={44} verticalCenter={0} />
      <Label id="rankLab" style="number" width={44} textAlign="center" verticalCenter={0} />
      <Group left={56} width={146} verticalCenter={0} layout={rows({ gap: 4 })}>
        <Label id="nameLab" style="text" states={{ vacant: { textColor: color.quiet } }} />
        <Label id="valueLab" style="quiet" />
      </Group>
      <RowOfGoods id="goodsList" gap={8} itemRenderer="GoodsItemRenderer" right={0} top={1} />
    </Group>
  </Skin>
);

/**
 * The keys are class names, and the renderers named in the lists above rely on them too.
 * BigShotMonthview has no key of its own, because its constructor asks for the skin of
 * BigShotWeekView.
 */
export const skins: Record<string, SkinData> = {
  BigShotFrame: frame,
  BigShotItemView: item,
  BigShotExchangView: exchange,
  BigShotExchangeItem: reward,
  BigShotWeekView: ranking,
  BigShotRankItem: place,
};

/*
 * Lays out the five skins of the dish: the main screen, the popup of prizes with its level rows
 * and single prizes, and the ranking popup. The ids are the names by which frame classes reach
 * their parts, so renaming one means changing its class as well. Lists name their row classes by
 * string, and those names are registered in parts.ts.
 */
import {
  Button,
  CheckBox,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  Path,
  Rectangle,
  rows,
  Scroller,
  Skin,
  type SkinData,
  ToggleButton,
  tiles,
} from '#engine/skin/parts';
import { CardGround, Frame, Popup } from '#widgets/look/index';
import { onEllipse } from '#widgets/prizes/places';

/**
 * Height of the scene, and also how far the dish is lifted. Its group starts at -330 + 8 = -322
 * and is 300 high, so it ends 22 above the top of the content.
 */
const BAND = 330;
const DISH = { width: 444, height: 300 };

/** Rings in the bronze, and the marks of the hours. */
const circle = (rx: number, ry: number) =>
  `M${222 - rx} 150 A${rx} ${ry} 0 1 0 ${222 + rx} 150 A${rx} ${ry} 0 1 0 ${222 - rx} 150 Z`;

/**
 * The rings are centred on 222, 150, the middle of the 444 by 300 group. Each is drawn as two half
 * arcs, because an arc that ends where it starts draws nothing. The prize ring repeats 444 and 300
 * as plain numbers in places, so a new size for the dish must be entered there too.
 */
const dish = (
  <Frame
    family="forge"
    titleKey="dish_title"
    scene={{ view: 'aurora-rock-pagoda-dish', height: BAND }}
    height={740}
  >
    <Group left={0} {...DISH} top={-BAND + 8}>
      <Path d={circle(212, 138)} color={0x7a4a22} lineColor={0xe8b868} lineWidth={5} />
      <Path d={circle(146, 84)} color={0x14283c} lineColor={0xd9a050} lineWidth={3} />
      <Path
        d="M222 84 L240 132 L292 150 L240 168 L222 216 L204 168 L152 150 L204 132 Z"
        color={0xe8c070}
        fillAlpha={0.16}
      />
      <Label id="poolLab" style="gold" size={26} horizontalCenter={0} top={122} />
      <Label id="levelLab" style="text" horizontalCenter={0} top={158} />
      <Part
        is="PrizeRing"
        id="machine"
        {...DISH}
        places={onEllipse(8, 444, 300, 44)}
        cell={56}
        great="0"
        large="0"
        runner="qilin_5"
        runnerTall={62}
      />
    </Group>
    <Group left={0} right={0} top={0} layout={columns({ gap: 8, justify: 'center' })}>
      <ToggleButton id="bestBtn" kind="choice" labelKey="dish_stars" minWidth={136} />
      <ToggleButton id="talismanBtn" kind="choice" labelKey="dish_moons" minWidth={136} />
      <ToggleButton id="searchgodBtn" kind="choice" labelKey="dish_suns" minWidth={136} />
    </Group>
    <Group left={0} right={0} top={46} height={96}>
      <CardGround />
      <Label id="rankFirstLab" style="text" left={14} top={8} maxWidth={160} maxLines={1} shrinks />
      <Label id="rankFirstScorceLab" style="quiet" left={14} top={32} />
      <Label id="rankMineLab" style="text" left={184} top={8} maxWidth={158} maxLines={1} shrinks />
      <Label id="rankMineScoreLab" style="quiet" left={184} top={32} />
      <Button id="rankBtn" kind="small" labelKey="teamcopy10" right={8} top={8} width={92} />
      <Part is="WonRecords" id="records" left={14} top={60} width={320} height={30} />
      <Button id="boxBtn" kind="small" labelKey="wealthDish10" right={8} bottom={8} width={92} />
    </Group>
    <Part is="PreviewList" id="previewRewSc" rolling left={0} right={0} top={150} />
    <Group horizontalCenter={0} top={220} layout={columns({ gap: 12, align: 'middle' })}>
      <Label textKey="WealthDishFrame04" style="quiet" />
      <CheckBox id="effctChecbox" labelKey="wealthDish21" />
      <Button id="rateShow" kind="small" labelKey="draw_chances" width={86} />
      <Button id="helpBtn" kind="small" label="?" width={40} />
    </Group>
    <Group
      left={0}
      right={0}
      bottom={0}
      height={88}
      layout={columns({ gap: 12, justify: 'center', align: 'bottom' })}
    >
      <Part is="DrawButton" id="oneBtn" />
      <Part is="DrawButton" id="oneGlodBtn" />
      <Part is="DrawButton" id="tenBtn" />
    </Group>
  </Frame>
);

/**
 * The scroller is 432 wide, just enough for level rows of 428, and moves only up and down.
 */
const prizes = (
  <Popup titleKey="wealthDish10" width={460}>
    <Scroller width={432} height={560} horizontal="off">
      <List id="levelList" itemRenderer="WealthDishLevelItem" layout={rows({ gap: 10 })} />
    </Scroller>
  </Popup>
);

/**
 * Six cells of 62 with gaps of 5 take 397, which fits in 428 from the left edge of 18. A level's
 * eight prizes need two rows, ending at 36 + 62 + 5 + 62 = 165 of the 176.
 */
const level = (
  <Skin width={428} height={176}>
    <CardGround />
    <Label id="lvLab" style="gold" left={14} top={8} />
    <List
      id="preGroup"
      itemRenderer="WealthDishItem"
      layout={tiles({ columns: 6, gap: 5 })}
      left={18}
      top={36}
    />
  </Skin>
);

/**
 * The order matters: the dark cover lies over the goods, and the mark over the cover. The cover
 * takes no touches, so it doesn't keep taps from the goods beneath it.
 */
const prize = (
  <Skin width={62} height={62}>
    <Part is="GoodsItemView" id="itemView" fill />
    <Rectangle id="maskImg" fill radius={8} color={0} fillAlpha={0.55} touchEnabled={false} />
    <Image
      id="getImg"
      source="goods_json.cell_worn_png"
      width={28}
      height={28}
      horizontalCenter={0}
      verticalCenter={0}
    />
  </Skin>
);

/**
 * The button and the claimed label share one corner, since showStage shows only one of them at a
 * time. The rewards end at 14 + 270 = 284 and the button starts at 444 - 14 - 120 = 310, which
 * leaves 26 between them.
 */
const ranking = (
  <Popup titleKey="teamcopy10" width={472}>
    <Part is="RankBoard" id="board" width={444} height={470} />
    <Group width={444} height={112}>
      <CardGround />
      <Label id="scoreTxt" style="text" left={14} top={10} />
      <Label id="descTxt_1" style="quiet" size={14} right={14} top={12} />
      <Part is="PreviewList" id="rewardGroup" left={14} width={270} top={42} />
      <Button id="getBtn" kind="primary" labelKey="104" right={14} top={50} width={120} height={44} />
      <Label id="getImg" textKey="activity_claimed" style="quiet" right={30} top={62} />
    </Group>
  </Popup>
);

/**
 * The keys are the names of the classes that wear these skins; the two item names must also equal
 * those registered in parts.ts.
 */
export const skins: Record<string, SkinData> = {
  WealthDishFrame: dish,
  WealthDishBoxFrame: prizes,
  WealthDishLevelItem: level,
  WealthDishItem: prize,
  WealthDishSortFrame: ranking,
};

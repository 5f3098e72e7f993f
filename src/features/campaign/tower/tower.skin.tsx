/*
 * Lays out the screens of the towers as skin data: the list, its tile, the climb and the popups.
 * The export at the end files each layout under the name of its screen. The ids are the link to
 * the code, since the views declare fields such as `challengeBtn` by the same names; renaming one
 * means renaming both.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  ProgressBar,
  Scroller,
  Skin,
  type SkinData,
  tiles,
} from '#engine/skin/parts';
import { Chosen, color, Frame, familyColor, NameStrip, OnShow, Popup } from '#widgets/look/index';
import { LANDS, STOPS } from './lands.ts';

const TILE = { width: 217, height: 158 } as const;

/**
 * The scroller reaches 6 beyond the sides and the top, and the padding of 6 moves the tiles back
 * into line. Two tiles of 217 with a gap of 10 take 444.
 */
const towers = (
  <Skin>
    {/* Red dots reach over the cells. */}
    <Scroller left={-6} right={-6} top={-6} bottom={0} horizontal="off">
      <List
        id="itemList"
        itemRenderer="AnimalsTowerItem"
        layout={tiles({ columns: 2, gap: 10, padding: 6, virtual: true })}
      />
    </Scroller>
  </Skin>
);

/**
 * The condition and the sweep button lie in the same corner. They do not collide because the tile
 * writes the condition while the tower is closed and shows the button once it is open.
 */
const tower = (
  <Skin width={TILE.width} height={TILE.height}>
    <OnShow />
    <Part is="SubjectView" id="subjectView" x={54} y={124} tall={80} broad={96} />
    <NameStrip />
    <Image id="lockImg" source="goods_json.cell_lock_png" width={26} height={26} left={8} top={8} />
    <Label id="floorLab" style="number" size={21} textColor={familyColor.accent} right={12} top={2} />
    <ProgressBar id="proBar" kind="family" width={86} right={11} top={27} />
    <Label id="condLab" style="quiet" width={104} textAlign="right" right={10} top={42} />
    <Button id="mopBtn" kind="small" labelKey="arena13" width={106} right={6} top={49} height={34} />
    <Button id="buyBtn" kind="pill" labelKey="tower_offer" width={96} left={5} top={0} />
    <Button id="challengeBtn" kind="smallPrimary" labelKey="37" width={106} right={6} top={88} />
    <Chosen />
  </Skin>
);

/**
 * Height of the painted land, used again for the frame's height and to place the buttons that lie
 * over the land.
 */
const SCENE = 560;

/**
 * The frame is 560 + 224 = 784 high, and `36 - SCENE` gives -524, which lifts the offer and sweep
 * buttons up into the land. `STOPS` holds x and y in turn, 40 numbers for the 20 floors of a page.
 * The three main buttons at the bottom cover the same place, so the view has to choose which one
 * is seen.
 */
const climb = (
  <Frame
    family="realm"
    scene={{
      view: LANDS[0],
      height: SCENE,
      road: { id: 'floorList', itemRenderer: 'AnimalsTowerNode', stops: [...STOPS] },
    }}
    height={SCENE + 224}
  >
    <Group right={0} top={36 - SCENE} layout={columns({ gap: 8 })}>
      <Button id="buyBtn" kind="pill" labelKey="tower_offer" />
      <Button id="sweepBtn" kind="small" labelKey="arena13" />
    </Group>
    <Part is="PreviewList" id="itemGroup" left={0} width={226} top={-4} />
    <Group right={0} width={200} top={0}>
      <Label style="quiet" textKey="tower_power" right={0} />
      <Label id="powerLab" style="number" size={28} textColor={color.text} right={0} top={18} />
      <Label id="ownLab" style="quiet" right={0} top={52} />
    </Group>
    <Group id="bigGroup" left={0} right={0} top={76} height={48}>
      <ProgressBar id="proBar" kind="family" left={0} right={62} verticalCenter={0} />
      <Label id="proLab" style="quiet" left={0} top={-2} />
      <Part is="BaseItemView" id="bigItem" width={48} height={48} right={0} top={0} />
    </Group>
    <Group left={0} width={150} bottom={0} height={62}>
      <Label id="vipLab" style="quiet" width={112} left={0} verticalCenter={0} />
      <Button id="addBtn" kind="round" label="+" right={0} verticalCenter={0} />
    </Group>
    <Group left={156} right={0} bottom={0} height={62}>
      <Button id="challengeBtn" kind="main" left={0} right={0} />
      <Button id="grindBtn" kind="main" left={0} right={0} labelKey="demonsuptower25" />
      <Button id="mopBtn" kind="main" left={0} right={0} labelKey="arena13" />
    </Group>
  </Frame>
);

const awards = (
  <Popup family="realm" titleKey="share37">
    <Label style="text" textKey="animal7" />
    <List
      id="goodsList"
      itemRenderer="GoodsItemRenderer"
      layout={tiles({ columns: 4, gap: 14, align: 'center' })}
    />
    <Button id="confirmBtn" kind="primary" labelKey="confirm" />
  </Popup>
);

/**
 * `AnimalsTowerPassFrame` ties this button to its own closing, which also leads back to the list
 * of towers.
 */
const passed = (
  <Popup family="realm" titleKey="5">
    <Image source="relic/pagoda.png" width={150} height={150} />
    <Label style="text" textKey="animal9" width={340} textAlign="center" />
    <Button id="confirmBtn" kind="primary" labelKey="7" />
  </Popup>
);

/**
 * The button has no label here because the popup sets it in `draw`, depending on whether today's
 * sweep is done.
 */
const sweep = (
  <Popup family="realm" titleKey="arena13">
    <Label id="descLab" style="text" width={360} textAlign="center" />
    <Part is="PreviewList" id="previewList" maxWidth={360} />
    <Button id="sweepBtn" kind="primary" />
  </Popup>
);

const offer = (
  <Popup family="shop" titleKey="tower_offer" width={474}>
    <Part is="ShopShelf" id="shelf" width={444} height={170} />
  </Popup>
);

/**
 * The tile's key is also the name under which `parts.ts` registers its class and which the list
 * gives as `itemRenderer`.
 */
export const skins: Record<string, SkinData> = {
  AnimalsTowerBuyPopUi: offer,
  AnimalsTowerFrame: towers,
  AnimalsTowerItem: tower,
  AnimalsTowerChallengeView: climb,
  AnimalTowerAwards: awards,
  AnimalsTowerPassFrame: passed,
  AnimalsTowerSweepPopui: sweep,
};

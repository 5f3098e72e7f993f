/*
 * Describes the screens of a draw festival as static trees of parts: a tabbed frame, the tree with
 * its board, a ranking and three popups. Nothing here keeps state or answers a tap; parts carry
 * ids, by which other code such as the test reaches them. Tree and board are laid out from one
 * size and one list of places, and the record at the end hands out each skin by name.
 */
import { DrawButtons } from '#activities/draws/index';
import {
  Button,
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
  tiles,
} from '#engine/skin/parts';
import { Frame, Land, Popup } from '#widgets/look/index';

/**
 * Picture and board share this size, so that a point in PLACES fits both; 222 is the middle of the
 * width.
 */
const TREE = { width: 444, height: 316 };

/** The wish in the middle, the other prizes on their twigs around it. */
const PLACES = [
  [222, 148],
  [52, 108],
  [114, 172],
  [52, 222],
  [146, 84],
  [298, 84],
  [392, 108],
  [330, 172],
  [392, 222],
];

const frame = (
  <Frame
    family="festival"
    scene={{ view: 'aurora-willow-rock-wishes', hours: ['aurora', 'dusk', 'dawn'], height: 176 }}
    height={730}
    tabs
  />
);

/**
 * Each thread hangs from height 40 down to its place: for [52, 108] the path runs 68 down from 40.
 * The glow is centred on the first place, as 172 + 50 is 222 and 98 + 50 is 148, so whoever moves
 * that place has to move the glow too.
 */
const tree = (
  <Skin>
    <Land
      scene="peach-dusk-lantern-wishes"
      height={TREE.height}
      ground={[
        <Image source="prop/willow.png" {...TREE} />,
        ...PLACES.map(([x, y]) => (
          <Path d={`M0 0 V${y - 40}`} lineColor={0xd88aa8} lineWidth={2} x={x} y={40} />
        )),
        <Rectangle x={172} y={98} width={100} height={100} radius={50} color={0xffd98a} fillAlpha={0.35} />,
      ]}
    />
    <Part
      is="FlashBoard"
      id="machine"
      {...TREE}
      places={PLACES.flat().join()}
      great="0"
      large="0"
      cell={56}
    />
    <Button id="rulesBtn" kind="small" label="?" left={8} top={8} width={40} />
    <Label id="wishLab" style="gold" shadow={4} horizontalCenter={0} top={286} />
    <Button id="wishBtn" kind="small" horizontalCenter={0} bottom={106} width={184} height={40} />
    <Button id="scoreBtn" kind="small" labelKey="yoka_gifts" left={8} bottom={108} width={104} />
    <Button id="previewBtn" kind="small" labelKey="107" right={8} bottom={108} width={104} />
    <DrawButtons />
  </Skin>
);

const rank = (
  <Skin>
    <Part is="RankBoard" id="board" fill />
  </Skin>
);

const wish = (
  <Popup titleKey="yoka6" width={450}>
    <Label textKey="yoka4" style="text" />
    <List
      id="itemList"
      itemRenderer="YokaRewardItem"
      layout={tiles({ columns: 2, gap: 10, align: 'center' })}
    />
    <Button id="sureBtn" kind="primary" labelKey="7" />
  </Popup>
);

const gifts = (
  <Popup titleKey="harry43" width={472}>
    <Label id="descLab" style="gold" />
    <Scroller width={444} maxHeight={500} horizontal="off">
      <List id="itemList" itemRenderer="YokaScoreItem" layout={rows({ virtual: true })} />
    </Scroller>
  </Popup>
);

/**
 * The upper row can be reached by its id; the lower one has none and names its content through
 * previewKey.
 */
const preview = (
  <Popup titleKey="goldEggs7" width={430}>
    <Label textKey="yoka9" style="gold" />
    <Part is="PreviewList" id="wishList" width={390} height={66} />
    <Label textKey="yoka_others" style="quiet" width={390} textAlign="center" />
    <Part is="PreviewList" previewKey="1218_1" width={390} height={66} rolling />
  </Popup>
);

export const skins: Record<string, SkinData> = {
  YokaFrame: frame,
  YokaView: tree,
  YokaRankView: rank,
  YokaRewardPopUi: wish,
  YokaScorePopUi: gifts,
  YokaPvwPopUi: preview,
};

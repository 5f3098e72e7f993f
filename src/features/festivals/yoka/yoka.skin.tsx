import { DrawButtons } from '#activities/draws/index';
import {
  Button,
  Group,
  Label,
  List,
  Part,
  type PartData,
  Path,
  Rectangle,
  rows,
  Scroller,
  Skin,
  type SkinData,
  tiles,
} from '#engine/skin/parts';
import { Frame, Popup } from '#widgets/look/index';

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

const leaf = (x: number, y: number): PartData => (
  <Path d="M0 0 Q9 12 0 26 Q-9 12 0 0 Z" color={0x8fc46a} fillAlpha={0.7} x={x} y={y} />
);

const tree = (
  <Skin>
    <Group left={0} top={0} {...TREE} clipRadius={12}>
      <Rectangle fill color={0x27345c} colorTo={0x4a3a63} />
      <Rectangle left={-60} right={-60} bottom={-46} height={92} radius={46} color={0x33523e} />
      <Path
        d="M196 300 Q214 210 200 120 Q196 60 222 30 Q248 60 244 120 Q230 210 248 300 Z"
        color={0x5d4331}
        lineColor={0x2d2019}
        lineWidth={3}
      />
      <Path
        d="M12 96 Q40 -30 222 -26 Q404 -30 432 96 Q396 52 350 74 Q300 30 222 44 Q144 30 94 74 Q48 52 12 96 Z"
        color={0x4c8a4f}
        lineColor={0x274b30}
        lineWidth={3}
      />
      {PLACES.map(([x, y]) => (
        <Path d={`M0 0 V${y - 40}`} lineColor={0xd88aa8} lineWidth={2} x={x} y={40} />
      ))}
      {PLACES.slice(1).flatMap(([x, y]) => [leaf(x - 14, y - 56), leaf(x + 12, y - 66)])}
      <Rectangle left={172} top={98} width={100} height={100} radius={50} color={0xffd98a} fillAlpha={0.35} />
    </Group>
    <Part
      is="FlashBoard"
      id="machine"
      {...TREE}
      places={PLACES.flat().join()}
      great="0"
      large="0"
      cell={56}
    />
    <Label id="wishLab" style="gold" shadow={4} horizontalCenter={0} top={204} />
    <Button id="wishBtn" kind="small" horizontalCenter={0} top={230} width={164} height={40} />
    <Button id="scoreBtn" kind="small" labelKey="yoka_gifts" left={8} bottom={108} width={104} />
    <Button id="previewBtn" kind="small" labelKey="107" right={8} bottom={108} width={104} />
    <Button id="rulesBtn" kind="small" label="?" horizontalCenter={0} bottom={108} width={40} />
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

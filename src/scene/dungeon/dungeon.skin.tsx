/*
 * Lays out the views that surround a fight on a map: the lists at its edge, the two popups with
 * their rows, and the box for standing up again. The layouts hold no logic; each `id` is the name
 * of a field that the view class declares and fills, so the two must change together. Rows of both
 * popups come from `row`, the popups themselves from `listPopup`, and `skins` hands everything out
 * by name.
 */
import {
  Button,
  Group,
  Image,
  Label,
  List,
  Part,
  type PartChildren,
  ProgressBar,
  Rectangle,
  rows,
  Skin,
  type SkinData,
  ToggleButton,
} from '#engine/skin/parts';
import { Card, CardGround, color, Empty, edgeHandle, Popup, RowList } from '#widgets/look/index';

/**
 * `FighterItem` picks the state: `selected` goes before `ally` or `enemy`, and without any the
 * border is missing. Head and model share the left side, since only one is shown at a time. The
 * name starts at 46 and may be 66 wide beside the family's sign, so it ends at 112, just before
 * the sign at 132 - 3 - 16 = 113. The life's text is moved 21 from the middle, to 87, to stand
 * over the middle of the bar.
 */
const fighter = (
  <Skin width={132} height={48}>
    <Rectangle
      fill
      radius={6}
      color={color.card}
      fillAlpha={0.62}
      states={{
        selected: { lineColor: color.title, lineWidth: 2 },
        ally: { lineColor: color.good, lineWidth: 1.5 },
        enemy: { lineColor: color.short, lineWidth: 1.5 },
      }}
    />
    <Part is="HeadCell" id="headCell" width={36} height={36} left={4} top={6} />
    <Part is="SubjectView" id="beastView" tall={40} broad={42} x={22} y={44} />
    <Label id="nameLab" style="text" size={16} left={46} top={4} maxLines={1} shrinks />
    <Image
      id="familyImg"
      source="icons/seat/house.png"
      tint={color.title}
      width={16}
      height={16}
      right={3}
      top={3}
    />
    <ProgressBar id="proBar" kind="life" left={46} right={5} bottom={6} />
    <Label id="proLab" style="count" size={13} horizontalCenter={21} bottom={4} />
  </Skin>
);

/**
 * The toggle stands outside `showGroup`: folding hides that group, and the button must remain to
 * open it again. The width of 140 is a fighter's 132 and 4 at either side.
 */
const list = (
  <Skin>
    <Group id="showGroup" width={140} layout={rows({ gap: 4, padding: { left: 4, right: 4 } })}>
      <Label id="teamDescLab" style="count" textColor={color.title} />
      <List id="teamList" itemRenderer="FighterItem" layout={rows({ gap: 4 })} />
    </Group>
    {/* Over the list: beside it the fight begins. */}
    <ToggleButton
      id="swithBtn"
      includeInLayout={false}
      y={-50}
      skinName={edgeHandle}
      selIcon="bar_json.arrow_left_png"
      unselIcon="bar_json.arrow_right_png"
    />
  </Skin>
);

/**
 * `ReviveView` hides the button where nothing can be paid, and the rows then hold just the text.
 */
const revive = (
  <Skin width={300}>
    <Rectangle fill radius={8} color={0x1c2a33} />
    <Card fill layout={rows({ gap: 8, align: 'center', padding: 12 })}>
      <Label id="descLab" style="text" />
      <Button id="revivieBtn" kind="gold" />
    </Card>
  </Skin>
);

/** Beside the fight: each of the three stands under the button that leads to all of them. */
const belong = (
  <Skin>
    <Group layout={rows({ gap: 3, padding: { left: 4 } })}>
      <Button id="bossBtn" kind="pill" width={132} />
      <Part is="FighterItem" id="bossItem" />
      <Label id="ownerLab" style="count" textColor={color.title} size={16} width={132} textAlign="center" />
      <Part is="FighterItem" id="ownerItem" />
      <Button id="nearBtn" kind="pill" width={132} />
      <Part is="FighterItem" id="nearItem" />
    </Group>
    <Group id="bubble" x={4} y={-54} includeInLayout={false}>
      <CardGround fillAlpha={0.86} lineColor={color.title} />
      <Label style="text" size={16} textKey="moncamp38" width={150} textAlign="center" left={8} top={6} />
    </Group>
  </Skin>
);

/**
 * Shared by the popups and their rows, so that a row fills the list exactly.
 */
const LIST_WIDTH = 416;

/**
 * The popup is 28 wider than its list, 444 in all. Only the enemies have a text for an empty list.
 */
const listPopup = (itemRenderer: 'EnemyItem' | 'BossItem') => (
  <Popup family="battle" width={LIST_WIDTH + 28}>
    <Group width={LIST_WIDTH} height={380}>
      <RowList id="itemGroup" itemRenderer={itemRenderer} gap={7} />
      {itemRenderer === 'EnemyItem' && <Empty textKey="war_no_enemies" />}
    </Group>
  </Popup>
);

/**
 * Texts hang from the top and life from the bottom, so a greater height makes room between them.
 * The bar ends at 74 + 154 = 228, and its number follows at 234.
 */
const row = (children: PartChildren, height = 74) => (
  <Skin width={LIST_WIDTH} height={height}>
    <CardGround />
    {children}
    <ProgressBar id="hpProgress" kind="life" left={74} width={154} bottom={8} />
    <Label id="progressLab" style="count" size={15} left={234} bottom={5} />
  </Skin>
);

/**
 * 20 higher than a boss's row, for the third line with the family. `selectEnemy` and the pair
 * `die` and `rebirth` share the right side; `updateHp` shows one or the other.
 */
const enemy = row(
  [
    <Part is="HeadCell" id="headImg" width={54} height={54} left={10} verticalCenter={0} />,
    <Label id="nameLab" style="text" bold left={74} top={6} maxWidth={180} maxLines={1} />,
    <Label id="fight" style="gold" size={16} left={74} top={28} />,
    <Label id="fam" style="quiet" size={16} left={74} top={48} maxWidth={236} maxLines={1} />,
    <Button id="selectEnemy" kind="smallPrimary" right={10} verticalCenter={0} />,
    <Label id="die" style="text" textColor={color.short} right={24} top={14} />,
    <Label id="rebirth" style="quiet" right={16} top={38} />,
  ],
  94,
);

const boss = row([
  <Part is="SubjectView" id="beastView" tall={62} broad={60} x={38} y={66} />,
  <Label id="nameLab" style="text" bold left={74} top={6} maxWidth={180} maxLines={1} />,
  <Label id="ownerLab" style="quiet" size={16} left={74} top={28} />,
  <Button id="gotoBtn" kind="smallPrimary" right={10} verticalCenter={0} />,
]);

/**
 * The keys must match the names that the views go by, such as the `FighterList` that its
 * constructor passes on.
 */
export const skins: Record<string, SkinData> = {
  BelongView: belong,
  EnemyPopup: listPopup('EnemyItem'),
  EnemyItem: enemy,
  BossPopup: listPopup('BossItem'),
  BossItem: boss,
  FighterItem: fighter,
  FighterList: list,
  ReviveView: revive,
};

/*
 * Lays out the screens of the dark world: its page, the flask of dark power, the supplies, and the
 * panel and popups on the map. The constants are trees of parts, and the table at the end ties
 * them to the names of the views. The ids are the bond with the code: views such as
 * DarkWorldDamageView declare fields of the same names, so an id renamed here must be renamed
 * there too.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  type PartProps,
  ProgressBar,
  Rectangle,
  rows,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { Card, CardGround, color, MainAction, Popup, Showcase, Strip } from '#widgets/look/index';

const WIDTH = 444;
/**
 * Height of the scene on the page. The life bar, the card and the previews are placed from it and
 * move with it, but not the boxes, which hang from the bottom.
 */
const SCENE = 322;

/**
 * The children take no touches, so a tap counts for the group that bears the id and not for the
 * picture in it.
 */
const box = (id: 'box1' | 'box2' | 'box3') => (
  <Group id={id} width={64} height={60} touchChildren={false}>
    <Image source="relic/mimic-chest.png" width={64} height={60} />
  </Group>
);

/**
 * The disc has its middle at 7 + 39 = 46, half of the width of 92, where the centred labels stand
 * too.
 */
const flask = (
  <Skin width={92} height={106}>
    <Rectangle
      width={78}
      height={78}
      radius={39}
      color={0x120d1c}
      fillAlpha={0.7}
      lineColor={0x7f6bd0}
      lineWidth={2}
      x={7}
    />
    <Part is="BubbleBar" id="supBar" scaleX={0.55} scaleY={0.55} x={8} y={1} />
    <Label id="supLab" style="number" size={20} horizontalCenter={0} top={27} />
    <Label style="count" size={15} textKey="dark_power" horizontalCenter={0} top={84} />
  </Skin>
);

/**
 * The scene ends at 54 + 322 = 376. The life bar follows at 386 and the card at 410, which reaches
 * down to 522.
 */
const depths = (
  <Skin width={WIDTH}>
    <Strip id="bottomBtnList" top={0} left={0} right={0} />
    <Showcase family="forge" view="aurora-crystal-dead-darkworld" height={SCENE} top={54}>
      <Part is="DarkPowerView" id="supBtn" left={14} top={14} />
      <Group right={10} top={12} layout={columns({ gap: 8, align: 'middle' })}>
        <Button id="funnyBtn" kind="pill" labelKey="dark_bag" />
        <Button id="helpBtn" kind="round" label="?" />
      </Group>
    </Showcase>
    <ProgressBar id="hpBar" kind="life" left={4} right={70} top={SCENE + 64} />
    <Label id="hpLab" style="count" size={16} right={4} top={SCENE + 61} />
    <Card left={0} right={0} top={SCENE + 88} height={112} />
    <Label style="gold" textKey="dark_owner" left={14} top={SCENE + 94} />
    <Part is="PreviewList" id="previewList" left={12} width={424} top={SCENE + 118} />
    <Group left={0} right={0} bottom={74} height={62}>
      <Label id="boxLab" style="text" left={14} verticalCenter={0} />
      <Group right={8} layout={columns({ gap: 8 })}>
        {box('box1')}
        {box('box2')}
        {box('box3')}
      </Group>
    </Group>
    <MainAction id="challengeBtn" labelKey="37" />
  </Skin>
);

const bag = (
  <Popup titleKey="dark_bag">
    <List id="rewardList" itemRenderer="GoodsItemRenderer" layout={columns({ gap: 12 })} />
    <Label id="descLab" style="quiet" width={360} textAlign="center" />
    <Button id="buyBtn" kind="gold" />
    <Label id="haveBugImg" style="gold" textKey="dark_bought" />
  </Popup>
);

// On the map

const line = (id: string, props: PartProps<'Label'> = {}) => (
  <Label id={id} style="text" size={14} width={136} maxLines={2} {...props} />
);

/**
 * A padding of 8 on both sides leaves 152 - 16 = 136, the width of the lines and buttons. The
 * label in the reward row ends there too: 56 + 80.
 */
const stakes = (
  <Skin width={152}>
    <CardGround fillAlpha={0.7} />
    <Group layout={rows({ gap: 5, padding: 8 })}>
      {line('memberCount')}
      {line('familyCount')}
      {line('hurtInfo', { textColor: color.good })}
      {line('owener', { textColor: color.title })}
      <Group width={136} height={50}>
        <Image id="rewardItem" source="relic/mimic-chest.png" width={50} height={48} />
        <Label id="rewardLink" style="gold" size={14} left={56} width={80} verticalCenter={0} />
      </Group>
      <Button id="inviteBtn" kind="pill" width={136} />
      <Button id="familyBtn" kind="pill" width={136} />
    </Group>
  </Skin>
);

const damage = (
  <Popup family="battle" titleKey="moncamp48">
    <Label id="cur" style="heading" />
    <Label id="next" style="gold" />
    <Label id="desc" style="text" width={360} textAlign="center" />
    <Button id="inviteBtn" kind="primary" labelKey="moncamp47" />
  </Popup>
);

const won = (
  <Popup family="battle" titleKey="107">
    <Label style="quiet" textKey="pboss33" />
    <List id="rewardGroup" itemRenderer="GoodsItemRenderer" layout={columns({ gap: 12 })} />
    <Button id="sureBtn" kind="primary" labelKey="offline006" />
  </Popup>
);

/**
 * The renderer is named by a string, which popups.ts registers; the skin of its rows is `lucky`
 * below.
 */
const boss = (
  <Popup family="battle">
    <Label style="quiet" textKey="dw_6" />
    <List id="itemGroup" itemRenderer="DarkWorldPvpLuckyBossItem" layout={rows({ gap: 7 })} />
  </Popup>
);

/**
 * The picture stays out of the layout and takes no touches. It is 182 high, so 82 remain under it
 * for the names, the life bar and the button.
 */
const lucky = (
  <Skin width={330} height={264}>
    <Card fill />
    <Image
      source="scene/canyon-mist-crystal.jpg"
      width={330}
      height={182}
      includeInLayout={false}
      touchEnabled={false}
    />
    <Part is="SubjectView" id="beastView" tall={160} broad={240} x={165} y={176} />
    <Label id="mainBossStatus" style="heading" textColor={color.short} right={14} top={10} />
    <Label id="nameLab" style="heading" left={14} top={186} />
    <Label id="ownerLab" style="quiet" left={14} top={214} />
    <ProgressBar id="hpProgress" kind="life" left={14} width={180} bottom={10} />
    <Label id="progressLab" style="count" size={13} left={80} bottom={8} />
    <Button id="gotoBtn" kind="smallPrimary" right={12} bottom={12} />
  </Skin>
);

/**
 * DarkWorldPvpRightUI hands its key to its base class as a string, so that key can't change here
 * alone.
 */
export const skins: Record<string, SkinData> = {
  DarkWorldView: depths,
  DarkPowerView: flask,
  DarkWorldBagPopUI: bag,
  DarkWorldPvpRightUI: stakes,
  DarkWorldDamageView: damage,
  DarkWorldPvpRewardPopUI: won,
  DarkWorldBossPopUI: boss,
  DarkWorldPvpLuckyBossItem: lucky,
};

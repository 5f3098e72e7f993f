/*
 * Lays out the goods details popup and the parts inside it as trees without behaviour. The record
 * at the end joins each tree to the name of the class that wears it. An id is the name under which
 * that class reaches the child, as ShowcaseView does with pictureImg and skillList, so an id and
 * its field have to change together. Names given as a part or an item renderer are those under
 * which the classes are registered.
 */
import {
  Button,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  rows,
  Scroller,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { Card, color, Divider, Popup } from '#widgets/look/index';

/**
 * Shared by the popup's rows and the skins set into them, so that they line up; the popup itself
 * is 32 wider.
 */
const WIDTH = 380;
/** As the digits between the signs. */
const ADDITION = 0x8be39c;

/**
 * The cell ends at 2 + 74 = 76 and the texts begin at 92, which leaves them 380 - 92 = 288, just
 * enough for the description's 286. The attributes grow with their content up to a height of 280
 * and scroll beyond that.
 */
const frame = (
  <Popup width={412}>
    <Group width={WIDTH} height={78}>
      <Part is="BaseItemView" id="goodsItem" width={74} height={74} left={2} top={2} />
      <Group left={92} right={0} verticalCenter={0} layout={rows({ gap: 3 })}>
        <Label id="ownedLab" style="quiet" />
        <Label id="needLab" style="quiet" textColor={color.short} />
        <Part is="TimeLabel" id="timeLab" size={16} />
        <Label id="descLab" style="text" width={286} lineSpacing={2} />
      </Group>
    </Group>
    <Card id="lookGroup" width={WIDTH} height={216}>
      <Part is="ItemAvatarView" id="avatarFig" x={178} y={180} />
    </Card>
    <Part is="ShowcaseView" id="showcase" />
    <Part is="GoodsPowerView" id="powerView" />
    <Scroller id="attrScroller" width={WIDTH} maxHeight={280}>
      <List id="sectionList" itemRenderer="SectionItem" layout={rows({ gap: 8 })} />
    </Scroller>
    <Button id="homeBtn" labelKey="418" kind="primary" />
    <Part is="SellView" id="sellView" />
  </Popup>
);

const section = (
  <Skin width={WIDTH}>
    <Group left={0} right={0} layout={rows({ gap: 6, align: 'center' })}>
      <Group width={WIDTH} layout={columns({ gap: 12, align: 'middle' })}>
        <Divider percentWidth={50} />
        <Label id="titleLab" style="gold" />
        <Divider percentWidth={50} />
      </Group>
      <Label id="contentLab" style="text" width={WIDTH - 24} lineSpacing={5} />
    </Group>
  </Skin>
);

/**
 * The picture has a fixed size because ShowcaseView empties it when a skeleton stands in its
 * place, and the skills must still come below that place. The skeleton is not part of this tree:
 * the class adds it behind the others.
 */
const showcase = (
  <Skin width={WIDTH}>
    <Group layout={rows({ gap: 10, align: 'center' })} horizontalCenter={0}>
      <Part is="ImageIcon" id="pictureImg" width={140} height={140} />
      <List id="skillList" itemRenderer="SkillSignItem" layout={columns({ gap: 10 })} />
    </Group>
  </Skin>
);

const skill = (
  <Skin width={52} height={52}>
    <Part is="ImageIcon" id="iconImg" width={52} height={52} />
  </Skin>
);

/** The digits are pictures; signs between them are text. */
const power = (
  <Skin height={36}>
    <Group layout={columns({ gap: 6, align: 'middle', padding: { left: 18, right: 18 } })} height={36}>
      <Image id="typeImg" height={28} />
      <Label id="captionLab" textKey="power_held" style="quiet" />
      <Part is="NumberView" id="specialFightView" />
      <Group id="additionGroup" layout={columns({ gap: 1, align: 'middle' })}>
        <Label id="fl" text="(" style="heading" textColor={ADDITION} />
        <Label id="fplus" text="+" style="heading" textColor={ADDITION} />
        <Part is="NumberView" id="additionView" />
        <Label id="fper" text="%" style="heading" textColor={ADDITION} />
        <Label id="fr" text=")" style="heading" textColor={ADDITION} />
      </Group>
    </Group>
  </Skin>
);

const sale = (
  <Skin>
    <Group layout={rows({ gap: 12, align: 'center' })}>
      <Part is="CountPicker" id="countPicker" />
      <Group layout={columns({ gap: 14, align: 'middle' })}>
        <Group layout={columns({ gap: 6, align: 'middle' })}>
          <Part is="ImageIcon" id="moneyIcon" width={24} height={24} />
          <Label id="moneyLab" style="text" />
        </Group>
        <Button id="sellBtn" labelKey="vendue1" />
      </Group>
    </Group>
  </Skin>
);

/**
 * The keys have to match the names of the popup and of the registered parts.
 */
export const skins: Record<string, SkinData> = {
  GoodsDetailsFrame: frame,
  SectionItem: section,
  ShowcaseView: showcase,
  SkillSignItem: skill,
  GoodsPowerView: power,
  SellView: sale,
};

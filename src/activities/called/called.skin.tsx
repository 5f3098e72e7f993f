/*
 * Lays out three small skins and hands them out by name: a star with its bonus, the panel of the
 * countdown, and a row of the damage ranking. The ids are the names of the fields that `StarItem`,
 * `CalledTimeView` and `DamageRankItem` declare, so an id and its field must be renamed together.
 */
import { Group, Image, Label, Part, Rectangle, rows, Skin, type SkinData } from '#engine/skin/parts';
import { CardGround, color, familyColor, PlaceGround } from '#widgets/look/index';

/**
 * The order matters: `bMask` has the place and size of the goods and follows them, so it darkens
 * them, while the tag and the bonus come later and stay bright.
 */
const star = (
  <Skin width={84} height={66}>
    <Part is="GoodsItemView" id="goodItem" width={50} height={50} left={0} top={2} />
    <Group id="bMask" width={50} height={50} left={0} top={2} touchEnabled={false} touchChildren={false}>
      <Rectangle fill radius={8} color={0x0a0d11} fillAlpha={0.6} />
    </Group>
    <Image id="statuImg" width={22} height={22} left={38} top={-2} touchEnabled={false} />
    <Label id="addLab" style="count" size={14} left={52} top={26} stroke={2} strokeColor={0x17121f} />
    <Label id="actLab" style="quiet" size={14} left={0} bottom={-2} maxWidth={84} maxLines={1} shrinks />
  </Skin>
);

const time = (
  <Skin width={138} height={62}>
    <Group fill palette="battle">
      <CardGround radius={10} fillAlpha={0.8} lineColor={familyColor.accentShade} />
      <Group layout={rows({ gap: 2, align: 'center' })} horizontalCenter={0} verticalCenter={0}>
        <Label id="lastTimeDescLab" style="quiet" size={15} />
        <Label id="lastTimeLab" style="number" size={22} textColor={color.text} />
      </Group>
    </Group>
  </Skin>
);

/**
 * Medal and number share the left edge, and the name begins at 60, clear of the medal that ends at
 * 10 + 34 = 44.
 */
const striker = (
  <Skin width={416} height={42}>
    <PlaceGround fill />
    <Image id="rankImg" width={34} height={34} left={10} verticalCenter={0} />
    <Label id="rankLab" style="digits" size={20} left={18} verticalCenter={0} />
    <Label id="nameLab" style="text" left={60} verticalCenter={0} maxLines={1} shrinks maxWidth={200} />
    <Label id="damageLab" style="count" size={18} right={16} verticalCenter={0} />
  </Skin>
);

/**
 * `SouthRelicRightView` is what `CalledTimeView` sets as its `skinName`; the other two keys are
 * names of classes.
 */
export const skins: Record<string, SkinData> = {
  StarItem: star,
  SouthRelicRightView: time,
  DamageRankItem: striker,
};

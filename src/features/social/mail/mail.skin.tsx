/*
 * Describes how the mail frame, its list, a row and the opened letter look. The ids tie the parts
 * to the code: `EmailView` and `EmailSmallFrame` declare fields of the same names, so an id can
 * only change together with its field.
 */
import {
  Button,
  Group,
  Image,
  Label,
  type PartProps,
  Rectangle,
  Scroller,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { Card, Frame, MainAction, Popup, RowList, RowOfGoods } from '#widgets/look/index';

const WIDTH = 444;
const INK = 0x3d2a18;

const frame = (
  <Frame
    family="clan"
    scene={{ view: 'willow-pavilion-mail', hours: ['noon', 'dusk'] }}
    titleKey="mail_title"
    height={744}
    tabs
  />
);

/**
 * The list ends 70 above the lower edge and leaves that strip to the two buttons.
 * `EmailView.updateButtons` moves them sideways while the game runs.
 */
const letters = (
  <Skin>
    <RowList id="mailList" gap={7} virtual bottom={70} emptyKey="mail_empty" />
    <MainAction id="claimAllBtn" labelKey="mail_claim_all" />
    <Button id="clearBtn" kind="small" labelKey="mail_clear" bottom={13} />
  </Skin>
);

/**
 * A label in spite of its id. The caller's props come last, so each use can place it or override
 * what is set here.
 */
const Claimed = (label: PartProps<'Label'>) => (
  <Label id="receivedImg" textKey="activity_claimed" style="quiet" {...label} />
);

/**
 * The picture covers 12 to 70, the text starts at 84, and a title ends at 84 + 340 = 424 at the
 * latest, inside the width of 444.
 */
const letter = (
  <Skin width={WIDTH} height={104}>
    <Card fill />
    <Image id="stateImg" width={58} height={58} left={12} verticalCenter={0} />
    <Label id="titleLab" style="text" size={19} left={84} top={9} width={340} maxLines={1} />
    <Label id="timeLab" style="quiet" size={14} left={84} top={33} />
    <RowOfGoods
      id="goodsList"
      itemRenderer="GoodsItemRenderer"
      gap={8}
      scaleX={0.68}
      scaleY={0.68}
      left={84}
      bottom={8}
    />
    <Button id="receiveBtn" kind="smallPrimary" labelKey="email8" right={12} bottom={14} />
    <Claimed right={22} bottom={22} />
  </Skin>
);

/**
 * The words scroll in a box of fixed height, so a long letter does not push goods and button down.
 */
const opened = (
  <Popup width={452} family="clan">
    <Label id="timeLab" style="quiet" />
    <Group percentWidth={100} height={210}>
      <Rectangle fill radius={6} color={0xf6e8c8} colorTo={0xdcc091} lineColor={0x8d7142} />
      <Scroller left={20} right={12} top={16} bottom={12} horizontal="off">
        <Label id="wordsLab" style="text" size={19} textColor={INK} width={388} lineSpacing={7} />
      </Scroller>
    </Group>
    <RowOfGoods id="goodsList" itemRenderer="GoodsItemRenderer" gap={16} />
    <Button id="receiveBtn" kind="main" labelKey="email8" />
    <Claimed />
  </Popup>
);

export const skins: Record<string, SkinData> = {
  EmailFrame: frame,
  EmailView: letters,
  EmailGoodsItemRenderer: letter,
  EmailSmallFrame: opened,
};

/*
 * Describes four layouts as plain data and exports them in one record keyed by name. The main view
 * keeps an empty group for the rewards, whose own layout has the same width and height and fills a
 * list with the card for a single place. The preview popup builds both its lists with one helper.
 */
import {
  Button,
  columns,
  Group,
  Label,
  List,
  Part,
  rows,
  Skin,
  type SkinData,
  tiles,
} from '#engine/skin/parts';
import { Card, GoodsGround, MainAction, Popup } from '#widgets/look/index';

/**
 * Two places of 217 and the gap of 10 between them make 444, so this, the gap and the width of a
 * place have to change together.
 */
const WIDTH = 444;

const view = (
  <Skin>
    <Group id="rewardGroup" width={WIDTH} height={350} />
    <MainAction id="buyBtn" kind="gold" height={54}>
      <Button id="previewBtn" kind="small" labelKey="ten_next" width={126} />
    </MainAction>
    <Part is="TimeLabel" id="timeLab" style="quiet" horizontalCenter={0} bottom={70} />
    <Button id="childBtn" kind="small" labelKey="child44" right={0} bottom={64} />
  </Skin>
);

const rewards = (
  <Skin width={WIDTH} height={350}>
    <Label id="descLab" style="text" horizontalCenter={0} top={2} />
    <List
      id="itemList"
      top={32}
      itemRenderer="TenPrivilegeRewardItem"
      layout={tiles({ columns: 2, gap: 10 })}
    />
  </Skin>
);

const place = (
  <Skin width={217} height={150}>
    <GoodsGround quality={5} radius={12} />
    <Part is="GoodsItemRenderer" id="itemView" left={16} top={16} scaleX={1.2} scaleY={1.2} />
    <Label textKey="ten_today" style="quiet" size={15} right={14} top={16} />
    <Label id="haveLab" style="title" size={30} right={24} top={38} />
    <Button id="getBtn" kind="smallPrimary" left={16} right={16} bottom={10} />
  </Skin>
);

/**
 * The id goes to the list and not to the card, so each call needs an id of its own.
 */
const goods = (id: string) => (
  <Card width={392} height={88} padding={[10, 12]} layout={rows({ align: 'center' })}>
    <List id={id} itemRenderer="GoodsItemRenderer" layout={columns({ gap: 14 })} />
  </Card>
);

const preview = (
  <Popup family="festival">
    <Label textKey="ten_daily" style="heading" />
    {goods('upGroup')}
    <Label textKey="ten_once" style="heading" />
    {goods('itemGroup')}
    <Label id="tipLab" textKey="child54" style="quiet" />
  </Popup>
);

/**
 * TenPrivilegeRewardItem is also what the list of rewards names as its itemRenderer, so the two
 * spellings must stay alike.
 */
export const skins: Record<string, SkinData> = {
  TenPrivilegeView: view,
  TenPrivilegeRewardVeiw: rewards,
  TenPrivilegeRewardItem: place,
  TenPrivilegePrePopUi: preview,
};

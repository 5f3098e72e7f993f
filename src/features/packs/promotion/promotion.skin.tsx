/*
 * Lays out the screens of several promotions as plain data: frames with a scene, the pages inside
 * them and the items of their lists. Layouts are built from engine parts and shared widgets, and
 * the table at the end files them under the names by which they are asked for. Nothing here
 * answers a tap or holds state. Code outside reaches a part by its id, so an id is a contract with
 * whoever uses it.
 */
import { BagLadder, BagPanel, PaidTrack } from '#activities/look/index';
import {
  Button,
  Group,
  Image,
  Label,
  List,
  Part,
  ProgressBar,
  rows,
  Skin,
  type SkinData,
  tiles,
} from '#engine/skin/parts';
import { Card, Frame, Laurels, MainAction, PictureButton, RedDot, RowList } from '#widgets/look/index';

/**
 * Both tile lists fit into this width: three boxes of 138 with two gaps of 12 make 438, and four
 * days of 102 with three gaps of 10 make 438 too.
 */
const WIDTH = 444;

/**
 * The id is fixed here, so a page can hold this line once. The type of textKey keeps callers to
 * two texts.
 */
const Done = ({ textKey }: { textKey: 'incentive_open' | 'goal_claimed' }) => (
  <Group left={0} right={0} bottom={0} height={62}>
    <Laurels id="doneLab" textKey={textKey} horizontalCenter={0} verticalCenter={0} />
  </Group>
);

// Seven days of steps

const days = (
  <Frame
    family="realm"
    scene={{ view: 'mist-stairs-pine-days', hours: ['mist', 'dawn', 'aurora'], height: 270 }}
    height={754}
    tabs="row"
  />
);

/**
 * The parts stand at fixed offsets, the numbers at 28, the bar at 56 and the track at 82, so a
 * taller part means moving what lies beneath it. The id onyKeyBtn is used by the tests in just
 * this spelling.
 */
const steps = (
  <Skin>
    <Label id="descLab" style="quiet" width={WIDTH} textAlign="center" />
    <Label id="valueLab" style="text" left={2} top={28} />
    <Label id="targetLab" style="gold" right={2} top={28} />
    <ProgressBar id="proBar" kind="family" left={0} right={0} top={56} />
    <PaidTrack top={82} claimId="onyKeyBtn" />
    <Done textKey="goal_claimed" />
  </Skin>
);

// Thanks for spending

const thanks = (
  <Frame family="clan" scene={{ view: 'dusk-pavilion-willow-thanks', height: 220 }} height={730} tabs />
);

const boxes = (
  <Skin>
    <Label id="nextLab" style="text" horizontalCenter={0} top={0} />
    <List
      id="itemList"
      itemRenderer="IncentiveBoxItem"
      horizontalCenter={0}
      top={30}
      layout={tiles({ columns: 3, gap: 12 })}
    />
    <MainAction id="goBtn" labelKey="incentive_market" />
    <Done textKey="incentive_open" />
  </Skin>
);

/**
 * Later parts lie over earlier ones, so boxBtn stands last and fills the item: a tap on the
 * picture or the text lands on it.
 */
const box = (
  <Skin width={138} height={144}>
    <Card fill />
    <Image id="boxImg" width={88} height={88} horizontalCenter={0} top={10} touchEnabled={false} />
    <Image id="getImg" source="goods_json.cell_worn_png" width={36} height={36} right={20} top={62} />
    <Label id="needLab" style="text" size={16} horizontalCenter={0} bottom={10} />
    <RedDot id="redImg" right={6} top={6} />
    <Button id="boxBtn" kind="bare" fill />
  </Skin>
);

// What comes back

const rebates = (
  <Frame
    family="shop"
    scene={{ view: 'rain-willow-bridge-rebate', hours: ['rain', 'dusk'], relic: 'piggy-bank' }}
    height={740}
    tabs
  >
    <PictureButton id="giftBtn" source="relic/gift.png" size={56} margin={4} right={0} top={-126} />
  </Frame>
);

/**
 * The inner group takes the height that the text leaves, so a longer text shortens the list
 * instead of running into it.
 */
const vouchers = (
  <Skin>
    <Group fill layout={rows({ gap: 8 })}>
      <Label id="descLab" style="quiet" width={WIDTH} textAlign="center" />
      <Group width={WIDTH} percentHeight={100}>
        <RowList id="bagList" itemRenderer="UseRebateItem" />
      </Group>
    </Group>
  </Skin>
);

// Seven lanterns

const ceremony = (
  <Skin>
    <Label id="descLab" style="quiet" width={WIDTH} textAlign="center" />
    <List
      id="itemList"
      itemRenderer="SevenDayCeremonyItem"
      horizontalCenter={0}
      top={34}
      layout={tiles({ columns: 4, gap: 10, align: 'center' })}
    />
    <MainAction id="getBtn" labelKey="104" />
    <Label id="getImg" textKey="ceremony_later" style="gold" horizontalCenter={0} bottom={22} />
  </Skin>
);

/**
 * The lantern sticks out by 4 to the right and 8 above through its negative offsets, so clipping
 * at the item's edge would cut it.
 */
const day = (
  <Skin width={102} height={124}>
    <Card fill />
    <Image id="todayImg" source="relic/lantern.png" width={34} height={34} right={-4} top={-8} />
    <Part is="GoodsItemView" id="goodsItem" width={62} height={62} horizontalCenter={0} top={14} />
    <Label id="timeTxt" style="text" size={16} horizontalCenter={0} bottom={12} />
    <Image id="getImg" source="goods_json.cell_worn_png" width={32} height={32} right={12} top={48} />
  </Skin>
);

/**
 * An itemRenderer named in a list above is a key of this table too, so renaming an item means
 * changing both.
 */
export const skins: Record<string, SkinData> = {
  SevenDaysImmFrame: days,
  SevenDaysImmView: steps,
  IncentiveFrame: thanks,
  IncentiveView: boxes,
  IncentiveBoxItem: box,
  RebateFrame: rebates,
  RebateView: (
    <Skin>
      <Label id="descLab" style="quiet" width={WIDTH} textAlign="center" />
      <BagLadder top={30} />
    </Skin>
  ),
  UseRebateView: vouchers,
  UseRebateItem: <BagPanel />,
  SevenDayCeremonyView: ceremony,
  SevenDayCeremonyItem: day,
};

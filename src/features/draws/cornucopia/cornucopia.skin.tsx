/*
 * Lays out the pages, popups and list rows of the bowl and the lottery. Each skin is a constant,
 * and the table at the end ties it to a class by name. The ids are the names of the fields that
 * the classes declare, and itemRenderer names the class of a row, so a change of name has to be
 * made on both sides.
 */
import {
  Button,
  columns,
  Group,
  Label,
  List,
  Part,
  Path,
  Rectangle,
  rows,
  Scroller,
  Skin,
  type SkinData,
} from '#engine/skin/parts';
import { CardGround, Chosen, color, Popup } from '#widgets/look/index';

/** A golden bowl on its foot, 250 wide. */
const BOWL =
  'M0 0 L250 0 C250 74 196 116 150 122 L150 138 L184 154 L66 154 L100 138 L100 122 C54 116 0 74 0 0 Z';

/**
 * Everything is built around x 222: the bowl is 250 wide and starts at 97, its rim 208 wide at
 * 118, and both have their middle there. The nine rays start from the same point and turn by 18
 * degrees each, from -72 to 72. Further down the heights are tight: the days begin at 294 and are
 * 86 high, so they end at 380, just above the records at 388. What lies at the foot overlaps on
 * purpose, as the view shows one at a time.
 */
const bowl = (
  <Skin>
    <Group left={0} right={0} top={0} height={288}>
      <Rectangle fill radius={26} color={0x8c2f3a} colorTo={0x3a1622} lineColor={0xd9a441} lineWidth={3} />
      {Array.from({ length: 9 }, (_, index) => (
        <Path
          d="M0 0 L-16 -180 L16 -180 Z"
          color={0xf6d583}
          alpha={0.16}
          x={222}
          y={188}
          rotation={-72 + index * 18}
        />
      ))}
      <Label id="txt_desc" style="text" horizontalCenter={0} top={12} width={416} textAlign="center" />
      <Part is="PreviewList" id="list_reward" width={136} height={66} horizontalCenter={0} top={52} />
      <Path d={BOWL} color={0xe8b84a} lineColor={0x7c5512} lineWidth={3} x={97} y={124} />
      <Path d="M0 0 Q104 30 208 0" lineColor={0xfff0b8} lineWidth={4} lineAlpha={0.7} x={118} y={150} />
      <Part is="SubjectView" beast="boar_5" tall={72} x={56} y={272} />
      <Label id="dayLab" size={26} textColor={0x6b3f14} horizontalCenter={0} top={180} />
    </Group>
    <List
      id="list_1"
      itemRenderer="CornucopiaItem"
      horizontalCenter={0}
      top={294}
      layout={columns({ gap: 10 })}
    />
    <Part is="WonRecords" id="records" left={14} top={388} width={416} height={24} />
    <Group id="group_active" left={0} right={0} bottom={0} height={48}>
      <Button
        id="btn_active"
        kind="gold"
        labelKey="CornucopiaView_1"
        width={220}
        height={48}
        horizontalCenter={0}
      />
    </Group>
    <Group id="group_look" left={0} bottom={4} width={110} height={40}>
      <Button id="btn_look" kind="small" labelKey="CornucopiaView_2" width={104} />
    </Group>
    <Button
      id="btn_get"
      kind="primary"
      labelKey="104"
      width={200}
      height={48}
      horizontalCenter={0}
      bottom={0}
    />
    <Label id="img_get" textKey="activity_claimed" style="gold" horizontalCenter={0} bottom={14} />
  </Skin>
);

/**
 * Four of these with gaps of 10 take 4 * 92 + 30 = 398. The item ends at 59 of 86, which leaves 27
 * for the label below.
 */
const day = (
  <Skin width={92} height={86}>
    <CardGround />
    <Part is="GoodsItemView" id="item" width={54} height={54} horizontalCenter={0} top={5} />
    <Label id="dayLab" style="quiet" size={15} horizontalCenter={0} bottom={4} />
    <Chosen />
  </Skin>
);

/**
 * Four rows of 88 with gaps of 8 make 376, less than the 440 at which scrolling begins. Button and
 * note follow each other, but the popup shows the note only after the purchase and the button only
 * before.
 */
const buy = (
  <Popup titleKey="CornucopiaBuyPopUI_1" width={420}>
    <Scroller width={392} maxHeight={440} horizontal="off">
      <List id="list_reward" itemRenderer="CornucopiaBuyItem" layout={rows({ gap: 8 })} />
    </Scroller>
    <Button id="buyBtn" kind="gold" width={220} />
    <Label id="buyImg" textKey="funny40" style="gold" />
  </Popup>
);

/**
 * As wide as the scroller around it, 392. The goods are 62 high and centred, so 13 stay free above
 * and below.
 */
const buyDay = (
  <Skin width={392} height={88}>
    <CardGround />
    <Label id="txt_day" style="text" left={16} verticalCenter={0} />
    <List
      id="list_reward"
      itemRenderer="CornucopiaBuyRwardItem"
      right={16}
      verticalCenter={0}
      layout={columns({ gap: 12 })}
    />
  </Skin>
);

/**
 * The label comes after the item and so lies on top. It is a sibling, not a child, and therefore
 * stays clear when the item is dimmed to 0.4.
 */
const reward = (
  <Skin width={62} height={62}>
    <Part is="GoodsItemView" id="item" fill />
    <Label
      id="img_get"
      textKey="activity_claimed"
      style="gold"
      size={14}
      horizontalCenter={0}
      verticalCenter={0}
    />
  </Skin>
);

/** The middles of its notches. */
const NOTCHES = [34, 410];

/**
 * The notches must follow the ticket. It keeps 34 from both sides, so on a page 444 wide its edges
 * are at 34 and 410, the two values in NOTCHES. It reaches from 26 to 176 with its middle at 101,
 * and a notch from 85 with a height of 32 has its middle there too. A radius of 16 makes it a
 * circle, coloured close to the ground so that it looks cut out.
 */
const lottery = (
  <Skin>
    <Group left={0} right={0} top={0} height={296}>
      <Rectangle fill radius={26} color={0x2a4a6b} colorTo={0x141f38} lineColor={0xa3c6ff} lineWidth={3} />
      <Rectangle
        left={34}
        right={34}
        top={26}
        height={150}
        radius={16}
        color={0xf6e3b8}
        colorTo={0xe0bd84}
        lineColor={0x7c5512}
        lineWidth={3}
      />
      {NOTCHES.map((x) => (
        <Rectangle x={x - 16} y={85} width={32} height={32} radius={16} color={0x223a58} />
      ))}
      <Label textKey="lottery_number" size={18} textColor={0x6b4a2a} horizontalCenter={0} top={42} />
      <Label id="txt_num" style="title" size={58} textColor={0x8c2f3a} horizontalCenter={0} top={78} />
      <Part is="SubjectView" beast="moonmoth_5" tall={84} x={378} y={216} />
      <Label id="stateLab" style="text" horizontalCenter={0} top={202} width={330} textAlign="center" />
      <Button
        id="recordBtn"
        kind="small"
        labelKey="LotteryRecordPopUI_3"
        width={120}
        horizontalCenter={0}
        bottom={10}
      />
    </Group>
    <Label textKey="lottery_great" style="gold" horizontalCenter={0} top={306} />
    <Part is="PreviewList" id="list_reward" width={210} height={66} horizontalCenter={0} top={334} />
    <Button
      id="btn_get"
      kind="primary"
      labelKey="104"
      width={220}
      height={54}
      horizontalCenter={0}
      bottom={4}
    />
  </Skin>
);

/**
 * The number is left empty here, and the popup fills it in once it has a record.
 */
const result = (
  <Popup width={400}>
    <Part is="SubjectView" relic="star-medal" tall={110} />
    <Label id="txt_desc" style="text" width={360} textAlign="center" />
    <Label id="txt_num" style="title" size={48} />
    <Part is="PreviewList" id="list_reward" width={240} height={66} />
  </Popup>
);

/**
 * The names begin at 100, which is 24 to the right of the head (20 + 56). The scroller of 330
 * shows eight whole winners: 8 * 34 + 7 * 4 = 300, and a ninth would need 338.
 */
const records = (
  <Popup titleKey="LotteryRecordPopUI_3" width={420}>
    <Label textKey="LotteryRecordPopUI_1" style="gold" />
    <Group width={392} height={84}>
      <CardGround lineColor={0xd9a441} />
      <Part is="HeadCell" id="headItem" width={56} height={56} left={20} verticalCenter={0} />
      <Label id="txt_name1" style="text" size={20} left={100} top={16} />
      <Label id="txt_num1" style="gold" size={18} left={100} top={46} />
    </Group>
    <Label textKey="LotteryRecordPopUI_2" style="quiet" />
    <Scroller width={392} maxHeight={330} horizontal="off">
      <List id="list_record" itemRenderer="LotteryRecordItem" layout={rows({ gap: 4 })} />
    </Scroller>
  </Popup>
);

/**
 * Name and number hang on opposite edges, so neither has to know how long the other is.
 */
const winner = (
  <Skin width={392} height={34}>
    <Rectangle fill radius={7} color={color.card} fillAlpha={0.5} />
    <Label id="txt_name" style="text" left={14} verticalCenter={0} />
    <Label id="txt_num" style="gold" right={14} verticalCenter={0} />
  </Skin>
);

/**
 * The keys must be spelled exactly as the classes are, CornucopiaBuyRwardItem included.
 */
export const skins: Record<string, SkinData> = {
  CornucopiaBuyItem: buyDay,
  CornucopiaBuyPopUI: buy,
  CornucopiaBuyRwardItem: reward,
  CornucopiaItem: day,
  CornucopiaView: bowl,
  LotteryRecordItem: winner,
  LotteryRecordPopUI: records,
  LotteryResultPopUI: result,
  LotteryView: lottery,
};

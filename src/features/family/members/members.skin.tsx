/*
 * Describes the look of the members' tab, its popups and their rows, and gathers the skins in one
 * table under the names of their classes. The ids are the fields that those classes declare, so an
 * id and its field have to be renamed together. Lists find the class of their rows by the name in
 * itemRenderer. What depends on data, such as visibility, most of the numbers and the states of a
 * member row, is set by the classes and not here.
 */
import {
  Button,
  CheckBox,
  columns,
  Group,
  Image,
  Label,
  List,
  Part,
  Path,
  ProgressBar,
  Rectangle,
  rows,
  Skin,
  type SkinData,
  TextInput,
} from '#engine/skin/parts';
import {
  Card,
  color,
  InputField,
  Laurels,
  NextArrow,
  PlaceGround,
  Popup,
  RowList,
} from '#widgets/look/index';

/**
 * Runs from a light to a darker paper tone under the notice; INK is the dark writing that stays
 * readable on both.
 */
const PAPER = { color: 0xead9b0, colorTo: 0xcfb57f, lineColor: 0x7d5a2c, lineWidth: 1.5 } as const;
const INK = 0x3a2415;

/**
 * The list has no height of its own but hangs between top 192 and bottom 76. The notice ends at
 * 138 + 44 = 182 and the lower buttons are 66 high, which leaves 10 on either side; whoever
 * resizes a strip has to move the list's edge too. badgeArea and noticemask are transparent areas
 * that come after what they cover, so that they receive the touch. The entry buttons have no label
 * here because the doors of FamilyMemberView bring text and art.
 */
const view = (
  <Skin>
    <Group left={0} top={-2} width={92} height={132}>
      <Path d="M0 4 H92 V106 L46 128 L0 106 Z" color={0x6b4f9e} lineColor={0xe8c27a} lineWidth={2} />
      <Image id="badgeImg" width={70} height={70} horizontalCenter={0} top={10} touchEnabled={false} />
      <Group horizontalCenter={0} top={78} touchEnabled={false} layout={columns({ gap: 4, align: 'middle' })}>
        <Label style="text" size={15} textKey="family_up" />
        <Part is="NumberView" id="gradeView" scaleX={0.8} scaleY={0.8} />
      </Group>
      <Group id="badgeArea" fill>
        <Rectangle fill color={0} fillAlpha={0} />
      </Group>
    </Group>
    <Group left={106} top={0} layout={rows({ gap: 4 })}>
      <Group layout={columns({ gap: 4, align: 'middle' })}>
        <Label id="nameLab" style="heading" size={26} maxLines={1} shrinks maxWidth={220} />
        <Button id="editBtn" kind="round" label="✎" />
      </Group>
      <Label id="bossLab" style="text" size={17} maxLines={1} shrinks maxWidth={240} />
      <Label id="numLab" style="text" size={17} />
      <Label id="forceLab" style="gold" size={17} maxLines={1} shrinks maxWidth={240} />
    </Group>
    <Group right={-6} top={0} layout={rows({ gap: 4 })}>
      <Button id="rankBtn" kind="entry" />
      <Button id="helpBtn" kind="entry" />
    </Group>
    <Group left={0} right={0} top={138} height={44}>
      <Rectangle fill radius={6} {...PAPER} />
      <TextInput
        id="noticeInput"
        left={14}
        right={14}
        top={0}
        bottom={0}
        size={18}
        textColor={INK}
        maxChars={80}
        promptKey="family_notice_prompt"
        promptColor={0x7a6248}
      />
      <Group id="noticemask" fill>
        <Rectangle fill color={0} fillAlpha={0} />
      </Group>
    </Group>
    <RowList id="memberList" itemRenderer="FamilyMemberItem" gap={7} virtual top={192} bottom={76} />
    <Group left={0} right={0} bottom={0} height={66}>
      <Group horizontalCenter={0} layout={columns({ gap: 26 })}>
        <Button id="welfareBtn" kind="entry" />
        <Button id="applyBtn" kind="entry" />
        <Button id="upgradeBtn" kind="entry" />
        <Button id="recruitBtn" kind="entry" />
        <Button id="exitBtn" kind="entry" />
      </Group>
    </Group>
  </Skin>
);

/**
 * infoGroup and editGroup take the same space on the right, as FamilyMemberItem shows one at a
 * time. The three buttons need at least 62 + 76 + 76 and two gaps of 5, so 224 of the row's 444,
 * and cover the end of a long name if they grow much. officeBtn has no text here: draw chooses
 * between promoting and demoting. The states own, online and away are the values that draw gives
 * to skinState.
 */
const member = (
  <Skin width={444} height={66}>
    <PlaceGround />
    <Part
      is="HeadCell"
      id="headCell"
      width={50}
      height={50}
      left={10}
      verticalCenter={0}
      states={{ away: { alpha: 0.6 } }}
    />
    <Group left={72} verticalCenter={0} layout={rows({ gap: 3 })}>
      <Group layout={columns({ gap: 6, align: 'middle' })}>
        <Image id="officeImg" width={20} height={20} tint={color.title} />
        <Label id="nameLab" style="text" size={20} bold maxLines={1} shrinks maxWidth={150} />
      </Group>
      <Label id="capLab" style="quiet" size={16} />
    </Group>
    <Group id="infoGroup" right={58} verticalCenter={0}>
      <Label
        id="stateLab"
        style="quiet"
        size={17}
        states={{ online: { textColor: color.good }, own: { textColor: color.good } }}
      />
    </Group>
    <Group id="editGroup" right={56} verticalCenter={0} layout={columns({ gap: 5 })}>
      <Button id="leadBtn" kind="small" labelKey="family_lead" minWidth={62} />
      <Button id="officeBtn" kind="small" minWidth={76} />
      <Button id="expelBtn" kind="small" labelKey="family_expel" minWidth={76} />
    </Group>
    <Button id="editBtn" kind="round" label="⋯" right={8} verticalCenter={0} />
  </Skin>
);

/**
 * Common width of the list, its rows and the card. The popup around them adds 28 and comes to 444,
 * the save button takes 100 off and comes to 316.
 */
const WIDTH = 416;

/**
 * In the card, 206 for the label, 12 for the gap and 166 for the field make 384, which is WIDTH
 * less 16 on each side; a wider label has to be paid for by the field. Nine characters keep the
 * power at 999999999 or less, within a signed 32-bit number.
 */
const apply = (
  <Popup titleKey="family_apply" width={WIDTH + 28}>
    <RowList
      id="applyList"
      itemRenderer="FamilyApplyItem"
      gap={7}
      width={WIDTH}
      height={330}
      emptyKey="family_nobody_asks"
    />
    <Card width={WIDTH} padding={[16, 14]} layout={rows({ gap: 12 })}>
      <Group layout={columns({ gap: 12, align: 'middle' })}>
        <Label textKey="family_power_needed" style="text" width={206} />
        <InputField id="limitInput" maxChars={9} place={{ width: 166 }} />
      </Group>
      <CheckBox id="autoCheck" labelKey="family_auto" />
    </Card>
    <Button id="saveBtn" kind="main" labelKey="family_save" width={WIDTH - 100} />
  </Popup>
);

/**
 * The edit button and the two answers overlap on the right, since FamilyApplyItem.open shows
 * either the one or the others. The number view sits in a box of fixed size, so the name row keeps
 * its measure whether the number is hidden, short or long.
 */
const applicant = (
  <Skin width={WIDTH} height={76}>
    <PlaceGround />
    <Part is="HeadCell" id="headCell" width={56} height={56} left={10} verticalCenter={0} />
    <Group left={80} verticalCenter={0} layout={rows({ gap: 3 })}>
      <Group layout={columns({ gap: 6, align: 'middle' })}>
        <Label id="nameLab" style="text" size={20} bold maxLines={1} shrinks maxWidth={130} />
        <Group height={16} width={30}>
          <Part is="NumberView" id="vipView" scaleX={0.5} scaleY={0.5} />
        </Group>
      </Group>
      <Label id="capLab" style="quiet" size={16} />
      <Label id="timeLab" style="quiet" size={15} />
    </Group>
    <Button id="editBtn" kind="smallPrimary" label="…" right={12} verticalCenter={0} minWidth={64} />
    <Group id="editGroup" right={10} verticalCenter={0} layout={columns({ gap: 6 })}>
      <Button id="agreeBtn" kind="smallPrimary" labelKey="famadmin23" minWidth={84} />
      <Button id="refuseBtn" kind="small" labelKey="famadmin24" minWidth={84} />
    </Group>
  </Skin>
);

/**
 * Just the frame: FamilyRenamePopui has no code of its own, and the field, the price and the
 * button belong to the view placed inside. Its width of 392 is repeated in the skin of that view.
 */
const rename = (
  <Popup titleKey="famadmin17">
    <Part is="FamilyUpdateNameView" width={392} />
  </Popup>
);

/**
 * Everything is placed by fixed distances from the top: the field reaches from 44 to 44 + 48 = 92,
 * the price follows at 106 and the button at 146. A taller field means moving both. The limit of
 * 12 characters holds while typing; checkFamilyName still judges the trimmed name.
 */
const renameView = (
  <Skin width={392} height={206}>
    <Label
      id="currLab"
      style="heading"
      size={24}
      horizontalCenter={0}
      top={0}
      maxLines={1}
      shrinks
      maxWidth={380}
    />
    <InputField
      id="nameInput"
      promptKey="famSel8"
      maxChars={12}
      height={48}
      place={{ left: 0, right: 0, top: 44 }}
    />
    <Part is="CostLine" id="costLine" horizontalCenter={0} top={106} />
    <Button id="sureBtn" kind="main" labelKey="7" left={40} right={40} top={146} />
  </Skin>
);

/**
 * The bar and the laurels are both listed, but updateView never shows them together: a price above
 * 0 brings the bar, none brings the laurels. The list starts without rows and gets its four from
 * the same method.
 */
const rise = (
  <Popup titleKey="family_rise">
    <Image source="relic/house.png" width={130} height={130} />
    <Label id="gradeLab" style="heading" size={26} />
    <Card width={392} padding={[18, 14]}>
      <List id="benefitList" itemRenderer="FamilyBenefitItem" layout={rows({ gap: 8 })} />
    </Card>
    <ProgressBar id="fundsBar" width={392} />
    <Label textKey="family_treasury_pays" style="quiet" width={392} textAlign="center" />
    <Button id="upBtn" kind="main" labelKey="family_rise" width={300} />
    <Laurels id="maxLab" />
  </Popup>
);

/**
 * The width of 356 is the card's 392 less 18 on each side. The values are anchored from the right,
 * at 78, 50 and 0, so they stand in straight columns over all rows, and the present value stays in
 * its place when the arrow is hidden.
 */
const benefit = (
  <Skin width={356} height={26}>
    <Label id="labelLab" style="text" left={0} verticalCenter={0} maxLines={1} shrinks maxWidth={240} />
    <Label id="nowLab" style="text" bold right={78} verticalCenter={0} />
    <Group id="arrowImg" right={50} verticalCenter={0}>
      <NextArrow size={14} />
    </Group>
    <Label
      id="nextLab"
      style="text"
      bold
      textColor={color.good}
      right={0}
      width={40}
      textAlign="right"
      verticalCenter={0}
    />
  </Skin>
);

/**
 * The keys have to match the class names, including those used in itemRenderer and in the is of a
 * Part. The constants have shorter names of their own, so this table is the one place that pairs
 * them.
 */
export const skins: Record<string, SkinData> = {
  FamilyMemberView: view,
  FamilyMemberItem: member,
  FamilyApplyPopui: apply,
  FamilyApplyItem: applicant,
  FamilyRenamePopui: rename,
  FamilyUpdateNameView: renameView,
  FamilyUpgradePopui: rise,
  FamilyBenefitItem: benefit,
};

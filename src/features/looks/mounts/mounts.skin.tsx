/*
 * Lays out the pages, rows and popup of the mounts. The record at the end joins each layout to the
 * name of the class that wears it, and the ids of the parts are the fields which that class
 * declares. A renamed id therefore has to change in both places, above all equip1 to equip6, whose
 * names are put together at run time.
 */
import { Button, columns, Group, Label, Part, Skin, type SkinData } from '#engine/skin/parts';
import { GREAT_LAND, GreatPageLook } from '#widgets/growth/looks/index';
import {
  Card,
  CardGround,
  color,
  MainAction,
  PageAreaLook,
  PictureButton,
  PlaceGround,
  Popup,
  RowList,
} from '#widgets/look/index';

/**
 * Height kept free for the lineup of looks. What lies beneath is measured from it: the harness
 * starts at 104, its text at 186, the ranking at 102.
 */
const LINEUP = 88;
/** From the pages up to the scene, and the round tabs at the foot of that. */
const [PAGES, DISCS] = [64, 76];

/**
 * The two foods have no label here; their text keys go to Fodder in TenMountUpgradeView. The
 * picture of skillBtn is set there too.
 */
const mounts = (
  <GreatPageLook warOrder={10} paged>
    <Button id="medianBtn1" kind="entry" />
    <Button id="medianBtn2" kind="entry" />
    <Button id="skillBtn" kind="entry" labelKey="looks_herd" />
    <Button id="seeBtn" kind="entry" labelKey="nineimmortal09" />
    <Button id="helpBtn" kind="entry" labelKey="looks_rules" />
  </GreatPageLook>
);

/**
 * Id and equipType have to agree: the id decides which piece is shown, equipType which sign lies
 * behind it. Six places of 68 with five gaps of 7 make 443 in width.
 */
const harness = (
  <Skin>
    <Part is="LookLineup" id="itemList" left={0} right={0} top={2} />
    <Group horizontalCenter={0} top={LINEUP + 16} layout={columns({ gap: 7 })}>
      <Part is="TenMountEquipItem" id="equip1" equipType={1} />
      <Part is="TenMountEquipItem" id="equip2" equipType={2} />
      <Part is="TenMountEquipItem" id="equip3" equipType={3} />
      <Part is="TenMountEquipItem" id="equip4" equipType={4} />
      <Part is="TenMountEquipItem" id="equip5" equipType={5} />
      <Part is="TenMountEquipItem" id="equip6" equipType={6} />
    </Group>
    <Label
      id="attrLabel"
      style="text"
      size={17}
      left={4}
      right={4}
      top={LINEUP + 98}
      textAlign="center"
      maxLines={2}
    />
    <MainAction id="equipBtn" labelKey="looks_harness_wear" />
  </Skin>
);

/**
 * Later parts lie on top: the piece covers the faint sign, which shows again once the piece is
 * hidden.
 */
const piece = (
  <Skin width={68} height={68}>
    <CardGround fillAlpha={0.7} />
    <Part is="ImageIcon" id="_typeIcon" left={14} right={14} top={14} bottom={14} alpha={0.4} />
    <Part is="GoodsItemView" id="itemView" horizontalCenter={0} verticalCenter={0} />
  </Skin>
);

/**
 * The first place stands above the page, in the scene, hence the negative top. GREAT_LAND cancels
 * out at its lower edge, which lies at -64 - 76 - 18 = -158 whatever the height of the scene. Two
 * views share this layout, so a change reaches both.
 */
const ranking = (
  <Skin>
    <Part
      is="FirstPlace"
      id="firstPlace"
      left={-13}
      right={-13}
      top={-GREAT_LAND - PAGES}
      height={GREAT_LAND - DISCS - 18}
    />
    <Part is="LookLineup" id="itemList" left={0} right={0} top={2} />
    <RowList
      id="rankList"
      itemRenderer="NineRankItemRenderer"
      gap={6}
      virtual
      top={LINEUP + 14}
      emptyKey="list_empty"
    />
  </Skin>
);

/**
 * Picture and number of the rank take the same 40 pixels on the left.
 */
const owner = (
  <Skin width={444} height={58}>
    <PlaceGround />
    <Part is="Image" id="rankImg" width={40} height={40} left={12} verticalCenter={0} />
    <Label id="rankLab" style="number" left={12} width={40} textAlign="center" verticalCenter={0} />
    <Label id="nameLab" style="text" left={66} top={8} states={{ vacant: { textColor: color.quiet } }} />
    <Label id="valueLab" style="quiet" left={66} bottom={8} />
    <Button id="worshipBtn" kind="small" right={12} verticalCenter={0} labelKey="rank_worship" />
  </Skin>
);

const WIDTH = 436;

/**
 * The popup is 28 wider than its content, 464 in all. The master's name ends 80 from the right,
 * which leaves 16 between it and the chest (54 wide, 10 from the edge).
 */
const camp = (
  <Popup titleKey="teamcopy10" width={WIDTH + 28}>
    <Group width={WIDTH} height={58}>
      <Label id="masterLab" style="heading" size={20} left={14} right={80} verticalCenter={0} />
      <PictureButton id="boxBtn" source="relic/chest.png" size={54} right={10} verticalCenter={0} />
    </Group>
    <RowList id="rankList" itemRenderer="RankRow" virtual width={WIDTH} height={420} />
    <Card width={WIDTH} height={38} padding={[14, 0]}>
      <Label id="myRankTxt" style="gold" verticalCenter={0} />
      <Label id="myDemageTxt" style="text" right={0} verticalCenter={0} />
    </Card>
  </Popup>
);

/**
 * TenMountToolBar is looked up by the name that its constructor passes on.
 */
export const skins: Record<string, SkinData> = {
  TenMountView: PageAreaLook('looks_mounts', 'looks_harness', 'nineimmortal03'),
  TenMountUpgradeView: mounts,
  TenMountEquipView: harness,
  TenMountEquipItem: piece,
  TenMountCampRankPopui: camp,
  TenMountToolBar: (
    <Skin>
      <Button id="rankBtn" kind="entry" labelKey="teamcopy10" />
    </Skin>
  ),
  ImmortalRankView: ranking,
  MountRankView: ranking,
  NineRankItemRenderer: owner,
};

/*
 * Holds the layouts of the great looks as data, keyed by the names of the views that wear them.
 * Larger popups and the card are built as constants first, and the pages are filled in directly in
 * the map. Several keys are also written elsewhere as strings, so a renamed key has to be renamed
 * there too.
 */
import { Button, Group, Image, Label, Part, rows, Skin, type SkinData } from '#engine/skin/parts';
import { GREAT_LAND, GreatPageLook, PillLook } from '#widgets/growth/looks/index';
import { CardGround, Divider, Frame, PageAreaLook, Popup, Ring, RowList } from '#widgets/look/index';

/**
 * Width of the content of the art popup. The popup itself is 28 wider, 468, and the view in the
 * ring is centred at 220.
 */
const POPUP = 440;

/**
 * The raise button spans 136 to 440 of the last group and the place button 90 to 350. They
 * overlap, so showing both at once would lay one over the other.
 */
const art = (
  <Popup width={POPUP + 28}>
    <Ring id="talentList" width={POPUP} height={286} requireSelection={false}>
      <Part is="SubjectView" id="ownView" tall={128} broad={150} x={POPUP / 2} y={184} />
      <Button id="skillBtn" kind="entry" horizontalCenter={0} top={168} />
    </Ring>
    <Group width={POPUP} layout={rows({ gap: 4, align: 'center' })}>
      <Label id="nameLab" style="heading" size={22} />
      <Label id="descLab" style="quiet" size={16} width={POPUP - 20} textAlign="center" />
    </Group>
    <Part is="NowNext" id="nowNext" width={POPUP} height={92} />
    <Group width={POPUP} height={62}>
      <Part is="CostLine" id="costLine" left={4} verticalCenter={-2} />
      <Part is="RaiseButton" id="raiseBtn" kind="main" left={136} right={0} />
      <Button id="placeBtn" kind="main" left={90} right={90} labelKey="demonknife07" />
    </Group>
  </Popup>
);

/**
 * The renderer is named by its key in `skins`. Cards are 76 high with gaps of 7, so four of them
 * take 325 of the 330 in the list. Its width of 392 is that of the card.
 */
const picker = (
  <Popup titleKey="demonknife07">
    <Label id="descLab" style="text" width={392} textAlign="center" />
    <RowList
      id="itemList"
      itemRenderer="SkinSelectItem"
      gap={7}
      width={392}
      height={330}
      emptyKey="looks_nothing_fits"
    />
    <Label id="outputLab" style="quiet" width={392} textAlign="center" />
  </Popup>
);

/**
 * The worn mark lies in the middle of the place of the button, from 310 to 340 within 266 to 382,
 * so it can stand there instead. The name ends at 254 at the latest, 12 short of the button.
 */
const choice = (
  <Skin width={392} height={76}>
    <CardGround />
    <Part is="GoodsItemView" id="goodsItem" left={6} verticalCenter={0} />
    <Label id="nameLab" style="heading" size={19} left={84} top={14} maxLines={1} shrinks maxWidth={170} />
    <Label id="capLab" style="quiet" size={16} left={84} bottom={13} />
    <Button id="selectBtn" kind="plain" right={10} width={116} verticalCenter={0} labelKey="demonknife07" />
    <Image
      id="haveImg"
      source="goods_json.cell_worn_png"
      width={30}
      height={30}
      right={52}
      verticalCenter={0}
    />
  </Skin>
);

const attributes = (
  <Popup titleKey="nineimmortal09">
    <Label id="descLabel" style="quiet" />
    <Label id="baseAttr" style="text" width={300} textAlign="center" lineSpacing={6} />
    <Divider width={300} />
    <Label id="descLabel2" style="gold" />
    <Label id="worshipAttr" style="text" width={300} textAlign="center" lineSpacing={6} />
  </Popup>
);

/**
 * The war orders 9, 11 and 12 repeat those of the lines in `greatLooks.ts` and have to stay equal
 * to them.
 */
export const skins: Record<string, SkinData> = {
  NineImmortalsView: PageAreaLook('nineimmortal02', 'nineimmortal03'),
  NineView: (
    <GreatPageLook warOrder={9} paged>
      <Button id="medianBtn" kind="entry" />
      <Button id="seeBtn" kind="entry" labelKey="nineimmortal09" />
      <Button id="helpBtn" kind="entry" labelKey="looks_rules" />
    </GreatPageLook>
  ),
  NineImmortalsPopUi: attributes,
  MedicineView: PillLook('looks_medicine'),
  NineImmortalsFrame: (
    <Frame
      family="realm"
      scene={{
        view: 'pine-peaks-nine',
        hours: ['dusk', 'dawn', 'aurora', 'mist', 'frost'],
        height: GREAT_LAND,
      }}
      titleKey="looks_nine"
      height={776}
      tabs="row"
    />
  ),
  DemonKnifeSkillPopUI: art,
  SkinSelectList: picker,
  SkinSelectItem: choice,
  KnifeView: (
    <GreatPageLook warOrder={11}>
      <Button id="skillBtn" kind="entry" labelKey="looks_art" />
    </GreatPageLook>
  ),
  WingView: (
    <GreatPageLook warOrder={12}>
      <Button id="skillBtn" kind="entry" labelKey="looks_art" />
    </GreatPageLook>
  ),
};

/*
 * Lays out four small panels as skins and collects them in one record, keyed by view. The ids have
 * to match the fields a view declares, as contentGroup and msgTxt do in TopBulletinBar.
 */
import { Button, Group, Image, Label, Part, Skin, type SkinData } from '#engine/skin/parts';
import { CardGround, color, PanelGround } from '#widgets/look/index';

/**
 * TopBulletinBar switches the width between 390 and 322, and the group keeps its margins of 36 and
 * 14, which leaves 340 or 272 for the text. The clip cuts the line off there as it runs in and
 * out.
 */
const bulletin = (
  <Skin width={390} height={30}>
    <CardGround radius={15} fillAlpha={0.72} lineColor={color.panelLine} />
    <Image source="bar_json.megaphone_png" width={18} height={18} left={11} verticalCenter={0} />
    <Group id="contentGroup" left={36} right={14} top={0} bottom={0} clip>
      <Label id="msgTxt" style="text" size={17} verticalCenter={0} />
    </Group>
  </Skin>
);

const bubble = (
  <Skin width={190} height={58}>
    <PanelGround />
    <Label
      id="msgTxt"
      style="text"
      size={17}
      left={12}
      right={12}
      verticalCenter={0}
      textAlign="center"
      wordWrap
    />
    <Image id="arrowImg" width={24} height={24} />
  </Skin>
);

const notice = (
  <Skin width={332} height={74}>
    <PanelGround />
    <Label
      id="_txt"
      style="text"
      width={278}
      height={58}
      x={27}
      y={8}
      textAlign="center"
      verticalAlign="middle"
      wordWrap
    />
  </Skin>
);

const picture = (
  <Skin>
    <Part is="ImageIcon" id="codeIcon" />
    <Button id="closeBtn" kind="close" right={0} top={0} />
  </Skin>
);

export const skins: Record<string, SkinData> = {
  TopBulletinBar: bulletin,
  TipPopManager: bubble,
  ChatNoticeView: notice,
  FuchaungPopUi: picture,
};

/*
 * Builds the skin of the server screen, a layout of 496 by 880 whose ids match the fields that the
 * screen class declares, so an id renamed here must be renamed there too. The zone is read on each
 * call and picks one of two sets of pictures; everything else is the same for both. The marks
 * without a source, the empty texts and some hidden parts are filled or shown by the screen class
 * once it runs.
 */
import { Button, Group, Image, Label, Rectangle, Skin, type SkinData } from '#engine/skin/parts';
import { ChannelType } from '../ChannelType.ts';
import { loadingText } from '../loadingText.ts';
import { color } from '../look/index.ts';
import { getUrlParameter } from '../tavrel.ts';
import { pictureButton } from './pictureButton.tsx';
import { pill } from './pill.tsx';

const BACK = 'selectserver_json.selectserver_back2_png';
const CHANGE = 'selectserver_json.change_server_png';
const START = 'selectserver_json.selectserver_start_png';

/** One channel has pictures of its own. */
const FY = {
  back: 'selectserver_json.selectserver_back_kelb_fy_png',
  change: 'selectserver_json.change_server_kelb_fy_png',
  start: 'selectserver_json.selectserver_start_kelb_fy_png',
};

/**
 * A square of 52. These buttons get no right edge here, because the screen class sets it in its
 * resize, where the width of 52 counts.
 */
const sideButton = (source: string) => pictureButton({ width: 52, height: 52, source });

/** The server that will be entered, in a strip above the way in. */
export function serverScreenLook(): SkinData {
  // The back, the change mark and the start picture switch together, so a set must have all three
  // keys.
  const own = getUrlParameter('zoneKey') === ChannelType.KELB_FY;
  const pictures = own ? FY : { back: BACK, change: CHANGE, start: START };
  // Out here the object stays readable; its label, like those of the other texts, comes from the
  // screen class.
  const appButton = {
    width: 115,
    height: 30,
    source: 'selectserver_json.selectserver_app_btn_png',
    size: 16,
  };
  return (
    <Skin width={496} height={880}>
      <Label id="versionTxt" style="text" size={15} stroke={2} strokeColor={0x24506f} />
      <Button id="switchBtn" skinName={pictureButton(appButton)} top={10} right={0} visible={false} />
      <Button id="noticeBtn" skinName={sideButton('selectserver_json.notice_btn_png')} top={12} />
      <Button
        id="clearBtn"
        skinName={sideButton('selectserver_json.clear_cache_png')}
        top={130}
        visible={false}
      />
      <Image id="qqguide" horizontalCenter={0} top={220} />
      <Group id="changeServerImg" width={348} height={56} horizontalCenter={0} top={652}>
        {pill({ height: 56, source: pictures.back })}
        <Image id="hotImg" width={26} height={26} left={20} verticalCenter={0} />
        <Label
          id="serverIdTxt"
          style="button"
          width={200}
          maxLines={1}
          textAlign="center"
          horizontalCenter={0}
          verticalCenter={0}
        />
        <Image
          id="clickChangeImg"
          source={pictures.change}
          width={28}
          height={28}
          right={18}
          verticalCenter={0}
          touchEnabled={false}
        />
      </Group>
      <Group id="agreeGroup" horizontalCenter={0} top={714} height={40} visible={false}>
        <Rectangle
          left={-14}
          right={-14}
          top={4}
          bottom={4}
          radius={16}
          color={color.panel[1]}
          fillAlpha={0.7}
          touchEnabled={false}
        />
      </Group>
      <Button
        id="startGameBtn"
        label={loadingText('开始游戏')}
        skinName={pictureButton({
          width: 236,
          height: 66,
          source: pictures.start,
          plate: 'jade',
          size: 28,
          radius: 11,
        })}
        horizontalCenter={0}
        top={764}
      />
    </Skin>
  );
}

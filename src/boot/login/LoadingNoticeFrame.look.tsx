/*
 * Describes the notice window as skin data: a frame of 440 by 560 with a scrolling list, a text
 * for when there is nothing to read and a button to close it. The ids tie these parts to the
 * fields that LoadingNoticeFrame declares, so the two must change together.
 */
import { Button, Group, Image, Label, List, rows, Scroller, Skin, type SkinData } from '#engine/skin/parts';
import { LoadingConst } from '../LoadingConst.ts';
import { getLanguage, loadingText } from '../loadingText.ts';
import { FrameGround, WindowTitle } from '../look/index.ts';
import { pictureButton } from '../screens/pictureButton.tsx';

/**
 * The button starts 20 above the lower edge and so reaches up to 66; the scroller ends at 84,
 * which leaves 18 between them.
 */
const close = {
  width: 150,
  height: 46,
  source: 'selectserver_json.notice_close_png',
  plate: 'jade',
} as const;

export const noticeLook = (): SkinData => (
  <Skin width={440} height={560}>
    <Group id="ground" fill>
      <FrameGround />
      <Image source="selectserver_json.notice_bg_png" fill />
    </Group>
    <WindowTitle id="titleTxt" text={loadingText('公告')} />
    <Scroller left={20} right={20} top={40} bottom={84}>
      <List id="noticeList" layout={rows({ gap: 8 })} />
    </Scroller>
    <Label
      id="emptyTxt"
      text={getLanguage(LoadingConst.NOTICE_ISNULL)}
      style="quiet"
      left={40}
      right={40}
      top={220}
      textAlign="center"
      touchEnabled={false}
    />
    <Button
      id="closeBtn"
      label={getLanguage(LoadingConst.NOTICE_CLOSE)}
      skinName={pictureButton(close)}
      horizontalCenter={0}
      bottom={20}
    />
  </Skin>
);

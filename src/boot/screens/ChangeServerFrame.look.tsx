import { Button, Group, Image, Label, List, rows, Scroller, Skin, type SkinData } from '#engine/skin/parts';
import { LoadingConst } from '../LoadingConst.ts';
import { getLanguage } from '../loadingText.ts';
import { FrameGround, WindowTitle } from '../look/index.ts';
import { pictureButton } from './pictureButton.tsx';

/** Groups on the left, their servers on the right; each builds only the rows in view. */
export const changeServerLook = (): SkinData => (
  <Skin width={472} height={600}>
    <FrameGround />
    <Image source="selectserver_json.change_server_back_png" fill />
    <WindowTitle id="titleTxt" text={getLanguage(LoadingConst.MSG_4)} />
    <Scroller id="groupScroller" left={16} top={44} width={140} bottom={20}>
      <List id="serverGroupList" layout={rows({ gap: 4, virtual: true })} />
    </Scroller>
    <Scroller id="listScroller" left={170} top={44} width={286} bottom={20}>
      <List id="serverList" layout={rows({ gap: 4, virtual: true })} />
    </Scroller>
    <Group left={170} top={44} width={286} height={120} touchEnabled={false} touchChildren={false}>
      <Label
        id="descTxt"
        text={getLanguage(LoadingConst.MSG_3)}
        style="quiet"
        left={16}
        right={16}
        textAlign="center"
        verticalCenter={0}
      />
    </Group>
    <Button
      id="closeBtn"
      skinName={pictureButton({ width: 46, height: 46, source: 'loading_json.alert_close_png' })}
      right={-7}
      top={-22}
    />
  </Skin>
);

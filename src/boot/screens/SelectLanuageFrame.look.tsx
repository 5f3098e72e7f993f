import { Button, Image, Label, List, Scroller, Skin, type SkinData, tiles } from '#engine/skin/parts';
import { PanelGround } from '../look/index.ts';
import { pictureButton } from './pictureButton.tsx';

export const selectLanguageLook: SkinData = (
  <Skin width={480} height={350}>
    <PanelGround />
    <Image id="backImg" fill />
    <Label id="titleTxt" style="title" top={20} horizontalCenter={0} />
    <Scroller id="listScroller" x={40} y={70} width={400} height={200}>
      <List
        id="languageList"
        layout={tiles({
          columns: 2,
          columnWidth: 191,
          rowHeight: 92,
          columnGap: 18,
          rowGap: 0,
          virtual: true,
        })}
      />
    </Scroller>
    <Button
      id="openBtn"
      skinName={pictureButton({ width: 150, height: 46, plate: 'jade' })}
      horizontalCenter={0}
      y={280}
      visible={false}
    />
  </Skin>
);

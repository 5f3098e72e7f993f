/*
 * Lays out the language window: a title, a scrolling list and a button below it, which stays
 * hidden until SelectLanuageFrame has a row selected.
 */
import { Button, Image, List, Scroller, Skin, type SkinData, tiles } from '#engine/skin/parts';
import { FrameGround, WindowTitle } from '../look/index.ts';
import { pictureButton } from './pictureButton.tsx';

/**
 * Two columns and their gap fill the scroller exactly: 191 + 18 + 191 = 400. Its height of 200
 * holds two rows of 92.
 */
export const selectLanguageLook: SkinData = (
  <Skin width={480} height={350}>
    <FrameGround />
    <Image id="backImg" fill />
    <WindowTitle id="titleTxt" />
    <Scroller id="listScroller" x={40} y={54} width={400} height={200}>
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

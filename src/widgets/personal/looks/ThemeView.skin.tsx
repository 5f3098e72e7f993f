/*
 * Fills the shared look page for themes: a wide preview above a list in two columns.
 */
import { Part } from '#engine/skin/parts';
import { LookPage } from './lookPage.tsx';

export default (
  <LookPage
    preview={<Part is="ImageIcon" id="previewImg" width={128} height={73} left={0} top={36} />}
    list={{ id: 'itemList', itemRenderer: 'ThemeItem' }}
    columns={2}
    rowHeight={130}
  />
);

/*
 * Contributes both activities, their frames, whose code is imported only when asked for, and an
 * entry in the top bar that opens the dial.
 */
import { App } from '#core/App';
import { defineFeature } from '#core/contributions';
import { UIConst } from '#core/tables/UIConst';
import { DIAL_FRAME, qixiDial, qixiShop } from './activities.ts';

export default defineFeature({
  activities: [qixiDial, qixiShop],
  frames: {
    [DIAL_FRAME]: () => import('./QixiDialFrame.ts'),
    [UIConst.QIXI_SHOP]: () => import('./QixiShopFrame.ts'),
  },
  entries: [
    {
      bar: 'top',
      type: 'qixi_dial',
      label: 'qixi_entry',
      activity: qixiDial,
      open: () => App.ui.openMain(DIAL_FRAME),
    },
  ],
});

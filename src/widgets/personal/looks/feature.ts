import { defineFeature } from '#core/contributions';
import { gate } from '#core/gates/passes';
import { isopen } from '#core/gates/switches';
import { GEvent } from '#core/tables/GEvent';
import { registerPart } from '#engine';
import { anyRed } from '#redpoint/anyRed';
import { ChatBubbleItem } from './ChatBubbleItem.ts';
import { HeadAnimationItem } from './HeadAnimationItem.ts';
import { HeadImageItem } from './HeadImageItem.ts';
import { ThemeItem } from './ThemeItem.ts';

const parts = { ChatBubbleItem, HeadAnimationItem, HeadImageItem, ThemeItem };

type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

for (const [name, type] of Object.entries(parts)) registerPart(name, type);

const THEMES = 1183;

const worn = [GEvent.GOODS_UPDATE, GEvent.UPDATEHEAD_INFO];

export default defineFeature({
  frames: {
    PersonalFrame: async () => (await import('./PersonalFrame.ts')).PersonalFrame,
    HeadImageFrame: async () => (await import('./HeadImageFrame.ts')).HeadImageFrame,
  },
  tabs: {
    PersonalFrame: [
      {
        id: 'HeadView',
        index: 0,
        button: 'headBtn',
        label: 'looks_heads',
        view: async () => (await import('./HeadView.ts')).HeadView,
        dot: { rule: anyRed('checkHeadRp'), events: worn },
      },
      {
        id: 'HeadFrameView',
        index: 1,
        button: 'frameBtn',
        label: 'looks_frames',
        view: async () => (await import('./HeadFrameView.ts')).HeadFrameView,
        dot: { rule: anyRed('checkHeadFrameEnter'), events: worn },
      },
      {
        id: 'ChatBubbleView',
        index: 2,
        button: 'bubbleBtn',
        label: 'looks_bubbles',
        view: async () => (await import('./ChatBubbleView.ts')).ChatBubbleView,
        dot: {
          rule: anyRed(['checkUniqueRedPoint', 78]),
          events: [GEvent.GOODS_UPDATE, GEvent.CHAT_BUBBLE_UPDATE],
        },
      },
      {
        id: 'ThemeView',
        index: 3,
        button: 'themeBtn',
        label: 'looks_themes',
        view: async () => (await import('./ThemeView.ts')).ThemeView,
        gates: () => [gate(() => isopen(THEMES))],
        dot: {
          rule: anyRed(['checkUniqueRedPoint', 249]),
          events: [GEvent.GOODS_UPDATE, GEvent.THEME_UPDATE],
        },
      },
    ],
  },
});

/*
 * Registers the looks with the rest of the game: the parts that skins name, the red dot rules, two
 * frames and the four tabs of PersonalFrame. Loading the module registers the parts at once, while
 * frames and views are imported when their functions are called. A tab's dot pairs a rule with the
 * events that can change its answer.
 */
import { defineFeature } from '#core/contributions';
import { gate } from '#core/gates/passes';
import { isopen } from '#core/gates/switches';
import { GEvent } from '#core/tables/GEvent';
import { registerPart } from '#engine';
import { anyRed } from '#redpoint/anyRed';
import { ChatBubbleItem } from './ChatBubbleItem.ts';
import { HeadAnimationItem } from './HeadAnimationItem.ts';
import { HeadImageItem } from './HeadImageItem.ts';
import { lookRules, THEMES } from './rules.ts';
import { ThemeItem } from './ThemeItem.ts';

/**
 * The keys serve twice: as the names under which parts are registered, and as the names the type
 * PartKinds knows. A new part needs an entry here only.
 */
const parts = { ChatBubbleItem, HeadAnimationItem, HeadImageItem, ThemeItem };

type Parts = { [Name in keyof typeof parts]: InstanceType<(typeof parts)[Name]> };

declare module '#engine/ui/parts' {
  interface PartKinds extends Parts {}
}

for (const [name, type] of Object.entries(parts)) registerPart(name, type);

/**
 * Adds the names that lookRules implements and that views call with a sub type or page.
 */
declare module '#redpoint/RedPointRules' {
  interface RedPointRules {
    checkBubbleRp(id: number): boolean;
    checkHeadPageRp(page: 1 | 2 | 3 | 4): boolean;
    checkHeadUpgrade(subType: number): boolean;
    checkHFrameUp(subType: number): boolean;
    checkThemeUp(subType: number): boolean;
  }
}

/**
 * A dot depends on the goods in the bag and on the grades owned, so it needs an event for either.
 */
const worn = [GEvent.GOODS_UPDATE, GEvent.UPDATEHEAD_INFO];

export default defineFeature({
  rules: lookRules,
  frames: {
    PersonalFrame: () => import('./PersonalFrame.ts'),
    HeadImageFrame: () => import('./HeadImageFrame.ts'),
  },
  tabs: {
    PersonalFrame: [
      {
        id: 'HeadView',
        label: 'looks_heads',
        view: () => import('./HeadView.ts'),
        dot: { rule: anyRed('checkHeadRp'), events: worn },
      },
      {
        id: 'HeadFrameView',
        label: 'looks_frames',
        view: () => import('./HeadFrameView.ts'),
        dot: { rule: anyRed('checkHeadFrameEnter'), events: worn },
      },
      {
        id: 'ChatBubbleView',
        label: 'looks_bubbles',
        view: () => import('./ChatBubbleView.ts'),
        dot: {
          rule: anyRed(['checkUniqueRedPoint', 78]),
          events: [GEvent.GOODS_UPDATE, GEvent.CHAT_BUBBLE_UPDATE],
        },
      },
      {
        id: 'ThemeView',
        label: 'looks_themes',
        view: () => import('./ThemeView.ts'),
        // The same switch is asked in canRise, so closed themes have neither a tab nor a lit dot.
        gates: () => [gate(() => isopen(THEMES))],
        dot: {
          rule: anyRed(['checkUniqueRedPoint', 249]),
          events: [GEvent.GOODS_UPDATE, GEvent.THEME_UPDATE],
        },
      },
    ],
  },
});

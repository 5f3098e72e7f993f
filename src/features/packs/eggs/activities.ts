import type { Activity } from '#activities/Activity';
import type { FunnyBagData } from '#activities/FunnyBagData';
import type { FunnyVo } from '#activities/FunnyVo';

declare module '#activities/FunnyManager' {
  interface FunnyRecords {
    mascotBuyVo: FunnyVo | null;
    /** Boxes that something triggers, and that are there for a while. */
    triggerBoxVo: FunnyVo[];
  }
}

/** An egg hatches a mascot; the other bags are the small eggs of its stage. */
export const isEgg = ({ conditionList: [terms] }: Pick<FunnyBagData, 'conditionList'>): boolean =>
  !!terms?.p2;

/** From 1 on. */
export const stageOf = ({ conditionList: [terms] }: Pick<FunnyBagData, 'conditionList'>): number =>
  terms?.p1 ?? 1;

/** A stage shows once the egg before it has hatched. */
export const isRevealed = (stage: number, record?: FunnyVo | null): boolean =>
  stage <= (Number(record?.actData.p1) || 0) + 1;

export const mascots: Activity = {
  type: 31392,
  slot: 'mascotBuyVo',
  list: 'packstList',
  price: (bag) => (isEgg(bag) ? undefined : { money: bag.conditionList[0]?.value ?? 0 }),
  page: () => import('./MascotView.ts'),
};

export const triggerBox: Activity = {
  type: 31394,
  list: 'triggerBoxVo',
  price: (bag) => ({ money: bag.conditionList[0]?.value ?? 0 }),
};

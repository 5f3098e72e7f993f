import { LoadingConst } from '../LoadingConst.ts';
import { page } from '../tavrel.ts';
import { DebugPlatform } from './DebugPlatform.ts';

type Flag = 'IS_NATIVE_APP' | 'IS_WXGAME' | 'IS_QQGAME' | 'IS_WX_AUDIT' | 'isIosTest';

/** The kinds of packages that this client is a part of, by the name that the package's page sets. */
const PACKAGES: Record<string, Flag[]> = {
  native: ['IS_NATIVE_APP'],
  /** Under review by the shop of iOS apps. */
  nativeReview: ['IS_NATIVE_APP', 'isIosTest'],
  wxgame: ['IS_WXGAME'],
  wxgameReview: ['IS_WXGAME', 'IS_WX_AUDIT'],
  qqgame: ['IS_QQGAME'],
};

/** Finds out which package the page belongs to. Web pages belong to none. */
export function readPackage(): void {
  for (const flag of PACKAGES[page.ZUP_ENT_TYPE ?? ''] ?? []) LoadingConst[flag] = true;
  if (LoadingConst.IS_WXGAME || LoadingConst.IS_QQGAME) page.platform ??= new DebugPlatform();
}

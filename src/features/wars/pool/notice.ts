import { App } from '#core/App';
import { Language } from '#core/text/Language';
import { isGrown } from './PeachView.ts';

const NOTICES = ['yaochi07', 'yaochi08', 'yaochi08', 'yaochi09', 'yaochi10', 'yaochi10'] as const;

/** What there is to say of the pool, and of whoever tends it. */
export function poolNotice(): string {
  const { yaochiInfo, masterInfo } = App.wulinLeague;
  const grown = yaochiInfo.ps.filter(isGrown).length;
  const { master_name: title = '', name = '' } = masterInfo;
  return Language.getString(NOTICES[Math.min(grown, NOTICES.length - 1)], `${title} ${name}`.trim());
}

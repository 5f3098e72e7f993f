import { App } from '#core/App';
import type { ItemShow } from '#core/chat/ItemShow';
import { contributedTable } from '#core/contributions';
import type { ChatVO } from '#core/player/ChatVO';
import { UIConst } from '#core/tables/UIConst';

/** Shows a piece in large that somebody has shown to the world. */
export function openShow(line: ChatVO): void {
  const item = line.item as ItemShow | undefined;
  if (!item) return;
  const name = contributedTable('itemShows')[item.mt] ?? 'ChatItemShow';
  App.ui.popupByName(UIConst.CHAT, name, item, line.name, line);
}

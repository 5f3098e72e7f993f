import { quoted } from '#core/text/escapeMarkup';
import { Language } from '#core/text/Language';
import { Log, type LogEntry } from '../state/protocol.ts';

/** An entry of the family's log as markup; nothing for a kind that is unknown. */
export function logText({ type, name = '', grade = 0 }: LogEntry): string | undefined {
  const who = quoted(name);
  if (type === Log.JOINED) return Language.getString('famlog1', who);
  if (type === Log.LEFT) return Language.getString('famlog2', who);
  if (type === Log.GRADE) return Language.getString('famlog3', grade);
  if (type === Log.ALTAR) return Language.getString('famlog4', grade);
  if (type === Log.LEADER) return Language.getString('famlog5', who);
  return type === Log.EXPELLED ? Language.getString('famlog6', who) : undefined;
}

/*
 * Turns the logger's lines into a text blob and has the browser download it through a link that is
 * never attached to the page.
 */
import { zup } from '../zup.ts';

/** Saves the logger's lines as a text file. @protocol */
export class GLog {
  static save(): void {
    GLog.download('zuplog.txt', `log\n${zup.$logList.join('\n')}`);
  }

  static download(name: string, text: string): void {
    const link = document.createElement('a');
    const address = URL.createObjectURL(new Blob([text], { type: 'text/plain' }));
    link.href = address;
    link.download = name;
    GLog.fake_click(link);
    // Until it is revoked, the address keeps the blob in memory.
    URL.revokeObjectURL(address);
  }

  static fake_click(element: Element): void {
    element.dispatchEvent(new MouseEvent('click', { bubbles: true, cancelable: false }));
  }
}

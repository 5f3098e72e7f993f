/*
 * Checks how an address is completed with the resource root and then exchanged for a packed copy.
 */
import { afterEach, expect, test } from 'vitest';
import { NativeUrlController } from '#boot/start/adapters/NativeUrlController';
import { ComConst } from '../tables/ComConst.ts';
import { ResourceUrls } from './ResourceUrls.ts';

// Root and table are static, so a row's values would otherwise stay for later tests.
afterEach(() => {
  ComConst.RES_URL = 'resource/';
  NativeUrlController.versionInfo = null;
});

// The last row needs both steps: `icons/packed.png` is put below `art/`, and the table then turns
// it into `art/copies/1.png`.
test.each([
  ['resource_en_us//', 'map/9/0_1.jpg?v=3', 'resource_en_us//map/9/0_1.jpg?v=3'],
  ['resource_en_us//', 'resource_en_us//icons/a.png', 'resource_en_us//icons/a.png'],
  ['https://files.example/en/', 'icons/a.png', 'https://files.example/en/icons/a.png'],
  ['art/', 'art/icons/a.png', 'art/icons/a.png'],
  ['art/', './temp/a.json', './temp/a.json'],
  ['art/', '//host/temp/a.json', '//host/temp/a.json'],
  ['art/', 'data:image/png,x', 'data:image/png,x'],
  ['art/', 'icons/packed.png', 'art/copies/1.png'],
])('below %s the address %s leads to %s', async (root, url, loaded) => {
  ComConst.RES_URL = root;
  NativeUrlController.versionInfo = { 'icons/packed.png': 'copies/1.png' };
  const urls = new ResourceUrls();
  await urls.init();
  expect(urls.getVirtualUrl(url)).toBe(loaded);
});

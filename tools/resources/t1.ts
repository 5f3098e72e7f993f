/**
 * Times the import of the content module, which is loaded inside the function for that reason,
 * then makes a few resources in turn and prints type, length and the beginning of those that are
 * text.
 */
export async function main() {
  const t = Date.now();
  const { resourceFile } = await import('/work/main/content/index.ts');
  console.log('load', Date.now() - t);
  for (const p of [
    'resource_en_us//default.res1.json',
    'resource_en_us//loading.res1.json',
    'temp/temp_md51_en_us.json',
    'resource_en_us//sheets/core.json',
    'resource_en_us//sheets/common.png',
    'resource_en_us//icons/sword_1.png',
    'resource_en_us//default.thm1.json',
  ]) {
    const f = await resourceFile(p);
    console.log(p, f?.type, f?.body.length, typeof f?.body === 'string' ? f.body.slice(0, 200) : '');
  }
}

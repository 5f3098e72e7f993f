const regions = new Set(
  [
    11, 12, 13, 14, 15, 21, 22, 23, 31, 32, 33, 34, 35, 36, 37, 41, 42, 43, 44, 45, 46, 50, 51, 52, 53, 54,
    61, 62,
  ]
    .concat([63, 64, 65, 71, 81, 82, 91])
    .map(String),
);

/** What is wrong with a resident identity number (GB 11643-1999), as a text key; nothing when it is one. */
export function identityFault(
  text: string,
): 'authen_desc9' | 'authen_desc10' | 'authen_desc11' | 'authen_desc12' | undefined {
  if (!/^\d{17}[\dx]$/i.test(text)) return 'authen_desc9';
  if (!regions.has(text.slice(0, 2))) return 'authen_desc10';
  if (!isDate(text.slice(6, 10), text.slice(10, 12), text.slice(12, 14))) return 'authen_desc11';
  const sum = [...text].reduce((total, sign, index) => {
    const digit = sign.toLowerCase() === 'x' ? 10 : Number(sign);
    return total + digit * (2 ** (17 - index) % 11);
  }, 0);
  return sum % 11 === 1 ? undefined : 'authen_desc12';
}

/** Whether there is such a day: 30 February is none. */
export function isDate(year: string | number, month: string | number, day: string | number): boolean {
  const date = new Date(0);
  date.setUTCFullYear(Number(year), Number(month) - 1, Number(day));
  return (
    date.getUTCFullYear() === Number(year) &&
    date.getUTCMonth() === Number(month) - 1 &&
    date.getUTCDate() === Number(day)
  );
}

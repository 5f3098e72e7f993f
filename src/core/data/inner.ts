/** The table under a key of a table of tables, made when it is missing. */
export function inner<Table extends object>(outer: Record<string, Table>, key: string | number): Table {
  outer[key] ??= {} as Table;
  return outer[key];
}

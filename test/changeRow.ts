import { TemplateManager } from '#core/data/TemplateManager';
import type { Template } from '#core/tables/templates';

/** Gives a row other values, for this game only. */
export function changeRow<Row extends Template>(table: string, row: Row, fields: Partial<Row>): void {
  const tables = TemplateManager.allTemplateData as unknown as Record<string, Record<number, Row>>;
  tables[table][row.tid] = { ...row, ...fields };
}

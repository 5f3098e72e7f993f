import { clock } from '#engine';
import type { RoleReport, ServerRecord } from '../records.ts';

/** A role as platforms want to hear of it. A new one stands at the beginning of everything. */
export function roleReport(server: ServerRecord | undefined, roleId = 0, roleName = ''): RoleReport {
  return {
    areaId: String(server?.aid ?? 0),
    areaName: server?.an ?? '',
    roleId: String(roleId),
    roleName,
    roleLevel: 1,
    vipGrade: 0,
    moneyNum: 0,
    roleTurnup: 0,
    rolePower: 0,
    createTime: String(Math.floor(clock.date() / 1000)),
  };
}

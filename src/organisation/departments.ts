import type {Department} from '@/domain/parties/services/ownOrganisation';

export type DepartmentNode = Department & {childList: DepartmentNode[]};

/**
 * Arranges departments as a tree, and returns its first level. This is the top department: the one without a parent, or
 * else one whose ID is in `topIds`. If there is no top department, the first level contains all departments.
 */
export function buildDepartmentTree(
  departments: Department[],
  topIds: readonly (number | string | undefined)[] = [],
): DepartmentNode[] {
  const nodes = departments.map<DepartmentNode>(department => ({...department, childList: []}));
  const byId = new Map(nodes.map(node => [String(node.id), node]));
  for (const node of nodes) byId.get(String(node.parentId))?.childList.push(node);
  const top =
    nodes.findLast(({parentId}) => Number(parentId) === 0) ??
    nodes.find(({id}) => topIds.some(known => String(known) === String(id)));
  return top ? [top] : nodes;
}

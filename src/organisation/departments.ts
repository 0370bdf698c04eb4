/** The departments of the own organisation as a tree. */
import type {Department} from '@/domain/parties/services/ownOrganisation';

export type DepartmentNode = Department & {childList: DepartmentNode[]};

/**
 * The department at the top alone, or all of them when none is. Where the service names no top, it is the one whose
 * number stands in the record of the organisation.
 */
export function departmentTree(
  departments: Department[],
  knownTops: readonly (number | string | undefined)[] = [],
): DepartmentNode[] {
  const nodes = departments.map<DepartmentNode>(department => ({...department, childList: []}));
  const byId = new Map(nodes.map(node => [String(node.id), node]));
  for (const node of nodes) byId.get(String(node.parentId))?.childList.push(node);
  const top =
    nodes.findLast(({parentId}) => Number(parentId) === 0) ??
    nodes.find(({id}) => knownTops.some(known => String(known) === String(id)));
  return top ? [top] : nodes;
}

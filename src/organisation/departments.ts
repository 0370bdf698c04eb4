/** The departments of the own organisation as a tree. */
import type {Department} from '@/domain/parties/services/ownOrganisation';

export type DepartmentNode = Department & {childList: DepartmentNode[]};

/** The department at the top alone, or all of them when none is. */
export function departmentTree(
  departments: Department[],
  organisationId?: number | string,
): DepartmentNode[] {
  const nodes = departments.map<DepartmentNode>(department => ({...department, childList: []}));
  const byId = new Map(nodes.map(node => [node.id, node]));
  for (const node of nodes) byId.get(node.parentId)?.childList.push(node);
  const top =
    nodes.findLast(({parentId}) => parentId === 0) ??
    nodes.find(({id}) => String(id) === String(organisationId));
  return top ? [top] : nodes;
}

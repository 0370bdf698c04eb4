/*
 * Builds the fixed list of plant labels, each owned by an organisation; every call creates new
 * objects, so worlds made by `createWorld` do not share them.
 */
import type {UserOrOrganisation} from './people';

/** A label with which an organisation or user groups plants. */
export type Tag = {id: number; name: string; owner: UserOrOrganisation};

const tag = (id: number, organisationId: number, name: string): Tag => ({
  id,
  name,
  owner: {kind: 'organisation', id: organisationId},
});

export const createTags = (): Tag[] => [
  tag(601, 501, 'Service contract'),
  tag(602, 501, 'South'),
  tag(603, 501, 'Remote reading'),
  tag(604, 501, 'Key at the neighbour'),
  tag(605, 501, 'Inspection due in spring'),
  tag(611, 502, 'Pilot'),
];

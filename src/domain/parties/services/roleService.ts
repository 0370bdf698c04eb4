/**
 * Who may do what with whose plants: roles, the relations that grant them, and the plants that these open.
 * One function for each endpoint, each answering as the client does.
 */
export * from './parties';
export * from './plantRelations';
export * from './relations';
export * from './roles';

/**
 * The service's endpoints for roles, relations and the access to plants. Each function calls one endpoint and returns
 * the result of the HTTP client.
 */
export * from './parties';
export * from './plantRelations';
export * from './relations';
export * from './roles';

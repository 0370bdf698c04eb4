/**
 * The service's endpoints for accounts. Each function calls one endpoint and returns the result of the HTTP client.
 */
export * from './accountCancellation';
export * from './dataCentres';
export * from './overviewCards';
export * from './ownOrganisation';
export * from './signedInUser';
export * from './verificationCodes';

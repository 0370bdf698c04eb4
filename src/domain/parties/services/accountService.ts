/** The accounts of the monitoring service: one function for each endpoint, each answering as the client does. */
export * from './accountCancellation';
export * from './dataCentres';
export * from './overviewCards';
export * from './ownOrganisation';
export * from './signedInUser';
export * from './verificationCodes';

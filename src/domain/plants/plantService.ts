/** The service's endpoints for plants. Each function calls one endpoint and returns the result of the HTTP client. */
export * from './plantLists';
export * from './plantPictures';
export * from './plantRecords';
export * from './plantValues';

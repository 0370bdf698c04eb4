/** The plants of the monitoring service: one function for each endpoint, each answering as the client does. */
export * from './plantLists';
export * from './plantPictures';
export * from './plantRecords';
export * from './plantValues';

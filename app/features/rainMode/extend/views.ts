export { ExtendRequestDetails } from './ExtendRequestDetails';
export { ExtensionInfo } from './ExtensionInfo';
export { RequestInfo } from './RequestInfo';

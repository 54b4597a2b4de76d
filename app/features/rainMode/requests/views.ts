export { RainModeRequestListingScreen } from './RainModeRequestListingScreen';
export { ViewRequestDetails } from './ViewRequestDetails';

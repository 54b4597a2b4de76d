export { AbandonEndVisit } from './end/AbandonEndVisit';
export { VisitSuccess } from './end/VisitSuccess';
export { EnableLocationPermissions } from './start/EnableLocationPermissions';
export { LocationConfirmationAndStart } from './start/LocationConfirmationAndStart';
export { StoreSelection } from './start/StoreSelection';
export { UnableToDetectStore } from './start/UnableToDetectStore';
export { OLOInsightStoreBeat } from './visit/OLOInsightStoreBeat';
export { VisitOngoing } from './visit/VisitOngoing';

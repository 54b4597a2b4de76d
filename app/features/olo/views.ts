export { Countdown } from './home/Countdown';
export { OLOApprovalReject } from './home/OLOApprovalReject';

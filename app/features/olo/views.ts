export { Filter } from './filter/Filter';
export { ReportCalender } from './filter/ReportCalender';
export { Countdown } from './home/Countdown';
export { OLOApprovalReject } from './home/OLOApprovalReject';
export { RejectRequest } from './requests/RejectRequest';
export { ViewReports } from './requests/ViewReports';

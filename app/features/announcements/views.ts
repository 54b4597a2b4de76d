export { Announcements, LatestAnnouncements } from './Announcements';
export { AnnouncementRecipients } from './details/AnnouncementRecipients';
export { AnnouncementDeleteSheet, DeleteConfiramtion } from './details/Deletion';
export { EditAnnouncements } from './details/EditAnnouncements';
export { ViewAnnouncementComponent } from './details/ViewAnnouncementComponent';
export { CreatedAnnouncements } from './form/CreatedAnnouncements';
export {
  CustomiseByName,
  FilterRecipentsListPopup,
  FilterRecipentsListRolePopup,
  FilterRecipentsListStorePopup,
  RecipientsScreen,
} from './form/recipients';
export { SuccessScreen } from './form/SuccessScreen';
export { AnnouncementListing, CreatedAnnouncementList } from './lists/AnnouncementListing';

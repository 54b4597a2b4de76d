/*
 * Shows an alert; omitted arguments get texts looked up at each call.
 */
import { getText } from '@/core/texts';
import { showAlert } from '@/platform/alert';

export const showOKAlert = (
  title: string = getText('error'),
  message: string = getText('notAllowChecklist'),
): void => {
  showAlert(title, message);
};

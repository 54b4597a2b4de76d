/*
 * Holds the French texts by the same keys as the English table. getText looks here first on a
 * French phone and falls back to English for a key that has no entry, so a text can be added to
 * English before it is translated.
 */
import type { en } from './en';
import type { untranslated } from './untranslated';

/**
 * Partial allows gaps: Submit has no entry, so it shows in English. Exclude makes a key of
 * `untranslated` a type error here, because those values are compared, sent or saved and must not
 * vary with the language.
 */
export const fr: Partial<Record<Exclude<keyof typeof en, keyof typeof untranslated>, string>> = {
  Close: 'Proche',
  Okay: "D'accord",
  Cancel: 'Annuler',
  Confirm: 'Confirmer',
  storeId: 'ID de magasin :',
  oloOffReq: 'Demande de désactivation OLO',
  newReq: 'Nouvelle requête',
  selChanDur: 'Sélectionnez le canal et la durée',
  Duration: 'Durée',
  Reason: 'Raison',
  Reject: 'Rejeter',
  Reasons: 'Les raisons',
  SelectReason: 'Sélectionnez la raison',
  storeEmpty: "Désolé, la liste des magasins n'est actuellement pas disponible",
  chanelDuration: 'Canal et durée',
  OfflineStores: 'Magasins hors ligne',
  NoOfChannel: 'Nb de canal',
  offline: 'Hors ligne',
  mins: 'minutes',
  Update: 'Mise à jour',
  Password: 'Mot de passe',
  EmployeeID: "ID d'employé",
  LogIn: 'Connexion',
  SignUp: "S'inscrire",
  ForgotPassword: 'Mot de passe oublié?',
  resumeinvt: 'Reprendre l`inventaire',
  invResumeSuccessmsg: 'Nous sommes de retour sur la bonne voie',
  invResumeSuccessDetailmsg: 'Le ou les éléments ont été repris avec succès',
  unsentAtSignOut:
    "Une checklist n'est pas encore envoyée. Si vous vous déconnectez maintenant, elle attend votre prochaine connexion sur ce téléphone.",
  unsentAtDeletion:
    "Une checklist n'est pas encore envoyée. Si vous supprimez votre compte, elle est définitivement perdue.\n\n",
};

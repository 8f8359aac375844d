export type PermissionStatus =
  'denied' | 'granted' | 'restricted' | 'limited' | 'permanentlyDenied' | 'provisional';

export interface PermissionsPort {
  /** Only reads; never asks the user. */
  notifications(): Promise<PermissionStatus>;
  /** Asks the user if the phone still lets the app do so, and gives what holds from then on. */
  requestNotifications(): Promise<PermissionStatus>;
  /** Opens the page of the phone's settings where the user can change the permission. */
  openNotificationSettings(): Promise<void>;
}

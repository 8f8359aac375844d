export type PermissionStatus =
  'denied' | 'granted' | 'restricted' | 'limited' | 'permanentlyDenied' | 'provisional';

export interface PermissionsPort {
  /** Only reads; never asks the user. */
  notifications(): Promise<PermissionStatus>;
}

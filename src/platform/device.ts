export interface PackageInfo {
  readonly appName: string;
  readonly packageName: string;
  readonly version: string;
  readonly buildNumber: string;
  readonly buildSignature: string;
  readonly installerStore: string | null;
}

export interface DevicePort {
  /** Identifies this installation. */
  installationId(): Promise<string>;
  packageInfo(): Promise<PackageInfo>;
}

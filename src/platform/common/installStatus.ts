/** The Android store's own codes for how far an update has come. */
export const INSTALL_STATUS = { CANCELLED: 6, DOWNLOADED: 11 } as const;

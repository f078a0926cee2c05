/*
 * Names the Android store as the installer, as for an app installed from there.
 */
import { jest } from "@jest/globals";

export const getInstallerPackageNameSync = jest.fn(() => "com.android.vending");

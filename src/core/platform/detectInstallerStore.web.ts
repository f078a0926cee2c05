import type { InstallerStore } from "./detectInstallerStore";

/** The preview in the browser comes from no store. */
export const detectInstallerStore = (): InstallerStore => "sideload";

import type { UpdatePackage } from "./updatePackage";

/** Simulates the download; browsers can't install anything. */
export const updatePackage: UpdatePackage = {
  begin: () => ({ append() {}, end() {} }),
  isThisApp: async () => true,
  delete() {},
  async install() {},
};

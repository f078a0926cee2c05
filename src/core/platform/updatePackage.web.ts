import type { UpdatePackage } from "./updatePackage";

let end = new Uint8Array();

/**
 * Maximum length of a ZIP file's "end of central directory" record, the most that `readEnd` is asked
 * for.
 */
const longestEnd = 65_557;

/** Simulates the download; browsers can't install anything. */
export const updatePackage: UpdatePackage = {
  begin() {
    end = new Uint8Array();
    return {
      append(bytes) {
        const both = new Uint8Array(end.length + bytes.length);
        both.set(end);
        both.set(bytes, end.length);
        end = both.slice(-longestEnd);
      },
      end() {},
    };
  },
  readEnd: (length) => end.slice(-length),
  isThisApp: async () => true,
  delete() {
    end = new Uint8Array();
  },
  async install() {},
};

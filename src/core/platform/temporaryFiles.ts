import { File, Paths } from "expo-file-system";

/**
 * Cache files with text, which the system may delete to free space. Paths are such as "config/a.json".
 */
export interface TemporaryFiles {
  /** `undefined` if there is no such file. */
  read(path: string): Promise<string | undefined>;
  /** Atomic: if it fails, the old text stays. */
  write(path: string, text: string): Promise<void>;
  /** In milliseconds since 1970. */
  readWriteTime(path: string): Promise<number | undefined>;
  delete(path: string): Promise<void>;
}

const fileAt = (path: string) => new File(Paths.cache, path);

export const temporaryFiles: TemporaryFiles = {
  async read(path) {
    const file = fileAt(path);
    return file.exists ? file.text() : undefined;
  },

  async write(path, text) {
    const fresh = fileAt(`${path}.tmp.${Date.now()}`);
    try {
      fresh.create({ intermediates: true, overwrite: true });
      fresh.write(text);
      fresh.moveSync(fileAt(path), { overwrite: true });
    } catch (error) {
      // After `move`, `fresh` refers to the final file: so only delete it on failure.
      if (fresh.exists) fresh.delete();
      throw error;
    }
  },

  async readWriteTime(path) {
    const file = fileAt(path);
    return (file.exists && file.modificationTime) || undefined;
  },

  async delete(path) {
    const file = fileAt(path);
    if (file.exists) file.delete();
  },
};

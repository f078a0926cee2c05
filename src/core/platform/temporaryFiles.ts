import { File, Paths } from "expo-file-system";

/** Texts that the phone may throw away when it needs the room, by a path such as "config/a.json". */
export interface TemporaryFiles {
  /** Nothing when there is no such file. */
  read(path: string): Promise<string | undefined>;
  /** Replaces the whole text; when that fails, no half of it is left under this path. */
  write(path: string, text: string): Promise<void>;
  /** When the file was last written, in milliseconds since the epoch. */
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
      // Once moved, `fresh` is the file itself: only a failure may delete it.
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

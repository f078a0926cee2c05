import { accountValues } from "@/core/brand/accountValues";
import { reportError } from "@/core/diagnostics/reportError";
import type { Preferences } from "@/core/platform/Preferences";
import { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { type AvatarDrawing, type AvatarFolder, fetchAvatarDrawings } from "./avatarDrawings";

const preferenceKey = "USER_AVATAR";

/** The value that phones store for an avatar. No file has this path. */
const avatarPath = (folder: AvatarFolder, number: number) =>
  `assets/images/avatars/${folder}/${number}.png`;

/** The player's avatar. It stays on the phone, whoever logs in. */
export class AvatarController extends ChangeNotifier {
  readonly avatarFolder = accountValues.avatars.folder;
  readonly avatarPaths = Array.from({ length: accountValues.avatars.count }, (_, index) =>
    avatarPath(this.avatarFolder, index + 1),
  );
  selectedAvatar = "";
  private drawings: readonly AvatarDrawing[] = [];
  private isLoading = false;

  constructor(
    private readonly preferences: Preferences,
    private readonly fetchDrawings = fetchAvatarDrawings,
  ) {
    super();
  }

  start() {
    const [first = ""] = this.avatarPaths;
    const stored = this.preferences.read(preferenceKey, first);
    // The brand may have changed its avatars since the player chose one.
    this.selectedAvatar = this.avatarPaths.includes(stored) ? stored : first;
    this.notify();
  }

  select(path: string) {
    this.preferences.save(preferenceKey, path);
    this.selectedAvatar = path;
    this.notify();
  }

  /** Returns `undefined` until `loadDrawings` is done. */
  findDrawing(path: string): AvatarDrawing | undefined {
    return this.drawings[this.avatarPaths.indexOf(path)];
  }

  /** Loads all avatars at once, when the first is shown. */
  async loadDrawings() {
    if (this.isLoading || this.drawings.length > 0) return;
    this.isLoading = true;
    try {
      this.drawings = await this.fetchDrawings(this.avatarFolder);
      this.notify();
    } catch (error) {
      reportError(error, "avatars");
    }
    // After a failure, the next call tries again.
    this.isLoading = false;
  }
}

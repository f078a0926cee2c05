import { format } from "date-fns/format";
import { parseISO } from "date-fns/parseISO";
import type { Preferences } from "@/core/platform/Preferences";
import type { CmsPopupItem } from "./CmsPopupItem";

const declinedKey = "DISSMISSED_POPUPS";
const timesKey = "POPUP_LAST_SHOWN_TIMES";
const hour = 3_600_000;

/** Stores which popups this phone has shown, and which the player doesn't want to see again. */
export class PopupMemory {
  constructor(private readonly preferences: Preferences) {}

  isDeclined(id: number): boolean {
    return this.declined.includes(`${id}`);
  }

  setDeclined(isDeclined: boolean, id: number) {
    const others = this.declined.filter((other) => other !== `${id}`);
    this.preferences.save(declinedKey, isDeclined ? [...others, `${id}`] : others);
  }

  /** Call it when the player closes a popup. */
  remember(id: number) {
    // Local time without a zone, as existing installations have stored it.
    const time = format(new Date(), "yyyy-MM-dd'T'HH:mm:ss.SSS");
    const times = this.preferences.readObject(timesKey);
    this.preferences.saveObject(timesKey, { ...times, [id]: time });
  }

  /** Whether enough time has passed since it was last shown. */
  isDue({ id, repeatTime = -1 }: CmsPopupItem): boolean {
    const last = this.preferences.readObject(timesKey)[id];
    if (typeof last !== "string" || repeatTime < 0) return true;
    if (repeatTime === 0) return false;
    const elapsed = Date.now() - parseISO(last).getTime();
    // An invalid time must not keep the popup back for ever.
    return !(elapsed < repeatTime * hour);
  }

  private get declined() {
    return this.preferences.read(declinedKey, []);
  }
}

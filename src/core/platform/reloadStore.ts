/** Storage that outlives a reload of the app. */
export { preferenceStore as reloadStore } from "./preferenceStore";

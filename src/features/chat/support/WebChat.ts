/** A company's chat, as a page that the app makes around its script. */
export interface WebChat {
  /** What belongs into the page. It says "chatReady" once the chat can open, and "closeWindow". */
  readonly snippet: string;
  /** Opens the chat's window within the page. */
  readonly openScript: string;
  /** The company's script. Without it, the page never gets ready. */
  readonly scriptUrl: string;
  /** Where the company's own pages lie. */
  readonly places: readonly string[];
}

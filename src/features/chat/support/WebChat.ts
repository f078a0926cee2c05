/** A provider's chat, as a page that the app makes around its script. */
export interface WebChat {
  /** The page's HTML. It sends "chatReady" once the chat can open, and "closeWindow". */
  readonly snippet: string;
  /** Opens the chat's window within the page. */
  readonly openScript: string;
  /** The provider's script. Without it, the page never gets ready. */
  readonly scriptUrl: string;
  /** The provider's sites. Links to them stay in the chat. */
  readonly places: readonly string[];
}

/** What an embedded page can ask of the app. */
export interface FrameHost {
  /** The page's name in analytics. */
  readonly place: string;
  /** Runs what the page asks for, unless something covers the page. */
  runIfVisible(request: () => void): void;
  /** Closes the app's page around the frame. */
  close(): void;
  reload(): void;
  goBack(): void;
  /** Only set for games that were started for fun. */
  readonly playForReal?: () => void;
}

/** Returns whether a link loads in the page's frame. If not, the app does what the link asks for. */
export type FramePolicy = (address: string, frame: FrameHost) => boolean;

/** Runs what a link asks of the app, if anything. Returns whether the link loads in the frame. */
export function answer(request: (() => void) | undefined, frame: FrameHost): boolean {
  if (request) frame.runIfVisible(request);
  return request === undefined;
}

/** For a link that the app ignores: it doesn't load, and nothing else happens. */
export const refuse = () => {};

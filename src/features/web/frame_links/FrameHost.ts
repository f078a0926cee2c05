/** The frame of a page, as far as the page can ask the app for something. */
export interface FrameHost {
  /** What the page is, for the statistics. */
  readonly place: string;
  /** Does what the page asks for. One that lies under others has nothing to ask. */
  runIfVisible(request: () => void): void;
  /** Closes the page of the app in which the frame stands. */
  close(): void;
  reload(): void;
  goBack(): void;
  /** Only games that were started for fun have it. */
  readonly playForReal?: () => void;
}

/** Whether a page's link loads in its frame. Otherwise the app does what the link asks for. */
export type FramePolicy = (address: string, frame: FrameHost) => boolean;

/** For a link that means this to the app, or nothing. */
export function answer(request: (() => void) | undefined, frame: FrameHost): boolean {
  if (request) frame.runIfVisible(request);
  return request === undefined;
}

/** For a link that the page mustn't follow, and that asks for nothing. */
export const refuse = () => {};

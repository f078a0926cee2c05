import type { Ref } from "react";
import type { Json, JsonObject } from "@/core/backend/protocol";

export type WebFramePage =
  /** With the text of a form, that is posted there. */
  | { readonly url: string; readonly form?: string }
  /** A text of our own, and the address under which it runs. */
  | { readonly html: string; readonly baseUrl: string };

/** Told at each page that came, or didn't. */
export type WebFrameStatus = "loaded" | "error";

export interface WebFrameError {
  readonly url: string;
  /** False for a part of the page: an image, a script. */
  readonly isMainFrame: boolean;
  /** What the server answered with, if it answered. */
  readonly status?: number;
  /** The system's own code for it. */
  readonly type: string;
  /** The system's own words: neither for players nor for logs. */
  readonly description: string;
}

export interface WebFrameHandle {
  /** Loads anew what is shown. A frame that failed begins anew with another `key`. */
  reload(): void;
  /** One page back. False: there is none, so it's the frame that should be left. */
  goBack(): boolean;
  /** Does nothing on a site that the frame doesn't trust. */
  run(script: string): void;
  /** Hands a message to the page, or to the one within an `embeddedPage`, while it's on this site. */
  post(message: JsonObject, site: string): void;
}

/**
 * A web page inside the app; it fills its parent. It talks to the app with
 * `callApp(name, value)`, which every page finds among its globals.
 *
 * A browser neither watches nor scripts a page given by its address. There the preview hears only
 * what such a page itself posts to its parent: the JSON text of `{ name, value }`. The sandbox's
 * pages tell their links that way, as "frame.link", and leave it to the frame to follow them.
 */
export interface WebFrameProps {
  readonly page: WebFramePage;
  /**
   * The sites that the frame trusts, by their whole hosts; without them, the page's own. They alone
   * may speak to the app and get its scripts and the camera, wherever the page leads.
   */
  readonly hosts?: readonly string[];
  /** Everybody may speak, and gets the scripts: only for what any stranger may know and ask for. */
  readonly trustsEveryone?: boolean;
  /** Lets trusted sites ask for camera and microphone. */
  readonly allowsCamera?: boolean;
  /** The page can't do without photos, of documents or faces. Android's owner is asked before it comes. */
  readonly wantsPhotos?: boolean;
  /** Lets trusted sites ask where the player is. */
  readonly allowsLocation?: boolean;
  readonly onMessage?: (name: string, value: Json | undefined) => void;
  readonly onConsole?: (level: string, text: string) => void;
  /** Whether the page may go to this address. The frame's own needs no permission. */
  readonly onNavigate?: (url: string, isMainFrame: boolean) => boolean;
  /** The page wants a window for this address. It never gets one. */
  readonly onOpenWindow?: (url: string) => void;
  /** The page hands out a file. Usually the browser opens for it. */
  readonly onDownload?: (url: string) => void;
  readonly onStatus?: (status: WebFrameStatus) => void;
  /** The title is empty where the page has none, or a browser keeps it. */
  readonly onLoad?: (url: string, title: string) => void;
  readonly onError?: (error: WebFrameError) => void;
  /** Runs in each page before its own scripts; what these shall find belongs to `window`. */
  readonly earlyScript?: string;
  /** Runs in each page when it has loaded. */
  readonly script?: string;
  readonly userAgent?: string;
  readonly isTransparent?: boolean;
  readonly ref?: Ref<WebFrameHandle>;
}

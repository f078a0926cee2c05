import type { Ref } from "react";
import type { Json, JsonObject } from "@/core/backend/protocol";

export type WebFramePage =
  /** `form` is a URL-encoded form to post to that address. */
  | { readonly url: string; readonly form?: string }
  /** HTML of our own, and the address that it runs under. */
  | { readonly html: string; readonly baseUrl: string };

/** Reported for each page that has loaded or failed. */
export type WebFrameStatus = "loaded" | "error";

export interface WebFrameError {
  readonly url: string;
  /** False for a part of the page: an image, a script. */
  readonly isMainFrame: boolean;
  /** The HTTP status, if the server answered. */
  readonly status?: number;
  /** "http", "network", "crash", or the web view's own error code. */
  readonly type: string;
  /** The system's error text: neither for players nor for logs, since it may contain the address. */
  readonly description: string;
}

export interface WebFrameHandle {
  /** Reloads the current page. After an error, remount the frame with another `key` instead. */
  reload(): void;
  /** Goes back one page. Returns false if there is none: then leave the frame. */
  goBack(): boolean;
  /** Runs a script, but only on sites that the frame trusts. */
  run(script: string): void;
  /**
   * Posts a message to the page, if it's on this site. With an `embeddedPage`, the embedded page gets
   * it.
   */
  post(message: JsonObject, site: string): void;
}

/**
 * A web page inside the app; it fills its parent. Pages send messages to the app with the global
 * `callApp(name, value)`.
 *
 * In a browser, a page given by its address can't be watched or scripted. The preview then only gets
 * what the page itself posts to its parent: `{ name, value }` as JSON. The sandbox's pages report
 * clicked links that way, as "frame.link", and the frame follows them.
 */
export interface WebFrameProps {
  readonly page: WebFramePage;
  /**
   * The host names that the frame trusts, without their subdomains; by default only the page's own. Only
   * they can send messages, and get scripts and the camera, wherever the page navigates.
   */
  readonly hosts?: readonly string[];
  /**
   * Any site can send messages and gets the scripts. Only for scripts without secrets, and messages that
   * a stranger may send.
   */
  readonly trustsEveryone?: boolean;
  /** Lets trusted sites ask for camera and microphone. */
  readonly allowsCamera?: boolean;
  /**
   * The page takes photos of identity documents or the player's face. Android asks for the permission
   * before the page loads.
   */
  readonly wantsPhotos?: boolean;
  /** Lets trusted sites ask for the player's location. */
  readonly allowsLocation?: boolean;
  readonly onMessage?: (name: string, value: Json | undefined) => void;
  readonly onConsole?: (level: string, text: string) => void;
  /** Returns whether the page may navigate to this address. Not called for the frame's own page. */
  readonly onNavigate?: (url: string, isMainFrame: boolean) => boolean;
  /** The page tried to open a window, which is always blocked. */
  readonly onOpenWindow?: (url: string) => void;
  /** The page offers a download. By default it's opened in the browser. */
  readonly onDownload?: (url: string) => void;
  readonly onStatus?: (status: WebFrameStatus) => void;
  /** `title` is empty if the page has none, and always in browsers. */
  readonly onLoad?: (url: string, title: string) => void;
  /**
   * The page has another address, perhaps without having loaded another page. Android needs this: there,
   * `onLoad` isn't called for pages that a site's script changes.
   */
  readonly onMove?: (url: string) => void;
  readonly onError?: (error: WebFrameError) => void;
  /** Runs before each page's own scripts. Define on `window` what those need to find. */
  readonly earlyScript?: string;
  /** Runs in each page when it has loaded. */
  readonly script?: string;
  readonly userAgent?: string;
  readonly isTransparent?: boolean;
  readonly ref?: Ref<WebFrameHandle>;
}

import type { Ref } from "react";
import type { Json } from "@/core/backend/protocol";

/** A page by its address, or its text together with the address under which it runs. */
export type WebFramePage =
  { readonly url: string } | { readonly html: string; readonly baseUrl?: string };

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
  run(script: string): void;
}

/**
 * A web page inside the app; it fills its parent. It talks to the app with
 * `callApp(name, value)`, which every page finds among its globals.
 *
 * A browser neither watches nor scripts a page given by its address, so there the preview hears
 * only what such a page itself posts to its parent: the JSON text of `{ name, value }`.
 */
export interface WebFrameProps {
  readonly page: WebFramePage;
  readonly onMessage?: (name: string, value: Json | undefined) => void;
  /** Whether the page may go to this address. It never opens new windows. */
  readonly onNavigate?: (url: string, isMainFrame: boolean) => boolean;
  readonly onLoad?: (url: string) => void;
  readonly onError?: (error: WebFrameError) => void;
  readonly onConsole?: (level: string, text: string) => void;
  /** Runs in the page each time that it has loaded. */
  readonly script?: string;
  readonly isTransparent?: boolean;
  /** Lets the page ask for camera and microphone. */
  readonly allowsCamera?: boolean;
  readonly ref?: Ref<WebFrameHandle>;
}

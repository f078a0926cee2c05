import { Linking } from "react-native";
import { log } from "@/core/diagnostics/log";
import type { Disposer } from "@/core/state/Disposer";

/** Tells each link with which the phone opens the app, once: the one that started it, too. */
export function watchAppLinks(onLink: (link: string) => void): Disposer {
  let hasLater = false;
  const subscription = Linking.addEventListener("url", ({ url }) => {
    hasLater = true;
    onLink(url);
  });
  Linking.getInitialURL().then(
    (link) => {
      if (link && !hasLater) onLink(link);
    },
    (error) => log("links", `The first one is lost: ${error}`),
  );
  return () => {
    hasLater = true;
    subscription.remove();
  };
}

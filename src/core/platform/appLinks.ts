import { Linking } from "react-native";
import { log } from "@/core/diagnostics/log";
import type { Disposer } from "@/core/state/Disposer";

/** Calls the listener once for each link that opens the app, including the one that started it. */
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

import { createContext, type ReactNode, type RefObject, useContext, useRef } from "react";
import { StyleSheet, View } from "react-native";
import { siteConfig } from "@/core/config/siteConfig";

/**
 * The part of the page in which a target lies. `content`: the scrolling part, whose edges can cut off
 * the target; the app bar has none.
 */
interface TourPage {
  readonly content?: RefObject<View | null>;
}

const Context = createContext<TourPage | undefined>(undefined);

/** The page that the tour explains; `undefined` on all others. */
export const useTourPage = (): TourPage | undefined => useContext(Context);

const bar: TourPage = {};

interface Props {
  readonly appBar: ReactNode;
  readonly children: ReactNode;
}

/** The home page, of which the tour explains some parts. */
export function OnboardingPageWrapper({ appBar, children }: Props) {
  const content = useRef<View>(null);
  const page = useRef({ content }).current;
  if (!siteConfig().features.userOnboarding) {
    return (
      <>
        {appBar}
        {children}
      </>
    );
  }
  return (
    <>
      <Context value={bar}>{appBar}</Context>
      <Context value={page}>
        <View ref={content} style={styles.content}>
          {children}
        </View>
      </Context>
    </>
  );
}

const styles = StyleSheet.create({ content: { flex: 1 } });

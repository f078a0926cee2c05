/*
 * Reduces the session to "player", "busy" or "guest" and shows the balance, a spinner or the login
 * buttons. The state is also the key of `Arrival`, so a change mounts a new one, which picks its
 * starting position afresh and slides in. What is there on the first render stays still.
 */
import { type ReactNode, useEffect, useState } from "react";
import { Animated, StyleSheet, View } from "react-native";
import { useNativeDriver } from "@/core/platform/useNativeDriver";
import { useReducedMotion } from "@/core/platform/useReducedMotion";
import { useController } from "@/core/state/useController";
import { usePlayerExpected } from "@/features/auth/components/usePlayerExpected";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { OnboardingTarget } from "@/features/onboarding/components/OnboardingTarget";
import { changeTime, curves } from "@/ui_kit/motion/curves";
import { Spinner } from "@/ui_kit/states/Spinner";
import type { AppBarBalanceKind } from "../balanceAmounts";
import { AppBarBalanceButton } from "./AppBarBalanceButton";
import { MainAppBarLoginRegButtons } from "./MainAppBarLoginRegButtons";

interface Props {
  readonly kind: AppBarBalanceKind;
  /** Whether guests are offered to log in and to join. */
  readonly showsLogin?: boolean;
  /** The page's name in analytics. */
  readonly place?: string;
}

/** The end of an app bar: the player's balance, or the buttons to log in and to join. */
export function AppBarAccountArea({ kind, showsLogin = true, place }: Props) {
  const known = useController(UserSessionController, accountState);
  const isExpected = usePlayerExpected();
  // Keeps the login buttons from flashing up for a guest who is expected to become a player.
  const state = known === "guest" && isExpected ? "busy" : known;
  // Holds the state of the first render until it changes, and is never set again. After busy,
  // player, busy, the second spinner therefore slides in, though the first one didn't.
  const [first, setFirst] = useState<string | undefined>(state);
  // Setting state while rendering makes React render again before the children do. The check for
  // undefined keeps this from looping.
  if (first !== undefined && first !== state) setFirst(undefined);
  return (
    <View style={styles.area}>
      <Arrival key={state} isThere={first === state}>
        {state === "busy" && (
          <View style={styles.busy}>
            <Spinner size={20} />
          </View>
        )}
        {state === "player" && (
          <OnboardingTarget id="balance">
            <AppBarBalanceButton kind={kind} place={place} />
          </OnboardingTarget>
        )}
        {state === "guest" && showsLogin && <MainAppBarLoginRegButtons />}
      </Arrival>
    </View>
  );
}

/** During a reconnect, players count as logged in: their balance stays. */
function accountState({ isLoggedIn, isLoading, isLoggingOut }: UserSessionController) {
  // During a logout, a player no longer counts as one, even while still logged in.
  if (isLoggedIn && !isLoggingOut) return "player";
  return isLoading ? "busy" : "guest";
}

interface ArrivalProps {
  readonly isThere: boolean;
  readonly children: ReactNode;
}

/** Slides in from above when it replaces something else. */
function Arrival({ isThere, children }: ArrivalProps) {
  const isReduced = useReducedMotion();
  // Created once for each mount, so later renders don't restart the slide. At -64 the content
  // begins above its place, where the area's hidden overflow clips it.
  const [place] = useState(() => new Animated.Value(isThere || isReduced ? 0 : -64));
  // If the value is already 0, this runs without visible movement. The cleanup stops a slide that
  // a further change of state interrupts.
  useEffect(() => {
    const motion = Animated.timing(place, {
      toValue: 0,
      duration: changeTime,
      easing: curves.arrive,
      useNativeDriver,
    });
    motion.start();
    return () => motion.stop();
  }, [place]);
  return <Animated.View style={{ transform: [{ translateY: place }] }}>{children}</Animated.View>;
}

const styles = StyleSheet.create({
  area: { height: "100%", justifyContent: "center", overflow: "hidden" },
  busy: { paddingEnd: 16 },
});

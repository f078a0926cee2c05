import type { ChangeNotifier } from "@/core/state/ChangeNotifier";
import { BetslipController } from "@/features/betslip/BetslipController";
import { PartnerStreamsController } from "@/features/sport/event/video/PartnerStreamsController";
import { BoostedSelectionsController } from "@/features/sport/featured/BoostedSelectionsController";
import { FavoritesController } from "@/features/stars/FavoritesController";
import type { FakeBackend } from "./FakeBackend";
import { FakeInsights } from "./FakeInsights";
import { FakePhone } from "./FakePhone";
import { FakePlayer } from "./FakePlayer";

/** The controllers that a game card needs. */
export const gameCardControllers = (backend: FakeBackend): readonly ChangeNotifier[] => [
  new BetslipController(backend, new FakePlayer()),
  new FavoritesController(new FakePhone().preferences),
  new BoostedSelectionsController(backend),
  new PartnerStreamsController(backend),
  new FakeInsights(),
];

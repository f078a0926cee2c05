/*
 * Assembles everything about sport: lists of live and upcoming games, featured games, single
 * events with their video, and the filter over the lists. Register creates the shared objects
 * first and passes them into the builders that follow. The rows then connect controllers that
 * depend on each other, so the filter learns about streams, boosts and insights without knowing
 * their classes. The texts of the shared components form a second, separate feature.
 */
import { AuxiliarySocket } from "@/core/backend/AuxiliarySocket";
import { CorvexSocket } from "@/core/backend/CorvexSocket";
import { buildSettings } from "@/core/config/buildSettings";
import { Preferences } from "@/core/platform/Preferences";
import { GameListSubscription } from "@/core/sport/GameListSubscription";
import { UserSessionController } from "@/features/auth/UserSessionController";
import { SectionPlaces } from "@/features/content/SectionPlaces";
import { NotificationSubscriptionsController } from "@/features/notices/bell/NotificationSubscriptionsController";
import { WeekGamesController } from "@/features/sport/calendar/WeekGamesController";
import componentTextsAr from "@/features/sport/components/texts/ar.json";
import componentTextsDe from "@/features/sport/components/texts/de.json";
import componentTexts from "@/features/sport/components/texts/en.json";
import { fetchRaceInfoFrom } from "@/features/sport/event/fetchRaceInfo";
import { GameSubscriptionController } from "@/features/sport/event/GameSubscriptionController";
import { PinnedMarketsState } from "@/features/sport/event/PinnedMarketsState";
import { PartnerStreamsController } from "@/features/sport/event/video/PartnerStreamsController";
import { VideoStreamController } from "@/features/sport/event/video/VideoStreamController";
import { BoostedGamesController } from "@/features/sport/featured/BoostedGamesController";
import { BoostedSelectionsController } from "@/features/sport/featured/BoostedSelectionsController";
import { highlightSectionOrder } from "@/features/sport/featured/highlightSectionOrder";
import { NationalEventsController } from "@/features/sport/featured/NationalEventsController";
import { PopularCompetitionsController } from "@/features/sport/featured/PopularCompetitionsController";
import { PrematchPopularBetsController } from "@/features/sport/featured/PrematchPopularBetsController";
import { RecommendedGamesController } from "@/features/sport/featured/RecommendedGamesController";
import { MatchSwipeController } from "@/features/sport/featured/swipe/MatchSwipeController";
import { SwipeDeckController } from "@/features/sport/featured/swipe/SwipeDeckController";
import { TodayGamesController } from "@/features/sport/featured/TodayGamesController";
import { TopGamesController } from "@/features/sport/featured/TopGamesController";
import { TopWinningBetsController } from "@/features/sport/featured/TopWinningBetsController";
import { UpcomingEventsController } from "@/features/sport/featured/UpcomingEventsController";
import { DudInsightsController } from "@/features/sport/lists/DudInsightsController";
import { LiveSportsController } from "@/features/sport/lists/LiveSportsController";
import { PrematchGamesController } from "@/features/sport/lists/PrematchGamesController";
import { PrematchSportsController } from "@/features/sport/lists/PrematchSportsController";
import { SportFilterController } from "@/features/sport/lists/SportFilterController";
import { RegionCompetitionsController } from "@/features/sport/regions/RegionCompetitionsController";
import { sportRoutes } from "@/features/sport/routes";
import ar from "@/features/sport/texts/ar.json";
import de from "@/features/sport/texts/de.json";
import en from "@/features/sport/texts/en.json";
import { row } from "../RootControllers";
import type { Feature } from "./Feature";

/** Games that the site, the backend or other players have singled out. */
const featuredGames = [
  BoostedGamesController,
  NationalEventsController,
  PartnerStreamsController,
  PopularCompetitionsController,
  PrematchPopularBetsController,
  TopGamesController,
  TopWinningBetsController,
];

export const sport: Feature = {
  register(services) {
    const socket = services.get(CorvexSocket);
    const preferences = services.get(Preferences);
    // Created right here, because the builders in the loop below close over it. It is registered
    // as an instance, so that the row and other code get the very same filter that the lists use;
    // a second one would never learn what the row teaches it.
    const filter = new SportFilterController();
    services.registerInstance(SportFilterController, filter);
    // Each list exists once per mode, registered under the mode's name. A new mode would need an
    // entry here as well as named rows for the live and prematch sports below.
    // PrematchGamesController has no rows, so it is simply made on request.
    for (const mode of ["sport", "eSport"] as const) {
      const create = () => new LiveSportsController(mode, socket, preferences, filter);
      services.registerFactory(LiveSportsController, create, mode);
      const createMenu = () => new PrematchSportsController(mode, socket, preferences, filter);
      services.registerFactory(PrematchSportsController, createMenu, mode);
      const createGames = () => new PrematchGamesController(mode, socket, filter);
      services.registerFactory(PrematchGamesController, createGames, mode);
    }
    // The one controller here that works with an auxiliary socket, chosen by name, and not with
    // the main one. It is looked up in the builder, so nothing touches that socket until the
    // insights are needed.
    services.registerLazy(
      DudInsightsController,
      () => new DudInsightsController(services.get(AuxiliarySocket, "dudInsightsFeed")),
    );
    services.registerFactory(
      RegionCompetitionsController,
      () => new RegionCompetitionsController(socket),
    );
    services.registerLazy(
      BoostedSelectionsController,
      () => new BoostedSelectionsController(socket),
    );
    // Works only for classes whose constructor takes the socket alone. A class that needs more has
    // to be registered separately, as the boosted selections above could also be in this list but
    // the recommended games below could not.
    for (const type of featuredGames) services.registerLazy(type, () => new type(socket));
    // These two need the session as well. It is looked up when they are built, which for the
    // notification subscriptions is early, since their row is eager.
    for (const type of [NotificationSubscriptionsController, RecommendedGamesController]) {
      services.registerLazy(type, () => new type(socket, services.get(UserSessionController)));
    }
    services.registerFactory(GameListSubscription, () => new GameListSubscription(socket));
    services.registerFactory(WeekGamesController, () => new WeekGamesController(socket));
    // Every swipe controller gets a deck of its own, so two of them never move the same cards.
    services.registerFactory(
      MatchSwipeController,
      () => new MatchSwipeController(socket, new SwipeDeckController()),
    );
    services.registerFactory(VideoStreamController, () => new VideoStreamController(socket));
    services.registerFactory(TodayGamesController, () => new TodayGamesController(socket));
    services.registerFactory(UpcomingEventsController, () => new UpcomingEventsController(socket));
    // Registered under a name, because other pages can have section places with another order. The
    // storage key must stay the same, or the heights saved under it are no longer found.
    services.registerFactory(
      SectionPlaces,
      () =>
        new SectionPlaces(highlightSectionOrder(), {
          preferences,
          storageKey: "HIGHLIGHT_SECTION_HEIGHTS",
        }),
      "highlights",
    );
    // One object for all event controllers. The factory below makes a new controller for each
    // request, but they share the pinned markets, so a pin set in one event is seen by the others.
    const pinned = new PinnedMarketsState(preferences);
    // The feed's address is read from the build settings once, during registration, and the
    // resulting function is reused for each event.
    const fetchRaceInfo = fetchRaceInfoFrom(buildSettings.racingFeedUrl);
    services.registerFactory(
      GameSubscriptionController,
      () => new GameSubscriptionController(socket, preferences, pinned, fetchRaceInfo),
    );
  },
  rows: [
    row({ type: DudInsightsController, when: "lazy" }),
    row({
      type: SportFilterController,
      when: "lazy",
      follows: [PartnerStreamsController, BoostedSelectionsController, DudInsightsController],
      // Gives the filter four questions it can ask about a game. They are functions and not copied
      // values, so each answer comes from the state of the followed controllers at the time of the
      // call.
      update(filter, find) {
        const streams = find(PartnerStreamsController);
        const boosts = find(BoostedSelectionsController);
        const insights = find(DudInsightsController);
        filter.learn({
          hasVideoStream: (gameId) => streams.hasVideoStream(gameId),
          isFastTvStream: (gameId) => streams.isFastTvStream(gameId),
          // Reads boostedByGame again on each call, so a map that has been replaced since is used
          // at once. With an entry for game 7, for example, the answer for 7 is true and for 8
          // false.
          isBoosted: (gameId) => boosts.boostedByGame.has(gameId),
          isWatched: (gameId) => insights.availableIds.has(gameId),
        });
      },
    }),
    row({ type: BoostedSelectionsController, when: "lazy" }),
    row({
      type: BoostedGamesController,
      when: "lazy",
      follows: [BoostedSelectionsController],
      // Boosted games are derived from the boosted selections, so this row follows them and passes
      // on the whole controller.
      update: (games, find) => games.followBoosts(find(BoostedSelectionsController)),
    }),
    row({ type: NationalEventsController, when: "lazy" }),
    row({ type: NotificationSubscriptionsController, when: "eager" }),
    row({ type: PartnerStreamsController, when: "lazy" }),
    row({ type: PopularCompetitionsController, when: "lazy" }),
    row({ type: PrematchPopularBetsController, when: "lazy" }),
    row({ type: RecommendedGamesController, when: "lazy" }),
    row({ type: TopGamesController, when: "lazy" }),
    row({ type: TopWinningBetsController, when: "lazy" }),
    row({ type: LiveSportsController, name: "sport", when: "lazy" }),
    row({ type: LiveSportsController, name: "eSport", when: "lazy" }),
    row({ type: PrematchSportsController, name: "sport", when: "eager" }),
    row({ type: PrematchSportsController, name: "eSport", when: "lazy" }),
  ],
  routes: sportRoutes,
  texts: {
    en,
    de: () => de,
    ar: () => ar,
  },
};

/**
 * Texts alone, without services, rows or routes. They come from the components' folder and are
 * kept apart from the texts of the sport pages.
 */
export const sportComponents: Feature = {
  texts: {
    en: componentTexts,
    de: () => componentTextsDe,
    ar: () => componentTextsAr,
  },
};

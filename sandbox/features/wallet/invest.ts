/*
 * Lets players buy shares in houses, see what they hold and sell it back. The offers are shared by
 * all players, and each purchase or sale changes an offer's `availableVolume`, while a player's
 * own investments are kept in `held`. Offers count in dollars but investments in the player's
 * currency, so amounts are converted whenever they meet an offer's volume. Money moves through
 * `player.book`, whose texts the balance history sorts by their first words.
 */
import type { JsonObject } from "../../../src/core/backend/protocol";
import { lazy } from "../../lazy";
import type { Player } from "../../Player";
import { codes, Refusal } from "../../Refusal";
import type { World } from "../../World";
import { convert } from "../currencies";
import { playerOf } from "../players";
import { drawHouses, makeOffers, type Offer } from "./investOffers";

/**
 * One purchase. `balance` is the part not yet sold back, in `currency` rather than dollars.
 * `offer` is the shared object itself, not a copy.
 */
interface Investment {
  readonly id: number;
  readonly offer: Offer;
  readonly currency: string;
  readonly date: string;
  balance: number;
}

/**
 * Rounds to cents, which keeps binary fractions from piling up in stored balances: 0.1 + 0.2
 * becomes 0.3.
 */
const round = (amount: number) => Math.round(amount * 100) / 100;

/** Calculated in whole cents: binary fractions would sometimes lose half a cent. */
const takeFee = (amount: number, percent: number) =>
  Math.round((Math.round(amount * 100) * (100 - percent)) / 100) / 100;

/** Offers are in dollars, whatever players pay with. */
const inDollars = (amount: number, currency: unknown) =>
  round(convert(amount, String(currency), "USD"));

/** Shares in houses: offers, players' investments, and selling them back. */
export function invest(world: World) {
  // These objects have to stay the same between requests: purchases lower `availableVolume` in
  // them, and selling back compares offers by identity.
  const countries = lazy(makeOffers);
  const held = new WeakMap<Player, Investment[]>();
  let lastId = 5100;

  // Stores the new list right away, so that what a caller pushes to it is kept.
  const heldBy = (player: Player) => {
    const investments = held.get(player) ?? [];
    held.set(player, investments);
    return investments;
  };

  // Compares strictly: an id sent as text is refused like an unknown one.
  const findOffer = (id: unknown) => {
    const offers = countries().flatMap(({ brands }) => brands.flatMap(({ offers }) => offers));
    const offer = offers.find((offer) => offer.id === id);
    if (!offer) throw new Refusal(codes.badRequest);
    return offer;
  };

  const describe = (offer: Offer): JsonObject => ({
    id: offer.id,
    name: offer.name,
    cover_image: `http://${world.host}/houses/${offer.id}`,
    collection_image: `http://${world.host}/houses/${offer.id}`,
    description: "<p>Let since it was finished. Rent is paid out each month.</p>",
    percent: offer.percent,
    monthly_income: offer.monthlyIncome,
    volume: offer.volume,
    available_volume: offer.availableVolume,
    unit_price: offer.unitPrice,
    square_meters: offer.surface,
    price_or_square_meters: round(offer.volume / offer.surface),
    serviceFee: offer.serviceFee,
  });

  // The clock counts seconds and `Date` milliseconds. The cut drops the fraction and the "Z", so
  // the app gets UTC without a mark of the time zone.
  const dateIn = (days: number) =>
    new Date((world.clock.seconds + days * 86_400) * 1000).toISOString().slice(0, 19);

  world.route("GET", "/houses/:id", ({ segments }) => drawHouses(Number(segments.id)));

  // The app expects objects keyed by id instead of lists, for countries and brands alike. A
  // brand's `offers` are taken out and returned as `collection`, in the app's format.
  world.command("halvenor_get_book_collections", () => ({
    Data: Object.fromEntries(
      countries().map(({ id, name, brands }) => [
        id,
        {
          id,
          name,
          brand: Object.fromEntries(
            brands.map(({ offers, ...brand }) => [
              brand.id,
              { ...brand, logo: "", collection: offers.map(describe) },
            ]),
          ),
        },
      ]),
    ),
  }));

  world.command("halvenor_get_invest_book_collection", ({ collection_id }) => ({
    Data: describe(findOffer(collection_id)),
  }));

  world.command(
    "halvenor_get_invest_book_invest",
    ({ collection_id, amount: given, currency }, connection) => {
      const player = playerOf(connection);
      const offer = findOffer(collection_id);
      const amount = Number(given);
      const volume = inDollars(amount, currency);
      // `!(amount > 0)` also refuses NaN from an unreadable amount. `volume` is in dollars, like
      // the offer's, and buying exactly the rest is allowed.
      if (!(amount > 0) || volume > offer.availableVolume) throw new Refusal(codes.badRequest);
      if (currency !== player.profile.fields.currency) throw new Refusal(codes.badRequest);
      const id = ++lastId;
      // Comes after all checks and before the offer and the list change, so an exception up to
      // here leaves both as they were. The history recognises the text by "investment".
      player.book(-amount, `investment ${id}`);
      offer.availableVolume = round(offer.availableVolume - volume);
      const date = dateIn(0);
      heldBy(player).push({ id, offer, currency: String(currency), date, balance: amount });
      return { HasError: false };
    },
  );

  world.command("halvenor_get_invest_book_investments", (_params, connection) => {
    const player = playerOf(connection);
    return {
      HasError: false,
      Data: heldBy(player).map(({ id, offer, currency, date, balance }) => ({
        id,
        userId: player.profile.id,
        currency,
        collectionId: offer.id,
        remnantNfts: Math.floor(balance / offer.unitPrice),
        balance,
        atDate: date,
        collectionData: { ...describe(offer), reward_date: dateIn(180) },
      })),
    };
  });

  world.command(
    "halvenor_invest_book_take_invest",
    ({ collection_id, amount, currency }, connection) => {
      const player = playerOf(connection);
      const offer = findOffer(collection_id);
      // One player can have bought the same offer several times; the sale draws on all these
      // purchases together.
      const own = heldBy(player).filter((one) => one.offer === offer && one.currency === currency);
      const total = round(own.reduce((sum, { balance }) => sum + balance, 0));
      // Answers with an error in the reply, where the purchase throws a `Refusal`. Amounts sent as
      // text are not converted here, unlike in the purchase.
      if (typeof amount !== "number" || !(amount > 0) || amount > total) {
        return { HasError: true, ErrorDescription: "Invalid amount" };
      }
      // Uses up the oldest purchases first. Selling 120 out of 100 and 50 takes 100 and then 20,
      // which leaves 0 and 30. `left` ends at 0 because `amount` is at most `total`. Emptied
      // purchases stay in the list.
      let left = amount;
      for (const one of own) {
        const taken = Math.min(one.balance, left);
        one.balance = round(one.balance - taken);
        left = round(left - taken);
      }
      // The whole amount becomes available again, while the fee only reduces the payout: 200 at 5
      // percent books 190. The text carries the offer's id, since one sale can span several
      // investments.
      offer.availableVolume = round(offer.availableVolume + inDollars(amount, currency));
      player.book(takeFee(amount, offer.serviceFee), `burn out ${offer.id}`);
      return { HasError: false };
    },
  );
}

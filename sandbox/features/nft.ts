/*
 * Lets players spend reward points on NFT collections. One PointBook holds the points, with
 * separate amounts for the site and for all sites, and the partner id of a request decides which
 * amount and which offers apply. Purchases are remembered per player in memory. The same point
 * book goes to the payouts, and the record of purchases to the partner sites, so all of them work
 * on the same state.
 */
import type { Player } from "../Player";
import { codes, Refusal } from "../Refusal";
import type { Feature } from "./allFeatures";
import { motifs } from "./content/motifs";
import { drawCover } from "./content/pictures";
import { globalOffers, globalPartner, houseOffers, type Offer, siteOffers } from "./nft/offers";
import { PointBook } from "./nft/PointBook";
import { partnerSites } from "./nft/partnerSites";
import { payouts } from "./nft/payouts";
import { playerOf } from "./players";

/** Players' reward points, and the NFT collections that they can buy with them. */
export const nft: Feature = (world) => {
  const points = new PointBook();
  const bought = new WeakMap<Player, readonly Offer[]>();
  const boughtBy = (player: Player) => bought.get(player) ?? [];

  // Each run of characters other than letters, digits and underscores becomes one hyphen in the
  // slug: "Paper Lanterns, winter edition" gives "paper-lanterns-winter-edition".
  const describe = ({ id, name, price, motif }: Offer) => ({
    collectionId: id,
    name,
    price: String(price),
    slug: name.toLowerCase().replaceAll(/\W+/g, "-"),
    logo: `http://${world.host}/nft/${motif ?? "gone"}`,
  });
  const list = (offers: readonly Offer[]) => ({ details: { Data: offers.map(describe) } });

  world.route("GET", "/nft/:motif", ({ segments: { motif = "" } }) => {
    // Searching the entries instead of indexing the object keeps inherited names such as
    // "constructor" from counting as motifs.
    const found = Object.entries(motifs).find(([name]) => name === motif);
    if (!found) throw new Refusal(404, {});
    return drawCover(found[1]);
  });

  world.command("vimbo_get_partner_collections", ({ partner_id }) =>
    list(partner_id === globalPartner ? globalOffers : siteOffers),
  );
  world.command("merovane_get_partner_collections", () => list(houseOffers));

  world.command("get_client_rewards", ({ nft_partner_id, usage = 1 }, connection) => {
    const player = playerOf(connection);
    const isGlobal = nft_partner_id === globalPartner;
    return {
      details: [
        {
          Id: player.profile.id,
          ClientId: player.profile.id,
          NFTPartnerId: nft_partner_id ?? 0,
          Usage: usage,
          Amount: points.of(player)[isGlobal ? "everywhere" : "site"],
        },
      ],
    };
  });

  world.command("buy_nft", ({ nft_partner_id, collection_id, amount, count }, connection) => {
    const player = playerOf(connection);
    const isGlobal = nft_partner_id === globalPartner;
    // The partner id has to choose the list first, as ids 1 and 2 occur in both the global and the
    // site offers.
    const offers = isGlobal ? globalOffers : [...siteOffers, ...houseOffers];
    const offer = offers.find(({ id }) => id === collection_id);
    if (!offer || amount !== offer.price || count !== 1) throw new Refusal(codes.badRequest);
    // Throws if the points don't suffice, so it must precede the recording of the purchase.
    points.take(player, isGlobal ? "everywhere" : "site", offer.price);
    bought.set(player, [...boughtBy(player), offer]);
    return { result: 0 };
  });

  payouts(world, points);
  partnerSites(world, boughtBy);
};

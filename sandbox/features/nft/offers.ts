import type { MotifName } from "../content/motifs";

/**
 * The partner id under which the backend keeps the collections for all sites. Any other id is a site's
 * own.
 */
export const globalPartner = 900;

/** An NFT collection: its id at the provider, its price in points, and what its picture shows. */
export interface Offer {
  readonly id: number;
  readonly name: string;
  readonly price: number;
  /** Unset: the picture fails to load. */
  readonly motif?: MotifName;
}

/**
 * The site's collections. Their ids are only unique together with the partner id: `globalOffers` has the
 * same ones.
 */
export const siteOffers: readonly Offer[] = [
  { id: 1, name: "Paper Lanterns, winter edition", price: 120, motif: "lanterns" },
  { id: 2, name: "Nine Kettles", price: 150, motif: "kettle" },
  { id: 3, name: "Low Tide", price: 400, motif: "tide" },
  { id: 4, name: "Glass Harbour at night, with all its boats and the lighthouse", price: 650.5 },
];

export const globalOffers: readonly Offer[] = [
  { id: 1, name: "Tin Comets", price: 25, motif: "comet" },
  { id: 2, name: "Wheels of the World", price: 60, motif: "wheel" },
];

/** Collections whose tokens are shares in houses. */
export const houseOffers: readonly Offer[] = [
  { id: 31, name: "Copper Lane 19, the kitchen", price: 90, motif: "harbour" },
  { id: 32, name: "Harbour Steps, a balcony", price: 1200, motif: "court" },
];

/*
 * Lists products in the requested language, sells them for points and reports a player's orders. A
 * purchase is checked, paid through spendPoints, put in the player's list and handed to deliver,
 * which finishes it at once or in steps on the world's clock. Those steps change the very object
 * in the list, so later queries see the new state without any further update.
 */
import type { JsonObject } from "../../../src/core/backend/protocol";
import type { Player } from "../../Player";
import { isJsonObject } from "../../query/conditions";
import { codes, Refusal } from "../../Refusal";
import type { World } from "../../World";
import { listOf } from "../betslip/listOf";
import { refuse } from "../betslip/refuse";
import { sayIn, type Text } from "../content/languages";
import type { MotifName } from "../content/motifs";
import { playerOf } from "../players";
import { spendPoints } from "./points";

interface Thing {
  readonly id: number;
  readonly title: Text;
  readonly description: Text;
  /**
   * In points, fractions allowed; the product list sends it as text with two decimals, such as
   * "900.50".
   */
  readonly price: number;
  /** The product's category in the shop. Unset: none. */
  readonly type?: number | string;
  /**
   * Names the cover picture. Without it, the product is listed with no media.
   */
  readonly motif?: MotifName;
  /** Free spins in this game. */
  readonly spins?: { readonly amount: number; readonly game: number };
  /**
   * Not sent with the product list; an attempt to order is refused instead.
   */
  readonly isSoldOut?: boolean;
}

/** Product categories. The content service sends some of them as numbers, others as texts. */
const [forSport, forCasino, forOthers] = [1, "2", -1];

const things: readonly Thing[] = [
  {
    id: 1,
    title: ["20 free spins", "20 Freispiele", "20 دورة مجانية"],
    description: [
      "<p>0.20&nbsp;€ each. They come to your bonuses at once.</p>",
      "<p>Je 0,20&nbsp;€. Sie kommen sofort zu deinen Boni.</p>",
      "<p>بقيمة 0.20&nbsp;€ لكل دورة. تصل إلى مكافآتك فورًا.</p>",
    ],
    price: 500,
    type: forCasino,
    motif: "tide",
    spins: { amount: 20, game: 1012 },
  },
  {
    id: 2,
    title: ["Scarf in the Rivolo colours", "Schal in den Farben von Rivolo", "وشاح بألوان ريفولو"],
    description: [
      "<p>Wool, 180 cm.</p>\n<p>Delivered within ten days.</p>",
      "<p>Wolle, 180 cm.</p>\n<p>Lieferung in zehn Tagen.</p>",
      "<p>صوف، 180 سم.</p>\n<p>التسليم خلال عشرة أيام.</p>",
    ],
    price: 1200,
    type: forOthers,
    motif: "court",
  },
  {
    id: 3,
    title: ["Two tickets for the derby", "Zwei Karten für das Derby", "تذكرتان للديربي"],
    description: [
      "Food & drink included.",
      "Essen & Getränke inbegriffen.",
      "يشمل الطعام والشراب.",
    ],
    price: 900.5,
    type: forSport,
  },
  {
    id: 4,
    title: ["Tin comet", "Komet aus Blech", "مذنب من الصفيح"],
    description: ["The last ones.", "Die letzten.", "آخر القطع."],
    price: 250,
    motif: "comet",
    isSoldOut: true,
  },
];

interface Order {
  readonly id: number;
  readonly created: number;
  readonly price: number;
  state: number;
  /**
   * Clock time in seconds, like `created`, and 0 until the order arrives.
   */
  delivered: number;
}

const [inPreparation, shipped, delivered, cancelled] = [1, 2, 3, 4];

/** Milliseconds for each step of a delivery, which in reality takes days. */
const stepTime = 60_000;

/**
 * In seconds, as the clock reads, whereas the clock's timers above take milliseconds.
 */
const hour = 3600;

/** The shop where points buy things, and the player's orders. */
export function shop(world: World) {
  // Shared by all players, so that no two orders get the same id.
  let lastId = 30_400;
  const began = world.clock.seconds;
  const ordered = new WeakMap<Player, Order[]>();

  /** Earlier orders, one in each state, latest first. */
  function formerOrders(): Order[] {
    const states = [inPreparation, shipped, delivered, cancelled];
    // Reserves the ids first, then hands them out downwards, so the latest order has the highest.
    // If nobody has ordered yet, the four get 30404 down to 30401.
    lastId += states.length;
    return states.map((state, index) => {
      const created = began - (index + 1) * 3 * hour;
      const price = things[index % things.length]?.price ?? 0;
      // The delivered one is third, so it was created 9 hours before the start and arrived 8 hours
      // before it.
      const end = state === delivered ? created + hour : 0;
      return { id: lastId - index, created, price, state, delivered: end };
    });
  }

  // Stores the list on first use, even an empty one, so that former orders are made once per
  // player and callers change the same array.
  function ordersOf(player: Player): Order[] {
    const known = ordered.get(player) ?? (player.username === "demo-loyal" ? formerOrders() : []);
    ordered.set(player, known);
    return known;
  }

  function deliver(player: Player, { spins }: Thing, order: Order) {
    // Reads the clock when called, so a delayed delivery gets the time of its arrival.
    const finish = () => Object.assign(order, { state: delivered, delivered: world.clock.seconds });
    if (spins) {
      player.bonuses.give({ kind: "free spins", ...spins });
      return finish();
    }
    // Goods are shipped after one minute and delivered after two. The second timer starts inside
    // the first, which keeps the states in order.
    world.clock.after(stepTime, () => {
      order.state = shipped;
      world.clock.after(stepTime, finish);
    });
  }

  world.route(
    "GET",
    "/api/public/v1/:language/partners/:partner/exchange-items",
    ({ segments: { language } }) => {
      const say = sayIn(language);
      return {
        data: things.map(({ id, title, description, price, type, motif }) => ({
          id,
          title: say(title),
          description: say(description),
          price: price.toFixed(2),
          ...(type !== undefined && { type }),
          medias: motif ? [{ src: `/pictures/covers/${motif}` }] : [],
        })),
      };
    },
  );

  world.command("create_shop_order", ({ shop_order_items: items }, connection) => {
    const player = playerOf(connection);
    const [item] = listOf(items).filter(isJsonObject);
    // Ids arrive as text: "2" finds the scarf, the number 2 finds nothing.
    const thing = things.find(({ id }) => String(id) === item?.item_id);
    if (!thing || item?.count !== 1) throw new Refusal(codes.badRequest);
    if (thing.isSoldOut) throw refuse("InvalidShopItem");
    // Throws if the balance is too low, so it comes before anything is recorded or delivered, and
    // after the checks, so that a refused order costs nothing.
    spendPoints(player, thing.price);
    // Has to come before the new id is taken: a first call may reserve ids for former orders, and
    // the new order must be numbered above them.
    const orders = ordersOf(player);
    const order = {
      id: ++lastId,
      created: world.clock.seconds,
      price: thing.price,
      state: inPreparation,
      delivered: 0,
    };
    orders.unshift(order);
    deliver(player, thing, order);
    return { result: 0 };
  });

  world.command("get_shop_orders", ({ created_start, created_end, state }, connection) => {
    // Both bounds are inclusive and in seconds. A missing one becomes NaN and is refused.
    const [start, end] = [Number(created_start), Number(created_end)];
    if (Number.isNaN(start) || Number.isNaN(end)) throw new Refusal(codes.badRequest);
    // The state comes as text: "3" selects delivered orders, and "NULL" accepts every state.
    const found = ordersOf(playerOf(connection)).filter(
      (order) =>
        order.created >= start &&
        order.created <= end &&
        (state === "NULL" || state === String(order.state)),
    );
    return { data: found.map(describe) };
  });
}

const describe = ({ id, created, delivered, state, price }: Order): JsonObject => ({
  Id: id,
  Created: created,
  Delivered: delivered,
  State: state,
  Price: price,
});

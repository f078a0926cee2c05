import { createServer } from "node:http";
import type { AddressInfo } from "node:net";
import type { Browser } from "playwright-core";
import { drawGame } from "../../sandbox/casino/drawings";

const count = 12;

/**
 * Serves JPEGs as pictures of the casino's games, as real sites do. The sandbox's own pictures are SVGs,
 * which cost browsers more than the tile around them.
 */
export async function servePhotos(browser: Browser) {
  const page = await browser.newPage({ viewport: { width: 366, height: 256 } });
  const photos: Buffer[] = [];
  for (let game = 0; game < count; game++) {
    await page.setContent(`<style>body { margin: 0 }</style>${drawGame(1001 + game)}`);
    photos.push(await page.screenshot({ type: "jpeg" }));
  }
  await page.close();
  const server = createServer(({ url = "" }, response) => {
    const game = Number(url.split("/").at(-1));
    response.setHeader("content-type", "image/jpeg");
    response.end(photos[game % count]);
  });
  await new Promise<void>((resolve) => server.listen(0, resolve));
  return {
    address: `http://localhost:${(server.address() as AddressInfo).port}`,
    close: () => server.close(),
  };
}

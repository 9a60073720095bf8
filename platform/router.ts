/*
 * Turns route tables, whose keys read like "GET app/order/:id", into a list of patterns split at
 * the slashes. A lookup takes the first pattern that fits, so the order set in the constructor
 * decides between rivals.
 */
import type { Route, Routes } from './api/call.ts';
import { readValue } from './wire.ts';

interface Found {
  route: Route;
  params: Record<string, string>;
}

interface Pattern {
  method: string;
  parts: string[];
  route: Route;
}

/** Finds the route of a request. Fixed words win over values: "app/mem/list" is no member. */
export class Router {
  readonly #patterns: Pattern[];

  constructor(families: Routes[]) {
    const routes = families.flatMap((family) => Object.entries(family));
    // `findIndex` gives the first place of a key, so a later twin has another index. Without this
    // check the earlier handler would quietly win.
    const twice = routes.find(([request], index) => routes.findIndex(([other]) => other === request) !== index);
    if (twice) throw new Error(`Two handlers for ${twice[0]}`);
    this.#patterns = routes
      .map(([request, route]) => {
        const [method, path] = request.split(' ');
        return { method, parts: path.split('/'), route };
      })
      .sort((a, b) => values(a.parts) - values(b.parts));
  }

  find(method: string, segments: string[]): Found | undefined {
    const found = this.#patterns.find(
      ({ method: own, parts }) =>
        own === method && parts.length === segments.length && parts.every((part, index) => isValue(part) || part === segments[index]),
    );
    if (!found) return undefined;
    // Values are decoded once the route is chosen, while fixed words were compared as they came. A
    // badly encoded value throws a 400 from here.
    const params = found.parts.flatMap((part, index) => (isValue(part) ? [[part.slice(1), readValue(segments[index])]] : []));
    return { route: found.route, params: Object.fromEntries(params) };
  }
}

function isValue(part: string): boolean {
  return part.startsWith(':');
}

function values(parts: string[]): number {
  return parts.filter(isValue).length;
}

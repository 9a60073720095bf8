import { portraits as drawn } from '../../art/portraits.ts';
import { Content, refuse, type Routes } from './call.ts';

/** The members' pictures. */
export const portraits: Routes = {
  'GET outside/portrait/:name': {
    anyone: ({ params }) => new Content('image/svg+xml', pictures[params.name] ?? refuse('图片不存在！')),
  },
};

const pictures: Partial<Record<string, string>> = drawn;

// The app asks the server that it came from itself: a chat's socket knows no address of ours.
const addressOf = (name: string) => `outside/portrait/${name}`;
export const portrait: (name: keyof typeof drawn) => string = addressOf;
export const everyPortrait = Object.keys(drawn).map(addressOf);

import { portraits as pictures } from '../../art/portraits.ts';
import { Content, refuse, type Routes } from './call.ts';

/** The members' pictures. */
export const portraits: Routes = {
  'GET outside/portrait/:name': {
    anyone: ({ params }) => new Content('image/svg+xml', isDrawn(params.name) ? pictures[params.name] : refuse('图片不存在！')),
  },
};

type Name = keyof typeof pictures;
const isDrawn = (name: string): name is Name => Object.hasOwn(pictures, name);

/** Without a host: chats come by a socket, which doesn't know by what address the app has reached us. */
export const portrait = (name: Name): string => `outside/portrait/${name}`;
export const everyPortrait = Object.keys(pictures).filter(isDrawn).map(portrait);

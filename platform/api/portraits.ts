/*
 * Answers with the SVG picture stored under a name, or refuses.
 */
import { portraits as pictures } from '../../art/portraits.ts';
import { Content, refuse, type Routes } from './call.ts';

/** The members' pictures. */
export const portraits: Routes = {
  'GET outside/portrait/:name': {
    anyone: ({ params }) => new Content('image/svg+xml', isDrawn(params.name) ? pictures[params.name] : refuse('图片不存在！')),
  },
};

/**
 * Own keys only: "toString" would otherwise find an inherited function.
 */
const isDrawn = (name: string): name is keyof typeof pictures => Object.hasOwn(pictures, name);

/*
 * Lists the banners for members and serves the pictures to anyone; both read one map, so a listed
 * name can also be fetched.
 */
import { promotions } from '../../art/families/promotions.ts';
import { Content, refuse, type Routes } from './call.ts';

/** The pictures at the top of the home page, and of events. */
export const banners: Routes = {
  'GET app/banner/list': ({ origin }) => Object.keys(pictures).map((name) => ({ imgURL: `${origin}/outside/banner/${name}` })),
  'GET outside/banner/:name': {
    anyone: ({ params }) => new Content('image/svg+xml', pictures[params.name] ?? refuse('图片不存在！')),
  },
};

/**
 * The keys are the names in the picture addresses, and their order is the order of the list.
 */
const pictures: Partial<Record<string, string>> = {
  welcome: promotions['imgs/home/banner_1.png'],
  friends: promotions['imgs/home/banner_2.png'],
  deposit: promotions['imgs/home/banner_3.png'],
  draws: promotions['imgs/home/banner_4.png'],
};

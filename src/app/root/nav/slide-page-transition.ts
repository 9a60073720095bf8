/*
 * Builds the Ionic page change as one parent animation on the entering page, with a child for each
 * group of elements that moves or fades in its own way. groupsOf sorts a page's elements into
 * these groups, and move turns a group and its frames into a child. The module keeps the latest
 * transition's animations in a list until it finishes, so that endSlide can bring them to their
 * end at once.
 */
import { createAnimation, type Animation } from '@ionic/core/components';

interface TransitionRequest {
  enteringEl: HTMLElement;
  leavingEl?: HTMLElement;
  direction?: 'forward' | 'back';
  duration?: number;
  easing?: string;
}

type Frame = readonly [property: 'transform' | 'opacity', from: string, to: string];

let parts: Animation[] = [];

/** Both pages stand at once. */
export function endSlide(): void {
  // Finishing a web animation jumps to its last frame. After a transition has finished by itself
  // the list is empty, and nothing happens here.
  for (const part of parts) for (const animation of part.getWebAnimations()) animation.finish();
}

/** The change from one page to the next: both slide, the lower one by a third. */
export function SlidePageTransition(_root: HTMLElement, request: TransitionRequest): Animation {
  const sign = document.dir === 'rtl' ? -1 : 1;
  // Distances are written for left to right: x(-33, 0) runs from -33% to 0%, and in a
  // right-to-left document from 33% to 0%.
  const x = (from: number, to: number): Frame => ['transform', `translateX(${from * sign}%)`, `translateX(${to * sign}%)`];
  const opacity = (from: number, to: number): Frame => ['opacity', `${from}`, `${to}`];

  const whole = createAnimation()
    .addElement(request.enteringEl)
    .duration(request.duration ?? 500)
    .easing(request.easing ?? 'cubic-bezier(0.36,0.66,0.04,1)')
    // A page is created out of sight.
    .beforeRemoveClass('ion-page-invisible');
  const move = (elements: Element[], ...frames: Frame[]) => {
    // A group may be empty, as on a page without a toolbar; it then gets no child animation.
    if (elements.length === 0) return;
    const part = createAnimation().addElement(elements);
    for (const [property, from, to] of frames) {
      // Inline values are cleared before and after, so that no transform or opacity stays on the
      // elements once the slide is over.
      part.beforeClearStyles([property]).fromTo(property, from, to).afterClearStyles([property]);
    }
    whole.addAnimation(part);
    parts.push(part);
  };
  parts = [whole];
  whole.onFinish(() => (parts = []));

  const entering = groupsOf(request.enteringEl);
  const leaving = request.leavingEl && groupsOf(request.leavingEl);
  if (request.direction === 'back') {
    move(entering.content, x(-33, 0), opacity(0.8, 1));
    move(entering.title, x(-33, 0), opacity(0.01, 1));
    move(entering.buttons, opacity(0.01, 1));
    if (leaving) {
      move(leaving.content, x(0, 100));
      move(leaving.title, x(0, 100), opacity(0.99, 0));
      move(leaving.buttons, opacity(0.99, 0));
      // Only one toolbar background slides: the leaving page's on the way back, the entering
      // page's on the way forward.
      move(leaving.background, x(0, 100));
    }
  } else {
    move(entering.content, x(99.5, 0));
    move(entering.title, x(99.5, 0), opacity(0.01, 1));
    move(entering.buttons, opacity(0.01, 1));
    move(entering.background, x(99.5, 0));
    if (leaving) {
      move(leaving.content, x(0, -33), opacity(1, 0.8));
      move(leaving.title, x(0, -33), opacity(0.99, 0));
      move(leaving.buttons, opacity(0.99, 0));
    }
  }
  return whole;
}

/** The parts of a page that move differently. Whatever carries the class `no_tr` stays where it is. */
function groupsOf(page: HTMLElement) {
  const all = (selector: string) => [...page.querySelectorAll(selector)].filter((found) => !found.closest('.ion-page-hidden'));
  const bar = all('ion-header > ion-toolbar')[0];
  const inBar = (selector: string) => (bar ? [...bar.querySelectorAll(selector)] : []);
  return {
    content: outermost([
      ...all('ion-content').filter((content, index) => index === 0 || !content.classList.contains('no_tr')),
      ...all('ion-header > :not(ion-toolbar:first-child):not(.no_tr)'),
      ...all('.myTrans'),
      ...all('ion-footer'),
    ]),
    title: inBar('ion-title:not(.no_tr)'),
    buttons: inBar('ion-buttons, .menu_box'),
    background: bar?.shadowRoot ? [...bar.shadowRoot.querySelectorAll('.toolbar-background')] : [],
  };
}

/** What lies in another part moves with it. */
function outermost(elements: Element[]): Element[] {
  // A .myTrans within ion-content is dropped, for example: with a shift of its own on top of its
  // parent's it would travel too far.
  return elements.filter((element) => !elements.some((other) => other !== element && other.contains(element)));
}

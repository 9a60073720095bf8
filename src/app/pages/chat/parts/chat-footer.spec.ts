/*
 * Checks that the field is emptied even when typing, sending and emptying happen with no redraw in
 * between.
 */
import { TestBed } from '@angular/core/testing';
import { ChatFooterComponent } from './chat-footer';

it('what was typed and sent before the next redraw leaves the field', () => {
  const fixture = TestBed.createComponent(ChatFooterComponent);
  fixture.detectChanges();
  const footer = fixture.componentInstance;
  // Plays the page, which empties `content` during the emit.
  footer.checkSendChat.subscribe(() => footer.content.set(''));
  const area = (fixture.nativeElement as HTMLElement).querySelector('textarea')!;
  // From here to the key press `content` goes from '' to '好' and back, so the binding sees no
  // change to write.
  area.value = '好';
  area.dispatchEvent(new Event('input'));
  area.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter' }));
  fixture.detectChanges();
  expect(area.value).toBe('');
});

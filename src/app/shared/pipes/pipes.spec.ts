import { SecurityContext } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { DomSanitizer } from '@angular/platform-browser';
import { CommaItemPipe } from './comma-item';
import { FeePipe } from './fee';
import { SafeHtmlPipe } from './safe-html';

it.each([
  [1000, 10],
  ['1000', 10],
  [100, 2],
  [10000, 50],
  ['', 0],
  [0, 0],
  [null, 0],
])('a deposit of %j costs %s', (amount, fee) => expect(new FeePipe().transform(amount, 0.01, 50, 2)).toBe(fee));

it.each([
  ['3,0,8', 2, '8'],
  ['3,0,8', 3, '- -'],
  ['', 0, '- -'],
  [null, 0, '- -'],
])('of %j item %s reads "%s"', (text, index, item) => expect(new CommaItemPipe().transform(text, index)).toBe(item));

it('server HTML keeps its looks and loses what runs', () => {
  const html = TestBed.runInInjectionContext(() => new SafeHtmlPipe()).transform(
    '<p style="color: red">公告</p><img src="x" onerror="run()"><script>run()</script><a href="javascript:run()">看</a>',
  );
  const text = TestBed.inject(DomSanitizer).sanitize(SecurityContext.HTML, html);
  expect(text).toContain('<p style="color: red">公告</p>');
  expect(text).not.toContain('run()');
});

/*
 * Runs the fee, item and HTML pipes over tables of inputs and expected results. The first two need
 * nothing injected and are made with `new`; the HTML pipe injects its sanitizer and so is made in
 * an injection context.
 */
import { SecurityContext } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { DomSanitizer } from '@angular/platform-browser';
import { CommaItemPipe } from './comma-item';
import { FeePipe } from './fee';
import { SafeHtmlPipe } from './safe-html';

// At a rate of 0.01 with bounds 2 and 50, 100 gives 1 and is raised to 2, while 10000 gives 100
// and is cut to 50. An amount of nothing costs 0 and not the minimum, since the pipe returns
// before it applies the bounds.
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

const names = 'id="start" name="start" class="ion-page" role="button" tabindex="1" aria-label="返回" data-goes-first=""';

// A row with one text expects it back unchanged, through the default of `shown`.
it.each([
  ['<p style="color: red">公告</p>', '<p style="color: red">公告</p>'],
  ['<table bgcolor="#eee" width="90%"><tbody><tr><td colspan="2" align="right">1</td></tr></tbody></table>'],
  ['<img src="x" onerror="run()"><script>run()</script>', '<img src="x">'],
  ['<a href="javascript:run()">看</a>', '<a>看</a>'],
  ['<a href="https://a" target="_self">看</a>', '<a href="https://a" target="_blank" rel="noopener">看</a>'],
  ['<a href="#">看</a><a href=" #top">顶</a><a href="">空</a>', '<a>看</a><a>顶</a><a>空</a>'],
  ['<a href="#/home">看</a>', '<a href="#/home" target="_blank" rel="noopener">看</a>'],
  ['<svg><a xlink:href="https://a"><rect /></a></svg><math><mi href="https://a">x</mi></math>', ''],
  [`<p ${names}>文</p>`, '<p>文</p>'],
  ['<form><input><select></select><textarea></textarea><button>登录</button></form>', '登录'],
])('of the server HTML %s there remains %s', (html, shown = html) => {
  const safe = TestBed.runInInjectionContext(() => new SafeHtmlPipe()).transform(html);
  // Angular hands back HTML marked as trusted without changing it, so this compares exactly what
  // DOMPurify has left.
  expect(TestBed.inject(DomSanitizer).sanitize(SecurityContext.HTML, safe)).toBe(shown);
});

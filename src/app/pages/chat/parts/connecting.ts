import { Component } from '@angular/core';

/** Says that the socket is being opened. */
@Component({
  selector: 'chat-connecting',
  template: '链接中 <i>. . .</i>',
  styles: `
    i {
      font-style: normal;
      animation: dots 3s steps(1) infinite;
    }
    @keyframes dots {
      0% {
        clip-path: inset(0 66% 0 0);
      }
      33% {
        clip-path: inset(0 33% 0 0);
      }
      66% {
        clip-path: none;
      }
    }
  `,
})
export class ConnectingComponent {}

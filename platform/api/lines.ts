import LZString from 'lz-string';
import { refuse, type Call, type Routes } from './call.ts';

/** The server lines that the installed app may choose from. */
export const lines: Routes = { 'GET api/domain': { anyone: lineList } };

const CLIENT_ID = 'qorvane-client';

/** Set when the lines are open. */
export const linePorts = (): number[] => [];

function lineList({ world, origin, headers }: Call): string[] {
  if (headers['x-client-id'] !== LZString.compressToBase64(CLIENT_ID)) refuse('未知的客户端！');
  return world.state(linePorts).map((port) => {
    const line = new URL(origin);
    line.port = String(port);
    return line.origin;
  });
}

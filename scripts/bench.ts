/*
 * Runs the benchmarks one after another, so that they don't compete for the machine, and prints a
 * line for each figure. A figure passes when its ratio to its yardstick is within the limit: 3
 * against 2 is 1.50, which a limit of 1.5 still allows.
 */
import { benchBets } from '../bench/bets.ts';
import { benchChats } from '../bench/chats.ts';
import { benchContacts } from '../bench/contacts.ts';
import { benchContracts } from '../bench/contracts.ts';
import { benchDeposits } from '../bench/deposits.ts';
import { benchGames } from '../bench/games.ts';
import { benchMembers } from '../bench/members.ts';
import { benchOrders } from '../bench/orders.ts';
import { benchRedraw } from '../bench/redraw.ts';
import { benchRules } from '../bench/rules.ts';
import { benchStart } from '../bench/start.ts';
import { benchTrends } from '../bench/trends.ts';

/** Each figure next to its yardstick, measured in the same run: the limits hold on any machine. */
for (const bench of [
  benchRules,
  benchTrends,
  benchStart,
  benchRedraw,
  benchBets,
  benchChats,
  benchContacts,
  benchMembers,
  benchContracts,
  benchGames,
  benchOrders,
  benchDeposits,
]) {
  for (const { name, value, yardstick, limit } of await bench()) {
    const times = value / yardstick;
    const verdict = times <= limit ? 'ok  ' : 'SLOW';
    // Sets the exit code without stopping, so the remaining benchmarks still run and print.
    if (times > limit) process.exitCode = 1;
    console.log(`${verdict} ${name.padEnd(48)} ${value.toFixed(2).padStart(9)}   ${times.toFixed(2)} × yardstick, at most ${limit}`);
  }
}

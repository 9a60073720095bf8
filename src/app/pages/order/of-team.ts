/** A page opened anew by its address doesn't know whose order it shows: the order says so itself. */
export function ofTeam(isTeam: boolean | undefined, order: { userName?: string } | null, userName: string | null): boolean {
  return isTeam ?? (!!order?.userName && order.userName !== userName);
}

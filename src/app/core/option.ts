/** A choice: the text shown and the value it stands for. */
export interface Option<V = string | number> {
  name: string;
  value: V;
}

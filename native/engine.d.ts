/** What the phones' JavaScript engine has beyond ES2022, as far as the app uses it. */
interface ReadonlyArray<T> {
  findLast(test: (value: T, index: number, array: T[]) => unknown): T | undefined;
  findLastIndex(test: (value: T, index: number, array: T[]) => unknown): number;
}
interface Array<T> {
  findLast(test: (value: T, index: number, array: T[]) => unknown): T | undefined;
  findLastIndex(test: (value: T, index: number, array: T[]) => unknown): number;
}

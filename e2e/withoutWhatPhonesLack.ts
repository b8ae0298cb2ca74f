/**
 * Takes from a page what the phones' JavaScript engine lacks, so that what fails there fails in the
 * journeys, too. It runs in the page, before the app, and can use nothing from outside.
 */
export function withoutWhatPhonesLack(): void {
  const typedArray = Object.getPrototypeOf(Uint8Array.prototype);
  const iterator = Object.getPrototypeOf(Object.getPrototypeOf([].values()));
  const missing: [owner: object, names: string][] = [
    [globalThis, 'Atomics FinalizationRegistry Float16Array Iterator Temporal'],
    [globalThis, 'AsyncDisposableStack DisposableStack SuppressedError'],
    [Array, 'fromAsync'],
    [Array.prototype, 'toSorted'],
    [typedArray, 'toReversed toSorted with'],
    [iterator, 'drop every filter find flatMap forEach includes join map reduce some take toArray'],
    [Object, 'groupBy'],
    [Map, 'groupBy'],
    [Map.prototype, 'getOrInsert getOrInsertComputed'],
    [WeakMap.prototype, 'getOrInsert getOrInsertComputed'],
    [ArrayBuffer.prototype, 'resize transfer transferToFixedLength'],
    [Uint8Array, 'fromBase64 fromHex'],
    [Uint8Array.prototype, 'setFromBase64 setFromHex toBase64 toHex'],
    [JSON, 'isRawJSON rawJSON'],
    [Math, 'f16round sumPrecise'],
    [RegExp, 'escape'],
    [Intl, 'DisplayNames DurationFormat ListFormat Locale PluralRules RelativeTimeFormat'],
    [Intl, 'Segmenter supportedValuesOf'],
    [Intl.DateTimeFormat.prototype, 'formatRange formatRangeToParts'],
    [Intl.NumberFormat.prototype, 'formatRange formatRangeToParts'],
  ];
  for (const [owner, names] of missing) {
    for (const name of names.split(' ')) Reflect.deleteProperty(owner, name);
  }

  const {parse} = Date;
  // "2026-01-05", also with a time, and "Mon, 05 Jan 2026 10:00:00 GMT", but not "Jan 5, 2026".
  const readable = /^([+-]\d{6}|\d{4})(-\d\d?){0,2}([T ]\S+)?$|^(Sun|Mon|Tue|Wed|Thu|Fri|Sat),? /;
  const read = (value: unknown) => {
    if (typeof value !== 'string' || readable.test(value) || Number.isNaN(parse(value)))
      return value;
    console.error(`A phone can't read the date "${value}"`);
    return Number.NaN;
  };
  Date.parse = text => parse(String(read(text)));
  globalThis.Date = new Proxy(Date, {
    construct: (target, args, asked) =>
      Reflect.construct(target, args.length === 1 ? [read(args[0])] : args, asked),
  });
  Date.prototype.constructor = Date;
}

import {type ComponentType, type ReactNode, useEffect, useState} from 'react';
import {retry} from '@/lib/retry';

/** Where the network is away for longer, the part comes when it is next needed. */
const PAUSES_MS = [1000, 5000, 30_000, 120_000];

type Source<Props> = {load: () => Promise<ComponentType<Props>>; part?: ComponentType<Props>};

/** Something beside the screens, as a sheet or a service, whose code comes when it is first needed. */
export function lazyPart<Props extends object>(
  load: () => Promise<ComponentType<Props>>,
): (props: Props) => ReactNode {
  const source: Source<Props> = {load};
  return props => <LazyPart source={source} partProps={props} />;
}

function LazyPart<Props extends object>({
  source,
  partProps,
}: {
  source: Source<Props>;
  partProps: Props;
}) {
  const [Part, setPart] = useState(() => source.part);
  useEffect(() => {
    if (source.part) return;
    let isGone = false;
    const load = async () => {
      source.part = await source.load();
      if (!isGone) setPart(() => source.part);
    };
    retry(load, PAUSES_MS, () => !isGone).catch(() => {});
    return () => {
      isGone = true;
    };
  }, [source]);
  return Part ? <Part {...partProps} /> : null;
}

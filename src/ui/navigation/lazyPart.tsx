import {type ComponentType, type ReactNode, useEffect, useState} from 'react';
import {loadWhileWanted} from '@/lib/loadWhileWanted';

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
    void loadWhileWanted(source.load, () => !isGone).then(part => {
      if (!part) return;
      source.part = part;
      setPart(() => part);
    });
    return () => {
      isGone = true;
    };
  }, [source]);
  return Part ? <Part {...partProps} /> : null;
}

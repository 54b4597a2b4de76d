/*
 * Wraps `FiguresCard` for ratings: after an error it passes on undefined instead of `data`, so
 * that figures from a failed request aren't drawn, and it supplies the `Nothing` element for that
 * request.
 */
import type { ComponentProps } from 'react';
import { FiguresCard } from '@/components/dashboards/FiguresCard';
import { Nothing } from '@/components/lists/Answer';
import { NO_DATA } from '@/components/lists/NoDataAvailable';
import { isEmpty } from '@/core/utils';
import type { Requested } from '@/state/useRequest';

/**
 * The type of `data` is independent of the request, so callers can pass rows or a wrapper object.
 */
type Props<T> = Omit<ComponentProps<typeof FiguresCard<T>>, 'request' | 'nothing'> & {
  request: Requested<unknown>;
};

/** A white dashboard card with a retry for failed requests. */
export const RatingsCard = <T,>({ request, data, ...rest }: Props<T>) => (
  <FiguresCard
    {...rest}
    request={request}
    data={isEmpty(request.error) ? data : undefined}
    nothing={<Nothing request={request} errorText={NO_DATA} />}
  />
);

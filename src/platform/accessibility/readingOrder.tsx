import type { ComponentType } from 'react';
import type { ViewProps } from 'react-native';

export type CellProps = ViewProps & { index: number };

/** The cell of a list that recycles its rows. A phone's screen reader goes by their places, and needs none. */
export const CellInReadingOrder: ComponentType<CellProps> | undefined = undefined;

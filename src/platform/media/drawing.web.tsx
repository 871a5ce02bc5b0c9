import type { PathProps, SvgProps } from './drawing';

// A browser draws these by itself; the library would only add its weight to the first screen.

export const Svg = (props: SvgProps) => <svg aria-hidden="true" {...props} />;
export const Path = (props: PathProps) => <path {...props} />;

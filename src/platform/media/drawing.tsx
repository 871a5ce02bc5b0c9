import type { ReactNode } from 'react';
import { Path as NativePath, Svg as NativeSvg } from 'react-native-svg';

export type SvgProps = { width: number; height: number; viewBox: string; children: ReactNode };

export type PathProps = {
  d: string;
  fill: string;
  stroke: string;
  strokeWidth: number;
  strokeLinecap: 'round';
  strokeLinejoin: 'round';
};

export const Svg = (props: SvgProps) => <NativeSvg {...props} />;
export const Path = (props: PathProps) => <NativePath {...props} />;

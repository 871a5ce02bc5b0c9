import './seeds';

export * from './attendance';
export * from './classSessions';
export * from './coins';
export * from './courseUnits';
export * from './demos';
export * from './fees';
export * from './gallery';
export * from './groups';
export * from './orders';
export * from './profiles';
export { defineRows, type Owner, type Row, sumOf } from './rows';
export * from './students';
export * from './timeZone';

export { NumberedPoints, type Point, TestimonialRow, VideoBlock } from './partnership/explainerParts';
export { finishEarlierPayment } from './payment/finishEarlierPayment';

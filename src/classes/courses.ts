import type { Course } from './api';

export const courseLabel = (course: Course | undefined) => course?.courseName || course?.name || '';

/** The `topic` of a request. */
export const topicOf = (course: Course) =>
  course.type === 'TOPIC' ? course : { id: course.id, name: course.courseName, type: course.type };

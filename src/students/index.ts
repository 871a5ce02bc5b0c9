/** Students and groups, for the "Students" tab. */
export const loadStudentNav = () => import('./StudentNav').then((m) => m.StudentNav);

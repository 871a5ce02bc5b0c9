import { clock } from '@/services/clock';

// A request that no test answered, or a snackbar still showing, has a timer that would keep Jest waiting.
afterAll(() => {
  clock.app.cancelAll();
  clock.session.cancelAll();
});

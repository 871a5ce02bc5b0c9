import { randomUUID } from 'node:crypto';
import type { FastifyInstance, FastifyReply } from 'fastify';
import { serverPaths } from '@/services/network/endpointPaths';
import type { Feature, PageVisit } from '../core/feature';
import { Params } from '../core/params';
import type { Stage } from '../core/stage';
import { planNameOf } from '../tables';
import { fullName } from '../world/accounts';
import { defineTable } from '../world/world';
import { helpdeskPages } from './helpdesk';
import { html, type Markup, page, titleOf } from './layout';

const PUBLIC_PAGES = [
  '/help/',
  '/meetings/',
  '/embed/',
  '/store/',
  '/contact',
  '/tutors/',
  '/register/forgotPassword',
  serverPaths.TERMS_LINK,
  serverPaths.PRIVACY_LINK,
];

/** Opened pages by a secret of their own, which their buttons carry in place of a cookie. */
const visits = defineTable(() => new Map<string, PageVisit>());

/** The marketplace's web site: any path opens for a member who brings a one-time login token. */
export function servePages(server: FastifyInstance, stage: Stage, features: Feature[]) {
  const actions = features.flatMap((feature) => feature.pageActions ?? []);
  const offeredOn = (visit: PageVisit) => actions.filter((action) => action.isOffered(visit));

  function memberPage(visit: PageVisit, confirmation?: string) {
    const key = randomUUID();
    visits(visit.world).set(key, visit);
    const { account, path, params } = visit;
    const buttons = offeredOn(visit).map(
      ({ label }) =>
        html`<form method="post" action="/visits/${key}/${encodeURIComponent(label)}">
          <button>${label}</button></form>`,
    );
    return page(
      titleOf(path),
      html`${confirmation ? html`<p role="status">${confirmation}</p>` : ''}
        <dl>
          <dt>Signed in as</dt><dd>${fullName(account)} (${account.memberId})</dd>
          <dt>Page</dt><dd>${path}</dd>
          <dt>Marker</dt><dd>${params.has('fromMobileApp') ? `fromMobileApp=${params.text('fromMobileApp')}` : 'none'}</dd>
          <dt>Plan</dt><dd>${planNameOf(account) ?? 'None'}, ${account.coins} coins</dd>
        </dl>
        ${buttons}
        <p>Close this page to return to the app.</p>`,
    );
  }

  server.get('/*', (request, reply) => {
    const { world } = stage;
    const path = `/${(request.params as { '*': string })['*']}`;
    const params = new Params(request.query);
    if (params.has('_lt')) {
      const account = world.sessions.redeemLoginToken(params.text('_lt'));
      return account ? send(reply, 200, memberPage({ world, account, path, params })) : expired(reply);
    }
    const helpdesk = helpdeskPages[path];
    if (helpdesk) return send(reply, 200, helpdesk);
    if (PUBLIC_PAGES.some((start) => path.startsWith(start))) {
      return send(reply, 200, page(titleOf(path), html`<p>This stands in for the page ${path}.</p>`));
    }
    return send(reply, 404, page('Page not found', html`<p>There is no public page at ${path}.</p>`));
  });

  server.post<{ Params: { key: string; label: string } }>('/visits/:key/:label', ({ params }, reply) => {
    const visit = visits(stage.world).get(params.key);
    const action = visit && offeredOn(visit).find(({ label }) => label === params.label);
    if (!visit || !action) return expired(reply);

    // Reloading the answer must not buy a second plan.
    visits(stage.world).delete(params.key);
    const confirmation = action.run(visit);
    if (!action.leadsTo) return send(reply, 200, memberPage(visit, confirmation));
    return reply.redirect(
      `${action.leadsTo}?_lt=${stage.world.sessions.issueLoginToken(visit.account)}`,
      303,
    );
  });
}

function expired(reply: FastifyReply) {
  const advice = html`<p>A link from the app works once. Close this page and open it again.</p>`;
  return send(reply, 403, page('This link has expired', advice));
}

function send(reply: FastifyReply, status: number, { text }: Markup) {
  return reply.status(status).type('text/html; charset=utf-8').header('cache-control', 'no-store').send(text);
}

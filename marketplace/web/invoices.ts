import type { FastifyInstance } from 'fastify';
import { HttpError } from '../core/feature';
import type { Stage } from '../core/stage';
import { formatTime, orders } from '../tables';
import { fullName } from '../world/accounts';

/** The invoice of a paid order, for its owner's session only. */
export function serveInvoices(server: FastifyInstance, stage: Stage) {
  server.get<{ Params: { id: string } }>('/invoices/:id', (request, reply) => {
    const { world } = stage;
    const account = world.sessions.find(request.headers['x-auth-token'])?.account;
    if (!account) throw new HttpError(403, 'Not signed in');
    const order = orders.own(world, account, Number(request.params.id));
    if (order.paidAt === null) throw new HttpError(404, 'The order is not paid');
    const lines = [
      `Brivolo invoice ${order.id}`,
      `Date: ${formatTime(account, order.paidAt, 'DD MMM YYYY')}`,
      `Billed to: ${fullName(account)}`,
      `${order.productName}${order.hasAddOn ? ', with profile help' : ''}`,
      `Paid, tax included: INR ${order.amount.toFixed(2)}`,
    ];
    return reply.type('application/pdf').send(pdfOf(lines));
  });
}

/** One page of plain lines. */
function pdfOf(lines: string[]) {
  const shown = lines.map((line) => `(${line.replace(/[^ -~]/g, '?').replace(/[()\\]/g, '\\$&')}) '`);
  const text = `BT /F1 14 Tf 24 TL 60 790 Td ${shown.join(' ')} ET`;
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    '<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents 4 0 R /Resources << /Font << /F1 5 0 R >> >> >>',
    `<< /Length ${text.length} >>\nstream\n${text}\nendstream`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica >>',
  ];
  let body = '%PDF-1.4\n';
  let places = '0000000000 65535 f \n';
  for (const [place, object] of objects.entries()) {
    places += `${String(body.length).padStart(10, '0')} 00000 n \n`;
    body += `${place + 1} 0 obj\n${object}\nendobj\n`;
  }
  const size = objects.length + 1;
  const index = `xref\n0 ${size}\n${places}trailer\n<< /Size ${size} /Root 1 0 R >>\n`;
  return Buffer.from(`${body}${index}startxref\n${body.length}\n%%EOF\n`);
}

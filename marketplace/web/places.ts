import type { FastifyInstance } from 'fastify';
import type { PlaceDetails, PlaceDetailsReply, PredictionsReply } from '@/platform/outside/places';
import { Params } from '../core/params';
import { matching } from '../world/catalogue';

const places = [
  place(40.7411, -73.9897, {
    route: '175 5th Avenue',
    locality: 'New York',
    postal_code: '10010',
    country: 'USA',
  }),
  place(40.7128, -74.006, { locality: 'New York', country: 'USA' }),
  place(37.7936, -122.3958, {
    route: '1 Market Street',
    locality: 'San Francisco',
    postal_code: '94105',
    country: 'USA',
  }),
  place(51.5202, -0.1569, {
    route: '48 Baker Street',
    locality: 'London',
    postal_code: 'W1U 7BS',
    country: 'UK',
  }),
  place(51.5072, -0.1276, { locality: 'London', country: 'UK' }),
  place(25.2175, 55.2798, { route: 'Sheikh Zayed Road', locality: 'Dubai', country: 'United Arab Emirates' }),
  place(1.304, 103.8318, { route: '2 Orchard Road', postal_code: '238801', country: 'Singapore' }),
  place(-33.8675, 151.207, {
    route: '345 George Street',
    locality: 'Sydney',
    postal_code: '2000',
    country: 'Australia',
  }),
];

/** Stands in for the street-level place search, which is another company's service. */
export function servePlaces(server: FastifyInstance) {
  server.get('/maps/api/place/autocomplete/json', async ({ query }): Promise<PredictionsReply> => {
    const found = matching(places, new Params(query).text('input'), (place) => place.formatted_address);
    return {
      predictions: found.map(({ formatted_address, place_id }) => ({
        description: formatted_address,
        place_id,
      })),
    };
  });

  server.get(
    '/maps/api/place/details/json',
    async ({ query }): Promise<PlaceDetailsReply> => ({
      result: places.find((place) => place.place_id === new Params(query).text('placeid')),
    }),
  );
}

function place(lat: number, lng: number, namesByType: Record<string, string>): Required<PlaceDetails> {
  return {
    place_id: `place${lat}${lng}`,
    formatted_address: Object.values(namesByType).join(', '),
    address_components: Object.entries(namesByType).map(([type, name]) => ({
      long_name: name,
      short_name: name,
      types: [type],
    })),
    geometry: { location: { lat, lng } },
  };
}

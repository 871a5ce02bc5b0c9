type PlacesService = { address: string; key: string };

export type PlacePrediction = { fullText: string; placeID: string };

export type PlaceDetails = {
  address_components: { long_name?: string; short_name?: string; types?: string[] }[];
  formatted_address: string;
  geometry?: { location: { lat: number; lng: number } };
  place_id?: string;
};

export type PredictionsReply = { predictions?: { description: string; place_id: string }[] };
export type PlaceDetailsReply = { result?: PlaceDetails };

const DETAIL_FIELDS = 'address_components,formatted_address,geometry,place_id';

/** Street-level search over the Places web service. It gets none of the session's headers. */
export const GooglePlacesModule = {
  async getAutocompletePredictions(text: string, service: PlacesService): Promise<PlacePrediction[]> {
    const { predictions = [] } = await ask<PredictionsReply>(service, 'autocomplete', { input: text });
    return predictions
      .filter((place) => typeof place?.description === 'string')
      .map((place) => ({ fullText: place.description, placeID: place.place_id }));
  },

  /** Nothing for a place that the service does not know, or knows no address of. */
  async getPlaceDetails(placeID: string, service: PlacesService): Promise<PlaceDetails | undefined> {
    const { result } = await ask<PlaceDetailsReply>(service, 'details', {
      placeid: placeID,
      fields: DETAIL_FIELDS,
    });
    return result?.address_components?.length ? result : undefined;
  },
};

async function ask<Reply>(
  { address, key }: PlacesService,
  operation: string,
  params: Record<string, string>,
): Promise<Reply> {
  try {
    const answer = await fetch(
      `${address}/maps/api/place/${operation}/json?${new URLSearchParams({ ...params, key })}`,
    );
    if (answer.ok) return await answer.json();
  } catch {
    // The client's own error is left behind: it can name the address, and with it the key.
  }
  throw new Error('The place search did not answer');
}

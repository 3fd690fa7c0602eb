/** A visitor's favourites stand on the phone, a player's with the platform. */
export const favoritesInUse = { areOnPhone: true };

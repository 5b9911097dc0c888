/** Where the player is: `page` grows whenever a full page opens or closes, and when one sets out whose files aren't there yet. */
export const whereabouts = { page: 0 };

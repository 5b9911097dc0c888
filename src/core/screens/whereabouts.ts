/** Where the player is: `page` grows whenever a full page opens or closes. */
export const whereabouts = { page: 0 };

export const looseSkins = [1, 2, 3, 4, 5, 6].map((copy) => `stuffcopyUI/head${copy}.png`);

export const looseSkins = [1, 2, 3].map((kind) => `sutraUI/bg${kind}.png`);

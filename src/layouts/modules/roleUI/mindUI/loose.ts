export const GARDEN = { width: 560, height: 420, stages: 10 };

/** The mind's garden, which gains something with every stage. */
export const gardenSkin = (stage: number) => `mindUI/garden${Math.min(stage, GARDEN.stages)}.png`;

export const looseSkins = Array.from({ length: GARDEN.stages }, (_, index) => gardenSkin(index + 1));

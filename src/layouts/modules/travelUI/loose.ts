export const looseSkins = ['travelUI/bg.jpg'];

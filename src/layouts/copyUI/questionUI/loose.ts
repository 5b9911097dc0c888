import { campSkin } from './questionUIUI';

export const looseSkins = [1, 2, 3, 4, 5].map(campSkin);

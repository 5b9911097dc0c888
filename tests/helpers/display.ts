/** Lets the display's classes load in Node, where nothing is drawn: import it before them. */
globalThis.navigator ??= { userAgent: 'node' } as Navigator;

/** A type of the browser's that the drawing library of the sample world names too. */
interface CanvasGradient {
  addColorStop(offset: number, color: string): void;
}

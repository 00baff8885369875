namespace Clankdown.Desktop.Interface;

/// <summary>A picture in a page of the atlas. The bleed is what glow and shadow need outside of its own box.</summary>
sealed record Patch(Painting Painting, uint Texture, int PageWidth, int PageHeight, int X, int Y, int Width, int Height, int Bleed);

namespace Clankdown.Desktop.Interface;

/// <summary>An image in a page of the atlas. The bleed is the room for glow and shadow around it, in pixels.</summary>
sealed record Patch(Painting Painting, uint Texture, int PageWidth, int PageHeight, int X, int Y, int Width, int Height, int Bleed);

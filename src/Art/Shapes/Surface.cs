namespace Clankdown.Art;

/// <summary>Surface of a part. Colour in sRGB. Scenery reads some of the numbers otherwise, see ArenaMaterials.</summary>
public record struct Surface(byte R, byte G, byte B, float Rough, float Metal, float Wear, float Coat = 0, float Glow = 0, int Pattern = 0, int Sway = 0);

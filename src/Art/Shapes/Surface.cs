namespace Clankdown.Art;

/// <summary>The material of a part. Colour in sRGB. Scenery uses some of the numbers differently, see ArenaMaterials.</summary>
public record struct Surface(byte R, byte G, byte B, float Rough, float Metal, float Wear, float Coat = 0, float Glow = 0, int Pattern = 0, int Sway = 0);

namespace Clankdown.Compatibility;

/// <summary>The decals between have only numbers.</summary>
public enum eCustomizationDecal
{
    Base,
    MAX_COUNT = 8,
}

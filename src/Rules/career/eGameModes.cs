namespace Clankdown.Rules;

/// <summary>The mode of the coming fight.</summary>
public enum eGameModes
{
    NONE,
    LADDER,
    EXHIBITION,
    CHALLENGES,
}

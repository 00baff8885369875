namespace Clankdown.Compatibility;

/// <summary>Systems in which a player can have a name.</summary>
public enum UserManagement
{
    None,
    Wendrake,
    GameSpark,
    Beamable,
    Playfab,
    Fathom,
    Inhouse,
    Custom,
}

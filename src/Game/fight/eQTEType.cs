namespace Clankdown.Game;

/// <summary>What a special's quick-time event changes: the damage dealt or the damage taken.</summary>
public enum eQTEType
{
    DAMAGE_QTE,
    DEFENCE_QTE,
}

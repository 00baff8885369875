namespace Clankdown.Game;

/// <summary>Tells of a robot which camera films its specials and its victory.</summary>
sealed class Filmed : Component
{
    public SpecialCamera? By;
}

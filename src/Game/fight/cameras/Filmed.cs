namespace Clankdown.Game;

/// <summary>Which camera films a robot's specials and its victory.</summary>
sealed class Filmed : Component
{
    public SpecialCamera? By;
}

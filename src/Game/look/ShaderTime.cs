namespace Clankdown.Game;

/// <summary>Runs the conveyor belts of a place.</summary>
public sealed class ShaderTime : Component
{
    public float ScrollRate { get; set; } = 1;

    /// <summary>How far they have run, as a share of their pattern.</summary>
    public float Share => (float)(Clock.Game.Now * ScrollRate % 1);
}

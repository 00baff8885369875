namespace Clankdown.Game;

/// <summary>Decides anew at the scene's start how much the picture may cost.</summary>
public sealed class QualityCheck : Component
{
    protected override void OnCreate() => QualityLevel.Rate();
}

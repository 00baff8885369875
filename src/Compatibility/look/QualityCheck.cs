namespace Clankdown.Compatibility;

/// <summary>Chooses the graphics quality again at the scene's start.</summary>
public sealed class QualityCheck : Component
{
    protected override void OnCreate() => QualityLevel.Initialize();
}

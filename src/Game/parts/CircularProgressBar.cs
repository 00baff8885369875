namespace Clankdown.Game;

/// <summary>The progress of a quick-time event.</summary>
public sealed class CircularProgressBar : Component
{
    /// <summary>The sprite to fill; if none is given, the one beside it.</summary>
    public Sprite? fillSprite { get; set; }

    protected override void OnCreate() => fillSprite ??= Node.Get<Sprite>();

    protected override void OnStep() => fillSprite!.Fill = TagTeamController.Instance_TagteamController?.QuickTime.InputPercentage ?? 0;
}

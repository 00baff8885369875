namespace Clankdown.Game;

/// <summary>The progress of a quick-time event. The bar follows it smoothly.</summary>
public sealed class CustamizeProgressBar : Component
{
    const float Speed = 0.5f;

    /// <summary>The sprite to fill; if none is given, the one beside it.</summary>
    public Sprite? fillSprite { get; set; }

    protected override void OnCreate() => fillSprite ??= Node.Get<Sprite>();

    protected override void OnStep()
    {
        float goal = TagTeamController.Instance_TagteamController?.QuickTime.InputPercentage ?? 0;
        fillSprite!.Fill = goal > 0 ? Math.Min(fillSprite.Fill + Speed * Clock.Game.Step, Math.Min(goal, 1)) : 0;
    }
}

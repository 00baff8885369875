namespace Clankdown.Game;

/// <summary>Shows how well the inputs of a quick-time event go, and takes its time to rise.</summary>
public sealed class CustamizeProgressBar : Component
{
    const float Speed = 0.5f;

    /// <summary>The sprite to fill; if none is given, the one beside it.</summary>
    public Sprite? fillSprite { get; set; }

    protected override void OnCreate() => fillSprite ??= Node.Get<Sprite>();

    protected override void OnStep()
    {
        float goal = QTEventManager.Instance.InputPercentage;
        fillSprite!.Fill = goal > 0 ? Math.Min(fillSprite.Fill + Speed * Clock.Game.Step, Math.Min(goal, 1)) : 0;
    }
}

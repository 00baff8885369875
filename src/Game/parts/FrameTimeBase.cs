namespace Clankdown.Game;

/// <summary>A component whose time goes on while the game is paused.</summary>
public abstract class FrameTimeBase : Component
{
    /// <summary>Delta time: game time, or real time while game time stands still.</summary>
    protected float deltaTime { get; private set; }

    protected override void OnStep() => deltaTime = Clock.Game.Scale == 0 ? Clock.Real.Step : Clock.Game.Step;
}
